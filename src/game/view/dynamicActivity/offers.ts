import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { CommonBuyConfirmDialog2 } from '@/game/view/common/CommonBuyConfirmDialog2';
import { UIHelper } from '@/game/view/common/UIHelper';
import { askForSecond } from '@/game/view/item/askForSecond';
import { ItemUtils, type Received } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { buyForMoney } from '@/game/view/recharge/buyForMoney';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { getLeft } from './activityRewards';
import { type ActivityGoods, costFor, IN_ALL } from './activityRules';
import { DynamicActivityProxy } from './DynamicActivityProxy';
import type { DynamicActivityVO } from './DynamicActivityVO';

/** Goods of an activity as they stand on the shelf. */
export interface Offer {
  /** Cells of a table; without a cost it is a gift. */
  reward: string;
  cost: string;
  left: number;
  limit: number;
  /** A key of ShopItemBuyTypeLang. */
  limitType: number;
  /** The time to buy is over. */
  isOver?: boolean;
  /** Only from this VIP level on. */
  vip?: number;
  /** The command of the request, which `buy` sends. What is sold for money has neither. */
  code?: number;
  buy?: (count: number) => Promise<{ reward: Received[] }>;
  /** What is sold for money names its product; `param` is for the server. */
  productId?: number;
  param?: string;
}

/** Its price in money; nothing when it has none. */
export const productOf = ({ productId = 0 }: Offer) => RechargeProxy.re.getRechargeVOByProductId(productId);

/** How a row of one of an activity's tables is offered while that runs. */
export function offerOf<Goods extends ActivityGoods>(info: DynamicActivityVO, table: string, goods: Goods) {
  const left = getLeft(info, table, goods);
  return {
    ...goods,
    left,
    cost: costFor(goods, goods.limit - left),
    limitType: goods.resetType ?? IN_ALL,
    isOver: !DynamicActivityProxy.re.activityIsOpenAndGoing(info.activityId),
  };
}

/** A tap on the price: says why not, or asks how many, and buys them. */
export function takeOffer(offer: Offer, event: ClickEvent) {
  const { target } = event;
  const { cost, reward, left, isOver, vip = 0, code, buy } = offer;
  const send = async (count: number) => {
    BeMgr.it.bindCode(target, code!);
    showReward((await buy!(count)).reward);
  };
  if (isOver) return UIHelper.showTips(Language.p181);
  if (!left) return UIHelper.showTips(Language.p344);
  if (vip > GlobalData.player.vipLevel) return UIHelper.showTips(Language.p168);
  const product = productOf(offer);
  if (product) return buyForMoney(product, event, offer.param);
  if (offer.productId) return;
  if (!cost) return send(1);
  if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
  const [price] = ItemUtils.design2itemList(cost);
  const goods = ItemUtils.design2itemList(reward);
  askForSecond(reward, () => {
    BeMgr.it.bindView(CommonBuyConfirmDialog2.NAME, BeTransVO.create(target));
    ViewMgr.it.push(CommonBuyConfirmDialog2, [goods, price!, send, null, left]);
  });
}
