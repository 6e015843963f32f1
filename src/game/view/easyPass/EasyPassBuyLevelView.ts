/*
 * Sells levels of the pass for diamonds. Each change of the picker runs through drawCount, which
 * works out the level reached, the rewards on the way and the price. On a click, buy checks the
 * cost, sends the request through EasyPassProxy and closes. Display and check both use priceOf, so
 * they cannot differ.
 */
import { CmdCode } from '@gen/net';
import { EasyPassBuyLevelViewUI } from '@gen/ui/easyPass/EasyPassBuyLevelViewUI';
import { ColorConsts, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { sumRewards } from '@/game/view/road/stops';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { EasyPassProxy } from './EasyPassProxy';
import { LEVEL_COST, TOP_LEVEL } from './easyPassRules';

/** Buys levels of the pass, and shows what they bring. */
export class EasyPassBuyLevelView extends BaseMediator<EasyPassBuyLevelViewUI> {
  static readonly NAME = 'EasyPassBuyLevelView';
  static readonly fnId = eOpenRefId.easyPass;

  init() {
    this.toDialog();
    this.setViewComponent(new EasyPassBuyLevelViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { picker, imgCost, btnBuy } = this.ui;
    imgCost.skin = priceOf(1).getItemIcon();
    picker.onChange = count => this.drawCount(count);
    // No more can be picked than is left to the top: on level 47 that is 50 - 47 = 3.
    picker.setRange(TOP_LEVEL - EasyPassProxy.re.level, 1);
    btnBuy.onClick(event => this.buy(event));
  }

  override draw() {
    this.drawCount(this.ui.picker.count);
  }

  private drawCount(count: number) {
    const { lblHint, listReward, lblCost, lblHave } = this.ui;
    const { level, stops, isAdvanced } = EasyPassProxy.re;
    const price = priceOf(count);
    // A stop's refId is its level. From level 10 with a count of 3, this keeps 11, 12 and 13;
    // level 10 itself is already reached.
    const bought = stops.filter(({ refId }) => refId > level && refId <= level + count);
    const rewards = bought
      .flatMap(({ free, paid }) => (isAdvanced ? [free, paid] : [free]))
      .map(prize => prize!.reward);
    lblHint.text = StringUtil.format(Language.p353, level + count);
    listReward.array = sumRewards(rewards);
    lblCost.text = MathUtil.brief(price.count);
    lblCost.color = price.isEnough ? '' : ColorConsts.RED;
    lblHave.text = `${Language.p492} ${MathUtil.brief(price.getBagCount())}`;
  }

  private async buy({ target }: ClickEvent) {
    const { count } = this.ui.picker;
    if (!ItemUtils.checkAndShowConsumeEnough([priceOf(count)])) return;
    BeMgr.it.bindCode(target, CmdCode.EasyPassBuyLevel);
    // The view closes after the reply. If the request fails, the line below is not reached and the
    // view stays open.
    await EasyPassProxy.re.requestBuyLevel(count);
    this.onBtnClose();
  }
}

/**
 * Three levels cost 3 * 120 = 360 diamonds.
 */
const priceOf = (levels: number) => new ItemVO(eCURRENCY_INITIAL_TYPE.DIAMONDS, LEVEL_COST * levels);
