import { CmdCode } from '@gen/net';
import { SoulmateIntimacyLevelDialogUI } from '@gen/ui/soulmate/view/SoulmateIntimacyLevelDialogUI';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { SoulmateProxy } from './SoulmateProxy';

/** Of those behind the player so many stay in sight. */
const PAST = 1;

/** All levels of intimacy with somebody, and what each brings. */
export class SoulmateIntimacyLevelDialog extends BaseMediator<SoulmateIntimacyLevelDialogUI, number> {
  static readonly NAME = 'SoulmateIntimacyLevelDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateIntimacyLevelDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateIntimacyInfoBc];
  }

  override onInitUI() {
    this.draw();
    this.ui.list.scrollTo(Math.max(this.intimacy.level - 1 - PAST, 0));
  }

  private get intimacy() {
    return SoulmateProxy.re.getInfo(this.getArgs())!.intimacy!;
  }

  override draw() {
    const { list } = this.ui;
    const { intimacy, level } = this.intimacy;
    list.renderHandler = (cell, _, ref) => cell.setData(ref, ref.refId > level + 1, intimacy);
    // The first level is where everybody begins.
    list.array = SoulmateIntimacyLevelRefMgr.it.getRefs().slice(1);
  }
}
