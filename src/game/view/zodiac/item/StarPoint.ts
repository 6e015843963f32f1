/*
 * Shows one star by its level and by whether it can be lit, and lets it swell for a moment. It
 * keeps nothing but its number within the guard, so show must be called again after a change of
 * guard, level or choice.
 */
import { StarPointUI } from '@gen/ui/zodiac/item/StarPointUI';
import { Ease, Tween, wantsStillness } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { kindIcon } from '../starKinds';
import { ZodiacMgr } from '../ZodiacMgr';
import { canBeLit } from '../zodiacRules';

const POP = 1.3;
const POP_MS = 180;

/** A star of a guard: what it raises, and how brightly it shines. */
export class StarPoint extends StarPointUI {
  constructor(private readonly pointId: number) {
    super();
    // The width serves for both axes, so the star swells around the middle of the square at its
    // top.
    this.origin.set(this.width / 2, this.width / 2);
  }

  show(refId: number, isChosen: boolean) {
    const { pointId } = this;
    const { it } = ZodiacMgr;
    const level = it.getLevel(refId, pointId);
    this.imgStar.skin = `zodiac/star-${level ? 'lit' : canBeLit(it.levels, refId, pointId) ? 'next' : 'dark'}`;
    this.imgKind.skin = kindIcon(refId, pointId);
    this.imgKind.alpha = this.imgStar.skin.endsWith('dark') ? 0.55 : 1;
    this.lbLevel.text = level ? `${level}级` : '';
    this.imgRing.visible = isChosen;
    RPMgr.setIcon(it.isReady(refId, pointId), this);
  }

  pop() {
    if (wantsStillness()) return;
    Tween.to(this.scale, { x: POP, y: POP }, POP_MS, Ease.quadOut, () =>
      Tween.to(this.scale, { x: 1, y: 1 }, POP_MS, Ease.quadIn),
    );
  }
}
