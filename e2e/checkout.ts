import type { Page } from '@playwright/test';
import { totalFor } from '../shared/domain/testing/touristVisa';
import { expect } from './fixtures';

/** What a traveller does once a form has led to the checkout. */

const paymentPage = (page: Page) => page.frameLocator('iframe[title="Check Out"]');

export async function letPaymentFail(page: Page) {
  await paymentPage(page).getByRole('button', { name: 'Let the payment fail' }).click();
  await expect(paymentPage(page).getByRole('alert')).toContainText('did not go through');
}

/** Tries to pay a bill that is withdrawn while its page is open. */
export async function payWithdrawn(page: Page, withdraw: () => Promise<void>) {
  const payButton = paymentPage(page).getByRole('button', { name: /^Pay / });
  await expect(payButton).toBeVisible();
  await withdraw();
  await payButton.click();
  await expect(paymentPage(page).getByRole('heading', { name: 'There is nothing to pay here' })).toBeVisible();
}

/** Pays for tourists' visas, and waits for the receipt: in the mainland edition a button leads there. */
export async function pay(page: Page, edition: 'global' | 'mainland' = 'global', travellers = 1) {
  const amount = totalFor(travellers);
  await paymentPage(page)
    .getByRole('button', { name: `Pay ${amount.toFixed(2)} USD` })
    .click();
  if (edition === 'mainland') await page.getByRole('button', { name: 'View details' }).click();
  await expect(page).toHaveURL(/TRANSACTION$/);
  await expect(page.getByRole('heading', { name: 'Success' })).toBeVisible();
  // The menu behind this page names prices too, so the last one counts.
  await expect(page.getByText(`${amount} USD`).last()).toBeVisible();
}
