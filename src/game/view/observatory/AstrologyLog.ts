/*
 * Lists the signs kept in the state of the activity whose id is the argument, with names and
 * effects looked up in that activity's tables. A box for the empty case shows when there are none.
 */
import { AstrologyLogUI } from '@gen/ui/observatory/AstrologyLogUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ObservatoryProxy } from './ObservatoryProxy';

/** What the stars said last. */
export class AstrologyLog extends BaseMediator<AstrologyLogUI, string> {
  static readonly NAME = 'AstrologyLog';

  init() {
    this.toDialog();
    this.setViewComponent(new AstrologyLogUI());
  }

  override onInitUI() {
    const { list, boxEmpty } = this.ui;
    const refs = ObservatoryProxy.re.getRefMgr(this.getArgs());
    const { signs } = ObservatoryProxy.re.getState(this.getArgs());
    // A sign must be in its table, while an entry without a known buff passes undefined as the
    // description.
    list.renderHandler = (row, _, one) =>
      row.setData(
        one,
        refs.getRef('observatorySignRef', one.sign)!.name,
        refs.getRef('observatoryBuffRef', one.buff)?.desc,
      );
    list.array = signs;
    fitDialog(this.ui, list);
    boxEmpty.visible = !signs.length;
  }
}
