/*
 * Keeps a short list of events waiting in a player's shops and settles them one at a time. No
 * timer runs: whenever the list is asked for or an event is completed, catchUp first drops what
 * has expired and adds what came due since the last look. Items of the event use type add events
 * directly. Completing one goes through settle, which takes a cost or rolls a talent's chance, and
 * then pays income by the minutes that came out.
 */
import type { net } from '@gen/net';
import type { BuildingRandomEventRef } from '@gen/refs';
import { eBUILDING_RANDOM_EVENT_TYP, eCURRENCY_INITIAL_TYPE, eOpenRefId, eUSE_TYPE } from '@/data/constants';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { WAITING_EVENTS } from '@/game/view/building/operations';
import { fitsEvent, successRate } from '@/game/view/talent/successRate';
import { pick } from '@/qj/util/chance';
import { paySeconds } from '../city';
import { checkFree } from '../duties';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { talentTeam } from '../talents';
import { hasFunction } from './funcOpen';
import { onUse } from './item';
import { findCoins } from './temple';

/**
 * In milliseconds: an event comes due every ten minutes and, by the next constant, waits four
 * hours.
 */
const EVERY = 10 * 60_000;
const STAYS = 4 * 3600_000;
const COUNCIL_EXP = 10;
/** Who settles things in a shop hears the news of the street. */
const NEWS = 10;

const state = {
  shopEvents: [] as net.ICmdBuildingRandomEventInfoVO[],
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Lets another event happen in one of the shops; each kind waits once. */
function addEvent(player: Player) {
  const waiting = player.shopEvents.map(({ eventRefId }) => eventRefId);
  const shops = Object.keys(player.industries).map(Number);
  // False means that nothing was added, for want of a shop or of room. Both callers rely on it to
  // stop.
  if (!shops.length || waiting.length >= WAITING_EVENTS) return false;
  // Up to WAITING_EVENTS - 1 kinds may be waiting here, so the table needs at least WAITING_EVENTS
  // kinds for the filter to leave something to pick.
  const { id } = pick(BuildingRandomEventRefMgr.it.getAllRefs().filter(({ id }) => !waiting.includes(id)))!;
  // The 0 covers an empty list, whose first index becomes 1; with 2 and 5 waiting the next is 6.
  const index = Math.max(0, ...player.shopEvents.map(event => event.index)) + 1;
  player.shopEvents.push({ eventRefId: id, buildingRefId: pick(shops)!, index, expiredTime: player.now + STAYS });
  return true;
}

function forgetOld(player: Player) {
  player.shopEvents = player.shopEvents.filter(({ expiredTime }) => expiredTime > player.now);
}

/** What has happened by now. While nobody looks, events come one by one until there are enough. */
function catchUp(player: Player) {
  const { now } = player;
  forgetOld(player);
  if (!hasFunction(player, eOpenRefId.LeafEvent)) return;
  // Starts the clock at the first look, which makes the first event due at once.
  player.nextRandomTime ||= now;
  // Each event added moves the due time on by one step. If it was due 35 minutes ago and there is
  // room, four events come and the next is due in 5 minutes.
  while (player.nextRandomTime <= now && addEvent(player)) player.nextRandomTime += EVERY;
  // Still due here means that addEvent gave up. The backlog is dropped and the wait begins again
  // from now; otherwise several events would pour in as soon as there was room.
  if (player.nextRandomTime <= now) player.nextRandomTime = now + EVERY;
}

/** How it went: whether the talent succeeded, and the minutes of income that it brings. */
function settle(player: Player, event: BuildingRandomEventRef, choice: number) {
  // For this type choice is 1 or 2; for the others it is the id of the talent sent.
  if (event.type === eBUILDING_RANDOM_EVENT_TYP.choice) {
    if (choice !== 1 && choice !== 2) refuse(ResultCode.badRequest);
    const [cost, minutes] = choice === 1 ? [event.cost1, event.minutes1] : [event.cost2, event.minutes2];
    player.pay(cost);
    return { success: true, minutes };
  }
  if (!player.talents[choice] || !fitsEvent(TalentRefMgr.it.getTalentRefById(choice)!, event))
    refuse(ResultCode.badRequest);
  checkFree(player, [choice]);
  // The roll lies from 0 to just under 100, so a rate of 100 succeeds every time and a rate of 0
  // never does. Failure still brings minutes2.
  const success = Math.random() * 100 < successRate(talentTeam(player).stationed(choice), event);
  return { success, minutes: success ? event.minutes1 : event.minutes2 };
}

onUse(eUSE_TYPE.event, (player, _item, count) => {
  // Expired events still take up places until they are dropped, and could lead to a needless
  // refusal.
  forgetOld(player);
  for (let i = 0; i < count; i++) if (!addEvent(player)) refuse(ResultCode.eventsFull);
  return [];
});

export const leafEvent = feature(FOR_ALL, state, {
  BuildingRandomEventInfo(player) {
    catchUp(player);
    return { count: player.shopEvents.length, info: player.shopEvents };
  },

  BuildingRandomEventComplete(player, { eventRefId, chooseRefId }) {
    catchUp(player);
    const pending = player.shopEvents.find(event => event.eventRefId === eventRefId) ?? refuse(ResultCode.eventGone);
    const { success, minutes } = settle(player, BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!, chooseRefId);
    // The event leaves the list only after settle has gone through, so a wrong choice or a talent
    // that does not fit is refused before anything is removed.
    player.shopEvents = player.shopEvents.filter(event => event !== pending);
    tally(player, 'shopEvents');
    const exp = player.grant(eCURRENCY_INITIAL_TYPE.MANAGER_EXP, COUNCIL_EXP);
    const news = player.grant(eCURRENCY_INITIAL_TYPE.INFOMATION, NEWS);
    return {
      buildingRefId: pending.buildingRefId,
      eventRefId,
      chooseRefId,
      success,
      reward: [...paySeconds(player, minutes * 60), ...exp, ...news, ...findCoins(player)],
      count: player.shopEvents.length,
      nextEvent: player.shopEvents[0],
    };
  },
});
