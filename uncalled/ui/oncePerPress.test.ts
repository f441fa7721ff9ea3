/*
 * Tests `leading` on a faked clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { leading } from './oncePerPress';

afterEach(() => {
  vi.useRealTimers();
});

test('drops presses that follow each other within the pause', () => {
  vi.useFakeTimers();
  const press = vi.fn();
  const guarded = leading(press, 300);
  // Presses fall at 0, 200, 400 and 750 ms. The third is dropped because the dropped second
  // restarted the pause.
  const passed = [0, 200, 200, 350].map((wait) => {
    vi.advanceTimersByTime(wait);
    guarded();
    return press.mock.calls.length;
  });
  expect(passed).toEqual([1, 1, 1, 2]);
});
