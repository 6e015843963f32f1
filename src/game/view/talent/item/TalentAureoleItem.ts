/*
 * Draws one aureole of a talent and raises it on request. The talent's star decides whether it is
 * open, its level against `topLevel` whether it is full; these two govern the card, the cost line
 * and what a click does. The cell does not redraw itself after a rise: it needs `setData` again.
 */
import { CmdCode } from '@gen/net';
import { TalentAureoleItemUI } from '@gen/ui/talent/item/TalentAureoleItemUI';
import { Language } from '@/data/Language';
import { TalentAureoleRefMgr } from '@/data/ref/TalentGrowthRefs';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { FightAttributionVO } from '../../fight/FightAttributionVO';
import { AUREOLE_ICONS } from '../icons';
import { showPowerUp } from '../showPowerUp';
import { TalentProxy } from '../TalentProxy';
import { aureoleCost } from '../talentGrowth';

const effectText = (effect: string, level: number) =>
  new FightAttributionVO()
    .addTo(FightAttributionVO.parseByArr(effect), level)
    .getNotEmptyAttributions()
    .filter(({ isFilter }) => !isFilter)
    .map(attr => `${attr.attrName} +${attr.getShowValue()}`)
    .join(' ');

/** One aureole: what it gives, and its next level. */
export class TalentAureoleItem extends TalentAureoleItemUI {
  setData({ refId, talentRefId }: { refId: number; talentRefId: number }) {
    const ref = TalentAureoleRefMgr.it.getAureoleRef(refId)!;
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    const level = talent.getAureoleLevel(refId);
    const isOpen = talent.star >= ref.star;
    const isFull = level >= ref.topLevel;
    // Read further down only for an open aureole below its top level, so a missing entry does not
    // matter in the other cases.
    const [cost] = ItemUtils.design2itemList(aureoleCost(refId, level));
    const locked = StringUtil.format(Language.p766, ref.star);
    this.imgCard.skin = isOpen ? 'card' : 'card-off';
    this.imgFrame.skin = isOpen ? 'item-q4' : 'item-q0';
    this.imgIcon.skin = AUREOLE_ICONS[refId]!;
    this.lbName.text = ref.name;
    this.lbLevel.text = level ? `${level}级` : '';
    // At level 0 the effect of level 1 is shown as a foretaste, while the level label stays blank.
    this.lbEffect.text = effectText(ref.effect, Math.max(level, 1));
    this.lbCost.text = !isOpen ? locked : isFull ? Language.y110 : `${cost!.itemName} ${cost!.heldOfCount}`;
    this.btnUp.skin = isOpen && !isFull ? 'btn-green' : 'btn-grey';
    // The grey button still takes clicks, so that it can say why nothing happens. The handler
    // keeps the level, cost and flags of this call and must be bound anew when they change.
    UIHelper.bindClick(this.btnUp, ({ target }) => {
      if (!isOpen || isFull) return UIHelper.showTips(isOpen ? Language.y110 : locked);
      if (ItemUtils.checkAndShowConsumeEnough([cost!], 'TalentAureoleDialog')) this.raise(talentRefId, refId, target);
    });
  }

  private async raise(talentRefId: number, refId: number, target: UIComponent) {
    BeMgr.it.bindCode(target, CmdCode.TalentAureoleUp);
    await showPowerUp(talentRefId, () => TalentProxy.re.sendTalentAureoleUp(talentRefId, refId));
    // Reached only once the request has gone through; if it is rejected, the await throws and no
    // tip appears.
    UIHelper.showTips(Language.y107);
  }
}
