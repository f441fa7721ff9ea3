/*
 * Plays a traveller's chat with the officers about a visa application, through the real screens on
 * one side and the operator on the other. Helpers write text and photos as the traveller does,
 * while writeAsOfficer supplies the answers. What arrived is judged both by what the page shows
 * and by the chat records that the operator holds. Connection losses, injected faults and delays
 * are set up before the messages that they should hit. An application has to exist before its chat
 * is opened, because its key is also the key of the room.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { writeRecords } from '../storage/testing/writeRecords';
import { accountOf, button, recordsOf, signInAsGuest } from './arrivalRoad';
import { expect, type Operator, test } from './fixtures';
import { applyForVisa, openChat, writeAsOfficer } from './officers';
import { openScreen } from './openScreen';

/**
 * Signs in with the same name and e-mail address whenever it is called, so two browser contexts
 * that use it stand for two devices of one person.
 */
async function signInWithGoogle(page: Page, operator: Operator) {
  await operator.place('KH');
  await page.goto('/');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign In').click();
  await button(page, 'Sign in with Google').click();
  await page.getByLabel('Name').fill('Ana Silva');
  await page.getByLabel('E-mail').fill('ana@example.com');
  await button(page, 'Continue').last().click();
  // Either screen may come after the sign-in. The address has to settle on one of them first,
  // because page.url() below reads it at once and doesn't wait.
  await expect(page).toHaveURL(/(SYNC_SCREEN|APP_TAB)$/);
  if (page.url().endsWith('SYNC_SCREEN')) await button(page, 'Continue').click();
  await expect(page).toHaveURL(/APP_TAB$/);
}

const send = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: 'Message' }).fill(text);
  await button(page, 'Send').click();
};

/** Places photos on the device, and chooses all of them in the picker. */
async function sendPhotos(page: Page, count: number) {
  const picture = readFileSync('e2e/passports/pictures/N7453128.jpg').toString('base64');
  // The function runs in the browser, where it can't read files or see variables of the test, so
  // the picture and the number go in as arguments.
  await page.evaluate(
    ([content, number]) => {
      // The list replaces the one from an earlier call. A count of 2 gives IMG_0000.JPG and
      // IMG_0001.JPG, both with the same picture.
      window.devicePhotos = Array.from({ length: number }, (_, index) => ({
        id: `photo ${index}`,
        address: `data:image/jpeg;base64,${content}`,
        name: `IMG_000${index}.JPG`,
        width: 1,
        height: 1,
      }));
    },
    [picture, count] as const,
  );
  await button(page, 'Attachments').click();
  for (const photo of await page.getByRole('checkbox').all()) await photo.click();
  await button(page, 'Confirm').click();
}

/**
 * Counts pictures and not messages: one message with two photos gives two of these buttons.
 */
const pictures = (page: Page) => button(page, /^Photos/);
/** Expects that all messages have been sent. */
const expectSent = (page: Page) => expect(page.getByLabel('Not sent yet')).toHaveCount(0);

/** All words and times in the chat, without the icons. */
const conversation = async (page: Page) => (await page.getByRole('log').innerText()).match(/[^\s\u{E000}-\u{F8FF}]+/gu);

