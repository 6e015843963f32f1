/*
 * Runs the arena, a ladder where a victory can move a player past others. `ArenaMatch` draws
 * opponents into `player.arenaOpponents`, and both kinds of challenge accept only ids from that
 * list, so a match has to come first. A fought challenge goes through `challenge`, and its new
 * rank then decides the reward, the pay for places never held before and the best rank kept in
 * `arenaMaxRank`. Coins gather by place until `ArenaTakeReward` fetches them, and `ArenaWeek` pays
 * each settlement once. Residents climb the same ladder through `onLife`, without paying or
 * earning here.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { SWEEPS_AT_ONCE } from '@/game/view/arena/arenaRules';
import { challenge, quietChallenge, warReports } from '../arena/battles';
import { arenaOrder, Ladder, rowOf, weekRewardOf } from '../arena/ladder';
import { ofToday } from '../days';
import { feature } from '../feature';
import { timesCell, toItems } from '../items';
import type { Player } from '../Player';
import { onPlaces } from '../ranks';
import { ResultCode, refuse } from '../refuse';
import { isResident, momentOf, onLife } from '../residents';
import { tally } from '../stats';
import { talentTeam } from '../talents';
import { checkOpen, hasFunction } from './funcOpen';

const { HOUSE_CONTRACT, ARENA_CURR, FLARESTAR } = eCURRENCY_INITIAL_TYPE;
const MINUTE = 60_000;
/** How far above and below a player his opponents stand, as shares of his rank. */
const ABOVE = [0.16, 0.08, 0.03];
/**
 * Nearest first, the reverse of the shares above, because `findOpponents` uses the index as the
 * least distance: one, two and three places.
 */
const BELOW = [0.05, 0.15, 0.3];
/** So often they are drawn at most. */
const DRAWS = 5;
const STARS_A_DAY = 5;
/** A resident challenges others so often a day; after a long absence he makes up for some days. */
const OFTEN = 3;
const DAYS_MADE_UP = 3;

/**
 * Starting values for the fields that this feature keeps on a player. A 0 in `arenaCollected`
 * stands for a time not set yet.
 */
const state = {
  ...warReports,
  /** Whom he may challenge. */
  arenaOpponents: [] as number[],
  arenaCollected: 0,
  /** The week whose settlement he has seen. */
  arenaWeek: 0,
  /** Victories that brought a falling star. */
  arenaStars: ofToday({ found: 0 }),
};

/**
 * Derived from `state`, so a field added there is known on `Player` without being declared a
 * second time.
 */
type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Requests come to the ladder through here and are refused while the arena is closed to the
 * player. Residents build their `Ladder` directly and skip the check.
 */
function ladderOf(player: Player) {
  checkOpen(player, eOpenRefId.arena);
  return new Ladder(player);
}

const describe = (player: Player, ladder: Ladder): net.ICmdArenaPlayerVO => ({
  playerId: player.playerId,
  currRank: ladder.rankOf(player.playerId),
  nickname: player.nickname,
  playerPersonality: player.playerPersonality,
  level: player.level,
  vipLevel: player.vipLevel,
  identityRefId: player.identityRefId,
  power: talentTeam(player).power,
});

/**
 * The first look also writes: it starts the collecting time and takes the present rank as the best
 * so far. While `arenaMaxRank` is 0, `rewardClimb` pays nothing and leaves it at 0.
 */
function describeOwn(player: Player, ladder: Ladder): net.ICmdArenaPlayerVO {
  player.arenaCollected ||= player.now;
  player.arenaMaxRank ||= ladder.rankOf(player.playerId);
  const { coins, since } = ladder.incomeOf(player.playerId);
  return {
    ...describe(player, ladder),
    arenaCoin: player.count(ARENA_CURR),
    lastRewardTime: player.arenaCollected,
    autoRewardTime: since,
    autoRewards: toItems([ARENA_CURR, coins]),
  };
}

