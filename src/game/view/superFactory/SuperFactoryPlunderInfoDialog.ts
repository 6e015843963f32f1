import type { net } from '@gen/net';
import { SuperFactoryPlunderInfoDialogUI } from '@gen/ui/superFactory/SuperFactoryPlunderInfoDialogUI';
import { eOpenRefId } from '@/data/constants';
import { SuperFactoryWordRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';

type Robbed = Pick<net.CmdSuperFactoryInfo, 'plunderName'>;

/** Who has plundered a workshop, and how much each of them took. */
export class SuperFactoryPlunderInfoDialog extends BaseMediator<SuperFactoryPlunderInfoDialogUI, [shop: Robbed]> {
  static readonly NAME = 'SuperFactoryPlunderInfoDialog';
  static readonly fnId = eOpenRefId.supper;

  init() {
    this.toDialog();
    this.setViewComponent(new SuperFactoryPlunderInfoDialogUI());
  }

  override onInitUI() {
    const { list } = this.ui;
    const [{ plunderName }] = this.getArgs();
    const tales = SuperFactoryWordRefMgr.it.getTexts('robbed');
    // Each has another one, and keeps it when more come.
    const taleOf = (index: number) => tales[(plunderName[0]!.length + index) % tales.length]!;
    list.renderHandler = (cell, index, name) => cell.setData(name, taleOf(index));
    list.array = plunderName;
    fitDialog(this.ui, list);
  }
}
