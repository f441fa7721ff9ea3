import { StyleSheet } from 'react-native';
import { useAuthStore } from '@/services/session/store';
import type { VisaExemption, VisaTypeObj } from '@/shared/domain/records/references';
import type { OfferedVisaOption } from '@/shared/domain/visas/visaOffers';
import { visaOptionText } from '@/shared/domain/visas/visaOptions';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { IMAGES } from '@/shared/ui/pictures/images';
import { Picture } from '@/shared/ui/pictures/Picture';
import { ChoiceCard } from './ChoiceCard';
import { entriesText } from '@/shared/domain/visas/visaTexts';
import { dollars, lengthOfStay } from './stayTexts';
import { useVisaTypeName } from '@/app/modules/visa';

interface VisaOptionCardProps {
  item: OfferedVisaOption;
  /** Whether this option leaves a choice among several visas. */
  isMultiEntries: boolean;
  /** The visa type that belongs to the option; empty while the traveller hasn't chosen one. */
  visaType: VisaTypeObj | null | undefined;
  /** The traveller's visa exemption, which says how long they may stay without a visa. */
  visa_exception: VisaExemption | null;
  isSelected: boolean;
  isLast: boolean;
  onPress: () => void;
}

/** A card for one visa option. */
export function VisaOptionCard({ item, isMultiEntries, visaType, visa_exception, isSelected, isLast, onPress }: VisaOptionCardProps) {
  const { language } = useHookLanguage();
  const showVisaPrice = useAuthStore(({ config }) => config?.showVisaPrice);
  const name = useVisaTypeName(visaType);
  // The option's note describes the kind of visa in general, so it doesn't fit once a certain visa is chosen.
  const own = isSelected && isMultiEntries && visaType;
  return (
    <ChoiceCard
      title={visaOptionText(item, language)}
      aside={showVisaPrice && visaType?.fee_usd ? dollars(visaType.fee_usd) : undefined}
      facts={[own && name, lengthOfStay(item.is_exemption ? visa_exception : visaType, language), own && entriesText(own)].filter(Boolean).join(' · ')}
      description={own ? undefined : visaOptionText(item, language, 'note')}
      isSelected={isSelected}
      isLast={isLast}
      onPress={onPress}
      badge={item.image && <Picture alt="" source={IMAGES[item.image]} style={styles.logo} />}
    />
  );
}

const styles = StyleSheet.create({ logo: { width: 28, height: 20 } });
