/*
 * Draws one person with the price, and starts the exchange on a click. Whether the person is
 * already with the player and whether the price can be paid are worked out on each update, so the
 * cell keeps no state of its own.
 */
import { CmdCode } from '@gen/net';
import type { BigFourRef } from '@gen/refs';
import { BigFourItemUI } from '@gen/ui/bigFour/item/BigFourItemUI';
import { ColorConsts, TalentNameOrderColor } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TRADE_ICONS } from '@/game/view/talent/icons';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { fragmentsToJoin } from '@/game/view/talent/talentGrowth';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { exchange } from '../exchange';

/** Somebody who can be won for tokens. */
export class BigFourItem extends BigFourItemUI {
  update(ref: BigFourRef) {
    const talent = TalentRefMgr.it.getTalentRefById(ref.talentRefId)!;
    // Only the first item of the cost is shown, while the click checks the whole cost.
    const [cost] = ItemUtils.design2itemList(ref.cost);
    const isHere = !!TalentProxy.re.getTalentInfoVO(ref.talentRefId);
    this.imgFrame.skin = PathUtil.getCharacterQualityBg(talent.order);
    this.imgGround.skin = `talent/card-q${talent.order}`;
    // Gets the image itself instead of returning a path like the calls around it.
    PathUtil.getPaintingBgOfCfg(talent, this.imgTalent);
    this.imgSkill.skin = TRADE_ICONS[talent.trade]!;
    this.lbCity.text = BuildingRefMgr.it.getBuildingRefById(talent.trade)!.name;
    this.lbCity1.text = talent.title;
    this.lblName1.text = talent.name;
    this.lblName1.color = TalentNameOrderColor[talent.order]!;
    // For somebody already here a further exchange brings fragments, so their number replaces the
    // description.
    this.lbDesc.text = isHere ? `已在你身边，兑换得${fragmentsToJoin(ref.talentRefId)}个碎片` : talent.desc;
    this.imgCost.skin = cost!.getItemIcon();
    this.lblCost.text = `${cost!.count}`;
    this.lblCost.color = cost!.isEnough ? '' : ColorConsts.RED;
    this.imgRed.visible = cost!.isEnough;
    // Bound with each update, because the handler needs the ref that the cell shows now.
    UIHelper.bindClick(this.btnExchange, event => this.exchange(ref, event));
  }

  private exchange(ref: BigFourRef, { target }: ClickEvent) {
    // Stops before anything is bound or sent when the tokens are short.
    if (!ItemUtils.checkAndShowConsumeEnough(ref.cost)) return;
    BeMgr.it.bindCode(target, CmdCode.BigFourTalentExchange);
    exchange(ref);
  }
}
