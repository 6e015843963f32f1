/*
 * Shows one skin as quads, in one of three ways: stretched whole, repeated, or cut into nine
 * pieces. Setting `skin` takes a texture that is ready at once, or else leaves the node waiting
 * until `bring` loads it. Changes of picture, colour, size or grayness only set `dirty`, and
 * `prepare` rebuilds the quads from the current state. `held` names the skin to be released, so
 * its changes go with the loading and releasing in `Res`.
 */
import { bringSoon } from './bringSoon';
import { grayTexture } from './grayTexture';
import { type Outline, outlines, WHOLE } from './outline';
import { Texture } from './pixi';
import { Painted, Quads } from './Quads';
import { Res } from './Res';
import { tintOf } from './text/tint';

/** A picture. Skins with slices stretch only in their middle. */
export class Image extends Painted {
  private skinName = '';
  /** The skin that this node keeps loaded, as long as it may be drawn. */
  private held = '';
  /** The skin has yet to be asked for. */
  private waits = false;
  private picture: Texture | null = null;
  private tinted = '';
  private tiled = false;
  private dirty = false;

  get skin() {
    return this.skinName;
  }
  set skin(value: string) {
    if (value === this.skinName) return;
    this.skinName = value ?? '';
    const texture = Res.takeSkin(this.skinName);
    // The new skin is taken before `hold` releases the former one. While the new one is still to
    // be loaded nothing is held.
    this.hold(texture ? this.skinName : '');
    this.waits = !texture && !!this.skinName;
    if (this.waits) bringSoon(this);
    this.show(texture ?? null);
  }

  /** Multiplies the picture's colours; the skin `white` becomes a plain area. */
  get color() {
    return this.tinted;
  }
  set color(value: string) {
    this.tinted = value;
    this.stale();
  }

  /** Repeats the picture instead of stretching it. */
  get tile() {
    return this.tiled;
  }
  set tile(value: boolean) {
    this.tiled = value;
    this.stale();
  }

  override get isComing() {
    // Coming means not yet asked for, or asked for and without a texture so far; a failed load
    // clears `held` and so ends it.
    return this.waits || (!!this.held && !this.picture);
  }

  /** Asks for the picture, unless that has been done. */
  bring() {
    if (!this.waits || this.destroyed) return;
    // Cleared before loading, so that further calls, such as those from `prepare`, do not load the
    // skin a second time.
    this.waits = false;
    const skin = this.skinName;
    Res.loadSkin(skin).then(
      texture => {
        // The skin may have been changed or the node destroyed during the load; a late texture
        // must not replace the newer picture.
        if (this.held === skin && this.skinName === skin && !this.destroyed) this.show(texture ?? null);
      },
      () => {
        if (this.held === skin) this.held = '';
      },
    );
    // Runs before either callback above, as promises call back later, so their comparisons with
    // `held` see this skin.
    this.hold(skin);
  }

  private hold(skin: string) {
    if (this.held) Res.releaseSkin(this.held);
    this.held = skin;
  }

  private show(texture: Texture | null) {
    this.picture = texture;
    this.stale();
    // Where a side has no set size it follows the picture, so a new picture can change the node's
    // measure.
    if (!this.hasWidth || !this.hasHeight) super.resized();
  }

  protected override contentWidth() {
    // The size listed for the skin comes first, so a node can be measured before its texture is
    // there.
    return Res.skin(this.skinName)?.w ?? this.picture?.width ?? 0;
  }

  protected override contentHeight() {
    return Res.skin(this.skinName)?.h ?? this.picture?.height ?? 0;
  }

  protected override resized() {
    this.stale();
    super.resized();
  }

  protected override grayChanged() {
    this.stale();
  }

  private stale() {
    this.dirty = true;
    this.repaint(false);
  }

  override prepare() {
    // A node about to be drawn can wait no longer for its skin. This comes before the `dirty`
    // check, which may return early.
    this.bring();
    if (!this.dirty) return;
    this.dirty = false;
    const texture = this.picture && this.isGray ? grayTexture(this.picture) : this.picture;
    this.quads[0] ??= new Quads(this, Texture.EMPTY);
    const quads = this.quads[0];
    quads.texture = texture ?? Texture.EMPTY;
    quads.tint = this.tinted ? tintOf(this.tinted, this.isGray) : 0xffffff;
    // Slices go before `tile`: a skin with an edge other than zero is stretched in nine pieces
    // even when `tile` is set.
    const slice = Res.skin(this.skinName)?.slice;
    if (!texture) quads.begin(0);
    else if (slice?.some(Boolean)) this.stretch(quads, texture, slice);
    else if (this.tiled) this.repeat(quads, texture);
    else this.fill(quads, texture, outlines.get(this.picture!) ?? WHOLE);
  }

