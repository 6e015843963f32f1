import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { isMaleLook, mainTypeOf, putOn } from '@/game/view/dress/dressRules';
import type { ShopGoodsVO } from '@/game/view/shop/ShopGoodsVO';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import type { Box, List, UIComponent } from '@/qj/engine';
import type { DressShopClothItem } from './item/DressShopClothItem';
import type { DressShopTypeItem } from './item/DressShopTypeItem';

export interface CounterNodes {
  boxModel: Box;
  /** Back to what the player wears. */
  btnOff: UIComponent;
  listType: List<DressShopTypeItem>;
  list: List<DressShopClothItem>;
  boxEmpty: UIComponent;
}

const pieceOf = ({ item }: ShopGoodsVO) => ClothingRefMgr.it.getClothingRefById(item.itemRefId);

/** Where clothes of a shop are tried on and bought, by their kind. Its screen lets it `draw` when the shop changes. */
export class ClothesCounter {
  /** The piece that the player looks for. */
  private wanted = 0;
  /** What hangs at home already when he comes in. */
  private readonly owned = new Set(DressProxy.re.myClothes.map(({ refId }) => refId));

  constructor(
    private readonly ui: CounterNodes,
    private readonly shopId: number,
    private look: readonly number[] = DressProxy.re.shownLook,
  ) {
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
    this.tryOn(this.look);
    ShopProxy.re.requestShopInfo(shopId);
  }

  private tryOn(look: readonly number[]) {
    this.look = look;
    DressHelper.putModelWithClothes(this.ui.boxModel, look);
    this.draw();
  }

  /** Shows a piece on the player and among its like. False when it is not sold here. */
  seek(refId: number) {
    const piece = ClothingRefMgr.it.getClothingRefById(refId);
    const isSold = ShopItemRefMgr.it.getShopItemRefs(this.shopId).some(({ item }) => item.split('_')[1] === `${refId}`);
    if (!piece || !isSold) return false;
    const { listType, list } = this.ui;
    this.wanted = refId;
    listType.selectedIndex = listType.array.findIndex(type => type.refId === mainTypeOf(piece));
    list.scrollPosition = 0;
    this.tryOn(putOn(this.look, refId));
    return true;
  }

  /**
   * Clothes of the chosen kind: what is looked for comes first, then what fits the figure and is not owned yet. What he
   * buys stays where it is.
   */
  draw() {
    const { list, listType, boxEmpty } = this.ui;
    const stock = ShopProxy.re.getShopExchangeVO(this.shopId);
    const type = listType.array[listType.selectedIndex]!;
    const male = Number(isMaleLook(this.look));
    const goods = (stock?.getGoods() ?? []).filter(one => {
      const piece = pieceOf(one);
      return piece && mainTypeOf(piece) === type.refId;
    });
    const rank = (one: ShopGoodsVO) =>
      4 * Number(one.item.itemRefId === this.wanted) +
      2 * Number(pieceOf(one)!.male === male) -
      Number(this.owned.has(one.item.itemRefId));
    list.array = goods.sort((a, b) => rank(b) - rank(a) || a.ref.sort - b.ref.sort);
    boxEmpty.visible = !!stock && !goods.length;
  }
}
