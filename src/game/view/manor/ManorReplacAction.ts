/*
 * Offers what can take the place of a given furniture: the same parent type, allowed in the
 * managed area, with a copy to spare. The choice goes to the callback from the arguments; nothing
 * is placed here.
 */
import { ManorReplacActionUI } from '@gen/ui/manor/ManorReplacActionUI';
import { ManorFurnitureRefMgr } from '@/data/ref/ManorFurnitureRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Chooses another furniture of the same type. */
export class ManorReplacAction extends BaseMediator<
  ManorReplacActionUI,
  [refId: number, choose: (refId: number) => void]
> {
  static readonly NAME = 'ManorReplacAction';

  init() {
    this.toDialog();
    this.setViewComponent(new ManorReplacActionUI());
  }

  override onInitUI() {
    const { list, boxEmpty } = this.ui;
    const [refId, choose] = this.getArgs();
    const { parentType } = ManorFurnitureRefMgr.it.getRef(refId)!;
    const others = ManorProxy.re.getFurnitureForArea(parentType).map(ref => ref.refId);
    list.renderHandler = (cell, _, id) => cell.setData(id, ManorProxy.re.countFree(id));
    list.onSelect = (_, id) => {
      this.onBtnClose();
      choose(id);
    };
    // The furniture to be replaced is among `others` when a spare copy of it is free, so it is
    // taken out here.
    list.array = others.filter(id => id !== refId);
    boxEmpty.visible = !list.array.length;
  }
}
