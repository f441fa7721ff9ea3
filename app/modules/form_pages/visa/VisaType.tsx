import { StyleSheet, View } from 'react-native';
import { useAuthStore } from '@/services/session/store';
import type { VisaType as VisaTypeItem, VisaTypeObj } from '@/shared/domain/records/references';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { outOfReach } from '@/shared/ui/overlay/outOfReach';
import { ChoiceCard } from './ChoiceCard';
import { describeVisa } from './describeVisa';
import { dollars } from './stayTexts';

interface VisaTypeProps {
  resultVisaType?: readonly VisaTypeItem[];
  /** The chosen visa type. */
  visaType?: VisaTypeObj | null;
  onModalVisaType?: (visaType: VisaTypeItem) => void;
  /** Whether a visa can be chosen. Otherwise the list can only be read. */
  isEnable?: boolean;
  /** Whether every card shows the length of stay, and not only the first card. */
  show_all_length?: boolean;
  /** Whether the choice is switched off. */
  disable_option?: boolean;
}

/** A list of visas. */
export function VisaType({ resultVisaType = [], visaType, onModalVisaType, isEnable, show_all_length, disable_option }: VisaTypeProps) {
  const { language } = useHookLanguage();
  const showVisaPrice = useAuthStore(({ config }) => config?.showVisaPrice);
  return (
    <View {...outOfReach(!isEnable)} style={!isEnable && styles.off}>
      {resultVisaType.map((item, index) => (
        <ChoiceCard
          key={item.key}
          {...describeVisa(item, language, show_all_length || index === 0)}
          aside={showVisaPrice && item.fee_usd ? dollars(item.fee_usd) : undefined}
          isSelected={visaType?.key === item.key}
          isLast={index === resultVisaType.length - 1}
          onPress={disable_option ? undefined : () => onModalVisaType?.(item)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ off: { opacity: 0.5, pointerEvents: 'none' } });
