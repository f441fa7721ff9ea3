/*
 * Renders the given options as cards and stores the one chosen. Each option is first paired with
 * its candidate visas and with the single type found for it, and these decide what a press does:
 * with candidates it opens the shared sheet, otherwise it stores the option directly. The card's
 * price and facts follow from the same pairing.
 */
import { useRef } from 'react';
import { useFormValues } from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import type { OfferedVisaOption } from '@/shared/domain/visas/visaOffers';
import { allowsMultiEntries, findVisaType } from '@/shared/domain/visas/visaTypeOffers';
import { ChooseVisaTypeModal, type ChooseVisaTypeHandle } from './ChooseVisaTypeModal';
import { useVisaChoice } from './useVisaChoice';
import type { VisaOffersResult } from './useVisaOffers';
import { chooseOption, chooseVisaType, isChosen, visaTypesOf } from './visaChoices';
import { VisaOptionCard } from './VisaOptionCard';

/**
 * The options come separately because the callers differ: one passes a single group, the other the
 * new visas on offer.
 */
type VisaOptionListProps = Pick<VisaOffersResult, 'visaTypes' | 'allTypes' | 'exemption'> & { options: readonly OfferedVisaOption[] };

/** The visa options, of which the traveller chooses one. For some options the traveller then chooses among several visas. */
export function VisaOptionList({ options, visaTypes, allTypes, exemption }: VisaOptionListProps) {
  const values = useFormValues('visaOption', 'visaType', 'nationality');
  const isMultiEntries = useAuthStore(({ config }) => allowsMultiEntries(values, config));
  // One sheet serves all rows, so each press hands it the candidates and the callback of its own
  // row.
  const sheet = useRef<ChooseVisaTypeHandle>(null);
  const choose = useVisaChoice();

  // Leaves out an option if the operator no longer offers its visa: nobody could continue with that option.
  const rows = options
    .map((option) => ({ option, candidates: visaTypesOf(option, isMultiEntries, visaTypes), only: findVisaType(option, allTypes) }))
    .filter(({ option, candidates, only }) => option.is_has_visa || candidates.length > 0 || only || allTypes.length === 0);

  return (
    <>
      {rows.map(({ option, candidates, only }, index) => {
        const isSelected = isChosen(values, option);
        // Even a single candidate opens the sheet. Nothing is stored until a visa is picked there,
        // so closing it without picking leaves the earlier choice in place.
        const hasChoice = candidates.length > 0;
        const press = () => {
          if (hasChoice)
            sheet.current?.open({ visaTypes: candidates, selected: values.visaType, onChosen: (visaType) => choose(chooseVisaType(visaType, 'mainland')) });
          else choose(chooseOption(option, allTypes, exemption, 'mainland'));
        };
        // An unselected option with several candidates gets null as its type, so its card shows no
        // fee that would hold for just one of them. Once selected, it shows the type stored in the
        // form.
        return (
          <VisaOptionCard
            key={option.key}
            item={option}
            isMultiEntries={hasChoice}
            visaType={isSelected ? values.visaType : hasChoice ? null : only}
            visa_exception={exemption}
            isSelected={isSelected}
            isLast={index === rows.length - 1}
            onPress={press}
          />
        );
      })}
      <ChooseVisaTypeModal ref={sheet} />
    </>
  );
}
