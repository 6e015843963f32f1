import { CmdCode } from '@gen/net';
import { CommonBuyConfirmDialog2UI } from '@gen/ui/common/CommonBuyConfirmDialog2UI';
import { ColorConsts } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { ItemBox } from '@/game/view/item/item/ItemBox';
import { BaseMediator } from '@/qj/window/BaseMediator';

type Args = [
  /** An item, or all that a package holds. */
  goods: ItemVO | readonly ItemVO[],
  price: ItemVO,
  buy: (count: number) => void,
  unused: null,
  most: number,
  /** It is an exchange and no purchase. */
  isExchange?: boolean,
  label?: string,
  /** Begins with the largest count. */
  startsFull?: boolean,
  /** Paid from a balance of points instead of an item. */
  points?: number,
];

const WITHOUT_NAME = 552;
/** So many stand side by side in full size. */
const ROOM = 3;

/** Asks how many to buy. Whether they can be paid is checked by the caller. */
export class CommonBuyConfirmDialog2 extends BaseMediator<CommonBuyConfirmDialog2UI, Args> {
  static readonly NAME = 'CommonBuyConfirmDialog2';

  init() {
    this.toDialog();
    this.setViewComponent(new CommonBuyConfirmDialog2UI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const [goods, price, , , most, isExchange, label, startsFull, points] = this.getArgs();
    if (isExchange) {
      this.setTitle(Language.p351);
      ui.btnConfirm.label = '兑换';
    }
    const all = [goods].flat();
    for (const one of all) {
      const cell = new ItemBox();
      cell.scale.set(Math.min(ROOM / all.length, 1));
      cell.setData(one);
      ui.boxGoods.addChild(cell);
    }
    ui.lbName.text = all.length > 1 ? '' : all[0]!.itemName;
    if (all.length > 1) ui.height = WITHOUT_NAME;
    if (label) ui.lbLabel.text = label;
    ui.imgCost.visible = points === undefined;
    ui.imgCost.skin = price.getItemIcon();
    ui.picker.onChange = count => this.drawCost(count);
    ui.picker.setRange(most, startsFull ? most : 1);
    ui.btnConfirm.onClick(() => {
      const { count } = ui.picker;
      this.onBtnClose();
      if (count) this.getArgs()[2](count);
    });
  }

  override draw() {
    this.drawCost(this.ui.picker.count);
  }

  private drawCost(count: number) {
    const { lbCost, lbHave } = this.ui;
    const [, price, , , , , , , points] = this.getArgs();
    const cost = price.count * count;
    const held = points ?? price.getBagCount();
    lbCost.text = MathUtil.brief(cost) + (points === undefined ? '' : Language.p19);
    lbCost.color = held < cost ? ColorConsts.RED : '';
    lbHave.text = `${Language.p492} ${MathUtil.brief(held)}`;
  }
}
