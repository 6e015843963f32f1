import { safely } from '@/qj/util/safely';
import {
  type Batcher,
  type Container,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  Texture,
} from './pixi';
import { UIComponent } from './UIComponent';

const CORNERS = [0, 1, 2, 0, 2, 3];
/** Corner order of every quad is the same, so all share one list, long enough for any text or picture. */
let indices = cornersOf(256);

function cornersOf(quads: number) {
  const list = new Uint32Array(quads * 6);
  for (let at = 0; at < list.length; at++) list[at] = Math.floor(at / 6) * 4 + CORNERS[at % 6]!;
  return list;
}

function indicesFor(quads: number) {
  if (indices.length < quads * 6) indices = cornersOf(quads * 2);
  return indices;
}

function times(color: number, tint: number) {
  const channel = (shift: number) => Math.round((((color >> shift) & 255) * ((tint >> shift) & 255)) / 255) << shift;
  return (color & 0xff000000) | channel(16) | channel(8) | channel(0);
}

/** Rectangles of one texture in one colour: the only thing that the engine draws. It is an element of the renderer's batch. */
export class Quads {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly blendMode = 'normal';
  readonly packAsQuad = false;
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  positions = new Float32Array(0);
  uvs = new Float32Array(0);
  /** Rectangles in use; the room for more is drawn empty. */
  count = 0;
  attributeSize = 0;
  indexSize = 0;
  /** Blue, green, red, as the renderer keeps colours. */
  tint = 0xffffff;

  _indexStart = 0;
  _attributeStart = 0;
  _textureId = 0;
  _batcher: Batcher | null = null;
  _batch = null;

  constructor(
    private owner: Container,
    public texture: Texture,
    readonly roundPixels: 0 | 1 = 0,
  ) {}

  get transform() {
    return this.owner.groupTransform;
  }

  get color() {
    const color = this.owner.groupColorAlpha;
    return this.tint === 0xffffff ? color : times(color, this.tint);
  }

  get indices() {
    return indicesFor(this.attributeSize / 4);
  }

  /** Starts anew. Room grows in steps, so that a text of about the same length needs no new batch. */
  begin(quads: number, step = 1) {
    this.count = 0;
    const room = Math.ceil(quads / step) * step;
    if (room * 4 <= this.attributeSize) {
      this.positions.fill(0);
      return false;
    }
    this.positions = new Float32Array(room * 8);
    this.uvs = new Float32Array(room * 8);
    this.attributeSize = room * 4;
    this.indexSize = room * 6;
    return true;
  }

  add(x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number) {
    this.addCorners([x0, y0, x1, y0, x1, y1, x0, y1], [u0, v0, u1, v0, u1, v1, u0, v1]);
  }

  /** Clockwise from the upper left one. */
  addCorners(positions: number[], uvs: number[]) {
    const at = this.count++ * 8;
    // Several times as fast as `set`, and called for every letter.
    for (let i = 0; i < 8; i++) {
      this.positions[at + i] = positions[i]!;
      this.uvs[at + i] = uvs[i]!;
    }
  }
}

/** A node that draws. */
export abstract class Painted extends UIComponent {
  override readonly renderPipeId = 'quads';
  override didViewUpdate = false;
  quads: Quads[] = [];
  /** The number or room of the rectangles changed. */
  regroup = false;

  /** What is drawn changed. */
  protected repaint(regroup: boolean) {
    this.regroup ||= regroup;
    if (this.didViewUpdate) return;
    this.didViewUpdate = true;
    this.parentRenderGroup?.onChildViewUpdate(this as never);
  }

  /** A picture's size does not follow what stands on it. */
  protected override childResized() {}

  /** What it shows is still being loaded. */
  get isComing() {
    return false;
  }

  /** Last chance to bring the rectangles up to date before they are drawn. */
  prepare() {}

  /** `prepare` for who draws: a node that fails at it is missing alone. */
  update() {
    safely(() => this.prepare());
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: never) {
    this.update();
    for (const quads of this.quads) {
      if (!quads.attributeSize) continue;
      // One picture that was given up too early would take all others with it.
      if (quads.texture.source?.destroyed ?? true) quads.texture = Texture.EMPTY;
      renderer.renderPipes.batch.addToBatch(quads as never, set);
    }
    this.regroup = false;
    this.didViewUpdate = false;
    super.collectRenderablesSimple(set, renderer, layer);
  }
}

/** Tells the renderer how painted nodes enter and change its batches. */
class QuadPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'quads' } as const;

  validateRenderable(node: Painted) {
    if (node.globalDisplayStatus < 7) return false;
    node.update();
    return node.regroup || node.quads.some(quads => quads.attributeSize > 0 && !fits(quads));
  }

  updateRenderable(node: Painted) {
    for (const quads of node.quads) if (quads.attributeSize) quads._batcher?.updateElement(quads as never);
  }

  addRenderable() {}
  destroyRenderable() {}
  destroy() {}
}

const fits = (quads: Quads) => !!quads._batcher?.checkAndUpdateTexture(quads as never, quads.texture);

extensions.add(QuadPipe);
