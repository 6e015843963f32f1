/*
 * Draws a row of numbers as overlapping dabs of one brush picture, with thin upright strips below
 * them for the area. The setters only mark the node as dirty and ask for a repaint; `prepare` then
 * rebuilds both sets of quads, taking the y of each dab from `heightAt`.
 */
import { Texture } from './pixi';
import { Painted, Quads } from './Quads';
import { Res } from './Res';
import { tintOf } from './text/tint';

const STEP = 2;
const EDGE = 5;

/** A soft line through some values, with the area below it: how something rose and fell. Drawn with a small round brush. */
export class Curve extends Painted {
  color = '#1EA009';
  areaColor = '#DDF2D4';
  private brushName = '';
  private isHeld = false;
  private shown: readonly number[] = [];
  private share = 1;
  private dirty = false;

  /** The skin of the brush. */
  get skin() {
    return this.brushName;
  }
  set skin(value: string) {
    this.brushName = value;
    Res.loadSkin(value).then(() => {
      // Destroyed while loading, the node had not yet set `isHeld`, so `destroy` left this release
      // to be done here.
      if (this.destroyed) return Res.releaseSkin(value);
      this.isHeld = true;
      this.stale();
    });
  }

  get values() {
    return this.shown;
  }
  set values(value: readonly number[]) {
    this.shown = value;
    this.stale();
  }

  /** How much of it is drawn, from the left. */
  get part() {
    return this.share;
  }
  set part(value: number) {
    this.share = value;
    this.stale();
  }

  private stale() {
    this.dirty = true;
    this.repaint(false);
  }

  protected override resized() {
    this.stale();
    super.resized();
  }

  override prepare() {
    // Without a texture `dirty` stays set, so the curve is built once the brush has arrived.
    const texture = this.dirty && Res.texture(this.brushName);
    if (!texture) return;
    this.dirty = false;
    const [area, line] = [0, 1].map(i => (this.quads[i] ??= new Quads(this, texture))) as [Quads, Quads];
    area.tint = tintOf(this.areaColor, false);
    line.tint = tintOf(this.color, false);
    // `heightAt` needs a pair of values, so fewer draw nothing. A width of 210 gives 101 dabs in
    // full and 51 at a share of 0.5.
    const count = this.shown.length > 1 ? Math.floor(((this.width - 2 * EDGE) / STEP) * this.share) + 1 : 0;
    for (const quads of [area, line]) {
      quads.texture = texture;
      // `begin` stands first because `||` would skip it once `regroup` is true.
      this.regroup = quads.begin(count, 64) || this.regroup;
    }
    const { x0, y0, x2, y2 } = texture.uvs;
    const [middleX, middleY] = [(x0 + x2) / 2, (y0 + y2) / 2];
    for (let i = 0; i < count; i++) {
      const x = EDGE + i * STEP;
      const y = this.heightAt(x);
      const size = i === count - 1 ? EDGE : 2.4;
      // Both corners take the middle of the brush, which gives the strip one even colour without
      // the soft rim.
      area.add(x - STEP / 2, y, x + STEP / 2, this.height, middleX, middleY, middleX, middleY);
      line.add(x - size, y - size, x + size, y + size, x0, y0, x2, y2);
    }
  }

  private heightAt(x: number) {
    const { shown } = this;
    const at = ((x - EDGE) / (this.width - 2 * EDGE)) * (shown.length - 1);
    // At the right end `at` is the last index itself; the cap keeps `index + 1` inside the array,
    // and the ease of 1 then yields the last value.
    const index = Math.min(Math.floor(at), shown.length - 2);
    const ease = (1 - Math.cos((at - index) * Math.PI)) / 2;
    const [lowest, highest] = [Math.min(...shown), Math.max(...shown)];
    const value = shown[index]! + (shown[index + 1]! - shown[index]!) * ease;
    // Equal values would divide by zero, so they run at half height.
    const level = highest > lowest ? (value - lowest) / (highest - lowest) : 0.5;
    return EDGE + (1 - level) * (this.height - 3 * EDGE);
  }

  override destroy() {
    if (this.destroyed) return;
    for (const quads of this.quads) quads.texture = Texture.EMPTY;
    if (this.isHeld) Res.releaseSkin(this.brushName);
    super.destroy();
  }
}
