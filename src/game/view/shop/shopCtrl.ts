import { CmdCode } from '@gen/net';
import { eOpenRefId, eShopId } from '@/data/constants';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { ShopGoodsVO } from './ShopGoodsVO';
import { ShopProxy } from './ShopProxy';

/** Tenths of the price. */
const BARGAIN = 6;

const { Shop_Get_Info_Time } = UserLocalStore;
const pathOf = (shopId: number) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.shop), shopId);
const giftPath = (shopId: number) => RPPathMgr.p2(pathOf(shopId), 'gift');
const mall = () => ShopRefMgr.it.getShopRefsByMall(eShopId.HundredGoodsShop);

class ShopFn extends RPBaseFn {
  protected onCheck() {
    for (const { id, offer } of mall()) {
      this.toggle(this.isUse() && hasGift(id), giftPath(id));
      this.toggle(this.isUse() && !!offer && hasNews() && hasBargain(id), pathOf(id));
    }
    return true;
  }
}

/** Nobody is called for what only closed functions give, such as seeds before there is a farm. */
const isUseful = ({ item }: ShopGoodsVO) =>
  !!item
    .getItemConfig()
    ?.obtain.split(',')
    .some(way => GetWayMgr.it.isOpen(Number.parseInt(way, 10)));

/** Something on the shelf costs nothing. */
const hasGift = (shopId: number) =>
  !!ShopProxy.re
    .getShopExchangeVO(shopId)
    ?.getGoods()
    .some(goods => goods.isFree && !goods.isSoldOut && isUseful(goods));

/** The shop that changes its goods has not been looked at today. */
const hasNews = () => !TimerUtils.isToday(Number(UserLocalStore.get(Shop_Get_Info_Time)));

/** Something is much cheaper today, and the player can pay for it. */
const hasBargain = (shopId: number) =>
  !!ShopProxy.re
    .getShopExchangeVO(shopId)
    ?.getGoods()
    .some(goods => goods.state.discount <= BARGAIN && goods.isBuyable && isUseful(goods));

/** Badges of the mall. */
class ShopCtrl extends RPBaseCtrl {
  readonly pathOf = pathOf;
  protected readonly fn = new ShopFn(this, eOpenRefId.shop);
  protected readonly causes = [CmdCode.ShopInfo, CmdCode.ShopPurchaseItem, CmdCode.ShopRefresh, CmdCode.FuncOpenBc];

  /** The shops are asked what they have; each answer checks again. */
  override init() {
    if (this.fn.isUse()) for (const { id } of mall()) ShopProxy.re.requestShopInfo(id);
  }

  /** Where something costs nothing. */
  get giftPaths() {
    return mall().map(({ id }) => giftPath(id));
  }

  /** The player looks at a shop. */
  see(shopId: number) {
    if (!ShopRefMgr.it.getShopRefById(shopId)!.offer) return;
    UserLocalStore.set(Shop_Get_Info_Time, TimerUtils.serverTime);
    this.throttle();
  }
}

export const shopCtrl = new ShopCtrl();
