import { askServer } from '@/services/backend/askServer';
import { todayKey } from '@/services/today';
import type { PhoneCountryCode } from '@/shared/domain/records/references';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { endsBefore, isGranted, isInReview, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { readTime } from '@/shared/utilities/dates';
import { findByPhone } from '@/shared/utilities/phoneNumbers';

/** The server's present records. A read rejects when the server refuses or doesn't answer. */

const changedAt = ({ updated_at }: VisaMovement) => Number(readTime(updated_at));

/**
 * The application with this passport and phone number that counts now: a valid visa, else an application in review, else whatever happened last. Of
 * several alike the newest counts.
 */
export const checkVisaOnline = askServer({
  global: async (
    { cam_visa_online_movement_ref, edition, matching, readRows, where },
    passportNumber: string,
    phoneNumber: string,
    phoneCountryCode: PhoneCountryCode | null,
  ) => {
    const callingCode = phoneCountryCode?.callingCode;
    const rows = await findByPhone(phoneNumber, callingCode, (number) =>
      readRows<VisaMovement>(
        cam_visa_online_movement_ref(),
        ...matching({ passportNumber: passportNumber.trim(), 'phoneCountryCode.callingCode': callingCode, phoneNumber: number }),
        ...(edition === 'global' ? [where('status.key', 'in', statusKeysOf('granted'))] : []),
      ),
    );
    const present = rows.filter((row) => !row.isDeleted && isApplication(row)).toSorted((one, other) => changedAt(other) - changedAt(one));
    return present.find((row) => isGranted(row) && !endsBefore(row, todayKey())) ?? present.find(isInReview) ?? present[0] ?? null;
  },
});
