/*
 * Buys funds, words their prices and pairs their goals with what the player has reached. A fund is
 * sold for money when RechargeProxy finds a product for it; otherwise its cost string is read as a
 * list of items. Nothing is kept here: each call looks things up anew in the proxies, so the
 * results are as fresh as their data.
 */
import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { GrowFundProxy } from './GrowFundProxy';
import { GrowFundRow } from './GrowFundRow';
import type { FundTypeRef } from './growFundRules';

const { j8, j9, j10, j11, j12 } = Language.Lang;

export const FUND_TITLES: Record<number, string | undefined> = {
  1: j8,
  3: j10,
  4: j11,
  5: j9,
  6: j12,
  8: Language.w156,
};

/**
 * The product found here decides how a fund is paid, not priceType. Without a productId the lookup
 * is made with 0.
 */
const productOf = ({ productId = 0 }: FundTypeRef) => RechargeProxy.re.getRechargeVOByProductId(productId);

export class GrowFundUtil {
  /** Buys a fund: for money, or for what it costs. */
  static growthFundBuy(activityId: string, event?: ClickEvent) {
    const fund = GrowFundProxy.re.getTypeRefById(activityId);
    const product = productOf(fund);
    // Dialogs buy without an event, and then no button is bound to the command.
    if (event) BeMgr.it.bindCode(event.target, product ? CmdCode.GetGameOrderId : CmdCode.DynamicGrowFundBuy);
    if (product) return RechargeProxy.re.requestGetGameOrderId(product, product.payConfig.payType);
    if (!ItemUtils.checkAndShowConsumeEnough(fund.cost)) return;
    const [price] = ItemUtils.design2itemList(fund.cost);
    UIHelper.showConfirmView(StringUtil.format(Language.Lang.lb74, price!.count, price!.itemName, fund.name), () =>
      GrowFundProxy.re.sendDynamicGrowFundBuy(activityId),
    );
  }

  static genGrowthFundBtnName(fund: FundTypeRef) {
    const [price] = ItemUtils.design2itemList(fund.cost);
    return productOf(fund)?.price ?? `${price!.count}${price!.itemName}`;
  }

  static genLabVipExp(fund: FundTypeRef) {
    return productOf(fund)?.vipNote ?? '';
  }

  /** The goals of a kind, by the page on which they stand. */
  static getPageListData(type: number): Record<number, GrowFundRow[]> {
    const { re } = GrowFundProxy;
    const rowsOf = (id: string) => {
      const tasks = re.getTaskRefs(id);
      // Relies on a task for each stop: the pairing is by refId, not by position.
      return re.getStops(id).map(stop => new GrowFundRow(id, tasks.find(({ refId }) => refId === stop.refId)!, stop));
    };
    // Keys are page numbers from the table, not positions. Were two activities to share a page,
    // the later would replace the earlier.
    return Object.fromEntries(re.getActivityIdsByType(type).map(id => [re.getTypeRefById(id).page, rowsOf(id)]));
  }
}
