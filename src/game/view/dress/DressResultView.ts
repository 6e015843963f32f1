import type { net } from '@gen/net';
import { DressResultViewUI } from '@gen/ui/dress/DressResultViewUI';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { DressProxy } from './DressProxy';
import { VERDICTS } from './item/DressVerdict';
import { modelPictures } from './modelLayers';

interface DressResult {
  info: net.ICmdClothingStageBattleInfo;
  /** The score that makes a full success. */
  target: number;
  /** Goes on once the player has seen it. */
  next: () => void;
  /** Opens the dressing room over it, where another look is allowed. */
  again?: () => void;
}

/** How a look was judged, and why. */
export class DressResultView extends BaseMediator<DressResultViewUI, DressResult> {
  static readonly NAME = 'DressResultView';

  init() {
    this.setViewComponent(new DressResultViewUI());
  }

  override async load() {
    const look = this.getArgs().info.look.clothingRefId ?? [];
    this._pictures = await modelPictures(look);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    const { info, target, again } = this.getArgs();
    const { star, look } = info;
    ui.room.background = DressProxy.re.backgroundId;
    ui.room.wear(look.clothingRefId ?? [], star > 0);
    ui.lbTitle.text = VERDICTS[star]!;
    ui.verdict.setData(info, target);
    ui.btnAgain.visible = !!again;
    ui.btnAgain.onClick(again ?? null);
    ui.btnNext.onClick(() => this.onBtnClose());
  }

  /** The phone's back key goes on, too. */
  override onBtnClose() {
    super.onBtnClose();
    this.getArgs().next();
  }
}
