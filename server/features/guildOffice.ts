/*
 * Handles the offices of a guild: naming people to a role, handing over the presidency, putting a
 * member out, leaving and dissolving. Rights are judged by comparing the roles of the two people
 * through canLead and canGive before anything is changed. Leaving means something else for a
 * president, whose exit ends the guild for everybody. Most changes also leave a note in the guild
 * or a letter to whoever is touched.
 */
import { net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { canGive, canLead } from '@/game/view/guild/guildRules';
import { type Door, feature } from '../feature';
import { depart, loseContribution } from '../guild/membership';
import { callOff } from '../guildFeast/feast';
import {
  countRole,
  type Guild,
  guildOf,
  idsOf,
  isPresident,
  limitsOf,
  note,
  removeGuild,
  roleOf,
  setRole,
  tellChange,
} from '../guilds';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { writeEmail } from './email';
import { followPersonality, onOffice } from './personality';

const { PRESIDENT, VICE_PRESIDENT, ELITE, MEMBER } = net.CmdMemberType;
/**
 * Doubles as the list of roles that can be given, which appoint checks against.
 */
const NAMES = { [PRESIDENT]: '会长', [VICE_PRESIDENT]: '副会长', [ELITE]: '精英', [MEMBER]: '会员' };

/** Somebody of the guild whom the player may lead. */
function follower(player: Player, guild: Guild, playerId: number) {
  const role = roleOf(guild, playerId);
  if (!canLead(roleOf(guild, player.playerId), role)) refuse(ResultCode.guildRights);
  return player.other(playerId)!;
}

/** Worn for as long as he leads a guild. */
const PRESIDENT_TITLE = 1900037;
onOffice(PRESIDENT_TITLE, isPresident);

function appoint(player: Player, guild: Guild, targetId: number, type: net.CmdMemberType) {
  const target = follower(player, guild, targetId);
  // The type comes with the request. Testing it against NAMES makes sure that the limit and the
  // name looked up below exist.
  if (!canGive(roleOf(guild, player.playerId), type) || !(type in NAMES)) refuse(ResultCode.guildRights);
  if (type === PRESIDENT) {
    // The one who hands over steps down to plain member first, so there are never two presidents.
    // This branch returns before the limits, which hold for the other roles only.
    setRole(player, guild, player.playerId, MEMBER);
    setRole(player, guild, targetId, PRESIDENT);
    // The title goes with the office, though nothing of his own has changed.
    followPersonality(player);
    tellChange(player, guild, { presidentName: target.nickname });
    note(player, guild, 'president', { name: target.nickname, other: player.nickname });
    return writeEmail(target, '会长转让给你', { guild: guild.name });
  }
  const limits = limitsOf(guild);
  const limit = { [VICE_PRESIDENT]: limits.viceLimit, [ELITE]: limits.eliteLimit, [MEMBER]: limits.peopleLimit }[type];
  // The new holder needs a free place: with a limit of 2 and two holders already, a third is
  // refused.
  if (countRole(guild, type) >= limit) refuse(ResultCode.guildRoleFull, NAMES[type]);
  setRole(player, guild, targetId, type);
  note(player, guild, 'role', { name: target.nickname, other: player.nickname, role: NAMES[type] });
}

function dissolve(player: Player, guild: Guild) {
  // Collected up front, because the letters are still to be written after depart has taken
  // everybody out.
  const members = idsOf(guild).map(id => player.other(id)!);
  for (const member of members) loseContribution(member);
  callOff(player, guild);
  depart(guild, ...members);
  // The president knows what he did, so he gets no letter.
  for (const member of members) if (member !== player) writeEmail(member, '商会解散', { guild: guild.name });
  // Comes last, as the steps before it still work with the guild and its name.
  removeGuild(player, guild);
}

const door: Door = { fnId: eOpenRefId.guild, looks: [] };

/** Who leads, who follows, and who goes. */
export const guildOffice = feature(door, {
  GuildNominate(player, { targetId, type }) {
    appoint(player, guildOf(player), targetId, type);
    return { targetId, type };
  },

  GuildKickMember(player, { targetPlayerId }) {
    const guild = guildOf(player);
    const member = follower(player, guild, targetPlayerId);
    // Unlike GuildExit, this doesn't call loseContribution.
    depart(guild, member);
    note(player, guild, 'kick', { name: member.nickname, other: player.nickname });
    writeEmail(member, '被请出商会', { guild: guild.name });
    return { targetPlayerId };
  },

  GuildExit(player, { asMember }) {
    const guild = guildOf(player);
    if (roleOf(guild, player.playerId) === PRESIDENT) {
      // The request says whether the player took himself for a plain member. If the presidency has
      // passed to him meanwhile, he is refused here instead of dissolving the guild unawares.
      if (asMember) refuse(ResultCode.guildInherited);
      dissolve(player, guild);
    } else {
      loseContribution(player);
      depart(guild, player);
      // The guild is passed on by hand, since the player has already left it.
      note(player, guild, 'leave');
    }
    return {};
  },
});
