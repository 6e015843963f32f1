/*
 * Lets a player greet all spirits once a day for presents, treat single ones for coins, and buy
 * offers that are limited by the week. Treats add up in templeCare, and the level derived from it
 * decides both the size of the presents and, once the player has greeted for the first time, what
 * the shops gain. Purchases come in through the payment hook and not as a request, but TempleInfo
 * reports them together with the care.
 */
import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GodBuyRefMgr } from '@/data/ref/GodBuyRefMgr';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { levelOf, presentTimes, rivalOf, shopRatio, TOP_LEVEL, TREAT_COST } from '@/game/view/temple/templeRules';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onIncomeRatio } from '../city';
import { ofThisWeek } from '../days';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { checkOpen, hasFunction } from './funcOpen';

const { TempleCoin } = eCURRENCY_INITIAL_TYPE;
const COINS_AN_EVENT = 5;
/** How often a treat is the right one. */
const RIGHT = 0.25;

/**
 * A templeGreetedAt of 0 means never greeted: the shops then gain nothing, and the first greeting
 * is let through.
 */
const state = {
  /** How often each spirit was treated. */
  templeCare: {} as Record<number, number>,
  templeGreetedAt: 0,
  godBuys: ofThisWeek({ bought: [] as number[] }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

onIncomeRatio('templeRatio', player => shop => (player.templeGreetedAt ? shopRatio(player.templeCare, shop) : 0));

/** What the spirits leave under the counter for who settles something in a shop. */
export const findCoins = (player: Player) =>
  hasFunction(player, eOpenRefId.Temple) ? player.grant(TempleCoin, COINS_AN_EVENT) : [];

/**
 * Payments name a product id, while godBuys keeps the refId of the offer. A product without an
 * offer gives undefined here, and the callers would throw on it.
 */
const offerOf = (productId: number) => GodBuyRefMgr.it.getRefs().find(row => row.productId === productId)!;

onPaid(net.CmdPayType.fiveGodsDirectBuy, {
  check(player, { refId }) {
    const offer = offerOf(refId);
    checkOpen(player, offer.fnId);
    if (player.godBuys.bought.includes(offer.refId)) refuse(ResultCode.soldOut);
  },
  deliver(player, product) {
    const { refId, reward } = offerOf(product.refId);
    const { bought } = player.godBuys;
    bought.push(refId);
    player.push(CmdCode.GodBuyBc, { bought, reward: player.grant(reward) });
  },
});

export const temple = feature({ fnId: eOpenRefId.Temple, looks: ['TempleInfo'] }, state, {
  // Object.entries turns the ids into strings, hence Number. Spirits that were never treated are
  // missing from the list.
  TempleInfo: ({ templeCare, templeGreetedAt: greetedAt, godBuys: { bought } }) => ({
    spirits: Object.entries(templeCare).map(([refId, care]) => ({ refId: Number(refId), care })),
    greetedAt,
    bought,
  }),

  TempleGreet(player) {
    const { now, templeCare } = player;
    // Compares with the last midnight, not with 24 hours: who greeted at 23:50 may greet again at
    // 0:10.
    if (player.templeGreetedAt >= TimerUtils.zeroPoint(now)) refuse(ResultCode.templeGreeted);
    player.templeGreetedAt = now;
    const presents = TempleRefMgr.it.getRefs().map(({ refId, present, isOne }) => {
      // With isOne the present is a comma-separated choice of which one entry is given; otherwise
      // the whole cell is.
      const found = isOne ? pick(present.split(','))! : present;
      return { refId, reward: player.grant(timesCell(found, presentTimes(levelOf(templeCare, refId)))) };
    });
    return { greetedAt: now, presents };
  },

  TempleTreat(player, { refId }) {
    const { templeCare } = player;
    // Every check stands before the payment, so a refused treat costs nothing.
    if (!TempleRefMgr.it.getSpirit(refId)) refuse(ResultCode.badRequest);
    if (levelOf(templeCare, refId) >= TOP_LEVEL) refuse(ResultCode.templeFull);
    const rival = rivalOf(templeCare, refId);
    if (rival) refuse(ResultCode.templeAhead, rival.name);
    player.pay(TempleCoin, TREAT_COST);
    // A treat is worth 1.25 care on average: 0.25 × 2 + 0.75 × 1.
    const isRight = Math.random() < RIGHT;
    templeCare[refId] = (templeCare[refId] ?? 0) + (isRight ? 2 : 1);
    return { spirit: { refId, care: templeCare[refId] }, isRight };
  },
});
