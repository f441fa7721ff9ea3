/*
 * Shows the visa pages of the step form, from a chosen step onwards, with a ready-made French
 * traveller. While the module loads, the address is read once and turned into the starting values,
 * the list of steps and the settings in the session store, so they are in place before the first
 * render. The form then runs inside the query and navigation providers that its pages are given
 * here. Saving hands the values straight back, and finishing or leaving only writes to the
 * console.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import type { FormValues } from '@/shared/domain/formValues';
import { type Step, StepFormScreen, useStepForm } from '@/app/modules/form';
import { ArrivalVisaStep, VisaInformationStep, VisaPaymentStep, VisaReviewStep } from '@/app/modules/visa_steps';
import { useAuthStore } from '@/services/session/store';
import { memberToArrivalMovement } from '@/shared/domain/builders/groupMembers';
import { GENDER_DATA_OBJ, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from '@/shared/domain/formChoices';
import type { RouteParameters } from '@/shared/routes';

/** The address chooses the traveller, the operator's settings, the first step and the kind of form: `&passport=diplomatic&country=FRA&config={"hide_voa":true}&step=review`. */
const query = new URLSearchParams(window.location.search);
const country = query.get('country') ?? 'FRA';

/**
 * The chosen entry becomes the passport type of the traveller. The two differ in `is_included` and
 * in their visa types: `B` is listed for the ordinary passport alone.
 */
const PASSPORTS = {
  ordinary: { key: 'ordinary', name: 'លិខិតឆ្លងដែនធម្មតា', name_en: 'Ordinary passport', is_default: true, is_included: false, visa_types: ['A', 'B', 'C'] },
  diplomatic: { key: 'diplomatic', name: 'លិខិតឆ្លងដែនការទូត', name_en: 'Diplomatic passport', is_included: true, visa_types: ['A', 'C'] },
};

/**
 * Months count from zero in `Date`, so month 4 is May and agrees with `dob_key` 19880517. Change
 * both together.
 */
const initial: FormValues = {
  profile_key: 'profile',
  surname: 'Moreau',
  givenName: 'Camille Jeanne',
  gender: GENDER_DATA_OBJ.female,
  dateOfBirth: new Date(1988, 4, 17),
  dob_key: 19880517,
  passportNumber: '18FV24913',
  passportExpiry: new Date(2031, 8, 2),
  passportType: PASSPORTS[(query.get('passport') ?? 'ordinary') as keyof typeof PASSPORTS],
  nationality: { key: country, alpha_3_code: country, en_short_name: 'France', en_nationality: 'French', kh_short_name: 'បារាំង', kh_nationality: 'បារាំង' },
  birthCountry: { key: country, en_short_name: 'France', kh_short_name: 'បារាំង' },
  email: 'camille.moreau@example.org',
  phoneNumber: '612345678',
  phoneCountryCode: { name: 'France', abbreviation: 'FR', callingCode: '33' },
  travelPurposeOption: { key: 'holiday', name_en: 'Holiday', name_kh: 'វិស្សមកាល', name_ch: '度假', name_fr: 'Vacances', order: 1 },
  modeOfTravel: 'AIR',
  typeOfAirTransport: TYPE_OF_TRANSPORT.COMMERCIAL,
  flightNumber: 'K6 721',
  carrierCode: { id: 1, name: 'Air Doreduru', iata: 'K6' },
  accommodationType: TYPE_OF_ACCOMMODATION.HOTEL,
  hotelName: 'Riverside House',
  hotelNumber: '023 456 789',
  dateOfArrival: new Date(2027, 0, 12),
  portOfEntry: { key: 'port', name: 'អាកាសយានដ្ឋាន', name_en: 'Techo International Airport' },
};

/**
 * Each step names the fields that have to be filled before the form goes on.
 */
const STEPS: readonly Step[] = [
  { id: 'info', page: VisaInformationStep, required: () => ['intendedDateOfEntry', 'travelPurposeOption', 'visaType'] },
  { id: 'visa', page: ArrivalVisaStep, required: () => ['visaOption', 'visaType'] },
  { id: 'review', page: VisaReviewStep, required: () => ['isConfirmed'] },
  { id: 'payment', page: VisaPaymentStep, required: () => ['payment_option'] },
];

/**
 * Earlier steps are cut off, not skipped: `step=review` leaves review and payment. An unknown name
 * gives index -1, and `slice(-1)` leaves the payment page.
 */
const steps = STEPS.slice(STEPS.findIndex(({ id }) => id === (query.get('step') ?? 'visa')));

const tourist = { key: 'T', code: 'T', name_en: 'Tourist visa', fee_usd: 30, transaction_fee: 6 };
/**
 * Both members share the traveller's answers and differ in given name. They reach the form when
 * the address has `group`.
 */
const members = ['Camille Jeanne', 'Noé'].map((givenName) => memberToArrivalMovement({ ...initial, givenName, visaType: tourist }, 'global'));

useAuthStore.setState({ config: JSON.parse(query.get('config') ?? '{}'), isCounter: query.has('counter') });

function VisaForm() {
  // Later spreads win, so `values` from the address replaces members and defaults. It is JSON, so
  // a date given there arrives as a string.
  const form = useStepForm({
    steps,
    initial: { ...initial, ...(query.has('group') && { members }), ...JSON.parse(query.get('values') ?? '{}') },
    save: async (values) => values,
    onFinish: (values) => console.log('finished', JSON.stringify(values)),
    onLeave: () => console.log('left'),
  });
  // `member` and `locked` count by being present, whatever their value.
  const facts = { visa_code: query.get('visa_code') ?? undefined, is_member_form: query.has('member'), disable_visa: query.has('locked') };
  return <StepFormScreen form={form} steps={steps} facts={facts} hasLanguages />;
}

/**
 * Created outside the components, so that a new render keeps the same cache and navigator.
 */
const queryClient = new QueryClient();
const Stack = createNativeStackNavigator<RouteParameters>();

/** The pages of a form on which travellers choose a visa and pay for it. */
export const VisaPage = () => (
  <QueryClientProvider client={queryClient}>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="EMPTY" component={VisaForm} />
      </Stack.Navigator>
    </NavigationContainer>
  </QueryClientProvider>
);
