/*
 * Decides which uploads the visa page shows: the two pictures of the traveller and the letters.
 * The two decisions are made apart, so both, one or neither may appear. `Pictures` and `Letters`
 * draw the fields and are told from outside whether they are required.
 */
import { FormFile, FormFiles, ShadowViewer } from '@/app/modules/form';
import { isVisaOptionIn, required_docs_options } from '@/shared/domain/visaOptionSets';
import { isExemption } from '@/shared/domain/visaTypeOffers';
import { strings } from '@/shared/i18n/catalogue';
import { useVisaRules } from './useVisaRules';

/** What the officers need to decide on the visa. */
export function VisaDocuments({ isExempt }: { isExempt: boolean }) {
  const { visaOption, visaType, edition, isCounter, asks } = useVisaRules();
  // Wider than the rule for required pictures: in the global edition, away from a counter, a
  // chosen type or an exemption is enough to show them, even if they stay optional.
  const showsPictures = asks('photo') || (edition === 'global' && !isCounter && Boolean(visaType || isExempt));
  // An application that was made before has its letters.
  const isNew = !visaOption?.visaHeaderKey;
  // `VISA_E` shows the letters whatever the edition's set says, but leaves them optional below; an
  // option that comes in through the set must have them.
  const showsLetters = isNew && !isCounter && (visaOption?.key === 'VISA_E' || isVisaOptionIn(visaOption, required_docs_options[edition]));
  return (
    <>
      {showsPictures && <Pictures required={asks('photo') || (isNew && Boolean(visaType) && !isExemption(visaType))} />}
      {showsLetters && <Letters label={edition === 'global' && visaOption?.key === 'VISA_D' ? 'generalDeclarations' : 'OfficiallettersorNoteVerbals'} required={visaOption?.key !== 'VISA_E'} />}
    </>
  );
}

export const Pictures = ({ required }: { required: boolean }) => (
  <ShadowViewer title={strings('Supportingdocuments')}>
    <FormFile field="photo" label={strings('photoPortrait')} subTitle={strings('clearFaceUpPhoto')} required={required} portrait isKept />
    <FormFile field="passport" label={strings('passportPhoto')} subTitle={strings('passportRequiredNote')} required={required} isKept />
  </ShadowViewer>
);

/** Letters that speak for the traveller. */
export const Letters = ({ label, required }: { label: 'generalDeclarations' | 'OfficiallettersorNoteVerbals'; required: boolean }) => (
  <ShadowViewer>
    <FormFiles field="refOtherDocumentsFiles" label={strings(label)} subTitle={strings('Tapheretouploadfilesorphotos')} required={required} />
  </ShadowViewer>
);
