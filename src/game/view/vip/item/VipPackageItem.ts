/*
 * Shows one level's package in one of several claim states and lets the player take or buy it. The
 * state comes from the player's level and VipProxy's set of taken packages, and a successful
 * takePackage adds to that set. The look and the click both rest on the values read in setData, so
 * a change shows only after it runs again.
 */
import { CmdCode } from '@gen/net';
import type { VipLevelRef } from '@gen/refs';
import { VipPackageItemUI } from '@gen/ui/vip/item/VipPackageItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { claimState, drawClaim } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { VipProxy } from '../VipProxy';
import { isFreePackage } from '../vipRules';

/** The package of a VIP level. */
export class VipPackageItem extends VipPackageItemUI {
  setData(row: VipLevelRef) {
    const { refId, gift, words, reward, price } = row;
    const isReached = refId <= GlobalData.player.vipLevel;
    const isTaken = VipProxy.re.isBuyVipPackage(refId);
    const isPriced = !isFreePackage(price);
    this.lbLevel.text = StringUtil.format(Language.hx11, refId);
    this.lbName.text = gift;
    this.lbName.x = this.lbLevel.x + this.lbLevel.width + 12;
    this.lbWords.text = words;
    this.listReward.array = ItemUtils.design2itemList(reward);
    const { imgCard: card, btnTake: button, imgTaken: stamp, boxCost } = this;
    drawClaim({ card, button, stamp }, claimState(isReached, isTaken));
    // A price appears only where it can be paid now: for a player at VIP 5 an untaken priced
    // package of level 3 shows it, one of level 7 doesn't.
    boxCost.visible = isPriced && isReached && !isTaken;
    // Has to follow drawClaim, as it replaces the label, card and icon for a package that is
    // bought, not simply claimed.
    if (boxCost.visible) {
      button.label = '';
      card.skin = 'card';
      RPMgr.setIcon(false, button);
      this.boxCost.lblCost.text = `${ItemUtils.design2itemList(price)[0]!.count}`;
    }
    button.onClick(({ target }) => {
      // Too low a level ends here, before any cost is checked; the hint says buy or claim
      // depending on the price.
      if (!isReached) return UIHelper.showTips(`升到VIP${refId}就能${isPriced ? '买' : '领'}`);
      if (!ItemUtils.checkAndShowConsumeEnough(price)) return;
      BeMgr.it.bindCode(target, CmdCode.VipBuyGift);
      VipProxy.re.takePackage(row);
    });
  }
}
