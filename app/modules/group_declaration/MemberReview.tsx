import { DeclarationPart, declarationSections } from '@/app/modules/declaration_detail';
import { useFormState } from '@/app/modules/form';
import type { MemberArrivalStep } from '@/app/modules/required_fields';
import { ChosenVisa, ReviewPart, VisaReviewStep } from '@/app/modules/form_pages';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { useEdition } from '@/shared/edition';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';

/** The step of each part of a declaration that a member answers for themselves. */
const STEPS: { [Title in TextKey]?: MemberArrivalStep } = { HealthDeclaration: 'health', CustomDeclaration: 'customs', Gooddeclarations: 'customs' };

/** The last page of a member's form. Some answers may have been copied from another member, so this page shows them all and lets the person change them. */
export function MemberReview() {
  const { language } = useHookLanguage();
  const edition = useEdition();
  const values = useFormState((state) => state.values);
  return (
    <VisaReviewStep>
      {!values.isKhmerCitizen && <ChosenVisa />}
      {declarationSections(values as ArrivalMovement, edition, language).map((section) => {
        const step = STEPS[section.title];
        return (
          step && (
            <ReviewPart key={section.title} title={section.title} step={step}>
              <DeclarationPart section={section} language={language} />
            </ReviewPart>
          )
        );
      })}
    </VisaReviewStep>
  );
}
