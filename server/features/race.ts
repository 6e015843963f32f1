/*
 * Shows the standings of a race and hands out what can be won or bought in it. Requests name an
 * activity by its id; for stages and packages, tableOf then finds the table that holds the wanted
 * row, and the activities' own functions claim or sell. RaceInfo turns the standings into
 * messages, with teams described as towns or as guilds by what the race is among. On loading, the
 * guild score is registered as the measure of the guild rank activity.
 */
import { net } from '@gen/net';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import { isGoal, isGoods } from '@/game/view/dynamicActivity/activityRules';
import { type Activity, activityOf, isRunning } from '../activities';
import { claim, claimPlaces, measure } from '../activities/rewards';
import { sell } from '../activities/sales';
import { FOR_ALL, feature } from '../feature';
import { presidentOf, seeGuildById } from '../guilds';
import { Player } from '../Player';
import { guildScore, hasHelped } from '../race/results';
import { type Runner, standingsOf } from '../race/standings';
import { ResultCode, refuse } from '../refuse';
import { teaseOf } from '../towns';

/**
 * A runner is either a real Player or somebody of a neighbouring town, and the two carry their
 * name in different fields.
 */
const nameOf = (one: Runner['one']) => (one instanceof Player ? one.nickname : one.playerName);

/**
 * Takes "one" out of the runner, so the whole Player does not end up in the message.
 */
const describe = ({ one, ...runner }: Runner): net.ICmdRaceRunner => ({
  ...runner,
  name: nameOf(one),
  playerPersonality: one.playerPersonality,
});

/** A guild of this city as it is now, or one of a neighbouring town. */
function describeGuild(player: Player, runner: Runner): net.ICmdRaceRunner {
  const { id, one } = runner;
  if (!(one instanceof Player)) {
    const badges = GuildBadgeRefMgr.it.getRefs();
    // The remainder gives such a guild the same badge each time, as long as the list stays the
    // same: id 12 among 5 badges takes index 2.
    const { refId: badgeRefId } = badges[id % badges.length]!;
    return { ...describe(runner), name: one.guildName, badgeRefId, presidentName: one.playerName };
  }
  // The guild may be gone while its score still stands; then it keeps its row under a substitute
  // name, without badge or president.
  const guild = seeGuildById(player, id);
  if (!guild) return { ...describe(runner), name: '已解散的商会' };
  const { name, badgeRefId } = guild;
  return { ...describe(runner), name, badgeRefId, presidentName: presidentOf(player, guild)?.nickname };
}

/** Towns run side by side when no more than this part of their score lies between them. */
const CLOSE = 0.01;

/** What a neighbouring town says, by how it stands beside ours. */
export function teaseFor({ id, rank, score }: Runner, isOver: boolean, ours?: Runner) {
  // No town teases itself, nor a player who has no town in the race.
  if (!ours || ours.id === id) return '';
  const isAhead = rank < ours.rank;
  if (isOver) return teaseOf(id, isAhead ? 'won' : 'lost');
  // Only asked while the race runs; at the end the rank alone decides. The margin is taken from
  // the other town's score: 1000 against 995 is level, as 5 is below 10, but against 980 it is
  // not. Two scores of 0 are not level either, since 0 is not below 0, and go by rank.
  if (Math.abs(score - ours.score) < score * CLOSE) return teaseOf(id, 'level');
  return teaseOf(id, isAhead ? 'ahead' : 'behind');
}

measure(net.CmdEnumActivityType.kfGuildRankActivity, guildScore);

/** The table of a race that holds a stage, or its packages. */
function tableOf(activity: Activity, isOne: (row: object) => boolean) {
  // find accepts an activity whatever its type, so one that is no race is turned away here.
  if (!activity.race) refuse(ResultCode.badRequest);
  const { tables } = activity;
  return Object.keys(tables).find(table => tables[table]!.some(isOne)) ?? refuse(ResultCode.badRequest);
}

const find = (player: Player, activityId: string) => activityOf(player, undefined, activityId);

export const race = feature(FOR_ALL, {
  RaceTakeStage(player, { activityId, refId }) {
    const activity = find(player, activityId);
    // Both tests are needed to pick the table: the number alone might also match a row that is no
    // goal.
    const isMeant = (row: object) => isGoal(row) && row.refId === refId;
    return { activityId, reward: claim(player, activity, tableOf(activity, isMeant), refId) };
  },

  RaceTakePlaces: (player, { activityId }) => ({
    activityId,
    reward: claimPlaces(player, find(player, activityId)),
  }),

  RaceBuy(player, { activityId, refId, count }) {
    const activity = find(player, activityId);
    return { activityId, reward: sell(player, activity, tableOf(activity, isGoods), refId, count) };
  },

  RaceInfo(player, { activityId }) {
    const activity = find(player, activityId);
    const { among } = activity.race ?? refuse(ResultCode.badRequest);
    const { people, me, teams, myTeam, crew } = standingsOf(player, activity);
    const isOver = !isRunning(player, activity);
    // For a race among towns the tease is added; otherwise the name, badge and president come from
    // the guild.
    const show = (one: Runner) =>
      among === 'towns' ? { ...describe(one), tease: teaseFor(one, isOver, myTeam) } : describeGuild(player, one);
    return {
      activityId,
      people: people.map(describe),
      me: me && describe(me),
      teams: teams.map(show),
      myTeam: myTeam && show(myTeam),
      crew: crew.map(describe),
      isHelper: among === 'guilds' && hasHelped(player, activity),
    };
  },
});
