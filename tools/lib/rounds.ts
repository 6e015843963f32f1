import type { Requests } from '@server/feature';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { GuildBossRefMgr } from '@/data/ref/GuildBossRefMgr';
import { GuildBoxRefMgr } from '@/data/ref/GuildBoxRefMgr';
import { GuildConstructRefMgr } from '@/data/ref/GuildConstructRefMgr';
import { GuildSkillRefMgr } from '@/data/ref/GuildSkillRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { SWEEPS } from '@/game/view/bargain/bargainRules';

type Name = keyof Requests;

/** What somebody does on the server. */
export interface Hand {
  ask: <N extends Name>(name: N, req?: Partial<Requests[N]['asked']>) => Requests[N]['reply'];
  /** Whether the server agrees. */
  tries: <N extends Name>(name: N, req?: Partial<Requests[N]['asked']>) => boolean;
}

const { BargainNum, DIAMONDS, GUILD_TRIAL_CHALLENGE, HOUSE_CONTRACT, POSTCARD } = eCURRENCY_INITIAL_TYPE;
/** Among the kinds of things in the bag. */
const TO_USE = 1;
/** Whoever has so many diamonds gives some of them to his guild. */
const GENEROUS = 600;

/** What somebody looks after who comes by: letters, salary, presents, and whatever waits for his attempts. */
export function doRounds(me: Player, hand: Hand, shops: number[]) {
  const { ask, tries } = hand;
  ask('VipModuleChallengeCountList');
  tries('EmailReceive');
  tries('IdentityDailyReward');
  while (tries('IdentityUp'));
  tries('SpokesmanWorship');
  for (const buildingRefId of shops) tries('LuckyCatBell', { buildingRefId });
  sellLive(me, hand);
  climb(me, hand);
  visitFriends(me, hand);
  if (me.guildId || tries('GuildApply')) workForGuild(me, hand);
  usePresents(me, hand);
}

/** Whatever the bag holds to open and use; of several things the first. */
function usePresents(me: Player, { tries }: Hand) {
  for (const { refId: itemRefId, type } of ItemRefMgr.it.getItemRefs()) {
    const useCount = type === TO_USE ? me.count(itemRefId) : 0;
    if (useCount) tries('ItemUse', { itemRefId, useCount, extParams: '0' });
  }
}

/** The highest stage that he sweeps, or passes with one tap. */
function sellLive(me: Player, { ask, tries }: Hand) {
  if (!me.count(BargainNum)) return;
  const { stage } = ask('BargainStageList');
  const { power } = talentTeam(me);
  for (const { stageRefId } of stage!.toReversed()) {
    if (BargainRefMgr.it.getStage(stageRefId!)!.recommendPower > power) continue;
    while (me.count(BargainNum) && tries('BargainOneKeyPass', { stageRefId }));
    const count = Math.min(me.count(BargainNum), SWEEPS);
    if (count) tries('BargainFastFinish', { stageRefId, count });
    return;
  }
}

/** Against the best whom he is a match for. */
function climb(me: Player, { ask, tries }: Hand) {
  if (!tries('ArenaInfo')) return;
  tries('ArenaWeek');
  tries('ArenaTakeReward');
  while (me.count(HOUSE_CONTRACT)) {
    const { items } = ask('ArenaMatch', { refresh: true });
    const own = talentTeam(me).power;
    const rival = items!.find(({ power }) => power! < own) ?? items!.at(-1);
    if (!rival || !tries('ArenaChallenge', { playerId: rival.playerId })) return;
  }
}

function visitFriends(me: Player, { ask, tries }: Hand) {
  const { talents } = ask('GlobalTalentList');
  for (const { refId } of talents ?? []) {
    while (me.count(POSTCARD) && tries('GlobalTalentGift', { refId }));
    if (!me.count(POSTCARD)) return;
  }
}

function workForGuild(me: Player, { ask, tries }: Hand) {
  for (const { refId, free } of GuildConstructRefMgr.it.getRefs())
    while ((free || me.count(DIAMONDS) > GENEROUS) && tries('GuildConstruct', { refId }));
  for (const { refId: boxRefId } of GuildBoxRefMgr.it.getRefs()) tries('GuildConstructBoxReward', { boxRefId });
  ask('GuildBossList');
  for (const { refId } of GuildBossRefMgr.it.getRefs())
    while (me.count(GUILD_TRIAL_CHALLENGE) && tries('GuildBossBattle', { refId }));
  for (const { refId } of GuildSkillRefMgr.it.getRefs()) tries('GuildSkillLevelUp', { refId });
}
