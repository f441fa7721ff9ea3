/*
 * Shows a sample form of up to four steps, built from the app's own field components. FormPage
 * provides the query client and a navigator, which holds the form and the modal screens that its
 * fields open. SampleForm hands the steps to useStepForm, and the step pages then read and change
 * the shared values and errors through hooks instead of props. Saving is only imitated: the values
 * come back after a short delay, and the end of the form is written to the console.
 */
import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useState } from 'react';
import { AttachmentTab } from '@/app/modules/attachments';
import {
  AccommodationForm,
  AgreeCheckBox,
  CheckBox,
  CountryContainer,
  FormDate,
  FormFile,
  FormFiles,
  FormList,
  FormPhone,
  FormText,
  type FormValues,
  followTrip,
  ListOptionContainer,
  ManualInput,
  ManualText,
  MultiDataSelectorContainer,
  MultilineTextInput,
  Note,
  SelectedGoodDeclaration,
  ShadowViewer,
  type Step,
  StepFormScreen,
  TitleTextInput,
  TravelModeForm,
  useFormActions,
  useFormState,
  useFormValues,
  useGoodsEditor,
  usePicker,
  useStepForm,
} from '@/app/modules/form';
import { linking } from '@/app/shell/linking';
import { OTHER_ORDER, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT, YES_NO_DECLARATION_DATA_OBJ_ARRAY } from '@/shared/domain/formChoices';
import { strings } from '@/shared/i18n/catalogue';
import { useHookLanguage } from '@/shared/i18n/LanguageProvider';
import { type Navigation, openRoute, type RouteParameters } from '@/shared/routes';
import { ActionSheetHost } from '@/shared/ui/actionSheet';
import { Button } from '@/shared/ui/Button';
import { RobotoMonoBold } from '@/shared/ui/fonts';

/**
 * The trip begins as a commercial flight with a stay in a hotel. This fits the required fields of
 * the trip step, which include flightNumber and hotelName.
 */
const initial: FormValues = { modeOfTravel: 'AIR', typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL, accommodationType: TYPE_OF_ACCOMMODATION.HOTEL };

/**
 * The passport number is wired by hand with its value, its error and set, whereas the other fields
 * get only the name of their field. Both ways work on the same form values.
 */
function TravellerPage() {
  const { set } = useFormActions();
  // The date is made once, when the page mounts. A plain new Date() would give the date field
  // another minimum on each render.
  const [today] = useState(() => new Date());
  const errors = useFormState((state) => state.errors);
  // The choice of occupation is read here because it decides whether the text field for another
  // occupation appears, which happens only when its order equals OTHER_ORDER.
  const { passportNumber, occupationOption } = useFormValues('passportNumber', 'occupationOption');
  return (
    <>
      <ShadowViewer title={strings('Passportinfo')}>
        <TitleTextInput
          title={strings('passportNo')}
          subTitle={passportNumber}
          isRequire
          isError={Boolean(errors.passportNumber)}
          valueFont={RobotoMonoBold}
          onChangeText={(text) => set('passportNumber', text)}
        />
        <FormList field="nationality" label={strings('PassportIssuedCountry')} required />
        <FormList field="passportType" label={strings('Traveldocumenttype')} />
      </ShadowViewer>
      <ShadowViewer title={strings('Contactnumber')}>
        <FormList field="occupationOption" label={strings('occupation')} required />
        {occupationOption?.order === OTHER_ORDER && <FormText field="occupation" label={`${strings('occupation')} (${strings('Others')})`} required />}
        <FormPhone />
        <Note>{strings('phoneNote')}</Note>
      </ShadowViewer>
      <ShadowViewer title={strings('PeriodTravelDoreduru')} lastItem>
        <FormList field="lastCity" label={strings('lastCountry')} required />
        <FormDate field="dateDoreduruDeparture" label={strings('dateDepartureDoreduru')} required minimumDate={today} />
      </ShadowViewer>
    </>
  );
}

const TripPage = () => (
  <>
    <TravelModeForm />
    <AccommodationForm />
  </>
);

/**
 * Mixes two kinds of state. The answers about goods and the confirmation belong to the form and
 * are saved with it, while countries and airline live only in this component and are gone when it
 * unmounts.
 */
