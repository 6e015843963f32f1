/*
 * Celebrates a new level: its emblem pops up in front of turning rays, with the name and what the
 * level brings. The level passed as the argument is looked up as a refId and must exist, as the
 * result is taken apart without a check.
 */
import { BuildingStarCoffeeTablePromoteDialogUI } from '@gen/ui/buildingNewStar/BuildingStarCoffeeTablePromoteDialogUI';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { Ease, Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

const POP_MS = 420;

/** A new 咖位, by its level. */
export class BuildingStarCoffeeTablePromoteDialog extends BaseMediator<BuildingStarCoffeeTablePromoteDialogUI, number> {
  static readonly NAME = 'BuildingStarCoffeeTablePromoteDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new BuildingStarCoffeeTablePromoteDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { refId, name, rise, imgItem } = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(
      this.getArgs(),
    )!;
    turnRays(ui.imgRays);
    ui.imgEmblem.skin = `ui/buildingStar/${imgItem}.png`;
    // The origin is put in the middle, so that the emblem grows from its centre and not from a
    // corner.
    ui.imgEmblem.origin.set(ui.imgEmblem.width / 2, ui.imgEmblem.height / 2);
    ui.imgEmblem.scale.set(0.3);
    // Grows from 0.3 to full size, with backOut carrying it slightly past 1 before it settles.
    Tween.to(ui.imgEmblem.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
    ui.lbLevel.text = `LV${refId}`;
    ui.lbName.text = name;
    ui.lbRise.text = rise;
    ui.onClick(() => this.onBtnClose());
  }
}
