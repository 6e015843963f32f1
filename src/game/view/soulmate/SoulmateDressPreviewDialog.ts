/*
 * Shows a soulmate's place with him in the given clothes, worn or not, until a click anywhere
 * closes it.
 */
import { SoulmateDressPreviewDialogUI } from '@gen/ui/soulmate/SoulmateDressPreviewDialogUI';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';

const PADDING = 60;

/** How he will look at home in one of his clothes. */
export class SoulmateDressPreviewDialog extends BaseMediator<SoulmateDressPreviewDialogUI, number> {
  static readonly NAME = 'SoulmateDressPreviewDialog';

  init() {
    this.setViewComponent(new SoulmateDressPreviewDialogUI());
  }

  /**
   * The argument is the refId of the clothes; whose they are comes from the ref.
   */
  private get ref() {
    return SoulmateClothingRefMgr.it.getSoulmateClothingRefById(this.getArgs())!;
  }

  override onInitUI() {
    const { ui } = this;
    const { refId, soulmateRefId, name } = this.ref;
    ui.boxPlace.show(soulmateRefId, refId);
    ui.lbName.text = name;
    // The text has to be set first, since the plate follows its width: a label of 140 makes a
    // plate of 200.
    ui.imgName.width = ui.lbName.width + PADDING;
    ui.onClick(() => this.onBtnClose());
  }
}
