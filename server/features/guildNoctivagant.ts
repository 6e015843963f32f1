/*
 * Runs the evening on which guild members show a look, get a score with stars and are ranked
 * against each other. The night of a guild holds its walkers and those already reminded, while
 * each player keeps how many star rewards he has had on it. A change goes into the night first and
 * is then told to the guild with the whole member list. Showing a look and reminding others are
 * refused outside the evening, but the list can still be read then.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GuildNightStarRefMgr } from '@/data/ref/GuildNightRefMgr';
import { isEvening } from '@/game/view/guild/guildEvenings';
import { themeOf } from '@/game/view/guildNoctivagant/nightRules';
import { postAs } from '../chat/channels';
import { type Door, feature } from '../feature';
import { callTo, type Night, nightOf, present, presentResident, ranked, stopCalling } from '../guildNoctivagant/night';
import { findGuild, type Guild, guildOf, membersOf, tellGuild } from '../guilds';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { checkLook } from './dress';

const state = {
  /** The night on which he last walked, in whichever guild, and how many of its rewards he has. */
  night: { startTime: 0, rewards: 0 },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

function describe(player: Player, guild: Guild, night: Night): net.ICmdGuildNightMember[] {
  const order = ranked(night);
  // indexOf gives -1 for who hasn't walked, so the sum is 0 and the place after the last is taken.
  // With three walkers they get 1 to 3 and everybody else 4, in the order membersOf gave them.
  const placeOf = (playerId: number) => order.indexOf(playerId) + 1 || order.length + 1;
  return membersOf(player, guild)
    .sort((a, b) => placeOf(a.playerId) - placeOf(b.playerId))
    .map(({ playerId, nickname, playerPersonality }) => {
      const { look, score, star } = night.walkers[playerId] ?? {};
      const reminded = night.reminded.includes(playerId);
      return { playerId, nickname, playerPersonality, score, star, look: look && { clothingRefId: look }, reminded };
    });
}

const tell = (player: Player, guild: Guild, night: Night) =>
  tellGuild(player, guild, CmdCode.GuildNoctivagantBc, {
    startTime: night.startTime,
    members: describe(player, guild, night),
  });

function tonight(player: Player) {
  const guild = guildOf(player);
  // Handlers that change the night come through here, while GuildNoctivagantInfo goes round it to
  // stay readable.
  if (!isEvening('noctivagant', player.now)) refuse(ResultCode.guildNightOver);
  return { guild, night: nightOf(player, guild) };
}

/** Each star is rewarded once a night. */
function reward(player: Player, { startTime }: Night, star: number) {
  // A different startTime means another night, so the count begins again at none.
  if (player.night.startTime !== startTime) player.night = { startTime, rewards: 0 };
  // Stars count from 0 and match the rows by position. With one reward taken and star 2, slice(1,
  // 3) gives rows 1 and 2 and the count becomes 3. A later look with the same or a lower star
  // gives an empty slice, so nothing is granted twice.
  const earned = GuildNightStarRefMgr.it.getRefs().slice(player.night.rewards, star + 1);
  player.night.rewards += earned.length;
  return earned.flatMap(row => player.grant(row.reward));
}

/** A resident who was reminded comes, if there is still something to come to. */
function follow(player: Player, guildId: number, playerId: number) {
  // This runs some seconds after the reminder, so the guild, the membership and the evening are
  // all checked afresh. Any of them may have ended by then.
  const guild = findGuild(player, guildId);
  if (!guild?.members[playerId] || !isEvening('noctivagant', player.now)) return;
  const night = nightOf(player, guild);
  presentResident(guild, night, player.other(playerId)!);
  tell(player, guild, night);
}

const door: Door = { fnId: eOpenRefId.guild, looks: ['GuildNoctivagantInfo', 'GuildNoctivagantTips'] };

export const guildNoctivagant = feature(door, state, {
  GuildNoctivagantInfo(player) {
    if (!player.guildId) return { members: [] };
    const guild = guildOf(player);
    const night = nightOf(player, guild);
    return { startTime: night.startTime, members: describe(player, guild, night) };
  },

  GuildNoctivagantDress(player, { clothingRefId }) {
    const { guild, night } = tonight(player);
    checkLook(player, clothingRefId);
    // Has to be read before present is called, or a first look couldn't be told from a changed
    // one. Only the first is posted in the guild chat; changes just reach the list.
    const isFirst = !night.walkers[player.playerId];
    const { scoreInfo, total, star } = present(night, player.playerId, clothingRefId, player.now);
    stopCalling(player);
    tell(player, guild, night);
    const theme = themeOf(night.startTime).name;
    if (isFirst) postAs(player, net.ChatChannel.Guild, 'night', theme, total, clothingRefId.join('_'));
    return {
      info: { look: { clothingRefId }, scoreInfo, star },
      score: total,
      rank: ranked(night).indexOf(player.playerId) + 1,
      reward: reward(player, night, star),
    };
  },

  /** Residents need a moment for their buttons. */
  GuildNoctivagantTips(player, { playerId }) {
    const { guild, night } = tonight(player);
    const member = guild.members[playerId] ? player.other(playerId)! : refuse(ResultCode.guildMemberGone);
    if (night.walkers[playerId] || night.reminded.includes(playerId)) refuse(ResultCode.guildNightReminded);
    // Noted before anybody is called, so one reminder a night is all a member gets, whichever
    // member sends it.
    night.reminded.push(playerId);
    // A real player is called at once. A resident follows after 5 to 15 seconds, and gets the
    // guild's id rather than the guild, since it may be gone by then.
    if (!isResident(member)) callTo(night, guild, member, player);
    else player.later(5 + Math.random() * 10, () => follow(player, guild.id, playerId));
    tell(player, guild, night);
    return { playerId };
  },
});
