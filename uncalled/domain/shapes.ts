/*
 * Prepares stored records for forms: it shortens kinds and countries, and merges a header and a
 * traveller's row into the values with which a form opens. Where both records hold a field, such
 * as `groupName` or `hotelNumber`, just one of them is read and the other is ignored. Fields taken
 * with `pickTruthy` turn falsy values into null, while those with `??` keep a stored `false` or an
 * empty list. Without any records the form still opens usable: travel by air with a commercial
 * carrier, a stay in a hotel, nothing confirmed, and empty lists for symptoms, countries, goods
 * and answers.
 */
import { withTypedTexts } from '@/shared/domain/forms/choiceTexts';
import { type Country, toNationalityObj } from '@/shared/domain/travellers/countryShapes';
import { ENUM_MODE_OF_TRAVEL, TYPE_OF_ACCOMMODATION, TYPE_OF_TRANSPORT } from '@/shared/domain/forms/formChoices';
import { toAnswerObj, toCarrierCode, toSmallObj, toTravelPurposeAndOccupation } from '@/shared/domain/forms/optionShapes';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { Nothing, Stored } from '@/shared/domain/records/values';
import { dateOfBirth, occupationOption } from '@/shared/domain/travellers/travellerShapes';
import { readDay } from '@/shared/utilities/dates';
import { pickTruthy, pickPresent } from '@/shared/utilities/fields';

/** Picks the fields with which records name a kind. */
export const pickTypeObj = (kind: Stored<{ key: string | number; name: string; order: number }>) => pickPresent(kind, 'key', 'name', 'order');

/**
 * Derived from what `toSmallObj` returns, so the type follows when that function gains or loses a
 * field. `NonNullable` takes null and undefined out of the type, so code that holds a possibly
 * missing result must check it before using it as this type.
 */
export type SmallObj = NonNullable<ReturnType<typeof toSmallObj>>;

/**
 * Follows `toNationalityObj` in the same way: the function stays the single place where the fields
 * are laid down, and a change there shows up as a type error wherever this type no longer fits.
 */
export type NationalityObj = NonNullable<ReturnType<typeof toNationalityObj>>;

/** Picks the usual fields of a country, and leaves out those that it doesn't have. */
export const pickCountryObj = (country: Country): Partial<Country> =>
  pickPresent(country, 'alpha_2_code', 'alpha_3_code', 'id', 'en_short_name', 'key', 'nationality', 'num_code');

/** Like `pickCountryObj`, for a row of the local table of countries, where `geo_id` is the server's id. */
export const pickCountryWBObj = (country: (Country & Stored<{ geo_id: string | number }>) | Nothing) =>
  country
    ? {
        ...pickTruthy(country, 'alpha_2_code', 'alpha_3_code', 'en_short_name', 'key', 'nationality', 'num_code'),
        id: country.geo_id || country.id || null,
      }
    : null;

/** The values with which a form opens a stored declaration. The traveller's answers come from their row, the trip from the header. */
export const initialStateIndividualForm = (header: ArrivalMovement | Nothing, row: ArrivalMovement | Nothing): Partial<ArrivalMovement> => ({
  key: row?.key,
  ...pickTruthy(row, 'created_at', 'created_by', 'updated_at', 'updated_by', 'status', 'type', 'isHeader', 'headerKey'),
  ...pickTruthy(row, 'profile_key', 'profile_type', 'passport', 'photo', 'passportType', 'passportNumber'),
  passportExpiry: readDay(row?.passportExpiryKey, row?.passportExpiry),
  ...pickTruthy(row, 'passportExpiryKey', 'groupLeader', 'surname', 'givenName', 'gender', 'dob_key'),
  ...pickTruthy(row && withTypedTexts(row), 'groupName'),
  dateOfBirth: dateOfBirth(row),
  ...pickTruthy(row, 'birthCountry', 'nationality', 'phoneCountryCode', 'phoneNumber', 'email', 'occupation'),
  occupationOption: occupationOption(row),
  ...pickTruthy(row, 'socialOption', 'socialText', 'visaOption', 'visaType', 'visa_key', 'visaDocRefPhoto', 'visaDocEVisaPhoto'),
  ...pickTruthy(row, 'exist_visa_no', 'exist_visa_issue_date', 'exist_visa_expire_date', 'exist_visa_file'),
  ...pickTruthy(row, 'eVisaNo', 'dateOfIssueEVisa', 'dateOfExpiryEVisa', 'hasSymptoms', 'overLimitMoney', 'haveGoodToDeclare'),
  confirmDeclaration: row?.confirmDeclaration ?? false,
  selectedSymptoms: row?.selectedSymptoms ?? [],
  selectedSymptomKeys: row?.selectedSymptomKeys ?? [],
  countriesIn14Days: row?.countriesIn14Days ?? [],
  goodDeclarations: row?.goodDeclarations ?? [],
  declarationAnswers: row?.declarationAnswers?.map(toAnswerObj) ?? [],

  isKhmerCitizen: header?.isKhmerCitizen,
  isConfirmed: header?.isConfirmed ?? false,
  dateOfArrival: readDay(header?.dateArrivalKey, header?.dateOfArrival),
  ...pickTruthy(header, 'dateArrivalKey', 'dateDoreduruDeparture', 'travelPurpose', 'portOfEntry'),
  travelPurposeOption: toTravelPurposeAndOccupation(header?.travelPurposeOption),
  modeOfTravel: header?.modeOfTravel || ENUM_MODE_OF_TRAVEL.AIR,
  typeOfAirTransport: header?.typeOfAirTransport ?? TYPE_OF_TRANSPORT.COMMERCIAL,
  carrierCode: toCarrierCode(header?.carrierCode),
  ...pickTruthy(header, 'flightNumber', 'vehicleType', 'vehicleCompanyName', 'vesselType', 'vesselCompanyName'),
  ...pickTruthy(header && withTypedTexts(header), 'carrierName'),
  accommodationType: header?.accommodationType ?? TYPE_OF_ACCOMMODATION.HOTEL,
  ...pickTruthy(header, 'accommodationTypeOptions', 'accommodationHotel', 'hotelName', 'hotelNumber', 'homeNo', 'streetNo'),
  ...pickTruthy(header, 'province', 'district', 'commune', 'village', 'lastCity', 'nextCity'),
});

export { toPhoneCountry as toCountryCode } from '@/shared/domain/travellers/countryShapes';
