import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { LEAVE_LOSS } from '@/game/view/guild/guildRules';
import { changeGuildTalk } from '../chat/channels';
import { allGuilds, findGuild, type Guild, idsOf, note, setRole, tellChange, tellGuild } from '../guilds';
import type { Player } from '../Player';

const { PRESIDENT, MEMBER } = net.CmdMemberType;

/** What a guild remembers of somebody who belongs to none. */
export const membership = {
  /** Whether it is known to which guild he belongs. */
  isPlaced: false,
  guildLeftAt: 0,
  /** The one that he left last, or that turned him away: a resident doesn't ask there again. */
  lastGuildId: 0,
  /** A resident has found his first guild. */
  hasSettled: false,
};

export function enter(player: Player, guild: Guild, event = 'join') {
  withdraw(player);
  const { playerId } = player;
  const type = idsOf(guild).length ? MEMBER : PRESIDENT;
  player.guildId = guild.id;
  changeGuildTalk(player);
  guild.members[playerId] = { type, contribution: 0, built: [], tips: { day: 0, count: 0 } };
  note(player, guild, event);
  setRole(player, guild, playerId, type);
  tellChange(player, guild, { memberCount: idsOf(guild).length });
}

/** Takes back whatever he has applied for. */
function withdraw(player: Player) {
  for (const { id, applicants } of allGuilds(player)) {
    if (applicants.includes(player.playerId)) dropApplicant(player, findGuild(player, id)!, player.playerId);
  }
}

export function dropApplicant(player: Player, guild: Guild, playerId: number) {
  guild.applicants = guild.applicants.filter(id => id !== playerId);
  tellApplicants(player, guild);
}

export const tellApplicants = (player: Player, guild: Guild) =>
  tellGuild(player, guild, CmdCode.GuildApplyCountBc, { count: guild.applicants.length });

type Farewell = (member: Player, guild: Guild) => void;
const farewells: Farewell[] = [];

/** Called before somebody leaves, also when the guild ends: he gets what he has earned there. */
export const onDepart = (farewell: Farewell) => farewells.push(farewell);

/**
 * They are out, by their own will or not; everybody hears it, and they do, too. Each gets what he has earned before the
 * first of them goes.
 */
export function depart(guild: Guild, ...leaving: Player[]) {
  for (const player of leaving) for (const farewell of farewells) farewell(player, guild);
  for (const player of leaving) {
    const { playerId } = player;
    tellGuild(player, guild, CmdCode.GuildExitBc, { targetPlayerId: playerId });
    delete guild.members[playerId];
    player.guildId = 0;
    changeGuildTalk(player);
    player.guildLeftAt = player.now;
    player.lastGuildId = guild.id;
    tellChange(player, guild, { memberCount: idsOf(guild).length });
  }
}

export function loseContribution(player: Player) {
  const { GUILD_CONTRIBUTION } = eCURRENCY_INITIAL_TYPE;
  player.pay(GUILD_CONTRIBUTION, Math.floor((player.count(GUILD_CONTRIBUTION) * LEAVE_LOSS) / 100));
}
