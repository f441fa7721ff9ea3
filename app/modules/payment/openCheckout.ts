import { needsCheckout } from '@/shared/domain/bills/invoices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { openRoute, type RouteOpener } from '@/shared/routes';

/**
 * Opens the page where a stored bill is paid; the receipt follows. `traveller` is the traveller's row of the application, for a group the leader's
 * row. Returns false when there is nothing to pay online, so that the caller continues without a payment.
 */
export function openCheckout(navigation: RouteOpener, invoice: Invoice | null | undefined, traveller: VisaMovement | null | undefined): boolean {
  if (!needsCheckout(invoice)) return false;
  const { photo, surname, givenName, passportNumber, intendedDateOfEntryKey } = traveller ?? {};
  openRoute(navigation, 'WEB_VIEW', {
    invoiceKey: invoice.key,
    headerKey: invoice.visaHeaderKey ?? '',
    detailKey: traveller?.key,
    profileKey: traveller?.profile_key,
    formKey: traveller?.arrival_header_key,
    profile: { photo, surname, givenName, passportNumber },
    entry: intendedDateOfEntryKey,
  });
  return true;
}
