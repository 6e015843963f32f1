import { DressShopView2UI } from '@gen/ui/dress/DressShopView2UI';
import { eOpenRefId } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { DressSearchView } from '@/game/view/dress/DressSearchView';
import { ClothesShop } from './ClothesShop';

/** A shop of clothes. The player sees them on himself before he buys. It may be opened for a piece that he looks for. */
export class DressShopView extends ClothesShop<DressShopView2UI, [shopId: number, wanted?: number]> {
  static readonly NAME = 'DressShopView2';
  static readonly fnId = eOpenRefId.dressShop;

  init() {
    this.setViewComponent(new DressShopView2UI());
  }

  override onInitUI() {
    const { ui } = this;
    const [shopId, wanted] = this.getArgs();
    this.setTitle(ShopRefMgr.it.getShopRefById(shopId)!.name);
    this.openShop(shopId);
    if (wanted) this.counter.seek(wanted);
    bindView(ui.btnSearch, DressSearchView, () => (refId: number) => this.counter.seek(refId));
  }
}