  private fill(quads: Quads, texture: Texture, outline: Outline) {
    const { orig, trim, uvs } = texture;
    const [across, down] = [this.width / orig.width, this.height / orig.height];
    // A trimmed texture covers only a part of its original frame. With a frame 100 wide, a trim at
    // 10 that is 50 wide, and a node 200 wide, the picture runs from x 20 to 120.
    const spot = trim ?? orig;
    const x = (part: number) => (spot.x + spot.width * part) * across;
    const y = (part: number) => (spot.y + spot.height * part) * down;
    const u = (part: number) => uvs.x0 + (uvs.x2 - uvs.x0) * part;
    const v = (part: number) => uvs.y0 + (uvs.y2 - uvs.y0) * part;
    this.regroup = quads.begin(outline.length) || this.regroup;
    for (const [top, bottom] of outline) {
      const corners = [top.left, top.y, top.right, top.y, bottom.right, bottom.y, bottom.left, bottom.y] as const;
      // Corners go round from top left by way of top right; even places hold x or u, odd ones y or
      // v.
      quads.addCorners(
        corners.map((part, i) => (i % 2 ? y : x)(part)),
        corners.map((part, i) => (i % 2 ? v : u)(part)),
      );
    }
  }

  private repeat(quads: Quads, texture: Texture) {
    const { width, height, uvs } = texture;
    const columns = Math.ceil(this.width / width);
    const rows = Math.ceil(this.height / height);
    this.regroup = quads.begin(columns * rows) || this.regroup;
    for (let index = 0; index < columns * rows; index++) {
      const x = (index % columns) * width;
      const y = Math.floor(index / columns) * height;
      // The last column and row are cut off, not squeezed. At a width of 250 and tiles of 100, the
      // third tile is 50 wide and shows the left half of the picture.
      const right = Math.min(x + width, this.width);
      const bottom = Math.min(y + height, this.height);
      const u = uvs.x0 + ((uvs.x2 - uvs.x0) * (right - x)) / width;
      const v = uvs.y0 + ((uvs.y2 - uvs.y0) * (bottom - y)) / height;
      quads.add(x, y, right, bottom, uvs.x0, uvs.y0, u, v);
    }
  }

  /** Three by three pieces; only the inner ones change their size. */
  private stretch(quads: Quads, texture: Texture, [top, right, bottom, left]: [number, number, number, number]) {
    const { width, height, uvs } = texture;
    const edges = (from: number, to: number, size: number) => {
      // Smaller than its edges together, the picture keeps their proportion.
      const squeeze = Math.min(1, size / (from + to));
      // Edges of 20 and 20 in a size of 30 are scaled by 0.75 to 15 each, which leaves the middle
      // piece no width.
      return [0, from * squeeze, size - to * squeeze, size] as const;
    };
    const xs = edges(left, right, this.width);
    const ys = edges(top, bottom, this.height);
    // The cuts in the texture stay at the full edges even when those on screen are squeezed, so
    // the corners shrink without losing a part.
    const us = [0, left, width - right, width].map(x => uvs.x0 + ((uvs.x2 - uvs.x0) * x) / width);
    const vs = [0, top, height - bottom, height].map(y => uvs.y0 + ((uvs.y2 - uvs.y0) * y) / height);
    this.regroup = quads.begin(9) || this.regroup;
    for (let row = 0; row < 3; row++) {
      for (let column = 0; column < 3; column++) {
        const [x, y, u, v] = [xs[column]!, ys[row]!, us[column]!, vs[row]!];
        quads.add(x, y, xs[column + 1]!, ys[row + 1]!, u, v, us[column + 1]!, vs[row + 1]!);
      }
    }
  }

  override destroy() {
    if (this.destroyed) return;
    this.hold('');
    super.destroy();
  }
}
