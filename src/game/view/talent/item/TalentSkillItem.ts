/*
 * Shows one skill of a talent with its level and the price of the next, and lets the player read
 * about it or raise it. `setData` works everything out from the talent's present state and ties
 * both taps to those results, so it has to run again before the row shows a new level. A tap on
 * the button passes the star check, then the cost check, and only then reaches `learn`.
 */
import { CmdCode, net } from '@gen/net';
import { TalentSkillItemUI } from '@gen/ui/talent/item/TalentSkillItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { TalentSkillRefMgr, TalentSkillTypeRefMgr } from '@/data/ref/TalentGrowthRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { FightAttributionVO } from '../../fight/FightAttributionVO';
import { SKILL_ICONS } from '../icons';
import { showPowerUp } from '../showPowerUp';
import { TalentProxy } from '../TalentProxy';
import { skillCost, starForSkill } from '../talentGrowth';

/** A skill of a talent: a tap on its picture tells what it does. */
export class TalentSkillItem extends TalentSkillItemUI {
  setData({ talentRefId, skillType }: { talentRefId: number; skillType: net.CmdTalentSkillType }) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    const level = talent.getSkillLevel(skillType);
    // Just the first item of the cost is shown and checked.
    const [cost] = ItemUtils.design2itemList(skillCost(skillType, level));
    const star = starForSkill(skillType, level);
    const isOpen = talent.star >= star;
    // A skill already learnt keeps the talent's frame even while its next level waits for more
    // stars.
    this.imgFrame.skin = PathUtil.getItemQualityBg(isOpen || level ? talent.order : 0);
    this.imgIcon.skin = SKILL_ICONS[skillType]!;
    this.lbName.text = nameOf(talentRefId, skillType);
    this.lbLevel.text = level ? `${level}级` : '未学';
    this.btnUp.skin = isOpen ? 'btn-green' : 'btn-grey';
    this.lbCost.text = isOpen ? `${cost!.itemName} ${cost!.count}` : `${star}${Language.p752}`;
    UIHelper.bindClick(this.btnUp, ({ target }) => {
      if (!isOpen) return UIHelper.showTips(StringUtil.format(Language.p753, star));
      if (ItemUtils.checkAndShowConsumeEnough([cost!])) this.learn(talentRefId, skillType, target);
    });
    // An unlearnt skill is described as it would be at level 1.
    this.onClick(() => UIHelper.showDescView(this.lbName.text, describe(talentRefId, skillType, Math.max(level, 1))));
  }

  private learn(talentRefId: number, skillType: net.CmdTalentSkillType, target: UIComponent) {
    // The button is tied to the command's code before the request goes out.
    BeMgr.it.bindCode(target, CmdCode.TalentSkillLevelUp);
    showPowerUp(talentRefId, () => TalentProxy.re.sendTalentSkillLevelUp(skillType, talentRefId));
  }
}

/** The battle skill is his own, the others belong to his trade. */
function nameOf(talentRefId: number, skillType: net.CmdTalentSkillType) {
  const { ref } = TalentProxy.re.getTalentInfoVO(talentRefId)!;
  // Without a row for this trade and skill type, the name comes from the talent's own `ref.skill`.
  return TalentSkillRefMgr.it.getSkillRef(ref.trade, skillType)?.name ?? ref.skill;
}

function describe(talentRefId: number, skillType: net.CmdTalentSkillType, level: number) {
  const { ref } = TalentProxy.re.getTalentInfoVO(talentRefId)!;
  const { name, desc, effect } = TalentSkillTypeRefMgr.it.getTypeRef(skillType)!;
  // The text takes the first attribute that is not empty; an effect with none gives the level
  // itself, so level 3 reads 3%.
  const [first] = new FightAttributionVO()
    .addTo(FightAttributionVO.parseByArr(effect), level)
    .getNotEmptyAttributions();
  const cry = skillType === net.CmdTalentSkillType.battleSkill ? `<br><br>“${ref.skillLine}”` : '';
  return `${name}（${level}级）<br><br>${StringUtil.format(desc, first?.getShowValue() ?? `${level}%`)}${cry}`;
}
