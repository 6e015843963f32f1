import { SpokesmanPreViewUI } from '@gen/ui/spokesman/SpokesmanPreViewUI';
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
    this.ui.list.array = [...SpokesmanProxy.re.infoVO.spokesman].reverse();
  }
}
