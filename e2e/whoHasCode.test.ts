/*
 * Checks who is shown a QR code, on a traveller's own page and on the card that leads there.
 * Applications and declarations are written to the server under the guest's account, joined by
 * `visa_key`, and the pages are then read in both editions. The same family is looked at again
 * after a change of network and without a connection, so the expected words and codes come from
 * the tables below and not from each step.
 */
import { accountOf, signInAsGuest } from './arrivalRoad';
import { handIn } from './declarations';
import { expect, test } from './fixtures';
import { applyFor, DRAFT, GRANTED, OFFICIAL, REFUSED, REVIEW, TOURIST } from './visas';

const ACTIVE = { key: 1, text: 'Active' };
/**
 * Laid over the tourist's application, which counts as paid unless these fields are emptied.
 */
const UNPAID = { status: DRAFT, isPaid: null, paid_at: null };

const CHECKED = 'The officers are checking your visa application.';

/** Each traveller with their declaration, their application, and what their page says about the code. */
const FAMILY = [
  ['ANNE', ACTIVE, null, 'Submitted'],
  ['BERT', ACTIVE, { status: GRANTED }, 'Submitted'],
  ['CLEO', REVIEW, { status: REVIEW, payment_option: { key: 'CASH' }, isPaid: null, paid_at: null }, 'go to the Visa on Arrival counter first'],
  ['DORA', REVIEW, { status: REVIEW }, CHECKED],
  ['EMIL', { key: 10, text: 'Rejected' }, { status: REFUSED }, 'This visa was refused. Choose a visa to apply again'],
  ['FINN', { key: 2, text: 'Pending' }, UNPAID, 'It goes to the officers as soon as you have paid.'],
  ['GINA', REVIEW, { ...OFFICIAL, status: REVIEW, is_apply_at_airport: true }, 'Please proceed to the Visa on Arrival counter'],
  ['HUGO', REVIEW, { ...OFFICIAL, status: REVIEW }, CHECKED],
] as const;

/** The mainland's page shows the code of a visa in review too, and says that it isn't valid yet. Airports in Doreduru lie in the other edition's network. */
const PLACES = {
  KH: { withCode: ['ANNE', 'BERT', 'CLEO', 'GINA'], networks: { airport: '203.0.113.10', mobile: '198.51.100.7' } },
  CN: { withCode: ['ANNE', 'BERT', 'CLEO', 'DORA', 'GINA', 'HUGO'], networks: {} },
};

// KH is shown in three ways: as signed in, in each listed network, and offline. CN lists no
// networks, so the middle part is skipped there.
for (const place of ['KH', 'CN'] as const) {
  test(`whoever may enter has a code in every network and without one, and nobody else, in ${place}`, async ({ page, operator, context }) => {
    const { withCode, networks } = PLACES[place];
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    const travellers = FAMILY.map(([givenName, status, application], index) => {
      // Spreading a null application adds nothing, which leaves the tourist's visa; an official's
      // application replaces both fields.
      const { visaOption, visaType } = { ...TOURIST, ...application };
      // Stays null for ANNE, who has no application, so her declaration gets no visa fields at
      // all.
      const visa = application && { visaOption, visaType, visa_key: `visa-${givenName}` };
      return { key: givenName, profile_key: givenName, givenName, status, created_at: new Date(Date.now() + index), ...visa };
    });
    for (const [givenName, , application] of FAMILY) {
      // The key has to equal the `visa_key` given to the declaration above, as in `visa-BERT`, or
      // the two would not belong together.
      const traveller = { key: `visa-${givenName}`, givenName, profile_key: givenName, arrival_header_key: 'family' };
      if (application) await applyFor(operator, account, { ...traveller, ...application });
    }
    await handIn(operator, account, 'family', travellers, { status: REVIEW });

    const expectCodes = async (network?: string) => {
      await page.getByRole('tab', { name: 'Home' }).click();
      await page.getByRole('button', { name: /^Martin family/ }).click();
      for (const [name, , , word] of FAMILY) {
        await page.getByRole('tab', { name: new RegExp(name) }).click();
        // Whoever has landed while their visa is still being checked needs to know where to go.
        const said = word === CHECKED && network === 'airport' ? 'you need to get your visa approval first' : word;
        await expect(page.getByText(said).filter({ visible: true }).first()).toBeVisible();
        // Counted only after the traveller's own words are visible, so that a code from the tab
        // before isn't counted for this one.
        await expect(page.getByRole('img', { name: 'QR' })).toHaveCount(withCode.includes(name) ? 1 : 0);
      }
      await page.goBack();
    };

    await expectCodes();
    for (const [network, ip] of Object.entries(networks)) {
      await operator.call('/local/trace', { loc: place, ip });
      await page.reload();
      // The stored state holds JSON inside a string, so its quotes carry backslashes. For the
      // airport the text looked for is `\"isCounter\":true`, for the mobile network it ends in
      // `false`.
      const flag = `\\"isCounter\\":${network === 'airport'}`;
      await page.waitForFunction((text) => localStorage.getItem('middleware\\zustand-auth-storage')?.includes(text), flag);
      await expectCodes(network);
    }
    // The mobile network came last in KH, so the counter flag is false by now and the ordinary
    // words are expected again. The page isn't reloaded after this.
    await context.setOffline(true);
    await expectCodes();
  });

  test(`the card of a family leads to a code until whoever has one was let in, in ${place}`, async ({ page, operator }) => {
    await signInAsGuest(page, operator, place);
    const account = await accountOf(page);
    const { visaOption, visaType } = TOURIST;
    await applyFor(operator, account, { key: 'visa', givenName: 'DORA', arrival_header_key: 'family' });
    // Writes the whole family again under the same keys. Only ANNE's status differs between calls,
    // while DORA stays in review.
    const declare = (status: object) => {
      const dora = { key: 'DORA', profile_key: 'DORA', givenName: 'DORA', status: REVIEW, visaOption, visaType, visa_key: 'visa' };
      return handIn(operator, account, 'family', [{ key: 'ANNE', profile_key: 'ANNE', givenName: 'ANNE', status }, dora], { status: REVIEW });
    };
    await declare(ACTIVE);
    await page.getByRole('tab', { name: 'Home' }).click();
    const card = page.getByRole('button', { name: /^Martin family/ });
    await expect(card).toContainText('Show QR code');
    await declare({ key: 5, text: 'Arrived' });
    await expect(card).not.toContainText('Show QR code');
  });
}

test('whoever pays at the counter for a visa that only another device has is led to their code without a connection, too', async ({
  page,
  operator,
  context,
}) => {
  await signInAsGuest(page, operator);
  const { visaOption, visaType } = TOURIST;
  // No application is written under the key `elsewhere`, so the payment in cash is known from the
  // declaration alone.
  const visa = { visaOption, visaType, visa_key: 'elsewhere', payment_option: { key: 'CASH' } };
  await handIn(operator, await accountOf(page), 'alone', [{ key: 'row' }], { ...visa, status: REVIEW });
  await page.getByRole('tab', { name: 'Home' }).click();
  const card = page.getByRole('button', { name: /^MARTIN CAMILLE/ });
  // The card must have arrived before the connection is cut, since it couldn't be fetched
  // afterwards.
  await expect(card).toBeVisible();
  await context.setOffline(true);
  await expect(card).toContainText('Show QR code');
  await card.click();
  await expect(page.getByRole('img', { name: 'QR' })).toBeVisible();
});
