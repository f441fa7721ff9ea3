import { needsCheckout } from '@/shared/domain/bills/invoices';
import type { Invoice } from '@/shared/domain/records/invoice';
import type { VisaMovement } from '@/shared/domain/records/visa';
import { openRoute, type RouteOpener } from '@/shared/routes';

/**
 * Opens the page where a stored bill is paid, which leads on to the receipt. `traveller` is the
 * application's row of the traveller, of a group's leader. False when there is nothing to pay
 * online: whoever asks then goes on without a payment.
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
