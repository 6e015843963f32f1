import { SoulmateMeetCardBaseItemUI } from '@gen/ui/soulmateMeet/item/SoulmateMeetCardBaseItemUI';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { Ease, Tween, wantsStillness } from '@/qj/engine';

const LAYERS = ['back', 'man', 'front'] as const;
const GLEAM_MS = 700;
const DRIFT_MS = 4000;
const DRIFT = 6;
const BREATH_MS = 3000;
const BREATH = 0.01;
/** His drawing is a little larger than the frame lets see, so that nothing ends in sight. */
const FLOOR = 826;

/** The face of a card: one moment with him, in three layers. */
export class SoulmateMeetCardBaseItem extends SoulmateMeetCardBaseItemUI {
  static picturesOf = (cardRefId: number) => LAYERS.map(layer => `ui/soulmateMeet/card/${cardRefId}-${layer}.png`);

  /** `level` is shown in stars. */
  setData(cardRefId: number, colorEgg: boolean, level = 0) {
    const { name, order } = SoulmateCardRefMgr.it.getCardRefById(cardRefId)!;
    const [back, man, front] = SoulmateMeetCardBaseItem.picturesOf(cardRefId);
    this.imgBack.skin = back!;
    this.imgMan.skin = man!;
    this.imgFront.skin = front!;
    this.imgFrame.skin = `ui/soulmateMeet/frame-${order}.png`;
    this.imgFoil.skin = colorEgg ? 'ui/soulmateMeet/foil.png' : '';
    this.lbName.text = name;
    const stars = [this.imgStar1, this.imgStar2, this.imgStar3, this.imgStar4];
    for (const [i, star] of stars.entries()) star.visible = i < level;
  }

  /** A gleam crosses it. */
  gleam() {
    if (wantsStillness()) return;
    const { imgGleam } = this;
    imgGleam.visible = true;
    imgGleam.x = -240;
    Tween.to(imgGleam, { x: 620 }, GLEAM_MS, Ease.quadInOut, () => {
      imgGleam.visible = false;
    });
  }

  /** He breathes, and what is behind him drifts against what is before him. */
  live() {
    if (wantsStillness()) return;
    const { imgBack, imgMan, imgFront } = this;
    const { x, y } = imgBack;
    imgMan.pivot.y = FLOOR;
    imgMan.y = y + FLOOR;
    let time = 0;
    this.timer.frameLoop(elapsed => {
      time += elapsed;
      const way = (DRIFT / 2) * Math.sin((time / DRIFT_MS) * Math.PI);
      imgBack.x = x + way;
      imgFront.x = x - way;
      imgMan.scale.y = 1 + (BREATH * (1 - Math.cos((time / BREATH_MS) * 2 * Math.PI))) / 2;
    });
  }
}
