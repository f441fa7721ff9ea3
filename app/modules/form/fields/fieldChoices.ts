import { ENUM_MODE_OF_TRAVEL, GENDER_DATA_ARRAY, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT, VEHICLE_TYPE, VESSEL_TYPE } from '@/shared/domain/forms/formChoices';
import type { FormValues } from '@/shared/domain/forms/formValues';

/** The few options of a field. `label` names the property that holds the message key of an option's label. */
const choices = <Option extends object>(options: readonly Option[], label: keyof Option & string) => ({ options, label });

export const FIELD_CHOICES = {
  typeOfAirTransport: choices(Object.values(TYPE_OF_TRANSPORT), 'text'),
  vehicleType: choices(Object.values(VEHICLE_TYPE), 'text'),
  vesselType: choices(Object.values(VESSEL_TYPE), 'text'),
  accommodationType: choices(Object.values(TYPE_OF_ACCOMMODATION), 'text'),
  gender: choices(GENDER_DATA_ARRAY, 'en_name'),
} satisfies { [Field in keyof FormValues]?: unknown };

export type ChoiceField = keyof typeof FIELD_CHOICES;

/** Records keep the mode of travel as a plain word. */
export const TRAVEL_MODES = choices(
  Object.values(ENUM_MODE_OF_TRAVEL).map((mode) => ({ mode })),
  'mode',
);
