import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { FormFile, ShadowViewer, useFieldSheets, useFormState } from '@/app/modules/form';
import { takesFiles } from '@/app/modules/required_fields';
import { useAuthStore } from '@/services/session/store';
import { strings } from '@/shared/i18n/catalogue';
import { type Navigation, openAbove, type RouteParameters } from '@/shared/routes';
import { ContactCard } from './ContactCard';
import { PassportCard } from './PassportCard';
import { PortraitPhotoField } from './PortraitPhotoField';
import { ScanPassportCard } from './ScanPassportCard';

/** The only page of a traveller's form. */
export function PassportDetail() {
  const hasPictures = useAuthStore(() => takesFiles());
  return (
    <>
      {hasPictures && <Portrait />}
      <ScanCard />
      <PassportCard />
      {hasPictures && (
        <ShadowViewer>
          <FormFile
            field="passport"
            label={strings('passportPhoto')}
            subTitle={strings('passportRequiredNote')}
            errorNote={strings('passportRequired')}
            required
          />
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

/** The card that opens the camera. A stored profile keeps its passport, so it has no such card. */
function ScanCard() {
  const navigation = useNavigation<Navigation>();
  const { params } = useRoute<RouteProp<RouteParameters, 'NEW_PROFILE'>>();
  if (params?.selectedProfileKey) return null;
  return <ScanPassportCard onPress={() => openAbove(navigation, 'MRZ', { ...params, mrzData: undefined, toRoute: 'NEW_PROFILE' })} />;
}
