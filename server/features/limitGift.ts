/*
 * Offers a gift for a limited time to a player who lacks something, and sells it for money or for
 * a cost in the game. The client reports what is missing through the two check requests, and offer
 * counts these reports for each need and day before it opens a gift. An open gift is kept in
 * limitGifts, where isHeld decides whether it can still be bought and take marks it as handed
 * over.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GiftTrigger, LimitGiftRefMgr, type LimitGiftRow } from '@/data/ref/LimitGiftRefMgr';
import { mainTaskKind } from '@/game/view/task/mainTaskKind';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { hasFunction } from './funcOpen';
import { currentMainTask } from './task';

const { oneDayMilliseconds: DAY, zeroPoint } = TimerUtils;
const OFFERED_FOR = DAY;
/** Before the same gift is offered again. */
const REST = 6 * DAY;
/** Who misses something once gets on without help. */
const ENOUGH_ASKED = 2;

/**
 * A status of true means that the gift was taken. The entry stays after that, because its endTime
 * holds back the next offer of the same gift.
 */
const state = {
  /** Each gift as it was offered last. */
  limitGifts: {} as Record<number, { endTime: number; status: boolean }>,
  giftDay: ofToday({ asked: {} as Record<string, number>, offered: false }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isHeld = (player: Player, refId: number) => {
  const gift = player.limitGifts[refId];
  return !!gift && !gift.status && gift.endTime > player.now;
};
const heldGifts = (player: Player) =>
  Object.entries(player.limitGifts)
    .map(([refId, gift]) => ({ refId: Number(refId), ...gift }))
    .filter(({ refId }) => isHeld(player, refId));

/** One at a time, one a day, none on the first, and only to whom the same thing is missing again. */
function offer(player: Player, row: LimitGiftRow) {
  const { refId, custom } = row;
  const { giftDay, now, limitGifts } = player;
  const need = custom.join('_');
  // Each report counts, even when no offer follows, and this one is counted before the test below,
  // so the second of the day is enough. The key is the whole custom: [2, 7] becomes 2_7.
  giftDay.asked[need] = (giftDay.asked[need] ?? 0) + 1;
  const isNew = zeroPoint(player.registerTime) === zeroPoint(now);
  // A gift that was never offered falls back to 0 and counts as rested. As endTime lies a day
  // after the offer, the same gift returns only when more than seven days have passed since then.
  const isRested = (limitGifts[refId]?.endTime ?? 0) + REST < now;
  const isWelcome = giftDay.asked[need] >= ENOUGH_ASKED && !giftDay.offered && !heldGifts(player).length;
  if (isNew || !isRested || !isWelcome || !hasFunction(player, eOpenRefId.limitGift)) return;
  giftDay.offered = true;
  limitGifts[refId] = { endTime: now + OFFERED_FOR, status: false };
  player.push(CmdCode.LimitGiftBc, { gift: { refId, ...limitGifts[refId] } });
}

/** Hands over a gift that is still offered. */
function take(player: Player, { refId, reward }: LimitGiftRow) {
  // The gift must have an entry, which it gets only by being offered. From here on isHeld is false
  // for it, so it cannot be bought twice.
  player.limitGifts[refId]!.status = true;
  return player.grant(reward);
}

/**
 * Payments name a product and not a gift, so the row is found by its productId.
 */
const soldFor = (productId: number) =>
  LimitGiftRefMgr.it.getLimitGiftRefs().find(row => row.productId === productId) ?? refuse(ResultCode.badRequest);

// The time is tested in check alone. Because deliver does not ask again, a payment that comes
// through after the gift's end still brings it.
onPaid(net.CmdPayType.LimitGift, {
  check(player, { refId }) {
    if (!isHeld(player, soldFor(refId).refId)) refuse(ResultCode.giftGone);
  },
  deliver(player, product) {
    const row = soldFor(product.refId);
    take(player, row);
    // Sent after take, so that the pushed gift already has the status true.
    player.push(CmdCode.LimitGiftBc, { gift: { refId: row.refId, ...player.limitGifts[row.refId]! } });
  },
});

export const limitGift = feature({ ...FOR_ALL, others: { LimitGiftBuy: eOpenRefId.limitGift } }, state, {
  LimitGiftInfo: player => ({ gifts: heldGifts(player) }),

  LimitGiftCheck(player, { refId: refIds }) {
    // The kind of task is worked out from the player's own progress; the client only names the
    // gifts that it has in mind.
    const task = currentMainTask(player);
    const kind = task && mainTaskKind(task.id);
    for (const row of LimitGiftRefMgr.it.getLimitGiftRefs()) {
      const [trigger, wanted] = row.custom;
      if (refIds.includes(row.refId) && trigger === GiftTrigger.mainTask && wanted === kind) offer(player, row);
    }
    return {};
  },

  LimitGiftCheckItemEnoughGift(player, { itemRefId }) {
    const isMeant = ({ custom: [trigger, item] }: LimitGiftRow) =>
      trigger === GiftTrigger.itemShort && item === itemRefId;
    const row = LimitGiftRefMgr.it.getLimitGiftRefs().find(isMeant);
    if (row) offer(player, row);
    return {};
  },

  LimitGiftBuy(player, { refId }) {
    const row = LimitGiftRefMgr.it.getLimitGiftRefById(refId) ?? refuse(ResultCode.badRequest);
    // A gift with a productId is sold for money through onPaid and has no price to pay here.
    if (row.productId) refuse(ResultCode.badRequest);
    if (!isHeld(player, refId)) refuse(ResultCode.giftGone);
    player.pay(row.cost);
    return { rewards: take(player, row) };
  },
});
