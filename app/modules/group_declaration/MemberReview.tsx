import { DeclarationPart, declarationSections } from '@/app/modules/declaration_detail';
import { useFormState } from '@/app/modules/form';
import type { MemberArrivalStep } from '@/app/modules/required_fields';
import { ChosenVisa, ReviewPart, VisaReviewStep } from '@/app/modules/form_pages';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import { useEdition } from '@/shared/edition';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import type { TextKey } from '@/shared/i18n/texts/en';

/** Where each part of a declaration is answered that is a member's own. */
const STEPS: { [Title in TextKey]?: MemberArrivalStep } = { HealthDeclaration: 'health', CustomDeclaration: 'customs', Gooddeclarations: 'customs' };

/**
 * The last page of a member's form. What was answered before may come from another member:
 * it is read back with the rest, and can be changed from here.
 */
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
