import type { net } from '@gen/net';
import { Box, Ease, Image, Res, Tween } from '@/qj/engine';
import { fighterPicture, type Pose } from '../fightPictures';
import { FightPlate } from './FightPlate';

/** The canvas of small people: the soles are in its middle, so far from its top. */
const CANVAS = { width: 560, height: 730, soles: 690 };
const RIVAL = 0.51;
const OWN = 0.57;
const PLATE = { x: -68, y: 10 };
const FLAG = { skin: 'fight/flag', x: -86, y: -150 };
const SITTING = 0.8;
const SHADED = '#E2D6DE';
const BEATEN = '#C9B6C4';

/** Somebody who fights. The node stands where his soles are. */
export class FightFigure extends Box {
  hp: number;
  /** Where he stands when nothing moves him. */
  home = 0;
  private readonly body = new Image();
  private readonly plate = new FightPlate();
  private readonly baseSize: number;
  private grown = 1;

  constructor(
    readonly talent: net.BattleTalentInfo,
    readonly isRival: boolean,
  ) {
    super();
    this.mouseEnabled = false;
    this.hp = talent.hp;
    this.baseSize = isRival ? RIVAL : OWN;
    const { width, height, soles } = CANVAS;
    Object.assign(this.body, { x: -width / 2, y: -soles, width, height });
    this.body.origin.set(width / 2, soles);
    const shadow = Object.assign(new Image(), { skin: 'fight/shadow', x: -60, y: -13 });
    this.addChild(shadow, this.body, Object.assign(this.plate, PLATE));
    this.plate.setData(talent, isRival);
    this.grow = 1;
    this.pose = 'ready';
  }

  /** The middle of his chest, beside his soles. */
  get chest() {
    return this.y - 300 * this.baseSize;
  }

  get head() {
    return this.y - 620 * this.baseSize * (this.isOut ? SITTING : 1);
  }

  get isOut() {
    return this.hp <= 0;
  }

  set pose(pose: Pose) {
    const picture = fighterPicture(this.talent.talentRefId, pose);
    // Until the picture has come, he stays as he stands.
    if (pose === 'ready' || Res.texture(picture)) this.body.skin = picture;
  }

  /** How large he is beside his usual size. */
  get grow() {
    return this.grown;
  }
  set grow(value: number) {
    this.grown = value;
    this.stretch = 1;
  }

  /** Pressed down below 1. */
  set stretch(value: number) {
    const size = this.baseSize * this.grown;
    this.body.scale.set(size * (2 - value), size * value);
  }

  /** Above the ground. */
  get lift() {
    return -(this.body.y + CANVAS.soles);
  }
  set lift(value: number) {
    this.body.y = -CANVAS.soles - value;
  }

  set shaded(value: boolean) {
    this.body.color = this.isOut ? BEATEN : value ? SHADED : '';
  }

  setHp(hp: number, ms: number) {
    this.hp = hp;
    this.plate.setHp(hp / this.talent.maxHp, ms);
  }

  /** Sits down before a white flag, and leans to the middle of the street, where there is room. */
  giveUp(ms: number, middle: number) {
    const side = this.home < middle ? 1 : -1;
    const flag = Object.assign(new Image(), { ...FLAG, x: FLAG.x * side, alpha: 0 });
    flag.scale.x = side;
    this.addChildAt(flag, 1);
    Tween.to(flag, { alpha: 1 }, ms, Ease.linear);
    this.pose = 'hit';
    this.lift = 0;
    this.grow = 1;
    this.stretch = SITTING;
    this.body.scale.x *= -side;
    this.shaded = true;
    this.plate.isOut = true;
  }
}
