/*
 * Raises the skills a guild owns in common and feeds them into its members' team attributes and
 * income. A member pays for one step, the level is stored on the guild, and everyone in it is
 * told. Players and residents both pass through learn, where costOf decides whether the step is
 * possible at all. Residents buy by chance as their days go by.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { GuildSkillLevelRefMgr, GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { skillAttrs, skillIncomeRatio } from '@/game/view/guild/guildSkills';
import { onIncomeRatio } from '../city';
import { type Door, feature } from '../feature';
import { findGuild, type Guild, guildOf, idsOf, levelOf, limitsOf, note, skillsOf, tellGuild } from '../guilds';
import { toItems } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident, onLife } from '../residents';
import { onTeamAttrs } from '../talents';

/** One resident in so many pays for a lesson on a day. */
const EAGER = 4;

/** What the next step costs; refused while the guild can't take it. */
function costOf(guild: Guild, refId: number) {
  const skill = GuildSkillRefMgr.it.getGuildSkillRefById(refId) ?? refuse(ResultCode.badRequest);
  if (levelOf(guild) < skill.guildLevel) refuse(ResultCode.guildSkillLocked, `${skill.guildLevel}`);
  // A skill nobody has learnt has no entry and counts as level 0, so its first step is paid by the
  // row of level 0.
  const level = guild.skills[refId] ?? 0;
  if (level >= limitsOf(guild).skillLimit) refuse(ResultCode.guildSkillTop);
  // A row without a cost marks the end of the table, beyond which there is no step.
  return GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(refId, level)!.cost || refuse(ResultCode.guildSkillTop);
}

/** One pays, all know it. */
function learn(player: Player, guild: Guild, refId: number) {
  // costOf refuses before anything is paid, and the level rises only after the payment.
  player.pay(costOf(guild, refId));
  const guildSkillInfo = { refId, level: (guild.skills[refId] ?? 0) + 1 };
  guild.skills[refId] = guildSkillInfo.level;
  const { name: skill } = GuildSkillRefMgr.it.getGuildSkillRefById(refId)!;
  note(player, guild, 'tech', { skill, count: guildSkillInfo.level });
  tellGuild(player, guild, CmdCode.GuildSkillLevelUpBc, { guildSkillInfo });
  // Whoever is touched earns by it from now on; residents wait for their next day.
  for (const id of idsOf(guild)) if (!isResident(player.world.players.get(id)!)) player.other(id);
  return guildSkillInfo;
}

onTeamAttrs('商会科技', player => skillAttrs(skillsOf(player)));
onIncomeRatio('guildRatio', player => {
  // Worked out once, outside the returned function, so asking for the ratio repeatedly doesn't go
  // through the skills again.
  const ratio = skillIncomeRatio(skillsOf(player));
  return () => ratio;
});

onLife((resident, draw, days) => {
  const guild = findGuild(resident, resident.guildId);
  if (!guild || !days || draw(1, EAGER) > 1) return;
  // The lowest level comes first, so residents even out the skills instead of pushing one ahead.
  const known = skillsOf(resident).sort((a, b) => a.level - b.level);
  // These are the same two limits that costOf refuses on, tested here to pass over a closed skill
  // and try the next.
  const open = known.find(({ refId, level }) => {
    const { guildLevel } = GuildSkillRefMgr.it.getGuildSkillRefById(refId)!;
    return guildLevel <= levelOf(guild) && level < limitsOf(guild).skillLimit;
  });
  if (!open) return;
  const price = toItems([costOf(guild, open.refId)])[0]!.count;
  // Compared beforehand, so that a resident who is short just skips the lesson.
  if (resident.count(eCURRENCY_INITIAL_TYPE.GUILD_CONTRIBUTION) >= price) learn(resident, guild, open.refId);
});

const door: Door = { fnId: eOpenRefId.guildTechnology, looks: ['GuildSkillList'] };

export const guildSkill = feature(door, {
  GuildSkillList: player => ({ guildSkillInfos: skillsOf(player) }),

  GuildSkillLevelUp(player, { refId, level }) {
    const guild = guildOf(player);
    // The level is the one the player saw. If he saw 3 and somebody has since raised it to 4, he
    // is refused rather than charged for a step he didn't choose. Without a level in the request
    // the check is skipped.
    if (level !== undefined && level !== (guild.skills[refId] ?? 0)) refuse(ResultCode.guildSkillNews);
    return { guildSkillInfo: learn(player, guild, refId) };
  },
});
