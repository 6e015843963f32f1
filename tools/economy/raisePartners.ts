import { net } from '@gen/net';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ActiveRewardRefMgr } from '@/data/ref/ActiveRewardRefMgr';
import {
  TalentAureoleRefMgr,
  TalentLevelRefMgr,
  TalentPotentialRefMgr,
  TalentTrainingItemRefMgr,
} from '@/data/ref/TalentGrowthRefs';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { TalentAttrUtil } from '@/game/view/talent/TalentAttrUtil';
import { fragmentOf, StudyType, topLevelOf } from '@/game/view/talent/talentGrowth';
import type { Hand } from './rounds.ts';

type Ask = Hand['tries'];

const { DIAMONDS, ZhaoMuQuan } = eCURRENCY_INITIAL_TYPE;
const { FreeSummon, OnceSummon, TenSummon } = net.WishTreeCostType;
const { dailyType, achievementType } = net.CmdTaskType;
const TICKET = 0;
/** Who has this many buys ten draws; less is kept for later. */
const SPARE_DIAMONDS = 1200;
/** Who fights is raised so many levels at once, as soon as they cost no more than what the shops earn in a few minutes. */
const LEVELS = 10;
const FEW_MINUTES = 30;
const SKILLS = [0, 1, 2, 3, 4];

/** Takes what his deeds have earned, one main task after the other. */
export function claimRewards(tasks: () => net.ICmdTaskInfoVO[], ask: Ask) {
  for (;;) {
    const ready = tasks().filter(({ state }) => state === net.TaskState.Achieved);
    for (const { type, taskRefId } of ready) ask('TaskReward', { type, taskRefId });
    if (!ready.length) break;
  }
  for (const type of [dailyType, achievementType])
    for (const { activeRewardRefId } of ActiveRewardRefMgr.it.getActiveRewardRefs(type))
      ask('TaskActiveReward', { type, activeRewardRefId });
  while (ask('DollarRewardTake', {}));
}

/** Draws whatever is free or paid with tickets, and spends diamonds on nothing else. */
export function recruitPartners(me: Player, ask: Ask) {
  if (me.now >= me.recruiting.freeTime) ask('TalentRecruit', { type: TICKET, costType: FreeSummon });
  while (me.count(ZhaoMuQuan) && ask('TalentRecruit', { type: TICKET, costType: OnceSummon }));
  while (me.count(DIAMONDS) >= SPARE_DIAMONDS && ask('TalentRecruit', { type: TICKET, costType: TenSummon }));
  for (const talentRefId of Object.keys(me.talents).map(Number)) {
    const price = () =>
      TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, me.talents[talentRefId]!.starRefId)!.cost;
    while (price() && me.count(fragmentOf(talentRefId)) >= price() && ask('TalentStarUp', { talentRefId }));
  }
}

/** His partners, from the one with the highest figure on. */
export function inOrder(me: Player, figureOf: (id: number) => number) {
  const figures = new Map(Object.keys(me.talents).map(id => [Number(id), figureOf(Number(id))]));
  return [...figures.keys()].sort((a, b) => figures.get(b)! - figures.get(a)!);
}

export const strongestOf = (me: Player) => inOrder(me, talentTeam(me).powerOf);

/** Who would be the strongest if all had come equally far. */
function mostPromisingOf(me: Player) {
  const { partsOf } = talentTeam(me);
  const level = topLevelOf(me.level);
  return inOrder(me, talentRefId => {
    const { proficiencyLevel } = me.talents[talentRefId]!;
    const base = TalentAttrUtil.getBase({ talentRefId, level, proficiencyLevel });
    return TalentAttrUtil.getPower(TalentAttrUtil.getTotal(base, partsOf(talentRefId).sources));
  });
}

/** The best fight, and learn what there is to learn; who works in a shop has what is left of the star dust. */
export function raisePartners(me: Player, ask: Ask) {
  const { lineUp } = talentTeam(me);
  const spare = FEW_MINUTES * me.earning.perMinute;
  for (const talentRefId of mostPromisingOf(me).slice(0, lineUp.length))
    for (;;) {
      const { level } = me.talents[talentRefId]!;
      const targetLevel = Math.min(level + LEVELS, topLevelOf(me.level));
      const isCheap = TalentLevelRefMgr.it.getCost(level, targetLevel) < spare;
      if (targetLevel <= level || !isCheap || !ask('TalentLevelUp', { talentRefId, targetLevel })) break;
    }
  const best = strongestOf(me).slice(0, lineUp.length);
  for (const id of best.filter(id => !lineUp.includes(id))) {
    const weakest = lineUp.filter(other => !best.includes(other)).pop()!;
    lineUp.splice(lineUp.indexOf(weakest), 1);
    ask('TalentOnBattle', { talentRefId: weakest, onBattle: false });
    ask('TalentOnBattle', { talentRefId: id, onBattle: true });
  }
  const learn = (...request: Parameters<Ask>) => {
    while (ask(...request));
  };
  for (const talentRefId of best) {
    for (const { itemRefId } of TalentTrainingItemRefMgr.it.getAllRefs())
      if (me.count(itemRefId)) learn('ItemUse', { itemRefId, useCount: 1, extParams: `${talentRefId}` });
    learn('TalentPotentialUp', { talentRefId });
    learn('TalentStudy', { talentRefId, type: StudyType.lesson });
    for (const skillType of SKILLS) learn('TalentSkillLevelUp', { talentRefId, skillType });
    for (const { refId } of TalentAureoleRefMgr.it.getAllRefs()) learn('TalentAureoleUp', { talentRefId, refId });
  }
  if (best.every(id => !TalentPotentialRefMgr.it.getPotentialRef(me.talents[id]!.potentialStep + 1)))
    for (const { talents } of Object.values(me.industries))
      for (const talentRefId of talents) if (talentRefId > 0) learn('TalentPotentialUp', { talentRefId });
  ask('TalentBookLevelUpAll', {});
}
