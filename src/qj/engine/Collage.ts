import { Texture } from './pixi';
import { Painted, Quads } from './Quads';
import { Res } from './Res';

/** A part of a picture, in its pixels, and where it is laid. */
export interface Cutting {
  skin: string;
  left: number;
  top: number;
  width: number;
  height: number;
  x: number;
  y: number;
}

/** Parts of several pictures over each other, drawn as one node. */
export class Collage extends Painted {
  /** The pictures that the node keeps loaded. */
  private held: string[] = [];
  private latest = 0;

  /** Shows these in place of the former, once all their pictures are there. False when something newer came first. */
  async show(cuttings: readonly Cutting[]) {
    const turn = ++this.latest;
    const skins = [...new Set(cuttings.map(({ skin }) => skin))];
    const loading = await Promise.allSettled(skins.map(skin => Res.loadSkin(skin)));
    const loaded = skins.filter((_, i) => loading[i]!.status === 'fulfilled');
    if (turn !== this.latest || this.destroyed) {
      this.release(loaded);
      return false;
    }
    this.release(this.held);
    this.held = loaded;
    this.quads = cuttings.flatMap(cutting => this.lay(cutting));
    this.repaint(true);
    return true;
  }

  private lay({ skin, left, top, width, height, x, y }: Cutting) {
    const texture = Res.texture(skin);
    if (!texture) return [];
    const quads = new Quads(this, texture);
    const across = (at: number) => at / texture.width;
    const down = (at: number) => at / texture.height;
    quads.begin(1);
    quads.add(x, y, x + width, y + height, across(left), down(top), across(left + width), down(top + height));
    return [quads];
  }

  private release(skins: string[]) {
    for (const skin of skins) Res.releaseSkin(skin);
  }

  override destroy() {
    if (this.destroyed) return;
    this.release(this.held);
    this.held = [];
    for (const quads of this.quads) quads.texture = Texture.EMPTY;
    super.destroy();
  }
}
