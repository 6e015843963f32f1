import { CmdCode, net } from '@gen/net';
import type { GuildNameTaskRef } from '@/game/view/guildName/guildNameRules';
import { bearsPrefix, GATHERING } from '@/game/view/guildName/guildNameRules';
import { type Activity, activitiesOf } from '../activities';
import { measure, unclaimed } from '../activities/rewards';
import { postAs } from '../chat/channels';
import { showRedPoint } from '../features/redPoint';
import { findGuild, type Guild, membersOf, note, presidentOf, rename, tellGuild } from '../guilds';
import type { Player } from '../Player';
import { shared } from '../records';
import { diceAt, isResident, onLife } from '../residents';
import { readWords } from '../words';

export const GUILD_NAME = net.CmdEnumActivityType.guildNameActivity;
const PREFIXES = readWords<'name' | 'prefix'>('guilds');
/** Within so many seconds neighbours have got used to their new names. */
const HESITATION = 120;

/** After so many seconds the president tells the guild. */
const ANNOUNCEMENT = 3;

const NOBODY = { prefixName: '', memberCount: 0, namedCount: 0 };

/** The last activity of each guild: its prefix, and how many there were at the best of times. */
const groups = shared('guildNames', { activityId: '', since: 0, names: { ...NOBODY }, told: '' });

export const nameActivity = (player: Player): Activity | undefined => activitiesOf(player, GUILD_NAME)[0];

type Names = net.ICmdGuildNameInfoRspMsg;

/** A resident's name before he took his guild's prefix. */
export const renamed = { ownName: '' };

type Kept = typeof renamed;
declare module '../Player' {
  interface Player extends Kept {}
}

export function choosePrefix(player: Player, guild: Guild, prefix: string, since = player.now) {
  const group = groups.of(player, guild.id);
  group.names.prefixName = prefix;
  group.since = since;
  note(player, guild, 'prefix', { prefix }, since);
  const { id } = guild;
  const { playerId } = player;
  player.later(ANNOUNCEMENT, () => {
    const president = player.other(playerId)!;
    if (president.guildId === id) postAs(president, net.ChatChannel.Guild, 'prefix', prefix);
  });
  const ask = () => {
    const known = findGuild(player, id);
    if (known) describeNames(player, known);
  };
  for (let seconds = 20; seconds <= HESITATION; seconds += 20) player.later(seconds, ask);
}

function groupOf(player: Player, guild: Guild, { activityId, startTime }: Activity) {
  const group = groups.of(player, guild.id);
  if (group.activityId !== activityId) Object.assign(group, { activityId, names: { ...NOBODY } });
  const president = presidentOf(player, guild);
  if (!group.names.prefixName && president && isResident(president)) {
    const known = PREFIXES.find(({ name }) => name === guild.name)?.prefix;
    choosePrefix(president, guild, known ?? guild.name.slice(0, 2), startTime);
  }
  return group;
}

/** How the guild stands now; nothing between two activities. */
export function describeNames(player: Player, guild?: Guild): Names {
  const activity = nameActivity(player);
  if (!activity || !guild) return NOBODY;
  const group = groupOf(player, guild, activity);
  const { names, since } = group;
  const { prefixName } = names;
  const members = membersOf(player, guild);
  for (const one of members) {
    if (!prefixName || !isResident(one) || bearsPrefix(one.nickname, prefixName)) continue;
    if (player.now >= since + diceAt(one, since)(5, HESITATION) * 1000) follow(player.other(one.playerId)!, prefixName);
  }
  const named = members.filter(({ nickname }) => bearsPrefix(nickname, prefixName));
  names.memberCount = Math.max(names.memberCount, members.length);
  names.namedCount = Math.max(names.namedCount, named.length);
  const told = JSON.stringify(names);
  if (group.told !== told) {
    group.told = told;
    tellGuild(player, guild, CmdCode.GuildNameBc, names);
    for (const { playerId, hears } of members) if (hears) mark(player.other(playerId)!);
  }
  return names;
}

/** Whoever bears his guild's prefix comes back to his own name. */
export const isNameTaken = (player: Player, name: string) =>
  player.everybody.some(({ nickname, ownName }) => nickname === name || ownName === name);

function follow(resident: Player, prefix: string) {
  const ownName = resident.ownName || resident.nickname;
  if (isNameTaken(resident, prefix + ownName)) return;
  resident.ownName = ownName;
  rename(resident, prefix + ownName);
}

/** When all is over everybody is called what he was called before. */
onLife(resident => {
  if (!resident.ownName || nameActivity(resident)) return;
  rename(resident, resident.ownName);
  resident.ownName = '';
});

/** How it stands, or stood when the activity ended. */
function namesIn(player: Player, { activityId }: Activity) {
  const group = findGuild(player, player.guildId) && groups.of(player, player.guildId);
  return group?.activityId === activityId ? group.names : NOBODY;
}

/** Whether somebody may claim a row, as far as his name goes. */
export const bearsName = ({ nickname }: Player, { type }: GuildNameTaskRef, { prefixName }: Names) =>
  type === GATHERING || bearsPrefix(nickname, prefixName);

measure(GUILD_NAME, (player, activity, goal) => {
  const task = goal as GuildNameTaskRef;
  const names = namesIn(player, activity);
  if (!bearsName(player, task, names)) return 0;
  return task.type === GATHERING ? names.memberCount : names.namedCount;
});

/** Switches the badge of the activity. */
export function mark(player: Player) {
  const activity = nameActivity(player);
  const show = !!activity && unclaimed(player, activity).length > 0;
  showRedPoint(player, { type: net.CmdRedPointType.DyGuildTask, show });
}
