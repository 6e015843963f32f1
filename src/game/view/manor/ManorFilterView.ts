/*
 * Decides which furniture passes a filter and lets the player set that filter in a dialog. The
 * dialog gets the current filter and a callback as arguments, ticks its boxes from the one and
 * hands a new filter to the other on confirmation; closing it in another way leaves the caller's
 * filter as it was.
 */
import { ManorFilterViewUI } from '@gen/ui/manor/ManorFilterViewUI';
import { eOpenRefId } from '@/data/constants';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Which furniture is listed. */
export interface ManorFilter {
  orders: number[];
  /** Only what does not stand anywhere yet. */
  unused: boolean;
}

/**
 * With `unused`, one placed copy is enough to drop a furniture, even if the player has spare ones.
 */
export const passes = ({ orders, unused }: ManorFilter, refId: number) =>
  orders.includes(ItemRefMgr.it.getItemRef(refId)!.order) &&
  !(unused && ManorProxy.re.furniture.some(piece => piece.refId === refId));

type Args = [filter: ManorFilter | undefined, choose: (filter: ManorFilter) => void];

/** Narrows down the furniture that is offered. */
export class ManorFilterView extends BaseMediator<ManorFilterViewUI, Args> {
  static readonly NAME = 'ManorFilterView';
  static readonly fnId = eOpenRefId.manor;

  init() {
    this.toDialog();
    this.setViewComponent(new ManorFilterViewUI());
  }

  override onInitUI() {
    const { check1, check2, check3, check4, checkNew, btnConfirm } = this.ui;
    const [filter, choose] = this.getArgs();
    const boxes = [check1, check2, check3, check4];
    // Box 0 stands for order 1, box 3 for order 4. Without a filter all four start ticked.
    for (const [i, box] of boxes.entries()) box.selected = filter?.orders.includes(i + 1) ?? true;
    checkNew.selected = !!filter?.unused;
    btnConfirm.onClick(() => {
      this.onBtnClose();
      // With no box ticked `orders` is empty, and then nothing passes.
      choose({ orders: [1, 2, 3, 4].filter(order => boxes[order - 1]!.selected), unused: checkNew.selected });
    });
  }
}
