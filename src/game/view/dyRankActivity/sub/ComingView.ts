import { ComingViewUI } from '@gen/ui/dynamicActivity/dyRankActivity/ComingViewUI';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';

/** Stands where a page is still to come. */
export class ComingView extends BaseSubMediator<ComingViewUI> {
  static readonly NAME = 'ComingView';

  init() {
    this.setViewComponent(new ComingViewUI());
  }
}
