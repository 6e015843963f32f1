/*
 * Offers a player one gift for sale, for a limited time, while he is still new. It is set up at
 * login or, for those connected, at the hour; a purchase is checked against the saved gift and
 * marks it as bought. The gift is not cleared afterwards, which keeps a second one from coming.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NewHandGiftRefMgr } from '@/data/ref/NewHandGiftRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onLogin } from '../changes';
import { onHour } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { hasFunction } from './funcOpen';

const { oneDayMilliseconds: DAY, zeroPoint } = TimerUtils;
/** Nobody is new for longer. */
const NEW_FOR = 30 * DAY;

const state = {
  newHandGift: undefined as net.ICmdNewHandGiftVO | undefined,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Comes by when the player has got going, but not on his first day. */
function begin(player: Player) {
  const { now, registerTime } = player;
  // Midnight today lies after the registration only from the second day on: for somebody
  // registered at 20:00 it holds from 00:00.
  const isNew = now - registerTime < NEW_FOR && zeroPoint(now) > registerTime;
  if (player.newHandGift || !isNew || !hasFunction(player, eOpenRefId.limitGift)) return;
  player.newHandGift = { refId: NewHandGiftRefMgr.it.first.refId, startTime: now, isBuy: false };
  player.push(CmdCode.NewHandGiftActiveBc, { gift: player.newHandGift });
}

onLogin(begin);
onHour('newHandGift', player => {
  if (player.session?.socket) begin(player);
});

const rowOf = ({ refId }: net.ICmdNewHandGiftVO) => NewHandGiftRefMgr.it.getNewHandGiftRefById(refId)!;

onPaid(net.CmdPayType.newHandGiftType, {
  check(player, { refId }) {
    const gift = player.newHandGift ?? refuse(ResultCode.giftGone);
    const { productId, time } = rowOf(gift);
    // The purchase names the product, not the row. time is in seconds: 3600 keeps the gift open
    // for 3,600,000 ms after its start.
    if (productId !== refId || gift.isBuy || player.now > gift.startTime + time * 1000) refuse(ResultCode.giftGone);
  },
  deliver(player) {
    // Counts on check having demanded a gift.
    const gift = player.newHandGift!;
    gift.isBuy = true;
    player.push(CmdCode.NewHandGiftBuyBc, { gift, reward: player.grant(rowOf(gift).reward) });
  },
});

export const newHandGift = feature(FOR_ALL, state, {
  NewHandGiftInfo: ({ newHandGift: gift }) => ({ gift }),
});
