/*
 * Explains what a basket brings to host and giver, and sends it. Host and shop come in as
 * arguments and go out again with the request; the reply decides whether the dialog stays for
 * another gift or closes.
 */
import { CmdCode, type net } from '@gen/net';
import { IndustryGiveFlowerTipsUI } from '@gen/ui/industry/IndustryGiveFlowerTipsUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BASKET_MINUTES, BASKETS_PER_SHOP } from './flowerBasket';
import { IndustryProxy } from './IndustryProxy';

type Args = [host: net.CmdIndustryOthersRspMsg, buildingRefId: number];

/** What a flower basket does for both sides. It stays while another one can be given. */
export class IndustryGiveFlowerTips extends BaseMediator<IndustryGiveFlowerTipsUI, Args> {
  static readonly NAME = 'IndustryGiveFlowerTips';

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryGiveFlowerTipsUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [{ playerName }, refId] = this.getArgs();
    ui.lbShop.text = `${playerName}的${BuildingRefMgr.it.getBuildingRefById(refId)!.name}`;
    ui.lbTheirs.text = Language.w61;
    ui.lbTheirGain.text = `${BASKET_MINUTES}分钟收益`;
    ui.lbOwn.text = Language.w62;
    // The speed is multiplied by 60 to get from seconds to minutes: at 5 a second and, say, 10
    // basket minutes it comes to 3000.
    ui.lbOwnGain.text = `+${MathUtil.brief(GlobalData.player.makeMoneySpeed * 60 * BASKET_MINUTES)}铜钱`;
    ui.btnGive.label = Language.w68;
    UIHelper.bindClick(ui.btnGive, event => this.give(event));
  }

  private async give({ target }: ClickEvent) {
    const [{ playerId }, refId] = this.getArgs();
    BeMgr.it.bindCode(target, CmdCode.IndustryGiveFlower);
    // If the request rejects, nothing below runs: no tip, no flying items, and the dialog stays
    // open.
    const { reward, giftsLeft, flowers } = await IndustryProxy.re.sendIndustryGiveFlower(playerId, refId);
    UIHelper.showTips(Language.w66);
    GameUtil.showItemCountFlyEffectByItemVO(ItemUtils.server2itemList(reward));
    // Either limit closes the dialog: no gifts left, or flowers at BASKETS_PER_SHOP or above. With
    // 2 gifts left and flowers one short of the limit it stays.
    if (!giftsLeft || flowers >= BASKETS_PER_SHOP) this.onBtnClose();
  }
}
