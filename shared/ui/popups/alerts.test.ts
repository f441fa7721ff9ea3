/*
 * Checks the waiting list of alerts without drawing anything. The list belongs to the module and
 * is shared by the tests, so each test relies on the one before it to leave the list empty.
 */
import { expect, test, vi } from 'vitest';
import { answerAlert, cancelAlert, currentAlert, forgetAlerts, showAlert } from './alerts';

test('shows alerts one after the other, also one that an answer asks for', () => {
  // `Third` is requested while `Second` is already waiting, so it must come after it.
  const next = vi.fn(() => showAlert('Third'));
  showAlert('First', undefined, [{ text: 'OK', onPress: next }]);
  showAlert('Second', undefined, [], { cancelable: true });
  const first = currentAlert()!;

  answerAlert(first, first.buttons[0]);
  // A second press on the same button has no effect.
  answerAlert(first, first.buttons[0]);
  expect(next).toHaveBeenCalledTimes(1);

  expect(currentAlert()?.title).toBe('Second');
  cancelAlert(currentAlert()!);
  expect(currentAlert()?.title).toBe('Third');
  // `Third` is still shown here. Answering it brings `Fourth` to the front, which `takeAway` then
  // removes without an answer.
  const takeAway = showAlert('Fourth');
  answerAlert(currentAlert()!);
  takeAway();
  expect(currentAlert()).toBeUndefined();
});

test('the back key cancels where that is offered, closes what only tells something, and leaves a demand', () => {
  const cancelled = vi.fn();
  showAlert('Update needed', undefined, [{ text: 'Update', onPress: () => {} }]);
  cancelAlert(currentAlert()!);
  expect(currentAlert()?.title).toBe('Update needed');
  // Without a button, the alert closes and no action runs. That empties the list for the next
  // case.
  answerAlert(currentAlert()!);

  showAlert('Saved');
  cancelAlert(currentAlert()!);
  expect(currentAlert()).toBeUndefined();

  showAlert('Delete?', undefined, [{ text: 'No', style: 'cancel', onPress: cancelled }, { text: 'Yes' }]);
  cancelAlert(currentAlert()!);
  expect(cancelled).toHaveBeenCalledOnce();
  expect(currentAlert()).toBeUndefined();
});

test('tells nobody what was meant for a person who has left', async () => {
  showAlert('Delete?');
  showAlert('Update needed', undefined, [], { isForAnybody: true });
  forgetAlerts();
  // The `catch` callback runs before any timer, so `forgetAlerts` is still ignoring personal
  // messages and this one is dropped.
  await Promise.reject(new Error('ended')).catch(() => showAlert('Failed to save data'));
  answerAlert(currentAlert()!);
  expect(currentAlert()).toBeUndefined();

  // This timer starts after the one in `forgetAlerts` and so ends after it; from then on alerts
  // are accepted again.
  await new Promise((resolve) => setTimeout(resolve));
  showAlert('Welcome');
  expect(currentAlert()?.title).toBe('Welcome');
});
