import { TalentFurtherSucDialogUI } from '@gen/ui/talent/TalentFurtherSucDialogUI';
import { PathUtil } from '@/boot/PathUtil';
import { turnRays } from '@/game/view/building/turnRays';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { TalentProxy } from './TalentProxy';

/** A talent has won a star. */
export class TalentFurtherSucDialog extends BaseMediator<TalentFurtherSucDialogUI, number> {
  static readonly NAME = 'TalentFurtherSucDialog';

  init() {
    this.toDialog();
    this.maskAlpha = 0.86;
    this.setViewComponent(new TalentFurtherSucDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { ref, star } = TalentProxy.re.getTalentInfoVO(this.getArgs())!;
    turnRays(ui.imgRays);
    ui.onClick(() => this.onBtnClose());
    PathUtil.getPaintingLargeBg(ref, true, ui.imgTalent);
    ui.stars.show(star);
    ui.lbTitle1.text = `${ref.name} 升至${star}星`;
    ui.lbLine.text = `“${ref.line2}”`;
  }
}
