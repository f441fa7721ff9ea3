/*
 * Reduces records of people and offices to the few fields that other records or screens need,
 * mostly with null for a missing or empty value. The functions for people differ in where they
 * look for the picture's address and in whether a missing record gives null or a record with empty
 * fields. The header of an office's document is built differently: fields that the form lacks stay
 * out of it.
 */
import type { Nothing, Stored } from '@/shared/domain/records/values';
import { pickTruthy, pickPresent } from '@/shared/utilities/fields';
import type { FileLink } from './files';

type User = Stored<{
  key: string;
  displayName: string;
  full_name: string;
  email: string;
  phoneNumber: string;
  file: FileLink;
  photo: FileLink;
}>;

/**
 * A missing file gives an object with two nulls, so readers can go straight to its fields. An
 * empty text becomes null too.
 */
const toFileLink = (file: FileLink | Nothing) => ({ downloadUrl: file?.downloadUrl || null, fileName: file?.name || null });

/**
 * The name falls back from `full_name` to `displayName`: a user with only the display name `Sok`
 * gets `Sok` in both after `toUserObject`.
 */
export const userObject = (user: User) => ({
  key: user.key || null,
  full_name: user.full_name || user.displayName || null,
  file: toFileLink(user.file),
});

/** Gives a record with empty fields when there is no user. */
export const toUserObject = (user: User | Nothing) => ({
  ...userObject(user ?? {}),
  ...pickTruthy(user, 'displayName', 'email', 'phoneNumber'),
  key: user?.key || '',
  uid: user?.key || '',
  photoURL: user?.file?.downloadUrl || null,
});

/**
 * The address in `file` comes before the one in `photo`, which counts only when the first is
 * missing or empty.
 */
export const toUserAccount = (user: User | Nothing) =>
  user ? { ...pickTruthy(user, 'key', 'displayName'), photoURL: user.file?.downloadUrl || user.photo?.downloadUrl || null } : null;

/** Like `toUserAccount`, for an officer. */
export const mapShortOfficerProfile = (officer: User | Nothing) =>
  officer ? { key: officer.key, displayName: officer.displayName, photoURL: officer.file?.downloadUrl || null } : null;

/** Like `toUserAccount`, for a traveller's account. */
export const toUserAccountV2 = (account: Stored<{ key: string; fullName: string; socialPhotoUrl: string }> | Nothing) =>
  account ? { key: account.key || null, displayName: account.fullName || null, photoURL: account.socialPhotoUrl || null } : null;

/** Like `toUserAccount`, for the signed-in person. */
export const toUserProfileAuthType = (user: Stored<{ uid: string; displayName: string; photoURL: string }>) => ({
  key: user.uid || null,
  ...pickTruthy(user, 'displayName', 'photoURL'),
});

/**
 * One shape for several kinds of office. Each function below picks just the fields that its kind
 * uses.
 */
type Office = Stored<{
  key: string;
  id: string;
  name: string;
  en_name: string;
  name_en: string;
  code: string;
  file: unknown;
  appKey: string;
  status: unknown;
  subOfDepartment: unknown;
  ranking: Stored<{ order: number }>;
}>;

/**
 * The order moves up from `ranking`. Because of `||`, an order of 0 becomes null.
 */
export const toDepartmentNoWorkplace = (department: Office | Nothing) =>
  department ? { ...pickTruthy(department, 'key', 'name_en', 'name', 'code', 'subOfDepartment'), order: department.ranking?.order || null } : null;

export const toCompany = (company: Office | Nothing) => (company ? pickTruthy(company, 'key', 'name_en', 'name') : null);

/**
 * Has no check of its own for a missing record and hands it to `pickTruthy`, so the result isn't
 * null then, unlike with `toCompany`.
 */
export const toOrganizationObj = (organization: Office | Nothing) => pickTruthy(organization, 'key', 'name', 'file', 'code', 'appKey', 'status');

export const toProvincePoliceObj = (unit: Office | Nothing) => pickTruthy(unit, 'key', 'id', 'name', 'en_name');

export const meetingCategory = (category: Office | Nothing) => (category ? pickTruthy(category, 'key', 'name') : null);

/**
 * Serves both as the filter at run time and, through `typeof`, as the type of the form, so a field
 * added here is accepted and kept at once. `as const` is needed for the names to stay literal
 * types.
 */
const HEADER_FIELDS = [
  'accountKeys',
  'content',
  'created_at',
  'created_by',
  'document_category',
  'endDate',
  'files',
  'isDelete',
  'key',
  'keyword',
  'link',
  'local_location',
  'location',
  'page_key',
  'peopleKeys',
  'priority',
  'startDate',
  'started_meeting_at',
  'status',
  'topic',
  'updated_at',
  'updated_by',
] as const;

/** The fields of the form that the header of an office's document keeps. */
export const transformFormToHeader = (form: Stored<Record<(typeof HEADER_FIELDS)[number], unknown>>) => pickPresent(form, ...HEADER_FIELDS);
