/*
 * Works out the badges of the wish tree and sets each under two paths: a plain one, which can fall
 * silent once seen that day, and one under SINGLE, which follows the bare condition. One check
 * covers the wishes and another the shop, and both write through the same helper. The controller
 * throttles the two separately, and the closing lines register them to be run again by flag or by
 * shop.
 */
import { CmdCode } from '@gen/net';
import { CommonName, eOpenRefId, eShopId, eCURRENCY_INITIAL_TYPE as Item, RPPath, WishType } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { PoolInfoRefMgr } from '@/data/ref/PoolInfoRefMgr';
import { TEN } from '@/game/view/draw/drawRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { WishTreeProxy } from './WishTreeProxy';

const { DIAMAND, SILVER, CARD } = WishType;
const BASE = RPPathMgr.prePath(eOpenRefId.wishTree);

/** Badges of the tree, as the city sees them; the screen's own buttons go on showing theirs: `single`. */
export const RPWishPath = {
  of: (kind: WishType) => RPPathMgr.p2(BASE, kind === CARD ? 'WishCard' : kind),
  free: (kind: WishType) => RPPathMgr.p3(BASE, kind, 'Free'),
  // Cards have no level of their own for ten: ten(CARD) is the same path as of(CARD). Callers can
  // so treat the three kinds alike.
  ten: (kind: WishType) => (kind === CARD ? RPWishPath.of(CARD) : RPPathMgr.p3(BASE, kind, 'Ten')),
  shop: RPPathMgr.p2(BASE, 'WishChange'),
  single: (path: string) => RPPathMgr.p2(RPPath.SINGLE, path),
};

/** Called to attention once a day, by kind of wish. */
export const WISH_FLAGS: Record<WishType, string> = {
  [DIAMAND]: CommonName.WishTree1,
  [SILVER]: CommonName.WishTree2,
  [CARD]: CommonName.WishTree3,
};

abstract class WishFn extends RPBaseFn {
  /** With a flag the plain badge is news, which shows until the player has seen it that day. */
  protected pair(show: boolean, path: string, flag?: string) {
    this.toggle(show, RPWishPath.single(path));
    // With show true and the flag already used today, the single badge is on and this one off.
    // Without a flag, as for free wishes, both are equal.
    this.toggle(show && (!flag || PlayerAppendInfoProxy.re.getIsDayFirst(flag)), path);
  }
}

class TreeFn extends WishFn {
  protected onCheck() {
    this.checkDiamond();
    this.checkSilver();
    // For cards the price of one wish decides, not that of ten, and only its first item is
    // compared. The row for CARD must exist.
    const price = ItemUtils.design2itemList(PoolInfoRefMgr.it.getPoolInfoRefById(CARD)!.oncePrice)[0]!;
    const isReady = ItemUtils.getResItemNum(Item.WISH_CARD) >= price.count;
    this.pair(isReady, RPWishPath.ten(CARD), WISH_FLAGS[CARD]);
    return true;
  }

  checkDiamond() {
    // A missing row gives NaN here, which like 0 leaves the badge off. Otherwise TEN of the
    // voucher itself are asked for.
    const voucher = Number(PoolInfoRefMgr.it.getPoolInfoRefById(DIAMAND)?.callVoucher);
    const isReady = !!voucher && ItemUtils.isCostEnough([new ItemVO(voucher, TEN)]);
    this.pair(isReady, RPWishPath.ten(DIAMAND), WISH_FLAGS[DIAMAND]);
    this.checkFree(DIAMAND);
  }

  checkSilver() {
    const price = PoolInfoRefMgr.it.getPoolInfoRefById(SILVER)?.tenPrice;
    this.pair(!!price && ItemUtils.isCostEnough(price), RPWishPath.ten(SILVER), WISH_FLAGS[SILVER]);
    this.checkFree(SILVER);
  }

  private checkFree(kind: WishType) {
    const wish = WishTreeProxy.re.getWishTreeVO(kind);
    // Until the draws are known there is no wish, and the badge stays as it was instead of being
    // switched off. A free time equal to the server's already counts.
    if (wish) this.pair(wish.freeTime <= TimerUtils.serverTime, RPWishPath.free(kind));
  }
}

class ShopFn extends WishFn {
  protected onCheck() {
    if (this.isUse()) this.pair(ShopProxy.re.checkWishShopCanBuy(), RPWishPath.shop, CommonName.WishCardShop);
    return true;
  }
}

/** Badges of the wish tree: free wishes, enough for ten, and what the shop below it sells. */
class WishTreeCtrl extends RPBaseCtrl {
  protected readonly fn = new TreeFn(this, eOpenRefId.wishTree);
  private readonly shop = new ShopFn(this, eOpenRefId.wishTree);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.DrawBc, CmdCode.DrawInfo];

  override init() {
    this.throttleWishTree();
    this.throttleWishChange();
    this.fn.checkDiamond();
    this.fn.checkSilver();
    if (this.fn.isUse()) ShopProxy.re.requestShopInfo(eShopId.WishTreeShop);
  }

  throttleWishTree() {
    this.fn.throttle();
  }

  throttleWishChange() {
    this.shop.throttle();
  }
}

export const RPWishTreeCtrl = new WishTreeCtrl();
for (const flag of Object.values(WISH_FLAGS)) rechecks.flags[flag] = () => RPWishTreeCtrl.throttleWishTree();
// Flags are keyed, so a second entry for this one would replace it, whereas shops is a list to
// which others can add.
rechecks.flags[CommonName.WishCardShop] = () => RPWishTreeCtrl.throttleWishChange();
rechecks.shops.push(() => RPWishTreeCtrl.throttleWishChange());
