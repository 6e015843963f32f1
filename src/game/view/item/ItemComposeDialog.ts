/*
 * Composes a target item from a number of source items, as one ItemComposeRef row says. The row is
 * parsed once into source and target; compute then sets the limits of the picker from the stock,
 * and compose sends the chosen count. The dialog stays open afterwards, and a change in either
 * item starts the choice again at 1.
 */
import { CmdCode } from '@gen/net';
import type { ItemComposeRef } from '@gen/refs';
import { ItemComposeDialogUI } from '@gen/ui/item/ItemComposeDialogUI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ItemProxy } from './ItemProxy';
import { ItemUtils } from './ItemUtils';
import type { ItemVO } from './ItemVO';
import { showReward } from './showReward';

/** Turns many of one item into another. */
export class ItemComposeDialog extends BaseMediator<ItemComposeDialogUI, [row: ItemComposeRef]> {
  static readonly NAME = 'ItemComposeDialog';

  /**
   * Both are the first item of their cell in the row. The count of source is what a single
   * composition takes.
   */
  private source!: ItemVO;
  private target!: ItemVO;

  init() {
    this.toDialog();
    this.setViewComponent(new ItemComposeDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  /** Money comes in all the time: that alone changes nobody's choice. */
  override handleNotification(notification: Notification) {
    const changed = notification.getBody<number[]>();
    // The body lists the ids of the items that changed. Recomputing for others would throw the
    // player's chosen count back to 1.
    if ([this.source, this.target].some(({ itemRefId }) => changed.includes(itemRefId))) this.compute(1);
  }

  override onInitUI() {
    const { ui } = this;
    const [{ consumeGoods, targetGoods }] = this.getArgs();
    this.source = ItemUtils.design2itemList(consumeGoods)[0]!;
    this.target = ItemUtils.design2itemList(targetGoods)[0]!;
    for (const [box, item] of [
      [ui.source, this.source],
      [ui.target, this.target],
    ] as const) {
      box.setData(item);
      box.setLabNum('');
    }
    ui.lbName.text = this.target.itemName;
    ui.lbName.color = this.target.orderColor;
    ui.lbDesc.text = this.target.itemDesc;
    ui.picker.onChange = count => this.drawNeed(count);
    ui.btnConfirm.onClick(event => this.compose(event));
    this.compute(1);
  }

  /**
   * The upper limit is the number of whole compositions that the stock allows: holding 25 at 10
   * each gives 2, holding 7 gives 0.
   */
  private compute(wanted: number) {
    const { ui, source, target } = this;
    const held = source.getBagCount();
    ui.lbHeld.text = MathUtil.brief(held);
    ui.lbHeld.color = source.isEnough ? ColorConsts.QUALITY_GREEN : ColorConsts.RED;
    ui.lbTargetHave.text = `${Language.p492}: ${target.getBriefBagCount()}`;
    ui.picker.setRange(Math.floor(held / source.count), wanted, 0);
  }

  /** While nothing can be composed it says what one takes. */
  private drawNeed(count: number) {
    // With 10 needed for each, a count of 3 shows 30, and a count of 0 shows 10 rather than 0.
    this.ui.lbNeed.text = MathUtil.brief(Math.max(count, 1) * this.source.count);
  }

  private async compose({ target }: ClickEvent) {
    const { count } = this.ui.picker;
    // The count can be 0, since the range ends there when the stock does not reach for one.
    if (count <= 0) return UIHelper.showTips(Language.p491);
    BeMgr.it.bindCode(target, CmdCode.ItemCompound);
    const { reward } = await ItemProxy.re.sendItemCompound(this.getArgs()[0].refId, count);
    showReward(reward);
  }
}
