/*
 * Lists the ready arrangements, with those for the managed area on top, and closes when a cell
 * calls back.
 */
import type { ManorTemplateRef } from '@gen/refs';
import { ManorTemplateUI } from '@gen/ui/manor/ManorTemplateUI';
import { ManorTemplateRefMgr } from '@/data/ref/ManorTemplateRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ManorProxy } from './ManorProxy';

/** Ready arrangements for the managed area first, then for the others. */
export class ManorTemplate extends BaseMediator<ManorTemplateUI> {
  static readonly NAME = 'ManorTemplate';

  override _atlasNames = ['manor'];

  init() {
    this.toDialog();
    this.setViewComponent(new ManorTemplateUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    // Gives 0 for the managed area and 1 for others, so the difference in the sort puts the
    // managed one first.
    const isElsewhere = ({ areaId }: ManorTemplateRef) => Number(areaId !== ManorProxy.re.curManageArea);
    list.renderHandler = (cell, _, ref) => cell.setData(ref, () => this.onBtnClose());
    // `sort` works in place, so it gets a copy and the ref manager's own order stays untouched.
    list.array = [...ManorTemplateRefMgr.it.getRefs()].sort((a, b) => isElsewhere(a) - isElsewhere(b));
  }
}
