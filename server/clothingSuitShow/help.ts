/*
 * Keeps both sides of a suit loan in step. An open request stands in the asker's `asked` and in
 * the other's `askers`, and `withdraw` removes it from both. `lend` records the loan with both
 * players, then ends their remaining requests.
 */
import { CmdCode } from '@gen/net';
import { type Exhibit, NOBODY } from '@/game/view/clothingSuitShow/suitShowRules';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import type { ShowRecord } from './hall';

const RECORDS = 30;

export const hasBorrowed = ({ suitShowDay }: Player) => suitShowDay.borrowed.playerId !== NOBODY;

const without = (ids: number[], gone: number) => ids.filter(id => id !== gone);

export const exhibitorOf = (player: Player, playerId: number) =>
  player.other(playerId) ?? refuse(ResultCode.badRequest);

/**
 * The newest record comes first and the oldest fall off the end. `Math.min` keeps a short list
 * from being stretched with empty slots.
 */
export function note(records: ShowRecord[], record: ShowRecord) {
  records.unshift(record);
  records.length = Math.min(records.length, RECORDS);
}

/** Somebody no longer waits for this answer. */
export function withdraw(asker: Player, asked: Player) {
  asker.suitShowDay.asked = without(asker.suitShowDay.asked, asked.playerId);
  asked.suitShowDay.askers = without(asked.suitShowDay.askers, asker.playerId);
  asked.push(CmdCode.FashionShowBc, {});
}

/** One suit a day goes out, and one comes in: all other requests of both end. */
export function lend(lender: Player, borrower: Player) {
  const { offered: suitRefId, borrower: taken } = lender.suitShowDay;
  // These three checks come before the first write, so their refusals leave both players
  // unchanged.
  if (!suitRefId) refuse(ResultCode.showNotOffered);
  if (taken) refuse(ResultCode.showLent);
  if (hasBorrowed(borrower)) refuse(ResultCode.showBorrowed);
  lender.suitShowDay.borrower = borrower.playerId;
  borrower.suitShowDay.borrowed = { suitRefId, playerId: lender.playerId } satisfies Exhibit;
  // `withdraw` replaces the lists instead of editing them, so the loop still visits each id. This
  // also removes the borrower from the lender's `askers` before the next loop reads them.
  for (const id of borrower.suitShowDay.asked) withdraw(borrower, exhibitorOf(borrower, id));
  for (const id of lender.suitShowDay.askers) withdraw(exhibitorOf(lender, id), lender);
  const { now: time } = lender;
  note(lender.suitShowHelps, { playerId: borrower.playerId, suitRefId, time, lent: true, minutes: 0 });
  note(borrower.suitShowHelps, { playerId: lender.playerId, suitRefId, time, lent: false, minutes: 0 });
  lender.push(CmdCode.FashionShowBc, {});
  borrower.push(CmdCode.FashionShowBc, { lentBy: lender.nickname });
}