test('a traveller and the officers talk, and another device shows the same', async ({ page, operator, browser }) => {
  await signInWithGoogle(page, operator);
  await applyForVisa(operator, await accountOf(page), 'visa');
  await openChat(page, 'visa');
  await expect(page.getByText('No messages here yet')).toBeVisible();

  await send(page, '  Is my photo good enough?  ');
  await expect(page.getByText('Is my photo good enough?', { exact: true })).toBeVisible();
  await sendPhotos(page, 2);
  await expect(pictures(page)).toHaveCount(2);
  await button(page, 'Attachments').click();
  await page.getByRole('tab', { name: 'Files' }).click();
  // Waiting starts before the click, since the event could otherwise pass before anybody listens.
  // The promise is awaited once the click is done.
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Select from Files').click();
  // The name has spaces and '../' in it on purpose: the chat must show it unchanged.
  await (await chooser).setFiles({ name: 'Hotel ../ reservation.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4 booked') });
  await expect(page.getByText('Hotel ../ reservation.pdf')).toBeVisible();
  await expectSent(page);

  await writeAsOfficer(operator, 'visa', { message: 'Yes, it is.', answers: true });
  await writeAsOfficer(operator, 'visa', { message: 'Sign here', file: 'picture' });
  await writeAsOfficer(operator, 'visa', { message: 'Send it back within two days.', file: 'document' });
  await expect(page.getByText('Letter.pdf')).toBeVisible();
  await expect(page.getByText('Send it back within two days.')).toBeVisible();

  // Reply is pressed with the keyboard here, so the button has to work without a finger or a
  // mouse, too.
  await button(page, 'Reply').nth(1).press('Enter');
  await expect(page.getByText('Reply to Sok Dara')).toBeVisible();
  await send(page, 'I have signed it.');
  await expect(page.getByText('Reply to Sok Dara')).toBeHidden();
  await expectSent(page);

  // A new context shares no storage with the first one, so whatever the second device shows has
  // come from the server.
  const device = await browser.newContext({ viewport: { width: 390, height: 844 }, baseURL: operator.url });
  const other = await device.newPage();
  await signInWithGoogle(other, operator);
  await openChat(other, 'visa');
  // Two photos from the traveller and the picture from the officer make three.
  await expect(pictures(other)).toHaveCount(3);
  // The second device may still be loading, so its words are read again until they equal those of
  // the first, including their order and times.
  await expect.poll(() => conversation(other)).toEqual(await conversation(page));
  await writeAsOfficer(operator, 'visa', { message: 'Thank you.' });
  for (const screen of [page, other]) await expect(screen.getByText('Thank you.')).toBeVisible();
  await device.close();
});

test('what is written without a connection arrives once, whole and in order, also when the application has ended meanwhile', async ({
  page,
  context,
  operator,
}) => {
  await signInAsGuest(page, operator);
  const account = await accountOf(page);
  await applyForVisa(operator, account, 'visa');
  await openChat(page, 'visa');
  await writeAsOfficer(operator, 'visa', { file: 'document' });
  const letter = button(page, /Letter.pdf/);
  // The letter is fetched once while there is a connection, so that it can be opened again without
  // one further down.
  const fetched = page.waitForResponse(/Letter.pdf/);
  await letter.click();
  await fetched;
  await expect(letter).not.toHaveAttribute('aria-busy', 'true');

  await context.setOffline(true);
  await send(page, 'First');
  await sendPhotos(page, 2);
  await expect(pictures(page)).toHaveCount(2);
  await send(page, 'Last');
  // Both photos travel in one message, so the text before, the photos and the text after make
  // three and not four.
  await expect(page.getByLabel('Not sent yet')).toHaveCount(3);
  const opened = context.waitForEvent('page');
  // Without a connection, the letter can only come from what the device has kept.
  await letter.click();
  await (await opened).close();

  await openScreen(page, 'APP_TAB');
  await page.getByRole('tab', { name: 'Menu' }).click();
  await button(page, 'Sign Out').click();
  await expect(page.getByRole('alertdialog')).toContainText('Messages that haven’t been sent yet will be lost.');
  // Declining keeps the account signed in, and with it the three messages that are waiting.
  await button(page, 'No').click();
  // The page closes before the connection returns, so the messages must have been stored in the
  // browser for the next page to send them.
  await page.close();

  // The first upload is refused once. The photos must be tried again, and 'Last' must not overtake
  // them meanwhile.
  await operator.faults([{ match: '/v0/b/', method: 'POST', status: 403, times: 1 }]);
  await context.setOffline(false);
  const next = await context.newPage();
  await next.goto('/');
  // Turns each of the traveller's own messages into its text and its number of files, oldest
  // first. The photos have no text, so their message becomes ' 2'.
  const arrived = async () => {
    const messages = (await recordsOf(operator, 'contact_room_chat_messages')).filter(({ senderKey }) => senderKey === account);
    return messages
      .sort((one, other) => Number(one.created_at) - Number(other.created_at))
      .map(({ message, files }) => `${message as string} ${(files as object[]).length}`);
  };
  // The long timeout leaves room for another try after the refused upload.
  await expect.poll(arrived, { timeout: 60_000 }).toEqual(['First 0', ' 2', 'Last 0']);

  await openChat(next, 'visa');
  await expectSent(next);
  await expect(pictures(next)).toHaveCount(2);
  await operator.call('/local/operator', { application: 'visa', status: 20 });
  await expect(next.getByText('Your application has been Granted')).toBeVisible();
  await expect(next.getByText('First')).toBeVisible();
  // Still three after the application has ended: nothing was lost, and nothing was sent twice.
  expect(await arrived()).toHaveLength(3);
});

