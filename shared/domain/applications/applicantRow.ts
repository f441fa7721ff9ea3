import { toDateKey } from '@/shared/utilities/dates';
import type { Amounts } from '../bills/amounts';
import type { Edition } from '../edition';
import type { FormValues } from '../forms/formValues';
import type { TravellerDetail } from '../records/traveller';
import type { VisaMovement } from '../records/visa';
import { authorship, type SaveStamp } from '../saves/authorship';
import { getUniqueRefId, travellerKeywords } from '../travellers/travellerReference';
import { mapFormToDetail } from '../travellers/travellerShapes';
import { toVisaTypeObj } from '../visas/visaShapes';

/** The traveller's data, as rows of declarations and of applications keep them. */
export const travellerFields = (person: FormValues): TravellerDetail =>
  mapFormToDetail({
    ...person,
    dob_key: person.dob_key ?? toDateKey(person.dateOfBirth),
    passportExpiryKey: person.passportExpiryKey ?? toDateKey(person.passportExpiry),
  });

interface RowPlace {
  key: string;
  headerKey: string;
  /** The traveller's row before this save. */
  previous: Partial<VisaMovement> | null | undefined;
}

interface RowBuild {
  /** The fields that are the same in every row of this save. */
  shared: Partial<VisaMovement>;
  stamp: SaveStamp;
  edition: Edition;
}

/** The row of one traveller in a visa application, whichever form makes the row. The form adds how far the application has come. */
export const applicantRow = (
  person: FormValues,
  { key, headerKey, previous }: RowPlace,
  amounts: Amounts,
  { shared, stamp, edition }: RowBuild,
): VisaMovement => ({
  ...shared,
  ...travellerFields(person),
  ...authorship(previous, stamp),
  key,
  headerKey,
  isHeader: false,
  isDeleted: false,
  unique_ref_id: getUniqueRefId(person),
  keywords: travellerKeywords(person),
  visaOption: person.visaOption ?? null,
  visaType: toVisaTypeObj(person.visaType, edition),
  refOtherDocumentsFiles: person.refOtherDocumentsFiles ?? [],
  qty: 1,
  ...amounts,
});
