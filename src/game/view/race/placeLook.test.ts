/*
 * Checks the button's label for rewards partly taken, fully taken, and with none at all.
 */
import { expect, test } from 'vitest';
import { placeLook } from './drawRaceButton';

test.each([
  ['领取', [{ isTaken: true }, { isTaken: false }]],
  ['已领取', [{ isTaken: true }]],
  ['未上榜', []],
])('once a race is over its button says %s', (label, rewards) => {
  expect(placeLook(rewards).label).toBe(label);
});
