import type { net } from '@gen/net';
import { FightPlateUI } from '@gen/ui/fight/item/FightPlateUI';
import { Image, Tween } from '@/qj/engine';

const FULL = 114;
const SHORTEST = 10;
const LOW = 0.4;
const STAR = 22;
/** The sixth star is a finer one in the first place, and so on. */
const PLACES = 5;

/** Name, level, stars and life of a fighter, below his feet. */
export class FightPlate extends FightPlateUI {
  private usualSkin = '';
  private part = 1;

  setData({ name, level, star, hp, maxHp }: net.BattleTalentInfo, isRival: boolean) {
    // A long figure speaks for itself, and leaves the name its room.
    this.lbName.text = level < 100 ? `${name} ${level}级` : `${name} ${level}`;
    this.usualSkin = isRival ? 'fight/life-rival' : 'fight/life-own';
    for (let i = 0; i < Math.min(star, PLACES); i++) {
      const skin = i < star - PLACES ? 'fight/star-high' : 'fight/star';
      this.boxStars.addChild(Object.assign(new Image(), { skin, width: STAR, height: STAR }));
    }
    this.life = hp / maxHp;
  }

  /** From 1 down to 0. */
  get life() {
    return this.part;
  }
  set life(part: number) {
    this.part = part;
    this.imgLife.visible = part > 0;
    this.imgLife.width = Math.max(FULL * part, SHORTEST);
    this.imgLife.skin = part < LOW ? 'fight/life-low' : this.usualSkin;
  }

  setHp(part: number, ms: number) {
    Tween.to(this, { life: part }, ms);
  }

  set isOut(value: boolean) {
    this.imgPlate.skin = value ? 'fight/plate-out' : 'fight/plate';
  }
}
