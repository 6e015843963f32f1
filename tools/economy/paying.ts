import { net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE, eMonthCardType } from '@/data/constants';
import { MonthlyCardRefMgr } from '@/data/ref/MonthlyCardRefMgr';
import { ProductRefMgr } from '@/data/ref/ProductRefMgr';
import { VipLevelRefMgr } from '@/data/ref/VipLevelRefMgr';
import { isFreePackage } from '@/game/view/vip/vipRules';
import type { Hand } from './rounds.ts';

const {
  Diamond,
  DynamicGrowFund,
  DynamicOneYuanAllBuy,
  dynamicEasyPassAdvanced,
  LimitBuyGiftActivityType,
  MonthlyCard,
  SystemPrivilege,
  vipChargeGift,
} = net.CmdPayType;
const { rechargeActivity } = net.CmdEnumActivityType;
/** The offers that he never misses, whatever they cost. */
const OFFERS = [
  dynamicEasyPassAdvanced,
  DynamicGrowFund,
  MonthlyCard,
  SystemPrivilege,
  vipChargeGift,
  DynamicOneYuanAllBuy,
  LimitBuyGiftActivityType,
];
/** Diamonds for 30 yuan, as soon as he has hardly any left. */
const USUAL_PRICE = 30;
const FEW_DIAMONDS = 600;
const DAYS_OF_FIRST_CHARGE = 3;

/** Takes what payments bring; whoever pays nothing finds the present of VIP 0. */
export function takePresents(me: Player, { tries }: Hand) {
  for (const { refId: vipRefId, price } of VipLevelRefMgr.it.getRefs())
    if (vipRefId <= me.vipLevel) tries('VipBuyGift', { vipRefId, freeGift: isFreePackage(price) });
  if (!me.cumulativeCharge) return;
  for (const { refId } of MonthlyCardRefMgr.it.getRefs()) {
    tries('MonthlyCardDailyReward', { refId });
    tries('MonthlyCardMainlineCulReward', { refId });
  }
  for (let days = 1; days <= DAYS_OF_FIRST_CHARGE; days++) tries('FirstChargeDailyReward', { refId: 1, days });
  for (const { activityId, tables } of activitiesOf(me, rechargeActivity))
    for (const { refId } of tables.rechargeActivityRef as { refId: number }[])
      tries('DyRechargeActivityReward', { activityId, refId });
}

export type Spend = (me: Player, buy: (productId: number) => void) => void;

/** Somebody who keeps two month cards, and buys nothing else. */
export const keepMonthCards: Spend = (_, buy) => {
  for (const card of [eMonthCardType.silver, eMonthCardType.gold])
    buy(MonthlyCardRefMgr.it.getMonthlyCardRefById(card)!.productId);
};

/** Somebody who buys often: every offer, and diamonds whenever they run out. */
export const spendMoney: Spend = (me, buy) => {
  for (const { refId } of OFFERS.flatMap(payType => ProductRefMgr.it.getProducts(payType))) buy(refId);
  if (me.count(eCURRENCY_INITIAL_TYPE.DIAMONDS) > FEW_DIAMONDS) return;
  buy(ProductRefMgr.it.getProducts(Diamond).find(({ price }) => price === USUAL_PRICE)!.refId);
};
