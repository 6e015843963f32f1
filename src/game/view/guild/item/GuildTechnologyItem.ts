/*
 * Shows one skill as locked, at its top level or open to learning, and sends the request to raise
 * it. setData paints the state at that moment; levelUp asks the skill again on the tap and refuses
 * in the order locked, top level, too little to pay.
 */
import { CmdCode } from '@gen/net';
import { GuildTechnologyItemUI } from '@gen/ui/guild/item/GuildTechnologyItemUI';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GuildProxy } from '../GuildProxy';
import type { GuildTechnologyShowVO } from '../GuildTechnologyShowVO';

/** Something that the guild can learn. One pays, everybody knows it. */
export class GuildTechnologyItem extends GuildTechnologyItemUI {
  setData(skill: GuildTechnologyShowVO) {
    const [isLocked, isMax, price] = [skill.isLock(), skill.isMaxLevel(), skill.getItem()];
    this.lbName.text = skill.getTitle();
    // The top shown is what the current guild allows for this skill.
    this.lbLv.text = isLocked ? '' : `${Language.p445}:${skill.getLevel()}/${skill.getCurrentGuildMaxSkillLevel()}`;
    this.htmlContent.innerHTML = skill.getContent();
    this.lbDesc.text = skill.ref.desc;
    this.imgHead.skin = skill.getSkin();
    this.viewCost.visible = !isLocked && !isMax;
    // There may be no price, and the cost fields then keep what they held. Whether they are seen
    // is up to viewCost, which goes by lock and level.
    if (price) {
      this.imgCost.skin = price.getItemIcon();
      this.lbCount.text = MathUtil.brief(price.count);
      this.lbCount.color = price.isEnough ? '#5A3220' : '#EE423F';
    }
    // The lock is tested first, so a skill that is both locked and at its top tells how to unlock
    // it.
    this.lbCondition.text = isLocked ? skill.getUnlockTip() : isMax ? '已到顶' : '';
    this.btnLvUp.skin = isLocked || isMax ? 'btn-grey' : 'btn-yellow';
    this.btnLvUp.onClick(event => this.levelUp(skill, event));
    RPMgr.setIcon(skill.isReady, this.btnLvUp, null, { skinType: eRpSkinType.upType });
  }

  private levelUp(skill: GuildTechnologyShowVO, { target }: ClickEvent) {
    if (skill.isLock()) return UIHelper.showTips(skill.getUnlockTip());
    if (skill.isMaxLevel()) return UIHelper.showTips('商会有多兴旺，手艺就能学到多高');
    // No price counts as not enough, since the missing item makes the test undefined; nothing is
    // sent then.
    if (!skill.getItem()?.isEnough) return UIHelper.showTips(Language.p446);
    BeMgr.it.bindCode(target, CmdCode.GuildSkillLevelUp);
    return GuildProxy.re.technology.sendGuildSkillLevelUpReqMsg(skill.getRefId());
  }
}
