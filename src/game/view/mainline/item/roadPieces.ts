/*
 * Builds what is seen on the road: figures, numbered stones, the gate and the bubble with its
 * exclamation mark. Stones and gate take their places from STONES, while whoever makes a figure or
 * a bubble has to place it. A figure keeps its picture in a box and scales the picture alone, so
 * its size is separate from the box's own scale.
 */
import { STEPS } from '@/data/ref/mainlineRoad';
import { DressModel } from '@/game/view/dress/DressModel';
import { Box, Image, Label } from '@/qj/engine';
import { STONES } from '../road';

// What stands on the road of the mainline.

const STONE = { width: 224, height: 112 };
/** The canvas of small people; their soles are in its middle, so far from its top. */
const PERSON = { width: 560, height: 730, soles: 690 };
const GATE = { x: 154, soles: 256, size: 0.77 };
const PLAYER_SIZE = 0.2;

export class Person extends Box {
  readonly picture = this.addChild(new Image());

  constructor(private readonly baseSize: number) {
    super();
    const { width, height, soles } = PERSON;
    Object.assign(this.picture, { width, height });
    // The pivot (280, 690) puts the soles on the box's origin, so a figure keeps its feet in place
    // when its size changes.
    this.picture.pivot.set(width / 2, soles);
    this.size = 1;
  }

  /** Those farther away are smaller. */
  get size() {
    // Takes the base out again: with a baseSize of 0.3, a size of 0.5 is stored as a scale of 0.15
    // and read back as 0.5.
    return this.picture.scale.x / this.baseSize;
  }
  set size(value: number) {
    this.picture.scale.set(value * this.baseSize);
  }
}

/** The player as he is dressed. */
export class Traveller extends Box {
  readonly model = this.addChild(new DressModel());

  constructor() {
    super();
    this.model.pivot.set(DressModel.WIDTH / 2, DressModel.FEET);
    this.size = 1;
  }

  get size() {
    return this.model.scale.x / PLAYER_SIZE;
  }
  set size(value: number) {
    this.model.scale.set(value * PLAYER_SIZE);
  }
}

export class Stone extends Box {
  private readonly picture = this.addChild(Object.assign(new Image(), STONE));
  private readonly number = this.addChild(new Label());

  constructor(step: number) {
    super();
    // Steps count from 1 and STONES from 0; a step without a stone fails here.
    const { x, y, size } = STONES[step - 1]!;
    Object.assign(this, { x, y });
    this.scale.set(size);
    Object.assign(this.picture, { x: -STONE.width / 2, y: -STONE.height / 2 });
    Object.assign(this.number, {
      style: 'rowTitle',
      text: `${step}`,
      x: -40,
      y: -21,
      width: 80,
      height: 42,
      align: 'center',
    });
  }

  show(step: number, current: number) {
    // The last step is asked about first, so its stone stays 'boss' even when the player stands on
    // it. With current at 3, stone 2 is 'done', 3 is 'now' and 4 is 'ahead'.
    const state = step === STEPS ? 'boss' : step < current ? 'done' : step === current ? 'now' : 'ahead';
    this.picture.skin = `mainline/stone-${state}`;
    this.number.visible = state === 'ahead';
  }
}

export function makeGate() {
  const { x, y } = STONES[STEPS - 1]!;
  const gate = Object.assign(new Image(), { skin: 'mainline/gate', x, y });
  gate.pivot.set(GATE.x, GATE.soles);
  gate.scale.set(GATE.size);
  return gate;
}

export function makeBubble() {
  const bubble = new Box();
  const label = new Label();
  bubble.addChild(Object.assign(new Image(), { skin: 'mainline/call', x: -48, y: -84 }));
  Object.assign(label, {
    style: 'title',
    color: '#F7694A',
    stroke: 0,
    text: '!',
    x: -48,
    y: -82,
    width: 96,
    height: 62,
    align: 'center',
  });
  bubble.addChild(label);
  return bubble;
}
