import { dateToSeverTimeStamp, formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { toDateDMY } from '@/shared/utilities/dateTexts';
import { pickTruthy } from '@/shared/utilities/fields';
import { tripName } from '../forms/choiceTexts';
import { doreduruDay } from '../doreduruDay';
import { E_FORM_TYPE } from '../forms/formChoices';
import { toCountryObj } from '../travellers/countryShapes';
import { toKeyAndName, toPassportType, toCityObj } from '../forms/optionShapes';
import type { ArrivalMovement } from '../records/arrival';
import type { CityObj, CountryObj } from '../records/references';
import { calculateDay } from '../visas/stayLimits';
import { toVisaTypeObj } from '../visas/visaShapes';
import { exist_visa_options, isVisaOptionIn } from '../visas/visaOptionSets';
import { costsIn } from '../bills/amounts';
import type { BuildServices } from '../saves/buildServices';
import type { ArrivalBuild } from './arrivalBuild';
import type { Party } from './declaredParty';
import type { FormSave } from '../saves/formSave';
import type { FormValues } from '../forms/formValues';
import { uploadFormFiles } from '../saves/formUploads';
import { travellerKeywords } from '../travellers/travellerReference';
import { toTripFields } from '../saves/tripFields';
import { drawApplicationNumber } from '../applications/visaBuild';

/** Declarations of the mainland edition name cities, those of the global edition countries. */
const toPlace = (place: CityObj | CountryObj | null | undefined) =>
  place && 'city' in place ? toCityObj(place) : toCountryObj(place as CountryObj | null | undefined);

/** An application keeps its number. A confirmed application that has no number gets one. */
async function numbering(save: FormSave, { header, detail, headerKey, isLeftAlone }: Party['application'], services: BuildServices, now: Date) {
  // A save that failed may already have been given a number that isn't stored yet: use that number.
  const previous = save.visaHeader?.key === header?.key ? save.visaHeader : null;
  // In a group's application each traveller has their own number.
  const numbered = [detail, header, previous].find((row) => row?.application_no);
  if (numbered) return { application_no: numbered.application_no, application_date: formatFormDate(numbered.application_date) ?? now };
  const isDue = save.isFinal && !save.form.isKhmerCitizen && headerKey && !isLeftAlone;
  return { application_no: isDue ? await drawApplicationNumber(save, services) : null, application_date: isDue ? now : null };
}

/** The journey, which only the rows of the declaration have. */
function tripOf(form: FormValues, isGroup: boolean, now: Date): Partial<ArrivalMovement> {
  const arrival = formatFormDate(form.dateOfArrival);
  return {
    groupName: (isGroup && form.groupName?.trim()) || tripName(toDateDMY(arrival ?? doreduruDay(now))),
    dateOfArrival: arrival,
    dateArrivalKey: toDateKey(arrival),
    dateArrivalTimeStampKey: dateToSeverTimeStamp(arrival),
    stay_duration: calculateDay(arrival, form.dateDoreduruDeparture),
    lastCity: toPlace(form.lastCity),
    nextCity: toPlace(form.nextCity),
  };
}

/** The declaration's rows on the server, without deleted ones: a member who was removed and comes back gets a new row. */
export async function readStored({ arrivalHeader }: FormSave, services: BuildServices): Promise<ArrivalMovement[]> {
  const rows = arrivalHeader?.headerKey ? await services.getArrivalsByHeaderKey(arrivalHeader.headerKey) : [];
  return rows.filter(({ isDeleted }) => !isDeleted);
}

/** Uploads the form's files and prepares what all records share. */
export async function startArrivalBuild(
  given: FormSave,
  stored: ArrivalMovement[],
  { application, form, isGroup }: Party,
  services: BuildServices,
): Promise<ArrivalBuild> {
  const save = { ...given, form };
  const { edition, uid, isCounter, arrivalHeader } = save;
  const [now, device] = await Promise.all([services.getServerTime(), services.getDeviceLog()]);
  const files = await uploadFormFiles(form, services.uploadMultiFile);

  const header = stored.find(({ isHeader }) => isHeader) ?? arrivalHeader ?? null;
  const isPosted = edition === 'global' && stored.some(({ post_key }) => post_key);
  const costs = costsIn({ ...save, payment_option: form.payment_option });
  const trip = tripOf(form, isGroup, now);

  return {
    save,
    services,
    stamp: { uid, dayKey: toDateKey(doreduruDay(now))!, marker: services.serverTimestamp(), device, now },
    files,
    stored,
    header,
    isPosted,
    headerKey: (!isPosted && header?.key) || services.createId(),
    visaHeaderKey: application.headerKey,
    costs,
    shared: {
      photo: files.photo,
      passport: files.passport,
      type: isGroup ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
      ...(await numbering(save, application, services, now)),
      is_already_exist_visa: isVisaOptionIn(form.visaOption, exist_visa_options),
      // The form may name a payment option although the visa was paid for elsewhere: there the application's own option counts.
      payment_option: toKeyAndName((application.isLeftAlone ? application.detail : form)?.payment_option),
      device_info: device,
      is_counter: Boolean(header?.is_counter || isCounter || (edition === 'global' && !isGroup && costs.isFeeWaived)),
      is_apply_at_airport: Boolean(header?.is_apply_at_airport || isCounter),
      is_apply_with_web: header?.is_apply_with_web ?? false,
      is_apply_with_mobile: true,
      keywords: travellerKeywords(form),
      visaOption: form.visaOption ?? null,
      visaType: toVisaTypeObj(form.visaType, edition),
      passport_type: form.passportType ? toPassportType(form.passportType) : null,
      ...toTripFields({ ...form, ...files }, formatFormDate(form.intendedDateOfEntry) ?? formatFormDate(form.dateOfArrival)),
      dateDoreduruDeparture: formatFormDate(form.dateDoreduruDeparture),
      isKhmerCitizen: form.isKhmerCitizen ?? false,
      ...(edition === 'mainland' && {
        ...pickTruthy(trip, 'dateOfArrival', 'dateArrivalKey'),
        receipt_ref: header?.receipt_ref ?? null,
        receipt_amount: header?.receipt_amount ?? null,
      }),
    },
    trip,
  };
}
