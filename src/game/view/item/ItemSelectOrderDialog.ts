/*
 * Lets the player tick qualities and hands them to the `confirm` callback from the arguments, as
 * an empty list when nothing is ticked. A tap goes through `toggle`, which rebuilds `chosen` and
 * refreshes the list from it.
 */
import { ItemSelectOrderDialogUI } from '@gen/ui/item/ItemSelectOrderDialogUI';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Qualities 1 to 4. */
const ORDERS = [1, 2, 3, 4];

/**
 * `held` runs parallel to `ORDERS`: held[0] belongs to quality 1.
 */
type Args = [held: number[], confirm: (orders: number[]) => void];

/** Asks for qualities; the answer has them in the order of the choice. */
export class ItemSelectOrderDialog extends BaseMediator<ItemSelectOrderDialogUI, Args> {
  static readonly NAME = 'ItemSelectOrderDialog';

  private chosen: number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new ItemSelectOrderDialogUI());
  }

  override onInitUI() {
    const { list, btnConfirm } = this.ui;
    const [held, confirm] = this.getArgs();
    list.renderHandler = (cell, index) =>
      cell.setData(ORDERS[index]!, held[index], this.chosen.includes(ORDERS[index]!));
    list.onSelect = index => this.toggle(ORDERS[index]!);
    list.array = ORDERS;
    btnConfirm.onClick(() => {
      this.onBtnClose();
      confirm(this.chosen);
    });
  }

  /**
   * A second tap takes the quality out, and a third puts it last: [3, 1] becomes [1], then [1, 3].
   */
  private toggle(order: number) {
    const others = this.chosen.filter(other => other !== order);
    this.chosen = others.length < this.chosen.length ? others : [...others, order];
    this.ui.list.refresh();
  }
}
