/*
 * Draws the garden of one date and animates only what has changed since the last drawing.
 * `setData` compares the new state with `stars`, `isOpen` and `stageRefId`, which it kept from the
 * call before: a garden that has just opened goes through `dawn`, and flowers just won go through
 * `bloom`. A cell that gets another date is set at once. Taps and gifts are passed on to handlers
 * that the owner assigns.
 */
import type { SoulmateStageRef } from '@gen/refs';
import { SoulmateHoneyClubItemUI } from '@gen/ui/soulmate/item/SoulmateHoneyClubItemUI';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type ClickEvent, Ease, Tween, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { hasEpilogue, isEpilogueNew, playEpilogue } from '../epilogues';
import { RPHoneyPath } from '../soulmateHoneyCtrl';

const FLOWER_MS = 180;
const DAWN_MS = 400;
const [DARK, CHOSEN, LIGHT] = ['#5A3220', '#D23A68', '#FFFFFF'];

export const gardenPicture = (place: string, soulmateRefId: number) => `ui/soulmateHoney/${place}-${soulmateRefId}.png`;

/** A garden for one date: grey until one may go there, with a flower for each star. */
export class SoulmateHoneyClubItem extends SoulmateHoneyClubItemUI {
  onChoose: (event: ClickEvent) => void = () => {};
  onGift: (event: ClickEvent) => void = () => {};
  private stars = 0;
  private isOpen = false;
  private stageRefId = 0;

  constructor() {
    super();
    // The arrow reads `onChoose` at the click, so a handler assigned after construction is the one
    // that runs.
    this.boxTap.onClick(event => this.onChoose(event));
    UIHelper.bindClick(this.btnGift, event => this.onGift(event));
  }

  setData(stage: SoulmateStageRef, soulmateRefId: number, isOpen: boolean, isChosen: boolean) {
    const { refId, place, name } = stage;
    const { re } = SoulmateProxy;
    const stars = re.dates.getStage(refId)?.starCount ?? 0;
    // False at the first drawing too, as `stageRefId` starts at 0.
    const isSame = refId === this.stageRefId;
    // The closed garden has one picture for all soulmates, under id 0; the open one has a picture
    // for each.
    this.imgClosed.skin = gardenPicture(place, 0);
    this.imgGarden.skin = gardenPicture(place, soulmateRefId);
    this.lbName.text = name;
    this.lbName.color = !isOpen ? LIGHT : isChosen ? CHOSEN : DARK;
    this.imgPlate.skin = isOpen ? 'plate' : 'plate-dark';
    this.imgLock.visible = !isOpen;
    this.boxFlowers.visible = isOpen;
    this.btnGift.visible = re.dates.canTakeStageReward(refId);
    RPMgr.setNode(this.btnGift, RPHoneyPath.stage(stage));
    this.drawEpilogue(stage);
    if (isSame && isOpen && !this.isOpen) this.dawn();
    else this.imgGarden.alpha = isOpen ? 1 : 0;
    // For another date `before` equals `stars`, so no flower is animated.
    this.bloom(isSame ? this.stars : stars, stars);
    // Stored last, because the comparisons above need the values of the former call.
    Object.assign(this, { stageRefId: refId, stars, isOpen });
  }

  /** The last garden has the chapter's epilogue. */
  private drawEpilogue({ refId, chapterRefId }: SoulmateStageRef) {
    const isLast = SoulmateStageRefMgr.it.getStagesOf(chapterRefId).at(-1)!.refId === refId;
    this.btnEpilogue.visible = isLast && hasEpilogue(chapterRefId);
    RPMgr.setIcon(isLast && isEpilogueNew(chapterRefId), this.btnEpilogue);
    UIHelper.bindClick(this.btnEpilogue, ({ target }) => {
      // Bound before the plot opens, so that the window can find its button.
      BeMgr.it.bindView('NewPlotDialog', BeTransVO.create(target));
      playEpilogue(chapterRefId);
    });
  }

  /** It gains its colours. */
  private dawn() {
    this.imgGarden.alpha = 0;
    Tween.to(this.imgGarden, { alpha: 1 }, wantsStillness() ? 0 : DAWN_MS);
  }

  /** New flowers open one after another. */
  private bloom(before: number, stars: number) {
    for (const [i, flower] of [this.imgFlower1, this.imgFlower2, this.imgFlower3].entries()) {
      const open = () => {
        flower.skin = i < stars ? 'soulmateHoney/flower' : 'soulmateHoney/bud';
      };
      // Old flowers and buds are drawn at once, new ones by timer. From 1 star to 3 the second
      // flower starts after 180 ms and the third after 360; each grows for 360 ms, so they
      // overlap.
      if (i < before || i >= stars || wantsStillness()) open();
      else
        this.timer.once(FLOWER_MS * (i - before + 1), () => {
          // Skin and scale change in the same step, or the flower would show at full size before
          // it grows.
          open();
          flower.scale.set(0);
          Tween.to(flower.scale, { x: 1, y: 1 }, FLOWER_MS * 2, Ease.backOut);
        });
    }
  }
}
