/*
 * Builds the four kinds of row that a save writes: header and traveller of the declaration, and
 * header and traveller of the visa application. Each builder only assembles an object from the
 * prepared `ArrivalBuild` and the values passed in, and leaves storing to others. The rows refer
 * to each other by key, so the keys must be settled before a builder runs. Traveller rows come
 * first, because both headers take the name of the leader from a finished arrival row.
 */
import { formatFormDate } from '@/shared/utilities/dates';
import { keysOf, pickOrNull } from '@/shared/utilities/fields';
import { PROFILE_TYPE } from '../forms/formChoices';
import { applicantRow, travellerFields } from '../applications/applicantRow';
import { mapProfileToGroupLeader } from '../travellers/travellerShapes';
import { type ArrivalMovement, DECLARED } from '../records/arrival';
import type { VisaMovement } from '../records/visa';
import type { Status } from '../statuses/statuses';
import { toVisaTypeObj } from '../visas/visaShapes';
import { fullName } from '../travellers/travellerNames';
import type { Amounts } from '../bills/amounts';
import type { ArrivalBuild } from './arrivalBuild';
import { authors, authorship } from '../saves/authorship';
import type { FormValues } from '../forms/formValues';
import type { UploadedFiles } from '../saves/formUploads';
import { getUniqueRefId, travellerKeywords } from '../travellers/travellerReference';

/** A traveller with uploaded files and their own answers: from one person's form, or from a member of a group. */
type UploadedTraveller = Omit<FormValues, 'key'> & UploadedFiles;

/** What a traveller's visa costs when the declaration makes the application. */
const travellerAmounts = ({ visaOption, visaType }: FormValues, { save, costs }: ArrivalBuild): Amounts =>
  costs.amountsOf({ visaOption, visaType, isKhmerCitizen: save.form.isKhmerCitizen });

/** The header names the traveller, or the first member of a group. */
export const arrivalHeaderRow = (
  leader: ArrivalMovement | undefined,
  status: Status,
  visa_detail_key: string | null,
  build: ArrivalBuild,
): ArrivalMovement => ({
  ...build.shared,
  ...build.trip,
  ...authors(build.header, build.stamp),
  key: build.headerKey,
  headerKey: build.headerKey,
  isHeader: true,
  isDeleted: build.header?.isDeleted ?? false,
  groupLeader: mapProfileToGroupLeader(leader ?? {}),
  status,
  visa_key: build.visaHeaderKey,
  visa_header_key: build.visaHeaderKey,
  visa_detail_key,
});

/**
 * What is decided about a traveller before the row is built. `previous` only hands on authorship
 * and the deleted flag; the key is passed separately because it can differ from `previous.key`.
 */
interface RowPlace {
  /**
   * Once the server has taken over the declaration, this is a new key even if `previous` has one.
   */
  key: string;
  status: Status;
  /** The key of the traveller's row in the visa application. */
  visaKey: string | null;
  /** The traveller's row before this save. */
  previous: ArrivalMovement | null | undefined;
}

/**
 * Later spreads win over earlier ones, so the traveller's own `visaOption` and `visaType` replace
 * those of the form in `build.shared`. `visa_key` holds the traveller's row here, but the
 * application's header in the declaration's header row.
 */
export const arrivalTravellerRow = (person: UploadedTraveller, { key, status, visaKey, previous }: RowPlace, build: ArrivalBuild): ArrivalMovement => ({
  ...build.shared,
  ...build.trip,
  ...travellerFields(person),
  ...authors(previous, build.stamp),
  key,
  headerKey: build.headerKey,
  isHeader: false,
  isDeleted: previous?.isDeleted ?? false,
  profile_type: PROFILE_TYPE.LEADER,
  keywords: travellerKeywords(person),
  status,
  ...pickOrNull(person, ...keysOf(DECLARED)),
  declarationAnswers: person.declarationAnswers ?? [],
  visaOption: person.visaOption ?? null,
  visaType: toVisaTypeObj(person.visaType, build.save.edition),
  exist_visa_issue_date: formatFormDate(person.exist_visa_issue_date),
  exist_visa_expire_date: formatFormDate(person.exist_visa_expire_date),
  visa_key: visaKey,
  visa_detail_key: visaKey,
  visa_header_key: build.visaHeaderKey,
});

/**
 * Passed as a pair and spread after the shared or applicant fields, so these values win.
 */
type VisaStatus = Pick<VisaMovement, 'status' | 'transaction_status'>;

/**
 * `arrivalKey` is null for a group, whose header stands for several travellers. An empty group
 * name falls back to the leader's full name.
 */
export const visaHeaderRow = (
  leader: ArrivalMovement | undefined,
  statuses: VisaStatus,
  { headerKey, arrivalKey, previous }: { headerKey: string; arrivalKey: string | null; previous: VisaMovement | null },
  build: ArrivalBuild,
): VisaMovement => ({
  ...build.shared,
  ...authorship(previous, build.stamp),
  ...statuses,
  key: headerKey,
  headerKey,
  isHeader: true,
  isDeleted: previous?.isDeleted ?? false,
  unique_ref_id: getUniqueRefId(leader),
  groupLeader: mapProfileToGroupLeader(leader ?? {}),
  groupName: build.save.form.groupName || fullName(leader ?? {}),
  arrival_header_key: build.headerKey,
  arrival_movement_key: arrivalKey,
});

/**
 * The fee follows this traveller's visa choice, but citizenship comes from the form, so one answer
 * counts for a whole group.
 */
export const visaTravellerRow = (
  person: UploadedTraveller,
  statuses: VisaStatus,
  { key, headerKey, arrivalKey, previous }: { key: string; headerKey: string; arrivalKey: string; previous: VisaMovement | null },
  build: ArrivalBuild,
): VisaMovement => ({
  ...applicantRow(person, { key, headerKey, previous }, travellerAmounts(person, build), { ...build, edition: build.save.edition }),
  ...statuses,
  // An application keeps the number that it was given.
  application_no: previous?.application_no ?? build.shared.application_no ?? null,
  arrival_header_key: build.headerKey,
  arrival_movement_key: arrivalKey,
});
