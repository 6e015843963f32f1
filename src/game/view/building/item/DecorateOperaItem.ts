/*
 * Draws a decoration for one shop and offers the step that is possible now: buy it, put it on or
 * take it off. Ownership comes from the proxy, the level from the player, and whether it is worn
 * from the shop. Buying and wearing are separate requests, so a bought decoration isn't put on by
 * the purchase.
 */
import { CmdCode } from '@gen/net';
import type { BuildingDecorateRef } from '@gen/refs';
import { DecorateOperaItemUI } from '@gen/ui/building/item/DecorateOperaItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { UIComponent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BuildingProxy } from '../BuildingProxy';
import type { IndustryInfoVO } from '../IndustryInfoVO';
import { percent } from '../incomeSections';
import { DecorateOpera } from '../operations';

/** Something that a shop can wear on its front. */
export class DecorateOperaItem extends DecorateOperaItemUI {
  setDecoration(row: BuildingDecorateRef, shop: IndustryInfoVO) {
    const isOwned = BuildingProxy.re.hasDecoration(row.refId);
    const isReady = GlobalData.player.level >= row.playerLevel;
    const isWorn = shop.decorateRefId === row.refId;
    const [cost] = ItemUtils.design2itemList(row.cost);
    this.imgBg.skin = isWorn ? 'card-hot' : 'card';
    this.imgIcon.skin = PathUtil.getItem(row.icon);
    this.lbName.text = row.name;
    this.lbRatio.text = `赚钱速度 ${percent(row.ratio)}`;
    this.lbLevel.text = StringUtil.format(Language.m24, row.playerLevel);
    // Exactly one of three shows: the use button once owned, the buy button when the level
    // suffices, or else the level still needed.
    this.lbLevel.visible = !isOwned && !isReady;
    this.lbCost.text = String(cost!.count);
    this.btnBuy.visible = !isOwned && isReady;
    this.btnUse.visible = isOwned;
    this.btnUse.skin = isWorn ? 'btn-white' : 'btn-green';
    this.btnUse.label = isWorn ? '取下' : '使用';
    UIHelper.bindClick(this.btnBuy, ({ target }) => this.buy(row, target));
    UIHelper.bindClick(this.btnUse, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.DecorateOpera);
      // Decided by what was worn when the item was last drawn, so it has to be drawn again after a
      // change before the button can do the opposite.
      const type = isWorn ? DecorateOpera.takeOff : DecorateOpera.putOn;
      BuildingProxy.re.sendDecorateOpera(shop.refId, row.refId, type);
    });
  }

  private buy({ refId, name, cost }: BuildingDecorateRef, target: UIComponent) {
    // Who can't pay stops here, before any question is put to him.
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    UIHelper.showBuyPackConfirmView(Language.p118 + name, cost, async () => {
      BeMgr.it.bindCode(target, CmdCode.UnlockDecorate);
      // The tip waits for the answer; if the request fails, no success is announced.
      await BuildingProxy.re.sendUnlockDecorate(refId);
      UIHelper.showTips(Language.p305);
    });
  }
}