/** Some who stand above him, and some below; at the ends of the ladder whoever there is. */
function findOpponents({ playerId }: Player, ladder: Ladder) {
  const rank = ladder.rankOf(playerId);
  // A distance in places, scattered by 30 percent either way. At rank 100 the share 0.16 gives 11
  // to 21 places. At rank 5 all shares round to almost nothing, so the least distances decide and
  // he meets ranks 2, 3, 4, 6, 7 and 8. The least is 1 or more, so nobody meets himself.
  const near = (share: number, least: number) =>
    Math.max(Math.round(rank * share * (0.7 + 0.6 * Math.random())), least);
  const wanted = [
    ...ABOVE.map((share, i) => rank - near(share, ABOVE.length - i)),
    ...BELOW.map((share, i) => rank + near(share, i + 1)),
  ];
  const ranks = new Set(wanted.filter(one => one >= 1 && one <= ladder.size));
  // Fills up what the ends of the ladder or duplicates cost, going outwards by one place at a
  // time. Rank 1 keeps only 2, 3 and 4 from the draw and gets 5, 6 and 7 here. The bound
  // `ladder.size - 1` leaves out the player himself; without it a small ladder would loop forever.
  for (let away = 1; ranks.size < Math.min(wanted.length, ladder.size - 1); away++) {
    for (const one of [rank + away, rank - away]) {
      if (one >= 1 && one <= ladder.size && ranks.size < wanted.length) ranks.add(one);
    }
  }
  return [...ranks].sort((a, b) => a - b).map(one => ladder.at(one));
}

/** Neighbours have grown while nobody looked: they are seen as they would fight. */
const opponentsOf = (player: Player) => player.arenaOpponents.flatMap(id => player.other(id) ?? []);

/** Who would find nobody whom he can beat meets others. */
function drawOpponents(player: Player, ladder: Ladder) {
  const { power } = talentTeam(player);
  // Each draw replaces the one before. If even the last holds nobody weaker, it stays as it is.
  for (let draws = 0; draws < DRAWS; draws++) {
    player.arenaOpponents = findOpponents(player, ladder);
    if (opponentsOf(player).some(one => talentTeam(one).power < power)) return;
  }
}

function opponentOf(player: Player, playerId: number) {
  if (!player.arenaOpponents.includes(playerId)) refuse(ResultCode.opponentGone);
  return player.other(playerId) ?? refuse(ResultCode.opponentGone);
}

/** The first victories of a day bring a falling star besides, to whoever knows what to do with it. */
function rewardVictory(player: Player, rank: number) {
  const reward = player.grant(rowOf(rank).winRwd);
  // `found` rises only when a star is really granted. Of seven victories in a day the first five
  // bring one, whether they were fought or swept.
  if (!hasFunction(player, eOpenRefId.Zodiac) || player.arenaStars.found >= STARS_A_DAY) return reward;
  player.arenaStars.found++;
  return [...reward, ...player.grant(FLARESTAR, 1)];
}

/** Places that he never had before are paid one by one. */
function rewardClimb(player: Player, newRank: number) {
  const reward = new Map<string, number>();
  // A smaller number is a better rank. With a best of 50 and a new rank of 47, the places 47, 48
  // and 49 are paid; falling back and climbing again to 48 pays nothing. Equal rewards are counted
  // together, so three places with the same cell become one grant of three times its amount.
  for (let rank = newRank; rank < player.arenaMaxRank; rank++) {
    const { placeRwd } = rowOf(rank);
    reward.set(placeRwd, (reward.get(placeRwd) ?? 0) + 1);
  }
  // Has to follow the loop, which still needs the old best as its end.
  player.arenaMaxRank = Math.min(player.arenaMaxRank, newRank);
  const cells = [...reward].map(([cell, places]) => timesCell(cell, places));
  return cells.flatMap(cell => player.grant(cell));
}

onPlaces(net.CmdRankType.arena, arenaOrder);

/** Somebody a little above; players are tempting. */
function findRival(resident: Player, ladder: Ladder, draw: (from: number, to: number) => number) {
  const rank = ladder.rankOf(resident.playerId);
  // From rank 30 he looks 5 places up, at ranks 25 to 29. At rank 1 the reach is 0, no rival is
  // found and his round of challenges ends.
  const reach = Math.min(3 + Math.floor(rank / 12), rank - 1);
  const above = Array.from({ length: reach }, (_, i) => resident.world.players.get(ladder.at(rank - 1 - i))!);
  const players = above.filter(one => !isResident(one));
  const wanted = players.length && draw(1, 3) === 1 ? players : above;
  return wanted[draw(0, wanted.length - 1)];
}

