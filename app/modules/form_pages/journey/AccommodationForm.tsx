/*
 * Asks for the address of the stay, with fields that depend on the chosen kind of accommodation.
 * AccommodationForm shows the choice, and AccommodationContent reads it back from the form to pick
 * the fields, so the two are linked by the form's values alone. The kind of form, the edition and
 * the counter then decide how much is shown and what is required.
 */
import { FormChoice, FormFile, FormList, FormText, Note, ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { useEdition } from '@/shared/edition';
import { isAtCounter } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { toGeoObj } from '@/shared/domain/forms/optionShapes';
import { strings } from '@/shared/i18n/catalogue';
import { useDefaultRecord } from './useDefaultRecord';

/** Where the traveller stays. */
export function AccommodationForm() {
  // The config may be missing, in which case the key is undefined.
  const provinceKey = useAuthStore(({ config }) => config?.province_key);
  useDefaultRecord('province', 'GEO_PROVINCE', provinceKey, toGeoObj);
  return (
    <ShadowViewer title={strings('AddressInDoreduru')}>
      <FormChoice field="accommodationType" label={strings('accommodationType')} placeholder={strings('selectAddressInDoreduru')} />
      <Note>{strings('accomNote')}</Note>
      <AccommodationContent />
    </ShadowViewer>
  );
}

/** The questions for the chosen kind of accommodation. Answers for another kind stay in the form. */
function AccommodationContent() {
  const { accommodationType } = useFormValues('accommodationType');
  const { is_visa_form, isForeignerForm } = useForm();
  // Two of the kinds below share this field and its rule: it is required in a foreigner's form
  // unless that is a visa form. Hotel has a rule of its own.
  const province = <FormList field="province" label={strings('province')} required={isForeignerForm && !is_visa_form} />;
  // Before a kind is chosen the key is undefined, and no further question appears.
  switch (accommodationType?.key) {
    case 'HOTEL':
      return <Hotel />;
    case 'PRIVATE_RESIDENTIAL':
      return (
        <>
          <FormText field="hotelNumber" label={strings('PrivateResidentialContactNumber')} required keyboardType="number-pad" stringType="symbol" />
          {province}
          <Note>{strings('addressNote')}</Note>
        </>
      );
    case 'OTHER':
      return province;
    default:
      return null;
  }
}

function Hotel() {
  // The hotel's number and province are required only when isWhole holds, that is for a group
  // outside a visa form. Otherwise they may be left empty if they are shown.
  const { is_visa_form, isForeignerForm, isGroup } = useForm();
  const isCounter = useAuthStore(isAtCounter);
  // A group's declaration needs the full address, even at a counter.
  const isWhole = isGroup && !is_visa_form;
  // For example, a single traveller at a counter of the global edition is asked for the hotel's
  // name without its number or province. In the mainland edition the same traveller sees those
  // fields too.
  const isShort = useEdition() === 'global' && isCounter && !isWhole;
  return (
    <>
      <FormText field="hotelName" label={strings('hotelName')} required={!is_visa_form} stringType="symbol" autoCapitalize="words" />
      {!isShort && (
        <>
          <FormText field="hotelNumber" label={strings('hotelContactNumber')} required={isWhole} keyboardType="number-pad" stringType="symbol" />
          <FormList field="province" label={strings('province')} required={isWhole && isForeignerForm} />
        </>
      )}
      <Note>{strings('addressNote')}</Note>
      {is_visa_form && (
        <FormFile field="hotelReservationDocumentFile" label={strings('HotelReservationDocuments')} subTitle={strings('Pressheretouploadfilesorphotos')} />
      )}
    </>
  );
}
