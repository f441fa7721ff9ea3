import { askServer } from '@/services/backend/askServer';
import type { PhoneCountryCode } from '@/shared/domain/records/references';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { isApplication } from '@/shared/domain/visas/visaOptionSets';
import { isGranted, statusKeysOf } from '@/shared/domain/visas/visaProgress';
import { findByPhone } from '@/shared/utilities/phoneNumbers';

/** The server's present records. A read rejects when the server refuses or doesn't answer. */

/** The application with this passport and phone number. A granted application comes before others. */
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
    const present = rows.filter((row) => !row.isDeleted && isApplication(row));
    return present.find(isGranted) ?? present[0] ?? null;
  },
});
