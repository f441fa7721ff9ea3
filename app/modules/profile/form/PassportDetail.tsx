import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import {
  FormChoice,
  FormDate,
  FormFile,
  FormList,
  FormText,
  ManualInput,
  REQUIRED,
  ShadowViewer,
  TitleTextInput,
  useFieldSheets,
  useForm,
  useFormActions,
  useFormState,
  useSelectData,
} from '@/app/modules/form';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { RobotoMonoBold } from '@/shared/ui/fonts';
import { ContactCard } from './ContactCard';
import { countryAndCode } from './countryText';
import { PortraitPhotoField } from './PortraitPhotoField';
import { ScanPassportCard } from './ScanPassportCard';

/** How far back a date of birth reaches. */
const LONGEST_LIFE = 200;

const inCapitals = { textTransform: 'uppercase' } as const;

/** The page of a traveller's form. A counter takes no pictures. */
export function PassportDetail() {
  const isCounter = useAuthStore((state) => state.isCounter);
  return (
    <>
      {!isCounter && <Portrait />}
      <ScanCard />
      <PassportCard />
      {!isCounter && (
        <ShadowViewer>
          <FormFile field="passport" label={strings('passportPhoto')} subTitle={strings('passportRequiredNote')} required />
        </ShadowViewer>
      )}
      <ContactCard />
    </>
  );
}

function Portrait() {
  const { attachFile } = useFieldSheets();
  const photo = useFormState(({ values }) => values.photo);
  const error = useFormState(({ errors }) => Boolean(errors.photo));
  return <PortraitPhotoField required photo={photo?.downloadUrl} error={error} onProfile={() => attachFile('photo')} />;
}

/** A stored profile keeps its passport. */
function ScanCard() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'NEW_PROFILE'>>();
  if (params?.selectedProfileKey) return null;
  return <ScanPassportCard onPress={() => openRoute(navigation, 'MRZ', { ...params, mrzData: undefined, toRoute: 'NEW_PROFILE' })} />;
}

function PassportCard() {
  const { current_date: today } = useForm();
  const earliestBirth = today && new Date(today.getFullYear() - LONGEST_LIFE, today.getMonth(), today.getDate());
  return (
    <ShadowViewer title={strings('Passportinfo')}>
      <PassportNumber />
      <FormList field="passportType" label={strings('Traveldocumenttype')} required />
      <IssuingCountry />
      <FormDate field="passportExpiry" label={strings('datePSExpire')} note={strings('datePSExpireNote')} required minimumDate={today} />
      <FormText field="surname" label={strings('surname')} placeholder={strings('surname')} autoCapitalize="characters" style={inCapitals} />
      <FormText field="givenName" label={strings('givenName')} note={strings('givenNameNote')} required stringType="no-symbol" autoCapitalize="characters" style={inCapitals} />
      <FormChoice field="gender" label={strings('sex')} required />
      <FormDate field="dateOfBirth" label={strings('dateOfBirth')} required minimumDate={earliestBirth} maximumDate={today} />
      <FormList field="birthCountry" label={strings('countryBirth')} required />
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

/** Two countries may have like names: the three letters tell them apart. */
function IssuingCountry() {
  const { language } = useHookLanguage();
  const onSelectData = useSelectData();
  const value = useFormState(({ values }) => values.nationality);
  const error = useFormState(({ errors }) => Boolean(errors.nationality));
  const label = strings('passportCountry');
  return <ManualInput option label={label} required value={countryAndCode(value, language)} error={error} onOption={() => onSelectData('nationality', label)} />;
}
