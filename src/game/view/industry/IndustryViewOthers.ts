/*
 * Shows a visited player's shops and lets the player give a flower basket to the selected one. The
 * reply to the visit is stored in IndustryProxy, and both drawing and giving read it from there
 * through the host getter. The selected index ties everything together: it points to the shop, its
 * flower count and the interior on show. The gift itself is left to IndustryGiveFlowerTips, which
 * receives the host and the shop's id.
 */
import { CmdCode } from '@gen/net';
import { IndustryViewOthersUI } from '@gen/ui/industry/IndustryViewOthersUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { IndustryInfoVO } from '@/game/view/building/IndustryInfoVO';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BASKET_MINUTES, BASKETS_PER_DAY, BASKETS_PER_SHOP } from './flowerBasket';
import { IndustryGiveFlower } from './IndustryGiveFlower';
import { IndustryGiveFlowerTips } from './IndustryGiveFlowerTips';
import { IndustryProxy } from './IndustryProxy';

/** The shops of another player, where one can leave a flower basket. Opened with his id. */
export class IndustryViewOthers extends BaseMediator<IndustryViewOthersUI, number> {
  static readonly NAME = 'IndustryViewOthers';
  static readonly fnId = eOpenRefId.industry;

  override prepare() {
    // The request is returned so that its answer can be waited for; the host getter relies on the
    // entry this reply stores.
    return IndustryProxy.re.sendIndustryOthers(this.getArgs());
  }

  init() {
    this._atlasNames = ['folk', 'shop', 'industry'];
    this.setViewComponent(new IndustryViewOthersUI());
  }

  override listNotificationInterests() {
    return [CmdCode.IndustryOthers, CmdCode.IndustryGiveFlower];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    ui.listShop.renderHandler = (cell, index, info) => {
      // The count is found by position, so flowers and industry must keep the same order.
      cell.setData(info, `${this.host.flowers[index]}/${BASKETS_PER_SHOP}`);
      cell.selected = index === ui.listShop.selectedIndex;
    };
    ui.listShop.onSelect = () => this.draw();
    bindView(ui.btnRecord, IndustryGiveFlower);
    UIHelper.bindClick(ui.btnGive, event => this.give(event));
    ui.listShop.selectedIndex = 0;
  }

  private get host() {
    // Looked up anew on each access, because another visit replaces the stored object. It must not
    // be used before the visit has been answered.
    return IndustryProxy.re.getOthers(this.getArgs())!;
  }

  override draw() {
    const { ui, host } = this;
    this.setTitle(`${host.playerName}的店铺`);
    // The speed is per second and the text per minute: a speed of 2 shows as 120.
    ui.lbSpeed.text = `每分赚 ${MathUtil.brief(host.makeMoneySpeed * 60)}`;
    ui.listShop.array = host.industry.map(info => new IndustryInfoVO(info));
    ui.lbGift.text = `今日可赠送：${host.giftsLeft}/${BASKETS_PER_DAY}`;
    // Grey is only a look; the button keeps its handler, and give explains why nothing can be
    // given.
    ui.btnGive.skin = host.giftsLeft ? 'btn-yellow' : 'btn-grey';
    const index = ui.listShop.selectedIndex;
    const shop = ui.listShop.array[index];
    // A host without shops has no entry at the index. The room is then hidden, a message takes the
    // place of the shop's name, and the method ends before it reads the shop.
    ui.boxScene.visible = !!shop;
    ui.lbShop.text = shop ? '' : Language.w65;
    ui.lbFlowers.text = `${Language.w61}：每个花篮带来${BASKET_MINUTES}分钟收益`;
    if (!shop) return;
    ui.lbShop.text = `${shop.ref.name} 今日花篮 ${host.flowers[index]}/${BASKETS_PER_SHOP}`;
    // The host's furniture arrives as one list for all his shops. The id without its last two
    // digits is the shop: 305 gives 3 and stands in shop 3.
    const furniture = host.furnitureRefId.filter(id => Math.floor(id / 100) === shop.refId);
    ui.boxScene.show({ shopId: shop.refId, level: shop.level, workerNum: shop.workerNum, furniture });
  }

  private give({ target }: ClickEvent) {
    const { host } = this;
    const index = this.ui.listShop.selectedIndex;
    // The checks go from the general to the particular, so the tip names the widest reason. This
    // one comes first because every is true for an empty list, which would make a host without
    // shops look fully supplied.
    if (!host.industry.length) return UIHelper.showTips(Language.w65);
    if (!host.giftsLeft) return UIHelper.showTips(Language.w60);
    if (host.flowers.every(count => count >= BASKETS_PER_SHOP)) return UIHelper.showTips(Language.w64);
    // Reached only if some other shop still has room: with counts 5 and 2 and the first shop
    // selected, the player is told about this shop alone.
    if (host.flowers[index]! >= BASKETS_PER_SHOP) return UIHelper.showTips(Language.w63);
    // The tapped button is bound to the view's name before the view is pushed.
    BeMgr.it.bindView(IndustryGiveFlowerTips.NAME, BeTransVO.create(target));
    ViewMgr.it.push(IndustryGiveFlowerTips, [host, host.industry[index]!.baseInfo.refId]);
  }
}
