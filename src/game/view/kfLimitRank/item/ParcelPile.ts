import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';

const KINDS = 7;
const PARCEL = { width: 106, height: 44 };
const HIGH = 38;
const TOP = { width: 80, height: 66 };
/** How far a pile leans, a parcel higher a little more and a little later. */
const LEAN = 1.6;
const LEAN_MS = 2400;
const LATER = 0.3;
const FROM = 80;
const DROP_MS = 300;

/** What somebody carries home on his head. It stands on 0, 0. */
export class ParcelPile extends Box {
  private atlas = '';
  private count = -1;
  private time = Math.random() * LEAN_MS;
  private readonly parcels: Image[] = [];

  override mouseEnabled = false;

  /** `seed` tells the parcels of one from those of another. */
  setData(atlas: string, count: number, seed: number) {
    if (count === this.count) return;
    this.atlas = atlas;
    this.count = count;
    for (const parcel of this.parcels.splice(0)) parcel.destroy();
    for (let i = 0; i < count; i++) this.parcels.push(this.addParcel(i, i === count - 1, seed));
    if (!wantsStillness()) this.timer.frameLoop(this.lean);
    this.lean(0);
  }

  private addParcel(i: number, isTop: boolean, seed: number) {
    const parcel = this.addChild(new Image());
    const skin = isTop ? `${this.atlas}/top-${seed % 2}` : `${this.atlas}/piece-${(i * 3 + seed) % KINDS}`;
    return Object.assign(parcel, isTop ? TOP : PARCEL, { skin, y: -i * HIGH - (isTop ? TOP : PARCEL).height + 4 });
  }

  /** One more falls on top. */
  drop() {
    const parcel = this.addChild(new Image());
    const y = -Math.max(this.count, 0) * HIGH - TOP.height;
    Object.assign(parcel, TOP, { skin: `${this.atlas}/top-0`, x: -TOP.width / 2, y: y - FROM });
    Tween.to(parcel, { y }, DROP_MS, Ease.quadIn, () => {
      parcel.destroy();
      Tween.to(this, { y: this.y + 4 }, DROP_MS / 3, Ease.quadOut, () =>
        Tween.to(this, { y: this.y - 4 }, DROP_MS / 2),
      );
    });
  }

  private readonly lean = (elapsed: number) => {
    this.time += elapsed;
    for (const [i, parcel] of this.parcels.entries()) {
      const swing = Math.sin((this.time / LEAN_MS) * Math.PI * 2 - i * LATER);
      parcel.x = -parcel.width / 2 + swing * LEAN * (i + 1) + Math.sin(i * 5) * 5;
    }
  };
}
