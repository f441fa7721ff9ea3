/*
 * Turns a filled form into records that are ready to store. The order matters: the header's key
 * and the status are settled first and go into a `Submission` that the helpers share; then come
 * the travellers' rows, and last the header, which takes its leader and keywords from a finished
 * row. A group's status comes from visas looked up through the services, that of a single visitor
 * from the visa the caller passes. A copy takes over no stored keys and reports nothing to remove.
 * The lookups at the end go the other way and find a traveller's row among stored records.
 */
import type { BuildServices } from '@/shared/domain/saves/buildServices';
import type { FormValues, GroupMember } from '@/shared/domain/forms/formValues';
import { purposeText, tripName } from '@/shared/domain/forms/choiceTexts';
import { toCountryObj } from '@/shared/domain/travellers/countryShapes';
import type { Edition } from '@/shared/domain/edition';
import { E_FORM_TYPE, PROFILE_TYPE } from '@/shared/domain/forms/formChoices';
import { toAccommodationHotelObj, toAnswerObj, toCarrierCode, toCityObj, toGeoObj, toTravelPurposeAndOccupation } from '@/shared/domain/forms/optionShapes';
import type { ArrivalMovement } from '@/shared/domain/records/arrival';
import type { AttachmentFile } from '@/shared/domain/records/files';
import type { CityObj } from '@/shared/domain/records/references';
import type { Nothing } from '@/shared/domain/records/values';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isOneOf, type Status, STATUS_OBJ_V2 } from '@/shared/domain/statuses/statuses';
import { calculateDay } from '@/shared/domain/visas/stayLimits';
import { fullName } from '@/shared/domain/travellers/travellerNames';
import { mapFormToDetail, mapProfileToGroupLeader } from '@/shared/domain/travellers/travellerShapes';
import { isGranted, isInReview } from '@/shared/domain/visas/visaProgress';
import { toVisaTypeObj } from '@/shared/domain/visas/visaShapes';
import { toDateDMY } from '@/shared/utilities/dateTexts';
import { dateToSeverTimeStamp, formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { pickTruthy } from '@/shared/utilities/fields';
import { generateKeywords } from '@/shared/utilities/keywords';

// Builds the records of a declaration: a header, and a row for each traveller. The callers store the new
// records and delete the old ones. Only the travellers' pictures are stored here.

export interface SubmissionServices extends Pick<BuildServices, 'createId' | 'serverTimestamp' | 'uploadMultiFile'> {
  edition: Edition;
  /** Finds the visa applications with these keys on this device. */
  findVisas: (keys: readonly string[]) => Promise<readonly Pick<VisaMovement, 'status'>[]>;
}

/**
 * A missing record is an ordinary case: at the first submission there is no stored header or row.
 */
type Row = ArrivalMovement | Nothing;

/**
 * What the helpers know about one submission. It is complete before the first row is built and
 * they only read it, so the header and all rows agree on key, status and trip.
 */
interface Submission {
  isGroup: boolean;
  /** Citizens are asked neither about a visa nor about their departure. */
  isCitizens: boolean;
  form: FormValues;
  uid: string;
  headerKey: string;
  status: Status;
  /** All records get new keys. */
  isCopy: boolean;
  services: SubmissionServices;
}

/**
 * The tests expect the keys 1, 3 and 2 for these.
 */
const { ACTIVE, IN_REVIEW, PENDING } = STATUS_OBJ_V2;

/** The fields of the journey, which are the same in all rows. */
function tripOf({ isGroup, isCitizens, form }: Submission): Partial<ArrivalMovement> {
  // May be missing while the form is incomplete. The trip is then named after the current day.
  const arrival = formatFormDate(form.dateOfArrival);
  // Spread into the result only for visitors, so citizens' records lack these fields instead of
  // holding null. Without a chosen option the purpose is null, even if the form holds a text.
  const visit = {
    ...pickTruthy(form, 'dateDoreduruDeparture'),
    travelPurpose: form.travelPurposeOption ? purposeText(form) : null,
    travelPurposeOption: toTravelPurposeAndOccupation(form.travelPurposeOption),
    accommodationHotel: toAccommodationHotelObj(form.accommodationHotel),
    nextCity: toCityObj(form.nextCity as CityObj | Nothing),
    stay_duration: calculateDay(form.dateOfArrival, form.dateDoreduruDeparture),
  };
  // A typed name counts only for a group, and only if something is left after trimming: `' '`
  // gives `TRIP-05/03/2024`. The flight number gets the carrier's code in front, so `XY` and `123`
  // become `XY123`; a missing part adds nothing. A group of citizens is marked as such whatever
  // the form says.
  return {
    groupName: (isGroup && form.groupName?.trim()) || tripName(toDateDMY(arrival ?? new Date())),
    dateArrivalKey: toDateKey(arrival),
    dateArrivalTimeStampKey: dateToSeverTimeStamp(arrival),
    ...pickTruthy(form, 'dateOfArrival', 'portOfEntry', 'modeOfTravel', 'typeOfAirTransport', 'carrierName', 'isConfirmed'),
    ...pickTruthy(form, 'vehicleType', 'vehicleCompanyName', 'vesselType', 'vesselCompanyName', 'accommodationType', 'accommodationTypeOptions'),
    ...pickTruthy(form, 'hotelName', 'hotelNumber', 'homeNo', 'streetNo'),
    carrierCode: toCarrierCode(form.carrierCode),
    flightNumber: `${form.carrierCode?.iata ?? ''}${form.flightNumber ?? ''}`,
    province: toGeoObj(form.province),
    district: toGeoObj(form.district),
    commune: toGeoObj(form.commune),
    village: toGeoObj(form.village),
    lastCity: toCityObj(form.lastCity as CityObj | Nothing),
    isKhmerCitizen: isGroup && isCitizens ? true : Boolean(form.isKhmerCitizen),
    ...(!isCitizens && visit),
  };
}

/**
 * Only the names go through `generateKeywords`. The passport number, phone number and email are
 * added whole, and `flatMap` drops the empty ones, since an empty list adds no item.
 */
const keywordsOf = (names: readonly (string | Nothing)[], { passportNumber, phoneNumber, email }: GroupMember): string[] => [
  ...generateKeywords(names),
  ...[passportNumber, phoneNumber, email].flatMap((text) => text || []),
];

/**
 * Visitors in a group are listed by full name and given name, all others by surname and given name
 * as separate texts.
 */
const namesOf = (person: GroupMember, { isGroup, isCitizens }: Submission) =>
  isGroup && !isCitizens ? [fullName(person), person.givenName?.trim()] : [person.surname, person.givenName];

/** Who has created and changed a row, and when. `before` is the stored row, if there is one. */
const authorsOf = (before: Partial<ArrivalMovement> | Nothing, { uid, services }: Submission) => ({
  created_at: before?.created_at || services.serverTimestamp(),
  created_by: before?.created_by || uid,
  updated_at: services.serverTimestamp(),
  updated_by: uid,
  isDeleted: before?.isDeleted || false,
});

/**
 * Only a single traveller's row has the date of issue; spreading `false` adds no field. The
 * edition decides the form of the visa type.
 */
const visaFields = (person: GroupMember, { isGroup, services }: Submission) => ({
  ...pickTruthy(person, 'visa_key', 'visaOption', 'visaDocRefPhoto', 'eVisaNo', 'dateOfExpiryEVisa', 'visaDocEVisaPhoto'),
  ...(!isGroup && pickTruthy(person, 'dateOfIssueEVisa')),
  visaType: toVisaTypeObj(person.visaType, services.edition),
});

/** Builds a traveller's row. A picture that can't be uploaded is left out. */
async function detailOf(person: GroupMember, before: Partial<ArrivalMovement> | Nothing, submission: Submission): Promise<ArrivalMovement> {
  const { isGroup, isCitizens, isCopy, headerKey, status, services } = submission;
  // Uploads one picture at a time, so that a failure loses just that one. The `catch` gives an
  // empty list, whose first item is undefined, and `|| null` makes that null. Without the `catch`,
  // one lost picture would reject the whole submission.
  const store = async (file: AttachmentFile | Nothing) => (file && (await services.uploadMultiFile([file]).catch(() => []))[0]) || null;
  const photo = await store(person.photo);
  const passport = await store(person.passport);
  // Later entries replace earlier ones, so the uploaded `photo` and `passport` must come after the
  // spread fields, or the form's local files could win. The stored key is kept unless this is a
  // copy; a traveller without one gets a new key. Missing symptoms are null in a group but an
  // empty list for a single traveller. The day keys are worked out from the dates only when the
  // form has none.
  return {
    ...tripOf(submission),
    ...mapFormToDetail({
      ...person,
      dob_key: person.dob_key ?? toDateKey(person.dateOfBirth),
      passportExpiryKey: person.passportExpiryKey ?? toDateKey(person.passportExpiry),
    }),
    ...pickTruthy(person, 'occupation', 'hasSymptoms', 'confirmDeclaration', 'overLimitMoney', 'haveGoodToDeclare', 'goodDeclarations'),
    photo,
    passport,
    ...(!isCitizens && visaFields(person, submission)),
    declarationAnswers: (person.declarationAnswers ?? []).map(toAnswerObj),
    selectedSymptoms: person.selectedSymptoms ?? (isGroup ? null : []),
    selectedSymptomKeys: (person.selectedSymptoms ?? []).flatMap((symptom) => (symptom as { key?: string } | null)?.key || []),
    countriesIn14Days: person.countriesIn14Days?.flatMap((country) => toCountryObj(country) ?? []) ?? null,
    keywords: keywordsOf(namesOf(person, submission), person),
    key: (!isCopy && before?.key) || services.createId(),
    headerKey,
    status,
    type: isGroup ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
    isHeader: false,
    profile_key: person.profile_key || (isGroup ? null : services.createId()),
    profile_type: isGroup ? (person.profile_type ?? null) : PROFILE_TYPE.LEADER,
    ...authorsOf(before, submission),
  };
}

/** Builds the header, which joins the rows of a declaration and names the group's leader. */
function headerOf(leader: ArrivalMovement | undefined, before: Row, submission: Submission): ArrivalMovement {
  const { isGroup, isCitizens, headerKey, status } = submission;
  // Without a leader, an empty person gives neither names nor numbers, and the keywords come down
  // to the placeholder `~N/A~`.
  const person: GroupMember = leader ?? {};
  // The `?? ''` keeps a missing name from entering the keywords as the word `undefined`.
  const names =
    isGroup && !isCitizens ? [`${person.surname ?? ''}${person.givenName ?? ''}`.trim(), person.givenName?.trim()] : [person.surname, person.givenName];
  // `key` and `headerKey` are equal here, so the header shares one `headerKey` with its rows;
  // `isHeader` tells them apart.
  return {
    ...tripOf(submission),
    key: headerKey,
    headerKey,
    status,
    type: isGroup ? E_FORM_TYPE.GROUP : E_FORM_TYPE.INDIVIDUAL,
    isHeader: true,
    groupLeader: leader ? mapProfileToGroupLeader(leader) : null,
    keywords: keywordsOf(names, person),
    ...authorsOf(before, submission),
  };
}

/** After the confirmation, the status of visitors depends on their visas. */
async function groupStatus(
  { isConfirmed, status }: FormValues,
  members: readonly GroupMember[],
  isCitizens: boolean,
  services: SubmissionServices,
): Promise<Status> {
  // No visa is looked up for citizens. Before the confirmation, the form's own status is kept if
  // it has one.
  if (isCitizens) return isConfirmed ? ACTIVE : (status ?? PENDING);
  const keys = members.flatMap(({ visa_key }) => visa_key || []);
  // Members without a visa add no key, and without any keys the lookup is skipped.
  const visas = keys.length > 0 ? await services.findVisas(keys) : [];
  if (!isConfirmed) return PENDING;
  // `every` is true for an empty list, so a confirmed group without visas is active. One visa that
  // has a status but isn't granted is enough to put the whole group in review: review and granted
  // together give 3.
  return visas.every((visa) => !visa.status || isGranted(visa)) ? ACTIVE : IN_REVIEW;
}

function individualStatus({ isConfirmed, status }: FormValues, visa: Pick<VisaMovement, 'status'> | Nothing): Status {
  // No visa, or one without a status, holds nothing back.
  if (isConfirmed && (!visa?.status || isGranted(visa))) return ACTIVE;
  // Differs from a group: a visa that is neither granted nor in review, such as a draft, leaves
  // the form's status, or else pending.
  return isConfirmed && isInReview(visa) ? IN_REVIEW : (status ?? PENDING);
}

/**
 * Fixing `isCitizens` first lets both exported builders share one body and differ only in this
 * value.
 */
const groupBuilder =
  (isCitizens: boolean) =>
  async (
    form: FormValues,
    members: readonly GroupMember[],
    uid: string,
    header: Row,
    earlier: readonly ArrivalMovement[] | Nothing,
    isCopy: boolean,
    services: SubmissionServices,
  ) => {
    // Needed before any row is built, because each row carries it.
    const headerKey = (!isCopy && header?.key) || services.createId();
    // The stored rows whose key no present member has. With `a`, `b` and `c` stored and only `a`
    // still a member, `b` and `c` are returned. A copy must leave the rows of the original alone.
    const membersRemove = isCopy ? [] : (earlier ?? []).filter(({ key }) => !members.some((member) => member.key === key));
    const status = await groupStatus(form, members, isCitizens, services);
    const submission: Submission = { isGroup: true, isCitizens, form, uid, headerKey, status, isCopy, services };
    // The member also serves as the stored row, since its values hold the key and the authors from
    // before. The members are handled at the same time, and `Promise.all` keeps their order.
    const detailMovements = await Promise.all(members.map(async (member) => detailOf(member, member, submission)));
    // Searched among the finished rows, so the header gets the leader with the uploaded pictures.
    // The first match wins, and there may be none.
    const leader = detailMovements.find(({ profile_type }) => isOneOf(profile_type, PROFILE_TYPE.LEADER));
    return { headerMovement: headerOf(leader, header, submission), detailMovements, membersRemove };
  };

/** Build the records of a group of visitors, and of a group of citizens. */
export const mapStateToGroupSubmissionForm = groupBuilder(false);
export const mapStateToGroupSubmissionCamForm = groupBuilder(true);

async function mapIndividual(
  isCitizens: boolean,
  form: FormValues,
  uid: string,
  header: Row,
  detail: Row,
  status: Status,
  isCopy: boolean,
  services: SubmissionServices,
) {
  const headerKey = (!isCopy && header?.key) || services.createId();
  const submission: Submission = { isGroup: false, isCitizens, form, uid, headerKey, status, isCopy, services };
  // The form itself is the traveller here; the stored row only adds its key and authors.
  const detailMovement = await detailOf(form, detail, submission);
  const isReplaced = !isCopy && detail != null && detail.key !== detailMovement.key;
  return { headerMovement: headerOf(detailMovement, detail, submission), detailMovement, removedMovement: isReplaced ? detail : null };
}

/** Build the records of a single visitor, whose visa application decides the status, and of a single citizen. */
export const mapStateToIndividualForm = async (
  form: FormValues,
  uid: string,
  header: Row,
  detail: Row,
  visa: Pick<VisaMovement, 'status'> | Nothing,
  isCopy: boolean,
  services: SubmissionServices,
) => mapIndividual(false, form, uid, header, detail, individualStatus(form, visa), isCopy, services);

/**
 * Passes null as the visa, so a confirmed declaration is active at once.
 */
export const mapStateToIndividualCamForm = async (form: FormValues, uid: string, header: Row, detail: Row, isCopy: boolean, services: SubmissionServices) =>
  mapIndividual(true, form, uid, header, detail, individualStatus(form, null), isCopy, services);

/** The types of the rows in a group. */
export const GROUP_DETAIL_TYPE = { members: { key: 1, name: 'members' } } as const;

/** Give the last row that belongs to a group's member, and the last row of any type. */
export const mapFormGroup = (records: readonly ArrivalMovement[]) => ({
  members: records.findLast(({ type }) => isOneOf(type, GROUP_DETAIL_TYPE.members)),
});
/**
 * Gives undefined for a missing or empty list.
 */
export const mapFormIndividual = (records: readonly ArrivalMovement[] | Nothing) => ({ members: records?.at(-1) });
