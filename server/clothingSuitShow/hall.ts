import type { net } from '@gen/net';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '@/data/ref/ClothingSuitShowSeatRefMgr';
import {
  type Exhibit,
  earnedOf,
  NOBODY,
  passedOf,
  profitOfSeats,
  themeTypesOf,
} from '@/game/view/clothingSuitShow/suitShowRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ofToday, onDay } from '../days';
import { listOf, recordOf } from '../grow';
import type { Player } from '../Player';
import { nameOf } from '../people';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';

const MINUTE = 60_000;
const DAY = TimerUtils.oneDayMilliseconds;

export const freshShow = {
  /** By seat; one that was never used is missing. */
  seats: {} as Record<number, Exhibit>,
  startTime: 0,
  endTime: 0,
  finish: true,
  earned: 0,
  counted: 0,
  likes: 0,
};
type Show = typeof freshShow;

export interface ShowRecord extends Exhibit {
  time: number;
  lent: boolean;
  minutes: number;
}
const freshRecord: ShowRecord = { playerId: 0, suitRefId: 0, time: 0, lent: false, minutes: 0 };

export const exhibition = {
  suitShows: recordOf(freshShow),
  /** What his shows earned on the last day on which one was closed, and on the day before. */
  suitShowProfit: { day: 0, today: 0, yesterday: 0, total: 0 },
  suitShowHelps: listOf(freshRecord),
  suitShowLikes: listOf(freshRecord),
  /** Themes change with the day, and with them who helps whom. */
  suitShowDay: ofToday({
    /** The suit that friends may borrow, and who has done it. */
    offered: 0,
    borrower: 0,
    borrowed: { suitRefId: 0, playerId: NOBODY } as Exhibit,
    /** Friends whom he has asked for a suit, and who ask him. */
    asked: [] as number[],
    askers: [] as number[],
    liked: [] as number[],
    watched: [] as number[],
    invited: [] as number[],
  }),
};

type Kept = typeof exhibition;
declare module '../Player' {
  interface Player extends Kept {}
}

/** Whoever has used a seat keeps it. */
export function seatsOf(player: Player, showRefId: number) {
  const used = player.suitShows[showRefId]?.seats ?? {};
  return ClothingSuitShowSeatRefMgr.it
    .getSeats(showRefId)
    .filter(({ refId, level }) => level <= player.level || refId in used);
}

/** The shows whose first seat is open. */
export const openShows = (player: Player) =>
  ClothingSuitShowRefMgr.it.getRefs().filter(({ refId }) => seatsOf(player, refId).length);

const rowOf = (showRefId: number) =>
  ClothingSuitShowRefMgr.it.getClothingSuitShowRefById(showRefId) ?? refuse(ResultCode.badRequest);

export function showOf(player: Player, showRefId: number) {
  if (!seatsOf(player, showRefId).length) refuse(ResultCode.badRequest);
  player.suitShows[showRefId] ??= structuredClone(freshShow);
  const show = player.suitShows[showRefId]!;
  // Nothing is left to see, and nothing to be paid: it may begin anew.
  if (!show.finish && !exhibitsOf(show).length && show.earned < 1) show.finish = true;
  return show;
}

export const exhibitsOf = ({ seats }: Show) => Object.values(seats).filter(({ playerId }) => playerId !== NOBODY);

export const isRunning = ({ finish, endTime }: Show, now: number) => !finish && endTime > now;

/** Notes what was earned up to a moment, before something changes that it depends on. */
export function settle(showRefId: number, show: Show, time: number, themeTime = time) {
  if (show.finish) return;
  const row = rowOf(showRefId);
  const passed = passedOf(row, show, time);
  if (passed <= show.counted) return;
  show.earned = earnedOf(row, show, profitOfSeats(row, exhibitsOf(show), themeTypesOf(themeTime)), time);
  show.counted = passed;
}

export const clearSeat = (seats: Show['seats'], seatRefId: number | string) => {
  seats[Number(seatRefId)] = { suitRefId: 0, playerId: NOBODY };
};

/** Each past day counts with its own theme; borrowed suits go home. */
onDay('suitShow', (player, days) => {
  const midnight = TimerUtils.zeroPoint(player.now);
  for (const [refId, show] of Object.entries(player.suitShows)) {
    for (let ago = days; ago > 0; ago--) settle(Number(refId), show, midnight - (ago - 1) * DAY, midnight - ago * DAY);
    for (const [seat, { playerId }] of Object.entries(show.seats)) {
      if (playerId !== player.playerId) clearSeat(show.seats, seat);
    }
  }
});

export function noteProfit({ suitShowProfit: profit, now }: Player, count: number) {
  const today = TimerUtils.zeroPoint(now);
  if (profit.day !== today) {
    profit.yesterday = profit.day === today - DAY ? profit.today : 0;
    Object.assign(profit, { day: today, today: 0 });
  }
  profit.today += count;
  profit.total += count;
}

export function profitOfDay({ suitShowProfit: profit, now }: Player, ago: 0 | 1) {
  const day = TimerUtils.zeroPoint(now) - ago * DAY;
  if (profit.day === day) return profit.today;
  return ago && profit.day === day + DAY ? profit.yesterday : 0;
}

export function start(player: Player, showRefId: number) {
  const show = showOf(player, showRefId);
  if (!show.finish) refuse(ResultCode.showRuns);
  if (!exhibitsOf(show).length) refuse(ResultCode.showNoSuit);
  const endTime = player.now + rowOf(showRefId).minutes * MINUTE;
  Object.assign(show, { startTime: player.now, endTime, finish: false, earned: 0, counted: 0, likes: 0 });
}

/** Pays what was earned; a show may be closed at any time. */
export function finish(player: Player, showRefId: number) {
  const show = showOf(player, showRefId);
  if (show.finish) refuse(ResultCode.showOver);
  settle(showRefId, show, player.now);
  const count = Math.floor(show.earned);
  const [type, itemId] = rowOf(showRefId).showReward.split('_');
  const fastFinish = isRunning(show, player.now);
  Object.assign(show, { finish: true, earned: 0, counted: 0 });
  if (!isResident(player)) noteProfit(player, count);
  return { reward: count ? player.grant(`${type}_${itemId}_${count}`) : [], fastFinish };
}

export const describeSeats = (player: Player, showRefId: number, { seats }: Show): net.IFashionSeatInfo[] =>
  seatsOf(player, showRefId).map(({ refId: seatRefId }) => {
    const { suitRefId, playerId } = seats[seatRefId] ?? { suitRefId: 0, playerId: NOBODY };
    return { seatRefId, suitRefId, playerId, playerName: nameOf(player, playerId) };
  });

export function describeShow(player: Player, showRefId: number): net.IFashionShowInfo {
  const show = showOf(player, showRefId);
  const invite = player.suitShowDay.invited.includes(showRefId);
  return { ...show, showRefId, invite, seatInfos: describeSeats(player, showRefId, show) };
}
