/*
 * Adds to a talent's server message the values that screens derive from it: reference rows,
 * fighting power, and levels found in its lists. TalentProxy copies the message fields onto an
 * instance and keeps it by talentRefId. The getters work on access and store nothing, and a skill,
 * aureole or attribute that is missing from the lists counts as 0.
 */
import { net } from '@gen/net';
import { eAttributeType } from '@/data/constants';
import { TalentTrainingRefMgr } from '@/data/ref/TalentGrowthRefs';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { TalentStarRefMgr } from '@/data/ref/TalentStarRefMgr';
import { FightUtil } from '../fight/FightUtil';
import type { GrownTalent } from './TalentAttrUtil';
import type { Stationed } from './talentIncome';

/** A talent in the player's service. */
export class TalentInfoVO extends net.CmdTalentInfo implements GrownTalent, Stationed {
  get ref() {
    return TalentRefMgr.it.getTalentRefById(this.talentRefId)!;
  }

  /** The colour grade, 1 to 7. */
  get order() {
    return this.ref.order;
  }

  get starRef() {
    return TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, this.starRefId)!;
  }

  /** 势力. */
  get power() {
    return FightUtil.getTalentPower(this.talentRefId);
  }

  /**
   * As with power, FightUtil is handed the id and not this object, so the fields of an instance
   * that is not the held one do not reach it.
   */
  get operate() {
    return FightUtil.getTalentFightValue(this.talentRefId, eAttributeType.operate);
  }

  get buildingSkill() {
    return this.getSkillLevel(net.CmdTalentSkillType.buildingSkill);
  }

  get petUniqueId() {
    return this.assistantUniqueId;
  }

  getSkillLevel(type: net.CmdTalentSkillType) {
    return this.skillInfos.find(({ skillType }) => skillType === type)?.level ?? 0;
  }

  getAureoleLevel(refId: number) {
    return this.aureoles.find(aureole => aureole.refId === refId)?.level ?? 0;
  }

  /** How far he may be trained at his level. */
  getTrainingRef() {
    return TalentTrainingRefMgr.it.getTrainingRef(this.level);
  }

  /** The trained value of an attribute, 1 to 5. */
  getValueOfAttr(type: number) {
    return this.trainingInfo.find(({ attr }) => attr === type)?.value ?? 0;
  }
}
