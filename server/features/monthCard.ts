/*
 * Sells cards that run for a time and gives out what they bring: a reward each day, cheaper steps,
 * more finds on the way and more income. A purchase sets a card's end time, and runs compares that
 * time with the clock. What a card would have brought while it does not run piles up through put,
 * and can be collected with MonthlyCardMainlineCulReward once it runs.
 */
import { CmdCode, net } from '@gen/net';
import type { MonthlyCardRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE, eMonthCardType, eOpenRefId, eReceiveStatus } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { bonusOf, canRenew, cardBonus, runsUntil, spared } from '@/game/view/monthCard/monthCardRules';
import { onIncomeRatio } from '../city';
import { ofToday } from '../days';
import { feature } from '../feature';
import type { Player } from '../Player';
import { onPaid } from '../purchases';
import { ResultCode, refuse } from '../refuse';
import { checkOpen } from './funcOpen';

const state = {
  /** Until when each card runs. */
  monthCards: {} as Record<number, number>,
  monthCardsTaken: ofToday({} as Record<number, boolean>),
  /** What the mainline puts by for each card, by item; parts of an item are kept until they make a whole one. */
  monthCardSavings: {} as Record<number, Record<number, number>>,
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * 0 stands for a card that was not bought and lies before now, so such a card does not run.
 */
const untilOf = (player: Player, card: number) => player.monthCards[card] ?? 0;
const runs = (player: Player, card: number) => untilOf(player, card) > player.now;
const cardOf = (refId: number) => MonthlyCardRefMgr.it.getMonthlyCardRefById(refId) ?? refuse(ResultCode.badRequest);

/**
 * Object keys are strings, hence the Number. Of 2.7 saved, 2 are listed; 0.7 is left out.
 */
const savingsOf = ({ monthCardSavings }: Player, card: number) =>
  Object.entries(monthCardSavings[card] ?? {})
    .map(([itemRefId, saved]) => ({ itemRefId: Number(itemRefId), count: Math.floor(saved) }))
    .filter(({ count }) => count);

function infoOf(player: Player, { refId }: MonthlyCardRef): net.ICmdMonthlyCardInfo {
  const { cannotReceive, canReceive, received } = eReceiveStatus;
  const savings = savingsOf(player, refId);
  const isRunning = runs(player, refId);
  return {
    refId,
    effectTime: untilOf(player, refId),
    status: !isRunning ? cannotReceive : player.monthCardsTaken[refId] ? received : canReceive,
    renewal: canRenew(untilOf(player, refId), player.now),
    culReward: savings.map(item => ({ ...item, lock: false, itemType: net.CmdItemType.item })),
    canTakeCulReward: isRunning && savings.length > 0,
  };
}

for (const payType of [net.CmdPayType.MonthlyCard, net.CmdPayType.SystemPrivilege]) {
  // The refId of a purchase is a product id, not that of the card, so the row has to be searched
  // for.
  const bought = (productId: number) => MonthlyCardRefMgr.it.getRefs().find(row => row.productId === productId)!;
  onPaid(payType, {
    check(player, { refId }) {
      checkOpen(player, eOpenRefId.monthCard);
      const until = untilOf(player, bought(refId).refId);
      if (until > player.now && !canRenew(until, player.now)) refuse(ResultCode.cardRuns);
    },
    deliver(player, { refId }) {
      const card = bought(refId);
      player.monthCards[card.refId] = runsUntil(card.days, untilOf(player, card.refId), player.now);
      const reward = player.grant(card.reward);
      player.push(CmdCode.MonthlyCardBc, { info: infoOf(player, card), reward });
    },
  });
}

/** Adds to what a card has put by. Of a running card, what has become whole is the player's at once. */
function put(player: Player, card: eMonthCardType, itemRefId: number, count: number) {
  player.monthCardSavings[card] ??= {};
  const savings = player.monthCardSavings[card];
  const before = savings[itemRefId] ?? 0;
  // Counts the whole numbers passed: from 0.6 with 0.7 more it is floor(1.3) - floor(0.6) = 1, and
  // about 0.3 stays. Whole ones saved before the card ran are not paid here: from 2.5 with 0.6
  // more, 1 is due and about 2.1 stays to be collected.
  const due = runs(player, card) ? Math.floor(before + count) - Math.floor(before) : 0;
  savings[itemRefId] = before + count - due;
  return due;
}

/** What a step costs the player. */
export function fareOf(player: Player, fare: number) {
  const { silver } = eMonthCardType;
  if (runs(player, silver)) return fare - spared(silver, fare);
  // The full fare is paid, and what the card would have spared is put by. As the card does not run
  // here, put returns 0 and its result can be dropped.
  put(player, silver, eCURRENCY_INITIAL_TYPE.DOLLAR, spared(silver, fare));
  return fare;
}

/** Gives what somebody found on the way, and with it what the gold card adds. */
export function grantOnTheWay(player: Player, cell: string) {
  const found = player.grant(cell);
  const { gold } = eMonthCardType;
  return found.map(item => {
    // Only the whole part that is due now comes back. It is granted besides the find and added to
    // the count that is reported, so the player sees one number.
    const more = put(player, gold, item.itemRefId, bonusOf(gold, item.count));
    if (more) player.grant(item.itemRefId, more);
    return { ...item, count: item.count + more };
  });
}

onIncomeRatio('cardRatio', ({ monthCards }) => {
  const { life } = eMonthCardType;
  // Read at each call from the object that deliver writes into, so a card bought later counts as
  // well.
  return () => (monthCards[life] ? cardBonus(life) : 0);
});

export const monthCard = feature({ fnId: eOpenRefId.monthCard, looks: ['MonthlyCardInfo'] }, state, {
  MonthlyCardInfo: player => ({ infos: MonthlyCardRefMgr.it.getRefs().map(card => infoOf(player, card)) }),

  MonthlyCardDailyReward(player, { refId }) {
    const card = cardOf(refId);
    if (!runs(player, refId)) refuse(ResultCode.notCollected);
    if (player.monthCardsTaken[refId]) refuse(ResultCode.alreadyTaken);
    player.monthCardsTaken[refId] = true;
    return { refId, reward: player.grant(card.dailyReward) };
  },

  MonthlyCardMainlineCulReward(player, { refId }) {
    const savings = savingsOf(player, refId);
    if (!runs(player, refId) || !savings.length) refuse(ResultCode.notCollected);
    // The list was made before, so the subtraction does not change what is granted below: of 2.7
    // saved, 2 are given and 0.7 stays.
    for (const { itemRefId, count } of savings) player.monthCardSavings[refId]![itemRefId]! -= count;
    return { refId, reward: savings.flatMap(({ itemRefId, count }) => player.grant(itemRefId, count)) };
  },
});
