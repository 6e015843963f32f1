import { CmdCode } from '@gen/net';
import { DressShopView2UI } from '@gen/ui/dress/DressShopView2UI';
import { eOpenRefId } from '@/data/constants';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { DressSearchView } from '@/game/view/dress/DressSearchView';
import { isMaleLook, mainTypeOf, putOn } from '@/game/view/dress/dressRules';
import type { ShopGoodsVO } from '@/game/view/shop/ShopGoodsVO';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

const pieceOf = ({ item }: ShopGoodsVO) => ClothingRefMgr.it.getClothingRefById(item.itemRefId);

/** A shop of clothes. The player sees them on himself before he buys. It is opened with the id of the shop. */
export class DressShopView extends BaseMediator<DressShopView2UI, number> {
  static readonly NAME = 'DressShopView2';
  static readonly fnId = eOpenRefId.dressShop;

  private look: readonly number[] = DressProxy.re.shownLook;

  init() {
    this.setViewComponent(new DressShopView2UI());
  }

  override listNotificationInterests() {
    return [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem];
  }

  override handleNotification() {
    this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const shop = ShopRefMgr.it.getShopRefById(this.getArgs())!;
    this.fitItemsTopHeight = [ui.boxTop];
    this.setTitle(shop.name);
    showCurrencies(ui, shop.consumeResources);
    ui.listType.renderHandler = (cell, index, type) => cell.setData(type, index === ui.listType.selectedIndex);
    ui.listType.onSelect = () => {
      ui.list.scrollPosition = 0;
      this.draw();
    };
    ui.listType.array = DressProxy.re.getTypeList();
    ui.listType.selectedIndex = 0;
    ui.list.renderHandler = (cell, _, goods) => cell.setData(goods, this.look.includes(goods.item.itemRefId));
    ui.list.onSelect = (_, goods) => this.tryOn(putOn(this.look, goods.item.itemRefId));
    UIHelper.bindClick(ui.btnOff, () => this.tryOn(DressProxy.re.shownLook));
    bindView(ui.btnSearch, DressSearchView);
    this.tryOn(this.look);
    ShopProxy.re.requestShopInfo(shop.id);
  }

  private tryOn(look: readonly number[]) {
    this.look = look;
    DressHelper.putModelWithClothes(this.ui.boxModel, look);
    this.draw();
  }

  /** Clothes of the chosen kind; those for the figure that is being dressed come first. */
  private draw() {
    const { list, listType, boxEmpty } = this.ui;
    const stock = ShopProxy.re.getShopExchangeVO(this.getArgs());
    const type = listType.array[listType.selectedIndex]!;
    const male = Number(isMaleLook(this.look));
    const goods = (stock?.getGoods() ?? []).filter(one => {
      const piece = pieceOf(one);
      return piece && mainTypeOf(piece) === type.refId;
    });
    const fits = (one: ShopGoodsVO) => Number(pieceOf(one)!.male === male);
    list.array = goods.sort((a, b) => fits(b) - fits(a));
    boxEmpty.visible = !!stock && !goods.length;
  }
}