function CustomsPage() {
  const { set } = useFormActions();
  const navigation = useNavigation<Navigation>();
  // The callback given to edit receives the finished item and stores a new array with it at the
  // end: [a] becomes [a, b]. A list that isn't set yet counts as empty.
  const edit = useGoodsEditor();
  const errors = useFormState((state) => state.errors);
  const { haveGoodToDeclare, goodDeclarations, confirmDeclaration } = useFormValues('haveGoodToDeclare', 'goodDeclarations', 'confirmDeclaration');
  const pick = usePicker();
  const [countries, setCountries] = useState<string[]>([]);
  const [airline, setAirline] = useState('');
  return (
    <>
      <ShadowViewer>
        <ManualText label={strings('goodsDeclaration')} />
        <CheckBox
          title={strings('haveGoodToDeclare')}
          required
          options={YES_NO_DECLARATION_DATA_OBJ_ARRAY}
          initValue={haveGoodToDeclare}
          error={Boolean(errors.haveGoodToDeclare)}
          onSelected={(answer) => set('haveGoodToDeclare', answer)}
        />
        {goodDeclarations?.map((item, index) => (
          <ManualInput key={index} option label={`${strings('quantity')} ${item.quantity}`} value={`${item.price} ${item.currency?.code}`} />
        ))}
        <Button label={strings('declareGoods')} kind="quiet" onPress={() => edit(null, (item) => set('goodDeclarations', [...(goodDeclarations ?? []), item]))} style={{ margin: 16 }} />
      </ShadowViewer>
      <ShadowViewer>
        <ManualInput
          option
          label={strings('lastCountries14days')}
          value={countries.join(', ')}
          onOption={() =>
            openRoute(navigation, 'MULTI_DATA_SELECTOR', {
              listType: 'GEO_COUNTRIES',
              orderByField: 'en_nationality',
              useLetterAvatar: true,
              title: strings('lastCountries14days'),
              // A new choice replaces the former one as a whole. A record without a short name
              // becomes an empty text, which keeps the state a list of strings, as join needs it.
              callbackMultiItem: (_list, records) => setCountries(records.map((record) => record.en_short_name ?? '')),
            })
          }
        />
        <ManualInput
          option
          label={strings('FlightCode')}
          value={airline}
          onOption={() => pick({ listType: 'CARRIER_CODES', orderByField: 'name', title: strings('FlightCode') }, ({ name }) => setAirline(name ?? ''))}
        />
        <ManualInput option label={strings('countryCode')} onOption={() => openRoute(navigation, 'COUNTRY', {})} />
        <MultilineTextInput label={strings('description')} placeholder={strings('Enterdescriptionofyourgoods')} />
      </ShadowViewer>
      <ShadowViewer>
        <AgreeCheckBox
          title={strings('customsDeclaration1')}
          required
          initValue={confirmDeclaration}
          error={Boolean(errors.confirmDeclaration)}
          onSelected={(isTicked) => set('confirmDeclaration', isTicked)}
        />
      </ShadowViewer>
    </>
  );
}

/**
 * The required mark on a field and the list of required names in ALL_STEPS are separate. Whoever
 * changes one for the photo must change the other too.
 */
const FilesPage = () => (
  <>
    <ShadowViewer>
      <FormFile field="photo" label={strings('ProfilePhoto')} subTitle={strings('Tapheretouploadfilesorphotos')} required />
      <FormFile field="flightTicketInOutFile" label={strings('FlightTicketDocuments')} subTitle={strings('Tapheretouploadfilesorphotos')} />
    </ShadowViewer>
    <ShadowViewer lastItem>
      <FormFiles field="refOtherDocumentsFiles" label={strings('Attachments')} subTitle={strings('Tapheretouploadfilesorphotos')} />
    </ShadowViewer>
  </>
);

/** A form with every kind of field, over the lists of the local server. `?step=files` begins at that step. */
const ALL_STEPS: readonly Step[] = [
  { id: 'traveller', page: TravellerPage, required: () => ['passportNumber', 'nationality', 'occupationOption', 'phoneNumber', 'lastCity', 'dateDoreduruDeparture'] },
  { id: 'trip', page: TripPage, required: () => ['portOfEntry', 'flightNumber', 'hotelName'] },
  { id: 'customs', page: CustomsPage, required: () => ['haveGoodToDeclare', 'confirmDeclaration'] },
  { id: 'files', page: FilesPage, required: () => ['photo'] },
];

/**
 * Read once when the module loads, so a later change of the address has no effect until the page
 * is loaded again.
 */
const first = new URLSearchParams(window.location.search).get('step');
/**
 * For "files" the index is 3, and only the last step remains; the earlier ones are cut off, not
 * just skipped. A missing or unknown name gives -1, which Math.max turns into 0, so that all steps
 * stay. Without it, slice(-1) would keep only the last.
 */
const STEPS = ALL_STEPS.slice(Math.max(0, ALL_STEPS.findIndex(({ id }) => id === first)));

/**
 * The hook and the screen must get the same list of steps, since both work on one form.
 */
function SampleForm() {
  const languages = useHookLanguage();
  const form = useStepForm({
    steps: STEPS,
    initial,
    follow: followTrip,
    draftKey: 'gallery',
    asksToLeave: true,
    // Resolves with unchanged values after 600 ms, long enough to see the form while it saves.
    save: (values) => new Promise<FormValues>((resolve) => setTimeout(() => resolve(values), 600)),
    onFinish: (values) => console.log('finished', JSON.stringify(values)),
    onLeave: () => console.log('left'),
  });
  // Switches between English and Khmer. From any language other than English, the button leads to
  // English first.
  return <StepFormScreen form={form} steps={STEPS} onLanguage={() => languages.setLanguage(languages.language === 'en' ? 'kh' : 'en')} />;
}

/**
 * Client and navigator are created outside the component. If they were made during a render, each
 * new render would lose the cached lists and mount the screens afresh.
 */
const queryClient = new QueryClient();
const Stack = createNativeStackNavigator<RouteParameters>();

/**
 * The form is the first screen, so the navigator starts with it unless the address leads
 * elsewhere. The other names must match the routes that the fields open. The form stays mounted
 * under a modal screen, so its values and its step are still there when a list closes.
 */
export const FormPage = () => (
  <QueryClientProvider client={queryClient}>
    <NavigationContainer linking={linking}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="EMPTY" component={SampleForm} />
        <Stack.Group screenOptions={{ presentation: 'modal' }}>
          <Stack.Screen name="ATTACHMENT" component={AttachmentTab} />
          <Stack.Screen name="DATA_SELECTOR" component={ListOptionContainer} />
          <Stack.Screen name="MULTI_DATA_SELECTOR" component={MultiDataSelectorContainer} />
          <Stack.Screen name="COUNTRY" component={CountryContainer} />
          <Stack.Screen name="DECLARATION_SELECTOR" component={SelectedGoodDeclaration} />
        </Stack.Group>
      </Stack.Navigator>
    </NavigationContainer>
    <ActionSheetHost />
  </QueryClientProvider>
);
