import { Box, Image } from '@/qj/engine';

/** How large the picture is, and how far below its top the soles. */
const FOLK = { width: 42, height: 65, soles: 65 };
/** Design pixels a millisecond. */
const PACE = 0.034;
const STEP_MS = 360;
const HOP = 3;
const SWAY = 0.045;

interface Point {
  x: number;
  y: number;
}

/** Somebody who walks through the city. The node stands where the feet are. */
export class Walker extends Box {
  private readonly person = new Image();
  private start: Point = { x: 0, y: 0 };
  private end: Point = { x: 0, y: 0 };
  private gone = 0;
  private length = 0;
  private time = Math.random() * STEP_MS;

  constructor(
    skin: string,
    private readonly figure = FOLK,
  ) {
    super();
    const { width, height, soles } = figure;
    Object.assign(this.person, { skin, x: -width / 2, y: -soles, width, height });
    this.person.origin.set(width / 2, soles);
    this.addChild(Object.assign(new Image(), { skin: 'folk/shadow', x: -17, y: -9 }), this.person);
    this.mouseEnabled = false;
  }

  /** Sets out; `part` of the way is already behind. */
  go(start: Point, end: Point, part = 0) {
    this.start = start;
    this.end = end;
    this.length = Math.hypot(end.x - start.x, end.y - start.y);
    this.gone = this.length * part;
    this.scale.x = end.x < start.x ? -1 : 1;
  }

  /** True on arrival. */
  walk(elapsed: number) {
    const { start, end, person } = this;
    this.gone = Math.min(this.gone + elapsed * PACE, this.length);
    this.time += elapsed;
    const part = this.gone / this.length;
    this.position.set(start.x + (end.x - start.x) * part, start.y + (end.y - start.y) * part);
    const swing = Math.sin((this.time / STEP_MS) * Math.PI);
    person.y = -this.figure.soles - Math.abs(swing) * HOP;
    person.rotation = swing * SWAY;
    return part === 1;
  }
}
