import type { net } from '@gen/net';
import { GuildBadgeRefMgr } from '@/data/ref/GuildBadgeRefMgr';
import { activityOf } from '../activities';
import { feature } from '../feature';
import { presidentOf, seeGuildById } from '../guilds';
import { Player } from '../Player';
import { raceOf } from '../raceRuns';
import { type Runner, standingsOf } from '../races';
import { ResultCode, refuse } from '../refuse';

const nameOf = (one: Runner['one']) => (one instanceof Player ? one.nickname : one.playerName);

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
    const { refId: badgeRefId } = badges[id % badges.length]!;
    return { ...describe(runner), name: one.guildName, badgeRefId, presidentName: one.playerName };
  }
  const guild = seeGuildById(player, id);
  if (!guild) return { ...describe(runner), name: '已解散的商会' };
  const { name, badgeRefId } = guild;
  return { ...describe(runner), name, badgeRefId, presidentName: presidentOf(player, guild)?.nickname };
}

export const race = feature({
  RaceInfo(player, { activityId }) {
    const activity = activityOf(player, undefined, activityId);
    const { among } = raceOf(activity) ?? refuse(ResultCode.badRequest);
    const { people, me, teams, myTeam, crew } = standingsOf(player, activity);
    const show = among === 'guilds' ? (one: Runner) => describeGuild(player, one) : describe;
    return {
      activityId,
      people: people.map(describe),
      me: me && describe(me),
      teams: teams.map(show),
      myTeam: myTeam && show(myTeam),
      crew: crew.map(describe),
    };
  },
});
