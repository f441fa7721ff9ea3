/*
 * Moves the device's own time zone around and checks that doreduruDay still gives the same
 * calendar day.
 */
import { afterEach, expect, test } from 'vitest';
import { toDateKey } from '../utilities/dates';
import { doreduruDay } from './doreduruDay';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

test.each(['Pacific/Pago_Pago', 'Pacific/Honolulu', 'Europe/Paris', 'Asia/Phnom_Penh', 'Pacific/Auckland', 'Pacific/Kiritimati'])(
  'a phone on the time of %s knows which day it is in Doreduru',
  (zone) => {
    process.env.TZ = zone;
    const dayAt = (moment: string) => toDateKey(doreduruDay(new Date(moment)));
    // The day changes at 17:00 UTC, so a second earlier is still the 24th, even where the device
    // shows the 25th.
    expect([dayAt('2026-12-24T12:30:00Z'), dayAt('2026-12-24T16:59:59Z'), dayAt('2026-12-24T17:00:00Z')]).toEqual([20261224, 20261224, 20261225]);
  },
);
