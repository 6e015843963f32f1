import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GuildLevelRefMgr } from '@/data/ref/GuildLevelRefMgr';
import { GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { LOGS } from '@/game/view/guild/guildRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { post } from './chat/channels';
import { onHour } from './days';
import { recordOf } from './grow';
import type { Player } from './Player';
import { idsIn, removeAll, shared } from './records';
import { ResultCode, refuse } from './refuse';
import { isResident, momentOf } from './residents';
import { pickUnheard, readWords } from './words';

const { PRESIDENT, MEMBER } = net.CmdMemberType;
/** So many pieces of work are more than anybody does in a week. */
const BUILT_KEPT = 200;

const guilds = shared('guilds', {
  name: '',
  badgeRefId: 1,
  autoApply: false,
  declaration: '',
  bulletin: '',
  exp: 0,
  supplies: 0,
  /** What the day has brought so far; `day` is its midnight. */
  today: { day: 0, exp: 0, supplies: 0 },
  members: recordOf({
    type: MEMBER,
    contribution: 0,
    built: [] as { day: number; exp: number }[],
    tips: { day: 0, count: 0 },
  }),
  applicants: [] as number[],
  /** The levels of what its people know, by `GuildSkillRef`. */
  skills: {} as Record<number, number>,
  /** The doors that stand open today with what they have taken, and what each member did this week. */
  trial: {
    day: 0,
    doors: {} as Record<number, number>,
    /** The residents who have had their turn today. */
    helpers: [] as number[],
    /** Until when members know how the doors stood. */
    known: 0,
    week: 0,
    damage: {} as Record<number, number>,
    tips: {} as Record<number, number>,
  },
  logs: [] as net.ICmdGuildLogInfo[],
});
export type Guild = ReturnType<typeof guilds.of>;

/** What is kept beside them, under their numbers. */
const KEPT_BESIDE = ['chats', 'guildFeasts', 'guildInvests', 'guildMarkets', 'guildNames', 'guildNights'];

const LINES = readWords<'event' | 'text'>('guild-log');
const EVENTS = [...new Set(LINES.map(({ event }) => event))];

export const allGuilds = guilds.all;
export const findGuild = guilds.find;
/** The same for reading. */
export const seeGuildById = guilds.see;
/** The player's own, for reading. */
export const seeGuild = (player: Player) => guilds.see(player, player.guildId);

/** All that can be learnt, and how well the player's guild knows it. */
export function skillsOf(player: Player) {
  const skills = seeGuild(player)?.skills;
  return skills ? GuildSkillRefMgr.it.getRefs().map(({ refId }) => ({ refId, level: skills[refId] ?? 0 })) : [];
}
export const guildNamed = (player: Player, name: string) => guilds.all(player).find(guild => guild.name === name);
export const guildOf = (player: Player) => guilds.find(player, player.guildId) ?? refuse(ResultCode.guildMissing);
export const roleOf = (guild: Guild, playerId: number) =>
  guild.members[playerId]?.type ?? refuse(ResultCode.guildMemberGone);

export const idsOf = (guild: Guild) => Object.keys(guild.members).map(Number);
export const levelOf = ({ exp }: Guild) => GuildLevelRefMgr.it.levelOf(exp);
export const limitsOf = (guild: Guild) => GuildLevelRefMgr.it.getGuildLevelRefById(levelOf(guild))!;
export const isFull = (guild: Guild) => idsOf(guild).length >= limitsOf(guild).peopleLimit;
export const countRole = (guild: Guild, role: net.CmdMemberType) =>
  Object.values(guild.members).filter(({ type }) => type === role).length;

export const membersOf = (player: Player, { members }: Guild) =>
  Object.keys(members).flatMap(id => player.world.players.get(Number(id)) ?? []);
export const presidentOf = (player: Player, guild: Guild) =>
  membersOf(player, guild).find(({ playerId }) => guild.members[playerId]!.type === PRESIDENT);
export const isPresident = (one: Player) => seeGuild(one)?.members[one.playerId]?.type === PRESIDENT;

/** Every member hears it who gets news. */
export function tellGuild<C extends Parameters<Player['push']>[0]>(
  player: Player,
  guild: Guild,
  code: C,
  message: Parameters<typeof player.push<C>>[1],
) {
  for (const one of membersOf(player, guild)) if (one.hears) one.push(code, message);
}

export const tellChange = (player: Player, guild: Guild, guildOptInfo: net.ICmdGuildOptionalInfo) =>
  tellGuild(player, guild, CmdCode.GuildChangeBaseInfoBc, { guildOptInfo });

/** Whoever gets another name: his guild's page bears it when he leads it. */
export function rename(player: Player, nickname: string) {
  player.nickname = nickname;
  if (isPresident(player)) tellChange(player, seeGuild(player)!, { presidentName: nickname });
}

/** A line of the guild's diary, of `server/words/guild-log.tsv`. */
export function note(
  player: Player,
  guild: Guild,
  event: string,
  values: Record<string, string | number> = {},
  createTime = momentOf(player),
) {
  const lines = LINES.filter(line => line.event === event);
  const { text } = pickUnheard(
    lines,
    guild.logs.map(({ content }) => content),
  )!;
  const places: typeof values = { name: player.nickname, guild: guild.name, ...values };
  const content = text.replace(/\{(\w+)\}/g, (place, key) => `${places[key] ?? place}`);
  const logInfo = { refId: EVENTS.indexOf(event) + 1, createTime, content };
  guild.logs = [...guild.logs, logInfo].sort((a, b) => a.createTime - b.createTime).slice(-LOGS);
  tellGuild(player, guild, CmdCode.GuildLogInfoBc, { logInfo });
}

export function todayOf({ now }: Player, guild: Guild) {
  const day = TimerUtils.zeroPoint(now);
  if (guild.today.day !== day) guild.today = { day, exp: 0, supplies: 0 };
  return guild.today;
}

/** What a member has built in the last so many days. */
export function builtBy({ now }: Player, { members }: Guild, playerId: number, days = 1) {
  const from = TimerUtils.zeroPoint(now) - (days - 1) * TimerUtils.oneDayMilliseconds;
  return members[playerId]!.built.reduce((sum, { day, exp }) => sum + (day >= from ? exp : 0), 0);
}

export const countBuilders = (player: Player, guild: Guild) =>
  idsOf(guild).filter(id => builtBy(player, guild, id) > 0).length;

/** What somebody's work brings: to the guild, and to his name in it. Gives what he gets. */
export function work(player: Player, guild: Guild, exp: number, contribution: number) {
  const level = levelOf(guild);
  const today = todayOf(player, guild);
  for (const account of [guild, today]) {
    account.exp += exp;
    account.supplies += exp;
  }
  const member = guild.members[player.playerId]!;
  member.contribution += contribution;
  member.built = [...member.built, { day: guild.today.day, exp }].slice(-BUILT_KEPT);
  const hasRisen = levelOf(guild) > level;
  if (hasRisen) {
    note(player, guild, 'level', { count: levelOf(guild) });
    if (!isResident(player)) post(player, net.ChatChannel.System, 'guildLevel', guild.name, levelOf(guild));
  }
  tellChange(player, guild, {
    ...(hasRisen && { level: levelOf(guild) }),
    guildExp: guild.exp,
    guildSupplies: guild.supplies,
    dailyGuildExp: today.exp,
    dailyGuildSupplies: today.supplies,
    constructPeopleNum: countBuilders(player, guild),
  });
  return player.grant(eCURRENCY_INITIAL_TYPE.GUILD_CONTRIBUTION, contribution);
}

/** The tenth is paid like one who only took part. */
const TOOK_PART = 10;

/** The place by which somebody is paid after a contest of so many: who is alone in his guild has beaten nobody. */
export const paidPlace = (guild: Guild, place: number, contestants: number) =>
  contestants > 1 || idsOf(guild).length > 1 ? place : TOOK_PART;

export function setRole(player: Player, guild: Guild, targetId: number, type: net.CmdMemberType) {
  guild.members[targetId]!.type = type;
  tellGuild(player, guild, CmdCode.GuildMemberTypeBc, { guildId: guild.id, targetId, type });
}

/** A file that was lost may have parted somebody from his guild: its book is right. */
onHour('guilds', player => {
  const hasHim = (guild?: Guild) => !!guild?.members[player.playerId];
  if (!hasHim(seeGuild(player))) player.guildId = (!player.isPlaced && guilds.all(player).find(hasHim)?.id) || 0;
  player.isPlaced = true;
});

/** A new guild has nobody yet; who enters first is its president. */
export const makeGuild = (player: Player, look: Partial<Guild>) =>
  Object.assign(guilds.of(player, player.newId()), look);

export const removeGuild = (player: Player, { id }: Guild) => removeAll(player, id);

/** Guilds that ended long ago have left things behind. */
export function clearEndedGuilds(player: Player) {
  const isEnded = (id: number) => !(id in net.ChatChannel) && !guilds.see(player, id);
  for (const id of KEPT_BESIDE.flatMap(name => idsIn(player, name)).filter(isEnded)) removeAll(player, id);
}

/** Somebody may still stand in the book of a guild to which he belongs no more. It keeps him if he is its president. */
export function clearFormerMembers(player: Player) {
  for (const guild of guilds.all(player)) {
    const isGone = ({ playerId, guildId, isPlaced }: Player) =>
      isPlaced && guildId !== guild.id && guild.members[playerId]!.type !== PRESIDENT;
    for (const { playerId } of membersOf(player, guild).filter(isGone))
      delete guilds.find(player, guild.id)!.members[playerId];
  }
}

export const guildNameOf = (player: Player) => seeGuild(player)?.name ?? '';
