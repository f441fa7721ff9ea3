import {
  FormChoice,
  FormDate,
  FormList,
  FormText,
  ManualInput,
  recordName,
  ShadowViewer,
  TitleTextInput,
  useFormActions,
  useFormState,
  useSelectData,
} from '@/app/modules/form';
import { OccupationRows } from '@/app/modules/form_pages';
import { useToday } from '@/services/today';
import { REQUIRED } from '@/shared/domain/forms/formValues';
import { useEdition } from '@/shared/edition';
import { countryWithCode } from '@/shared/domain/travellers/travellerNames';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { showAlert } from '@/shared/ui/popups/alerts';
import { RobotoMonoBold } from '@/shared/ui/fonts/fonts';

/** The number of years that the date of birth can lie back. */
const LONGEST_LIFE = 200;

const inCapitals = { textTransform: 'uppercase' } as const;

/** The traveller's data as in their passport. */
export function PassportCard() {
  const today = useToday();
  const isMainland = useEdition() === 'mainland';
  const earliestBirth = new Date(today.getFullYear() - LONGEST_LIFE, today.getMonth(), today.getDate());
  return (
    <ShadowViewer title={strings('Passportinfo')}>
      <PassportNumber />
      <PassportType />
      <IssuingCountry />
      <FormDate field="passportExpiry" label={strings('datePSExpire')} note={strings('datePSExpireNote')} required minimumDate={today} />
      <FormText field="surname" label={strings('surname')} placeholder={strings('surname')} stringType="name" autoCapitalize="characters" style={inCapitals} />
      <FormText
        field="givenName"
        label={strings('givenName')}
        note={strings('givenNameNote')}
        required
        stringType="name"
        autoCapitalize="characters"
        style={inCapitals}
      />
      <FormChoice field="gender" label={strings('sex')} required />
      <FormDate field="dateOfBirth" label={strings('dateOfBirth')} required minimumDate={earliestBirth} maximumDate={today} />
      <FormList field="birthCountry" label={strings('countryBirth')} required />
      <OccupationRows isAsked={isMainland} />
    </ShadowViewer>
  );
}

function PassportNumber() {
  const { set } = useFormActions();
  const value = useFormState(({ values }) => values.passportNumber);
  const error = useFormState(({ errors }) => errors.passportNumber);
  return (
    <TitleTextInput
      title={strings('passportNo')}
      placeHolder={strings('required')}
      subTitle={value}
      isRequire
      isError={Boolean(error)}
      errorText={error === REQUIRED ? undefined : error}
      valueFont={[RobotoMonoBold, inCapitals]}
      onChangeText={(text) => set('passportNumber', text)}
    />
  );
}

/** In the mainland edition the kinds of passport depend on the country. */
function PassportType() {
  const isMainland = useEdition() === 'mainland';
  const { store } = useFormActions();
  const { language } = useHookLanguage();
  const onSelectData = useSelectData();
  const value = useFormState(({ values }) => values.passportType);
  const error = useFormState(({ errors }) => Boolean(errors.passportType));
  const label = strings('Traveldocumenttype');
  const open = () => {
    if (!isMainland || store.getState().values.nationality) return onSelectData('passportType', label);
    showAlert(strings('Pleaseenternationalityfirst'), strings('Pleaseenteryournationalityandtryagain'), [
      { text: strings('ok'), onPress: () => onSelectData('nationality', strings('passportCountry')) },
    ]);
  };
  return <ManualInput option label={label} required value={recordName(value, language)} error={error} onOption={open} />;
}

/** Shows the three letters of the country, since names of countries can be alike. */
function IssuingCountry() {
  const { language } = useHookLanguage();
  const onSelectData = useSelectData();
  const value = useFormState(({ values }) => values.nationality);
  const error = useFormState(({ errors }) => Boolean(errors.nationality));
  const label = strings('passportCountry');
  return (
    <ManualInput option label={label} required value={countryWithCode(value, language)} error={error} onOption={() => onSelectData('nationality', label)} />
  );
}
