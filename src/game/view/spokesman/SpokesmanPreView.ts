import { SpokesmanPreViewUI } from '@gen/ui/spokesman/SpokesmanPreViewUI';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SpokesmanProxy } from './SpokesmanProxy';

/** All who have spoken for the city, the latest first. */
export class SpokesmanPreView extends BaseMediator<SpokesmanPreViewUI> {
  static readonly NAME = 'SpokesmanPreView';

  init() {
    this.toDialog();
    this.setViewComponent(new SpokesmanPreViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.array = [...SpokesmanProxy.re.infoVO.spokesman].reverse();
    fitDialog(ui, ui.list);
  }
}