/** The ladder lives: everybody tries to climb, also past players who are away. */
onLife((resident, draw, days) => {
  const ladder = new Ladder(resident);
  // The draw is made once and multiplied: after ten days away only three count, so a draw of 2
  // gives six challenges.
  const times = Math.min(days, DAYS_MADE_UP) * draw(1, OFTEN);
  for (let i = 0; i < times; i++) {
    const rival = findRival(resident, ladder, draw);
    if (!rival) return;
    // A fight against a real player is dated back from the resident's moment, so that several do
    // not fall on the same minute: the third one (`i` is 2) with a draw of 40 lies 80 minutes
    // earlier.
    if (isResident(rival)) quietChallenge(resident, rival, draw(1, 1e9));
    else challenge(resident, resident.other(rival.playerId)!, momentOf(resident) - i * draw(10, 90) * MINUTE);
  }
});

export const arena = feature({ fnId: eOpenRefId.arena, looks: ['ArenaInfo', 'ArenaChallengeList'] }, state, {
  ArenaInfo: player => ({ vo: describeOwn(player, ladderOf(player)) }),

  ArenaMatch(player, { refresh }) {
    const ladder = ladderOf(player);
    if (refresh || !player.arenaOpponents.length) drawOpponents(player, ladder);
    const items = opponentsOf(player).map(one => describe(one, ladder));
    // The list may be older than this request, and ranks move meanwhile, so it is sorted by the
    // ranks of now.
    return { items: items.sort((a, b) => a.currRank! - b.currRank!) };
  },

  ArenaChallenge(player, { playerId }) {
    const rival = opponentOf(player, playerId);
    // Paid before the fight, whatever its outcome, but after `opponentOf` has had its chance to
    // refuse.
    player.pay(HOUSE_CONTRACT, 1);
    const { result, oldRank, newRank, isVictory } = challenge(player, rival);
    tally(player, isVictory ? 'arenaWins' : 'arenaLosses');
    const { refId, loseRwd } = rowOf(newRank);
    return {
      result,
      reward: isVictory ? rewardVictory(player, newRank) : player.grant(loseRwd),
      rank: { oldRank, newRank, reward: rewardClimb(player, newRank) },
      refId,
    };
  },

  ArenaFastChallenge(player, { playerId, count }) {
    const ladder = ladderOf(player);
    opponentOf(player, playerId);
    const rank = ladder.rankOf(player.playerId);
    // Only somebody at a worse rank can be swept. No battle is fought and no place changes, so
    // every victory is paid by the same rank.
    if (count < 1 || count > SWEEPS_AT_ONCE || ladder.rankOf(playerId) < rank) refuse(ResultCode.opponentGone);
    player.pay(HOUSE_CONTRACT, count);
    tally(player, 'arenaWins', count);
    const reward = Array.from({ length: count }, (_, i) => ({
      count: i + 1,
      reward: rewardVictory(player, rank),
    }));
    return { playerId, reward };
  },

  ArenaTakeReward(player) {
    const ladder = ladderOf(player);
    // No coins means a refusal, and then the collecting time stays untouched.
    const coins = ladder.take(player.playerId) || refuse(ResultCode.nothingEarned);
    player.arenaCollected = player.now;
    const reward = player.grant(ARENA_CURR, coins);
    return { reward, playerVO: describeOwn(player, ladder) };
  },

  ArenaChallengeList(player) {
    const ladder = ladderOf(player);
    const items = player.arenaReports.flatMap(({ rivalId, ...report }) => {
      // A report whose rival is no longer in the world is left out. The others show the rival with
      // his rank and power of now, not those of the battle.
      const rival = player.world.players.get(rivalId);
      return rival ? { ...report, vo: describe(rival, ladder) } : [];
    });
    return { items };
  },

  ArenaWeek(player) {
    const ladder = ladderOf(player);
    // Rank 0 tells that there is nothing to settle. The week is noted in any case, so a second
    // request in the same week pays nothing.
    const rank = player.arenaWeek === ladder.week ? 0 : ladder.lastWeekRankOf(player.playerId);
    player.arenaWeek = ladder.week;
    return { rank, reward: rank ? player.grant(weekRewardOf(rank)) : [] };
  },
});