/** Pulls a message to the left with a finger. */
async function swipe(page: Page, text: string) {
  // Playwright's mouse sends no touches, so the gesture goes through the browser's debugging
  // protocol, which works in Chromium only.
  const touch = await page.context().newCDPSession(page);
  const { x, y, width, height } = (await page.getByText(text, { exact: true }).boundingBox())!;
  // The finger starts at the right edge of the text, halfway down, and 'left' says how far it has
  // moved from there.
  const move = (type: string, left: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + width - left, y: y + height / 2 }] } as never);
  await move('touchStart', 0);
  // Thirteen steps of 10 pixels make it a drag of 130 pixels and not one jump.
  for (let left = 10; left <= 130; left += 10) await move('touchMove', left);
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('inside the mainland too, nothing gets into the chat about another application, however slow the sending is', async ({ page, context, operator }) => {
  await signInAsGuest(page, operator, 'CN');
  const account = await accountOf(page);
  for (const key of ['mother', 'father']) {
    await applyForVisa(operator, account, key);
    await writeAsOfficer(operator, key, { message: `About your ${key}` });
  }
  // The chat is first opened without a connection, so the officer's message has to appear after
  // the connection returns and before it can be swiped.
  await context.setOffline(true);
  await openChat(page, 'mother');
  await expect(page.getByRole('log').getByText(/^No connection/)).toBeVisible();
  await context.setOffline(false);
  await swipe(page, 'About your mother');
  await expect(page.getByText('Reply to Sok Dara')).toBeVisible();
  // Uploads and writes to the database each take two seconds longer, so the messages to one room
  // are still on their way when the other room opens.
  await operator.faults([
    { match: '/v0/b/', method: 'POST', delayMs: 2_000 },
    { match: ':commit', delayMs: 2_000 },
  ]);
  await send(page, 'She is 61');
  await sendPhotos(page, 1);
  // This text stays unsent. It must be absent from the other chat and be back when this one is
  // opened again.
  await page.getByRole('textbox', { name: 'Message' }).fill('And she');

  await openChat(page, 'father');
  await expect(page.getByRole('textbox', { name: 'Message' })).toHaveValue('');
  await send(page, 'He is 63');
  await expectSent(page);
  await expect(pictures(page)).toHaveCount(0);

  // Lists the traveller's messages in one room as text, number of files and whether they answer
  // another message. 'She is 61' gives ['She is 61', 0, true] because of the swipe before it.
  const inRoom = async (key: string) => {
    const messages = (await recordsOf(operator, 'contact_room_chat_messages')).filter(({ roomKey, senderKey }) => roomKey === key && senderKey === account);
    return messages.map(({ message, files, reply_from_message_key: answered }) => [message, (files as object[]).length, Boolean(answered)]);
  };
  await expect.poll(() => inRoom('father')).toEqual([['He is 63', 0, false]]);
  // The number is awaited first. With exactly two messages, the comparison below, which ignores
  // the order, leaves no room for a third one.
  await expect.poll(async () => (await inRoom('mother')).length).toBe(2);
  expect(await inRoom('mother')).toEqual(
    expect.arrayContaining([
      ['She is 61', 0, true],
      ['', 1, false],
    ]),
  );
  await openChat(page, 'mother');
  await expect(page.getByRole('textbox', { name: 'Message' })).toHaveValue('And she');
});

