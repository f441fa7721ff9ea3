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
  /** The traveller chooses one of several visas with it. */
  isMultiEntries: boolean;
  /** The visa that the option stands for; none while it is still to be chosen. */
  visaType: VisaTypeObj | null | undefined;
  /** How long the traveller may stay without a visa. */
  visa_exception: VisaExemption | null;
  isSelected: boolean;
  isLast: boolean;
  onPress: () => void;
}

/** One way in. */
export function VisaOptionCard({ item, isMultiEntries, visaType, visa_exception, isSelected, isLast, onPress }: VisaOptionCardProps) {
  const { language } = useHookLanguage();
  const showVisaPrice = useAuthStore(({ config }) => config?.showVisaPrice);
  const name = useVisaTypeName(visaType);
  // The note is about the kind of visa, and not about the one that was chosen of it.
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
