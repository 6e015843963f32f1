import { ArenaRankRefMgr } from '@/data/ref/ArenaRankRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { writePlace } from '../features/email';
import { listOf } from '../grow';
import { toItems } from '../items';
import type { Player } from '../Player';
import { shared } from '../records';
import { isResident } from '../residents';

const HOUR = 3600_000;
const MONDAY = 1;
/** Who led when the week ended bears it for the next. */
const CHAMPION_TITLE = 1900043;

/** `earned` counts coins times an hour, up to `since`: nothing is lost to rounding when ranks change. */
const newcomer = { playerId: 0, earned: 0, since: 0 };

const arena = shared('arena', {
  /** The best first. */
  places: listOf(newcomer),
  /** The Monday on which this week began, and who stood where when the last one ended. */
  week: 0,
  lastWeek: [] as number[],
});

export const rowOf = (rank: number) => ArenaRankRefMgr.it.getRef(ArenaRankRefMgr.it.maxRank(rank))!;
/** The first one has a title to wear besides. */
export const weekRewardOf = (rank: number) => `${rowOf(rank).weekRwd}${rank === 1 ? `,1_${CHAMPION_TITLE}_1` : ''}`;
const coinsAnHour = (rank: number) => toItems([rowOf(rank).minRwd])[0]!.count;

/** For reading: everybody who takes part, the best first. */
export const arenaOrder = (player: Player) =>
  (arena.all(player)[0]?.places ?? []).flatMap(({ playerId }) => player.world.players.get(playerId) ?? []);

/** Who has not looked how the week before ended gets its reward by letter. */
function writeUnread(player: Player, playerId: number, count: number, week: number) {
  const one = player.world.players.get(playerId);
  if (!one || isResident(one) || one.arenaWeek === week) return;
  writePlace(player.other(playerId)!, '竞技场每周结算', count, { reward: weekRewardOf(count) });
}

/** Everybody who takes part in the arena, in the order of their ranks. It is asked for anew in each request. */
export class Ladder {
  private readonly state;
  private readonly now: number;

  constructor(player: Player) {
    this.state = arena.of(player);
    this.now = player.now;
    this.turnWeek(player);
    if (!this.rankOf(player.playerId)) this.join(player);
  }

  get size() {
    return this.state.places.length;
  }

  /** 0 for who doesn't take part. */
  rankOf(playerId: number) {
    return this.state.places.findIndex(place => place.playerId === playerId) + 1;
  }

  at(rank: number) {
    return this.state.places[rank - 1]!.playerId;
  }

  lastWeekRankOf(playerId: number) {
    return this.state.lastWeek.indexOf(playerId) + 1;
  }

  get week() {
    return this.state.week;
  }

  /** Each takes the rank of the other. */
  swap(one: number, other: number) {
    this.settle(one);
    this.settle(other);
    const { places } = this.state;
    [places[one - 1], places[other - 1]] = [places[other - 1]!, places[one - 1]!];
  }

  /** Whole coins that wait for somebody, and since when the next one has been coming. */
  incomeOf(playerId: number) {
    const rank = this.rankOf(playerId);
    const { earned, since } = this.settle(rank);
    return { coins: Math.floor(earned / HOUR), since: since - Math.floor((earned % HOUR) / coinsAnHour(rank)) };
  }

  take(playerId: number) {
    const { coins } = this.incomeOf(playerId);
    this.state.places[this.rankOf(playerId) - 1]!.earned -= coins * HOUR;
    return coins;
  }

  /** Up to now he has earned what his rank is worth. */
  private settle(rank: number) {
    const place = this.state.places[rank - 1]!;
    // A clock that was set back must not pay a stretch of time twice.
    place.earned += Math.max(this.now - place.since, 0) * coinsAnHour(rank);
    place.since = this.now;
    return place;
  }

  /** Players begin at the lower end; residents have been here for longer, each as far up as he is grown up. */
  private join(player: Player) {
    const { places } = this.state;
    const levelOf = (playerId: number) => player.world.players.get(playerId)?.level ?? 0;
    const above = places.findIndex(({ playerId }) => levelOf(playerId) < player.level);
    const index = isResident(player) && above >= 0 ? above : places.length;
    for (let rank = index + 1; rank <= places.length; rank++) this.settle(rank);
    places.splice(index, 0, { playerId: player.playerId, earned: 0, since: this.now });
  }

  private turnWeek(player: Player) {
    const { state, now } = this;
    const monday = TimerUtils.formatTimeWeekly(MONDAY, now);
    if (monday <= state.week) return;
    const { week, lastWeek } = state;
    // In the first week there is no last one.
    if (week) state.lastWeek = state.places.map(({ playerId }) => playerId);
    state.week = monday;
    // Whoever gets a letter may bring others here, who find the new week.
    for (const [i, id] of lastWeek.entries()) writeUnread(player, id, i + 1, week);
  }
}
