import type { Page } from '@playwright/test';
import { button, recordsOf, signInAsGuest, storeProfile } from './arrivalRoad';
import { pay } from './checkout';
import { expect, type Operator, test } from './fixtures';
import { beginApplication, fillPaidApplication } from './visaRoad';

test.setTimeout(180_000);

const EDITIONS = [
  ['global', 'KH'],
  ['mainland', 'CN'],
] as const;

/** The rows of applications, the header first. */
const applications = async (operator: Operator) =>
  (await recordsOf(operator, 'cam_visa_online_movement')).sort((first, second) => Number(second.isHeader) - Number(first.isHeader));

const payNow = (page: Page) => button(page, 'Pay now').last();

for (const [edition, place] of EDITIONS) {
  test(`a visitor applies for a visa and pays for it once, in the ${edition} edition`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    await storeProfile(page, operator);
    await beginApplication(page);
    await fillPaidApplication(page, edition);
    await expect(page.getByText('36 USD')).toBeVisible();
    await payNow(page).dblclick();
    await pay(page, '36.00', edition);

    const rows = await applications(operator);
    const [header, traveller] = rows;
    const shared = {
      headerKey: header?.key,
      isDeleted: false,
      type: { key: 2 },
      status: { key: 3 },
      application_no: expect.stringMatching(/^\d{4}0000001$/),
      visaOption: { key: 'VISA_T' },
      visaType: { code: 'T', fee_usd: 30, transaction_fee: 6 },
      travelPurposeOption: { key: 'holiday' },
      travelPurpose: 'Holiday',
      portOfEntry: { key: 'PNH' },
      modeOfTravel: 'AIR',
      accommodationType: { key: 'HOTEL' },
      hotelName: 'Riverside',
      payment_option: { key: '233', name: 'Card' },
      isConfirmed: true,
    };
    const person = { surname: 'MARTIN', passportNumber: '19FV83746', unique_ref_id: 'MARTIN_CAMILLE_14_2_1990_19FV83746_FRA' };
    expect(rows).toMatchObject([
      { ...shared, isHeader: true, groupLeader: { key: 'camille' } },
      { ...shared, ...person, isHeader: false, qty: 1, price: 30, fee: 6, total_amount: 36 },
    ]);
    expect(await recordsOf(operator, 'invoice')).toMatchObject([
      { visaHeaderKey: header?.key, isPaid: { key: 1 }, qty: 1, price: 30, fee: 6, total_amount: 36, payment_option: { key: '233' } },
    ]);
    expect([header?.invoice_id, traveller?.invoice_id]).toContain((await recordsOf(operator, 'invoice'))[0]?.key);
  });
}
