/*
 * Rolls encounters for a caravan under way, lists those that wait and settles them one by one.
 * `meet` appends to `caravan.events`, giving each event a place and a time on the route; `deal`
 * accepts it once that time has come. Settling runs the entry of `ENDS` for the event's type,
 * which takes any payment and grants the reward, and then drops the event from the list.
 */
import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import {
  FIRST_MONEY,
  HELP_MS,
  helpRate,
  isLarge,
  MOST_STAKES,
  RoadEventType,
  reservedCoins,
  rewardRowOf,
} from '@/game/view/silkRoad/silkRules';
import { draw, pick } from '@/qj/util/chance';
import { checkFree } from '../duties';
import type { Requests } from '../feature';
import { timesCell, toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import type { RoadEvent } from './caravan';

/** So many wait for an answer; the road is quiet until then. */
const WAITING = 5;
/** Something happens on two journeys of five, and on the fourth at the latest. */
const OFTEN = 0.4;
const QUIET_AT_MOST = 3;
/**
 * Parts out of ten: a choice has four of them, the other three kinds two each.
 */
const WEIGHTS: Record<number, number> = {
  [RoadEventType.choice]: 4,
  [RoadEventType.shop]: 2,
  [RoadEventType.dice]: 2,
  [RoadEventType.help]: 2,
};

/** Whom or what the caravan meets on its way. */
export function meet({ caravan, level }: Player) {
  const { events, fromCityId, cityId, leaveTime, arriveTime } = caravan;
  // A full list leaves `quiet` untouched, so the count goes on where it stopped once an event is
  // settled.
  if (events.length >= WAITING) return;
  // With `quiet` at 0, 1 or 2 the dice decide; at 3 the first test fails and an event is certain.
  if (caravan.quiet < QUIET_AT_MOST && Math.random() > OFTEN) {
    caravan.quiet++;
    return;
  }
  caravan.quiet = 0;
  // Object keys are strings; without turning the result back into a number, the strict comparison
  // with `row.type` would match nothing.
  const type = Number(draw(Object.keys(WEIGHTS), type => WEIGHTS[Number(type)]!));
  const known = events.map(({ eventRefId }) => eventRefId);
  // What already waits cannot come a second time. At least one row of the type must remain, for
  // `pick(rows)!` relies on it.
  const rows = SilkRoadRefMgr.it.getWeightRefs().filter(row => row.type === type && !known.includes(row.refId));
  // One fraction from 0.3 to 0.7 sets both place and time, so they agree. From city 2 to city 4 a
  // part of 0.5 gives place 300, halfway through the journey.
  const part = 0.3 + 0.4 * Math.random();
  events.push({
    eventUniqueId: ++caravan.lastEventId,
    eventRefId: pick(rows)!.refId,
    playerLevel: level,
    place: Math.round(100 * (fromCityId + (cityId - fromCityId) * part)),
    time: Math.round(leaveTime + (arriveTime - leaveTime) * part),
  });
}

const typeOf = ({ eventRefId }: RoadEvent) => SilkRoadRefMgr.it.getWeightRef(eventRefId)!.type;

export const describeEvents = ({ caravan }: Player): net.ICmdSilkRoadEventInfo[] =>
  caravan.events.map(event => ({
    ...event,
    shopReward: typeOf(event) === RoadEventType.shop ? toItems([rewardRowOf(event)!.reward1]) : [],
  }));

type Request = Requests['SilkRoadDealEvent']['asked'];
/**
 * `deal` supplies `giveUp` and a default `index`; `info` is left to whoever calls it.
 */
type Outcome = Omit<net.ICmdSilkRoadDealEventRspMsg, 'info' | 'giveUp' | 'index'> & { index?: number };

const { SILK_ROAD_COIN, SILK_ROAD_COIN1: MONEY } = eCURRENCY_INITIAL_TYPE;

/** How each kind of event ends. */
const ENDS: Record<number, (player: Player, event: RoadEvent, request: Request) => Outcome> = {
  [RoadEventType.choice](player, event, { index }) {
    const { reward1, reward2, reward3 } = rewardRowOf(event)!;
    const ways = [reward1, reward2, reward3];
    // Only 0, 1 and 2 name a way; any other index ends here, before anything is granted.
    const chosen = ways[index] ?? refuse(ResultCode.badRequest);
    const seconds = eCURRENCY_INITIAL_TYPE.SECOND_MAKE_MONEY;
    // For display only: 60 seconds at a speed of 5 appear as 300 dollars, while `grant` gets the
    // cell as it stands.
    const shown = (cell: string) =>
      toItems([cell]).map(item =>
        item.itemRefId === seconds
          ? { ...item, itemRefId: eCURRENCY_INITIAL_TYPE.DOLLAR, count: item.count * player.makeMoneySpeed }
          : item,
      );
    return {
      index,
      reward: player.grant(chosen),
      selectEventReward: ways.map((cell, index) => ({ index, reward: shown(cell) })),
    };
  },

  [RoadEventType.shop](player, event) {
    const { cost, reward1 } = rewardRowOf(event)!;
    player.pay(cost);
    const isCoin = toItems([cost])[0]!.itemRefId === SILK_ROAD_COIN;
    // Counted after the payment, so it is the remainder that must reach the reserve.
    if (isCoin && player.count(SILK_ROAD_COIN) < reservedCoins()) refuse(ResultCode.silkReserve);
    return { reward: player.grant(reward1) };
  },

  [RoadEventType.dice](player, event, { index, count }) {
    if ((index !== 0 && index !== 1) || count < 1 || count > MOST_STAKES) refuse(ResultCode.badRequest);
    const { cost, reward1, reward2 } = rewardRowOf(event)!;
    player.pay(timesCell(cost, count));
    // What he was lent to begin with is no stake. His own may lie on the camels' backs.
    const carried = player.caravan.cargo.reduce((sum, one) => sum + one.price * one.count, 0);
    if (player.count(MONEY) + carried < FIRST_MONEY) refuse(ResultCode.silkStake);
    const points = pick([1, 2, 3, 4, 5, 6])!;
    // Index 1 bets on large, 0 on small: a small throw against index 0 compares false with false
    // and wins.
    const success = isLarge(points) === (index === 1);
    return { index, points, success, reward: player.grant(timesCell(success ? reward1 : reward2, count)) };
  },

  [RoadEventType.help](player, event, { talentRefId }) {
    checkFree(player, [talentRefId]);
    const { trade } = SilkRoadRefMgr.it.getWeightRef(event.eventRefId)!;
    const success = Math.random() * 100 < helpRate(TalentRefMgr.it.getTalentRefById(talentRefId)!, trade);
    // The talent is away for `HELP_MS` whether the help succeeds or not.
    player.caravan.helpers.push({ talentRefId, backTime: player.now + HELP_MS });
    const { reward1, reward2 } = rewardRowOf(event)!;
    return { success, reward: player.grant(success ? reward1 : reward2) };
  },
};

export function deal(player: Player, request: Request) {
  const { caravan, now } = player;
  const event =
    caravan.events.find(({ eventUniqueId, time }) => eventUniqueId === request.eventUniqueId && time <= now) ??
    refuse(ResultCode.silkEventGone);
  const giveUp = !!request.giveUp;
  // Giving up skips the handler: nothing is paid or granted, yet the event is gone.
  const outcome = giveUp ? {} : ENDS[typeOf(event)]!(player, event, request);
  // Comes after the handler, so that a refused request leaves the event waiting.
  caravan.events = caravan.events.filter(other => other !== event);
  return { giveUp, index: 0, ...outcome };
}