/** The time from the next press until the chat shows its newest message, in milliseconds. */
const timeOpening = (page: Page, newest: string) =>
  page.evaluate(
    (text) =>
      new Promise<number>((resolve) => {
        let pressed = 0;
        // Capturing on the window hears the click before the page's own handlers run, so their
        // work is part of the time. The event's timeStamp and performance.now() count from the
        // same origin.
        addEventListener('click', ({ timeStamp }) => (pressed = timeStamp), { capture: true, once: true });
        new MutationObserver((_changes, observer) => {
          if (!document.querySelector('[role=log]')?.textContent.includes(text)) return;
          observer.disconnect();
          // The text is in the document now, and waiting for the next frame adds the layout work
          // that it has caused.
          requestAnimationFrame(() => resolve(performance.now() - pressed));
        }).observe(document, { childList: true, subtree: true });
      }),
    newest,
  );

test('a long conversation opens at once, and goes back as far as one scrolls', async ({ page, context, operator }) => {
  await signInAsGuest(page, operator);
  await applyForVisa(operator, await accountOf(page), 'visa');
  const messages = Array.from({ length: 5_000 }, (_, index) => {
    // The messages are a minute apart: number 0 is 5,000 minutes old, and number 4999 one minute.
    const time = new Date(Date.now() - (5_000 - index) * 60_000);
    // Every tenth message carries this picture, such as 4990, and the others are plain text.
    const picture = { key: `${index}`, type: 'image', fileType: 'image/jpeg', downloadUrl: `${operator.url}/pictures/${index}.jpg` };
    return {
      key: `${index}`,
      roomKey: 'visa',
      message: `Message ${index}`,
      message_type_key: index % 10 ? 1 : 2,
      files: index % 10 ? [] : [picture],
      senderKey: 'officers',
      status: { key: 1, text: 'Active' },
      created_at: time,
      updated_at: time,
    };
  });
  await writeRecords(operator.url, 'contact_room_chat/visa/contact_room_chat_messages', messages);

  await openChat(page, 'visa');
  await expect(page.getByText('Message 4999')).toBeVisible();
  // The fastest of four openings counts, so one that the machine happens to slow down does no
  // harm.
  const times: number[] = [];
  for (let start = 0; start < 4; start += 1) {
    await page.goto('/');
    await page.getByRole('tab').first().waitFor();
    await openScreen(page, 'DETAIL_E_VISA_INFO', { selectedEVisaKey: 'visa' });
    // Not awaited yet, because it resolves only after the press that follows. Awaiting it here
    // would wait forever.
    const time = timeOpening(page, 'Message 4999');
    await button(page, 'Chat with the officers').click();
    times.push(await time);
  }
  // About 100 milliseconds on a machine that does nothing else.
  expect(Math.min(...times)).toBeLessThan(600);

  // Turns the wheel again and again until the message is in the document. One turn may not reach
  // far enough, or may come before older messages have loaded.
  const scrollTo = (message: string) =>
    expect(async () => {
      await page.mouse.wheel(0, -3_000);
      await expect(page.getByText(message, { exact: true })).toBeAttached({ timeout: 100 });
    }).toPass();
  // Wheel events go to whatever lies under the mouse, so it has to rest on the conversation first.
  await page.getByRole('log').hover();
  // The device has the newest 200 messages. Older messages come from the server as soon as there is a connection.
  await context.setOffline(true);
  await scrollTo('Message 4801');
  await context.setOffline(false);
  // The newest 200 are 4800 to 4999, so 4799 is the first that the device lacks. It has to arrive
  // without further scrolling.
  await expect(page.getByText('Message 4799', { exact: true })).toBeAttached();
  await scrollTo('Message 4501');
});
