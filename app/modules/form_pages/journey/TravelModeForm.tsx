/*
 * Asks where, why and by which means the traveller enters. TravelModeForm uses the session's
 * config and the form's values to decide which general rows appear, and TravelOption then reads
 * modeOfTravel to show the fields for air, land or sea. These parts pass no props to each other: a
 * choice is written to the form and read from there. A visa form leaves out the purpose and
 * relaxes some of the flight fields, but asks for the ticket of a commercial flight.
 */
import { FormChoice, FormFile, FormList, FormText, FormTravelMode, ShadowViewer, useForm, useFormValues } from '@/app/modules/form';
import { isAtCountersPort } from '@/services/session/counter';
import { useAuthStore } from '@/services/session/store';
import { toPortOfEntry } from '@/shared/domain/forms/optionShapes';
import { strings } from '@/shared/i18n/catalogue';
import { PurposeRows } from './PurposeRows';
import { useAirline } from './useAirline';
import { useDefaultRecord } from './useDefaultRecord';

/** Names of companies may contain signs, as in "Mey's & Co." */
const COMPANY = { stringType: 'symbol', autoCapitalize: 'words' } as const;

/** How and where the traveller enters Doreduru. */
export function TravelModeForm() {
  // Without a config the optional reads below give undefined, so the row for the mode of travel is
  // shown.
  const config = useAuthStore((state) => state.config);
  const { is_visa_form } = useForm();
  const { isKhmerCitizen, portOfEntry } = useFormValues('isKhmerCitizen', 'portOfEntry');
  // This runs whether or not the row for the port is shown below, as hooks may not depend on a
  // condition.
  useDefaultRecord('portOfEntry', 'PORT_OF_ENTRY', config?.port_of_entry_key, toPortOfEntry);

  return (
    <ShadowViewer title={strings('modeTravel')}>
      {!isAtCountersPort({ portOfEntry }, { config }) && <FormList field="portOfEntry" label={strings('PortofEntry')} required />}
      {!isKhmerCitizen && !is_visa_form && <PurposeRows />}
      {!config?.hide_travel_mode && <FormTravelMode label={strings('modeTravel')} placeholder={strings('selectModeTravel')} required />}
      <TravelOption />
    </ShadowViewer>
  );
}

/** The questions for the chosen mode of travel. Answers for another mode stay in the form. */
function TravelOption() {
  // The fields follow the stored mode and not its row. When the config hides that row, a mode that
  // is already in the form still brings up its questions.
  const { modeOfTravel } = useFormValues('modeOfTravel');
  switch (modeOfTravel) {
    case 'AIR':
      return <AIRComponent />;
    case 'LAND':
      return <LANDComponent />;
    case 'SEA':
      return <SEAComponent />;
    default:
      return null;
  }
}

function AIRComponent() {
  const { is_visa_form } = useForm();
  // A commercial flight is asked for its number and a private one for its carrier. Until a type is
  // chosen, neither field appears.
  const { typeOfAirTransport } = useFormValues('typeOfAirTransport');
  // Called here and not in TravelModeForm, so that it is active only while the questions for air
  // are on the page.
  useAirline();
  return (
    <>
      <FormChoice field="typeOfAirTransport" label={strings('typeAirTransport')} required />
      {typeOfAirTransport?.key === 'COMMERCIAL' && (
        <>
          <FormText field="flightNumber" label={strings('flightNumber')} required={!is_visa_form} autoCapitalize="characters" returnKeyType="done" />
          {is_visa_form && (
            <FormFile field="flightTicketInOutFile" label={strings('FlightTicketDocuments')} subTitle={strings('Tapheretouploadfilesorphotos')} />
          )}
        </>
      )}
      {typeOfAirTransport?.key === 'PRIVATE' && <FormText field="carrierName" label={strings('carrierName')} required={!is_visa_form} {...COMPANY} />}
    </>
  );
}

/**
 * Both fields are required in a visa form too, unlike the flight number and the carrier's name.
 */
const LANDComponent = () => (
  <>
    <FormChoice field="vehicleType" label={strings('typeVehicle')} placeholder={strings('selectVehicle')} required />
    <FormText field="vehicleCompanyName" label={strings('companyName')} required {...COMPANY} />
  </>
);

/**
 * Uses fields of its own and not those for land, so switching the mode doesn't overwrite the other
 * company's name.
 */
const SEAComponent = () => (
  <>
    <FormChoice field="vesselType" label={strings('typeVessel')} placeholder={strings('selectVessel')} required />
    <FormText field="vesselCompanyName" label={strings('companyName')} required {...COMPANY} />
  </>
);
