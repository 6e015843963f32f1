import { CmdCode } from '@gen/net';
import { TempleDialogUI } from '@gen/ui/temple/TempleDialogUI';
import { TempleRefMgr } from '@/data/ref/TempleRefMgr';
import { SHOP_CHANGES } from '@/game/view/building/shopChanges';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Who lives in the old kitchen, and what each of them is good for. */
export class TempleDialog extends BaseMediator<TempleDialogUI> {
  static readonly NAME = 'TempleDialog';

  init() {
    this.toDialog();
    this._atlasNames = ['temple'];
    this.setViewComponent(new TempleDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TempleTreat, ...SHOP_CHANGES];
  }

  override draw() {
    this.ui.list.array = TempleRefMgr.it.getRefs();
  }
}
