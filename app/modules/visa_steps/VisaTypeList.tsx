/*
 * Turns a list of visa types into one card each, in the order given. The language hook picks the
 * name and description, with the English description as fallback, and the session's configuration
 * decides whether a fee appears. It keeps no choice of its own: the parent passes `selected`, the
 * cards compare it by key, and a press hands the whole visa type back through `onChoose`.
 */
import { useAuthStore } from '@/services/session/store';
import { generateLanguageName } from '@/shared/domain/languageTexts';
import type { VisaType, VisaTypeObj } from '@/shared/domain/records/references';
import { isExemption } from '@/shared/domain/visaTypeOffers';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { ChoiceCard } from './ChoiceCard';
import { dollars, entriesText, lengthOfStay } from './stayTexts';

interface VisaTypeListProps {
  visaTypes: readonly VisaType[];
  selected: VisaTypeObj | null | undefined;
  onChoose: (visaType: VisaType) => void;
}

/** The visas to choose from. */
export function VisaTypeList({ visaTypes, selected, onChoose }: VisaTypeListProps) {
  const { language } = useHookLanguage();
  // Undefined while there is no configuration, so prices stay hidden until it arrives.
  const showsPrice = useAuthStore(({ config }) => config?.showVisaPrice);
  return visaTypes.map((visaType, index) => {
    const name = generateLanguageName(language, visaType);
    // A type without a duration gives an empty text, which the filter below drops together with
    // its separator.
    const stay = visaType.duration ? lengthOfStay(visaType, language) : '';
    return (
      <ChoiceCard
        key={visaType.key}
        title={isExemption(visaType) || !visaType.code ? name : `${name} (${strings('Visa')} ${visaType.code})`}
        aside={showsPrice && visaType.fee_usd ? dollars(visaType.fee_usd) : undefined}
        facts={[stay, entriesText(visaType)].filter(Boolean).join(' · ')}
        description={visaType[`description_${language}`] ?? visaType.description_en ?? ''}
        isSelected={selected?.key === visaType.key}
        isLast={index === visaTypes.length - 1}
        onPress={() => onChoose(visaType)}
      />
    );
  });
}
