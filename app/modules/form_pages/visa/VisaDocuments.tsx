import { FormFile, FormFiles, ShadowViewer, useFormValues } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { choseEarlier, lettersFor } from '@/shared/domain/visas/visaOptionSets';
import { isExemption } from '@/shared/domain/visas/visaTypeOffers';
import { strings } from '@/shared/i18n/catalogue';
import { useVisaRules } from './useVisaRules';

/** The documents that the officers need in order to decide about the visa of a declaration. */
export function VisaDocuments({ isExempt }: { isExempt: boolean }) {
  const { visaOption, visaType, edition, isCounter, asks } = useVisaRules();
  const letters = useLetters();
  const isNew = Boolean(visaType) && !choseEarlier({ visaOption }) && !isExemption(visaType);
  const showsPictures = asks('photo') || (edition === 'global' && !isCounter && Boolean(visaType || isExempt));
  return (
    <>
      {showsPictures && <Pictures required={asks('photo') || isNew} />}
      {letters && !isCounter && <Letters {...letters} />}
    </>
  );
}

export const Pictures = ({ required }: { required: boolean }) => (
  <ShadowViewer title={strings('Supportingdocuments')}>
    <FormFile field="photo" label={strings('photoPortrait')} subTitle={strings('clearFaceUpPhoto')} required={required} portrait isKept />
    <FormFile field="passport" label={strings('passportPhoto')} subTitle={strings('passportRequiredNote')} required={required} isKept />
  </ShadowViewer>
);

interface LettersProps {
  label: 'generalDeclarations' | 'OfficiallettersorNoteVerbals';
  required: boolean;
}

/** The letters that belong to the chosen visa; null if it needs none. An earlier application already has its letters. */
export function useLetters(): LettersProps | null {
  const edition = useEdition();
  const { visaOption } = useFormValues('visaOption');
  const letters = lettersFor(visaOption, edition);
  if (choseEarlier({ visaOption }) || !letters) return null;
  return { label: visaOption?.key === 'VISA_D' ? 'generalDeclarations' : 'OfficiallettersorNoteVerbals', required: letters === 'required' };
}

/** The field for letters that support the traveller's application. */
export const Letters = ({ label, required }: LettersProps) => (
  <ShadowViewer>
    <FormFiles field="refOtherDocumentsFiles" label={strings(label)} subTitle={strings('Tapheretouploadfilesorphotos')} required={required} />
  </ShadowViewer>
);
