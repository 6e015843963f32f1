/*
 * Presents one winner with title, name and prestige, and with a dressed figure. The texts are set
 * at once, while the figure and what surrounds it stay hidden until the model is ready; then
 * `appear` fades the figure in and lets the description grow. Closing stops both movements.
 */
import { BanquetDialogUI } from '@gen/ui/banquet/BanquetDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { Tween } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

interface Winner {
  index: number;
  name: string;
  prestige: number;
  clothingRefId: number[];
}

const APPEAR_MS = 1000;
const FAINT = 0.1;
const BEHIND_MODEL = 2;

/** Somebody who has won a race, in person. */
export class BanquetDialog extends BaseMediator<BanquetDialogUI, Winner> {
  static readonly NAME = 'BanquetDialog';

  init() {
    this.setViewComponent(new BanquetDialogUI());
  }

  override onInitUI() {
    const { ui } = this;
    const { index, name, prestige, clothingRefId } = this.getArgs();
    this.fitItemsTopHeight = [ui.boxTop, ui.boxLeft];
    // A click anywhere on the view closes it.
    ui.onClick(() => this.destroy());
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    const title = RankActivityTitleRefMgr.it.getRankActivityTitleRefById(index)!;
    ui.lbTitle.text = title.name;
    ui.lbName.text = name;
    ui.lbPrestige.text = String(prestige);
    ui.lbDesc.text = title.desc;
    for (const node of this.people) node.visible = false;
    const suit = title.isPic ? ClothingSuitRefMgr.it.getClothingSuitRefById(title.refId) : undefined;
    // A title with a picture of its own wears the suit it names, or nothing if that suit is not
    // found; otherwise the winner's own clothes are used.
    const clothes = title.isPic ? (suit ? ClothingSuitRefMgr.it.getPieces(suit) : []) : clothingRefId;
    // The model may be ready only after the dialog was closed, so that is checked before anything
    // appears. Without clothes no model is asked for, and the hidden nodes stay hidden.
    if (clothes.length) DressHelper.putModelWithClothes(ui.boxModel, clothes, () => !this.isShut && this.appear());
  }

  /** All that is shown once the winner stands there. */
  private get people() {
    const { boxModel, boxDesc, boxLeft, imgFlower } = this.ui;
    return [boxModel, boxDesc, boxLeft, imgFlower];
  }

  private appear() {
    const { boxModel, boxDesc, ani } = this.ui;
    for (const node of this.people) node.visible = true;
    boxModel.alpha = FAINT;
    Tween.to(boxModel, { alpha: 1 }, APPEAR_MS);
    // The pivot moves to the middle, so the box grows from its centre and not from a corner.
    boxDesc.pivot.set(boxDesc.width / 2, boxDesc.height / 2);
    boxDesc.scale.set(0);
    // The tween runs on the scale object, not on the box, which is why `shut` has to clear it
    // separately.
    Tween.to(boxDesc.scale, { x: 1, y: 1 }, APPEAR_MS);
    ani.burst();
    this.setFemaleBg(this.getArgs().clothingRefId, BEHIND_MODEL);
  }

  /**
   * Both tweens end before the view goes, so neither keeps changing nodes that are no longer
   * shown.
   */
  override shut() {
    const { boxModel, boxDesc } = this.ui;
    Tween.clear(boxModel);
    Tween.clear(boxDesc.scale);
    super.shut();
  }
}
