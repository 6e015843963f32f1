import type { net } from '@gen/net';
import type { ShopItemRef } from '@gen/refs';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';

/** A card for sale, and how often the player has bought it. */
export interface MeetGoods {
  ref: ShopItemRef;
  data: net.CmdShopItemVO;
}

export const isSoldOut = ({ ref, data }: MeetGoods) => ref.amount <= data.purchaseTimes;

/** What the shops of a mall have, as far as the player has looked. */
export class SoulmateMeetShopLogic {
  private readonly goods = new Map<number, MeetGoods[]>();

  constructor(private readonly mall: number) {}

  get shopRefs() {
    return ShopRefMgr.it.getShopRefsByMall(this.mall);
  }

  updateData(shopId: number, items: readonly net.CmdShopItemVO[]) {
    const goods = items.map(data => ({ ref: ShopItemRefMgr.it.getShopItemRefById(data.shopItemRefId)!, data }));
    this.goods.set(shopId, goods);
  }

  getShopItems(shopId: number): readonly MeetGoods[] {
    return this.goods.get(shopId) ?? [];
  }
}
