/*
 * Limits drawing to a node's rectangle in two phases. While the scene is gathered, the effect puts
 * one instruction before the node's content and one after it. When these are executed, a stack of
 * pixel rectangles grows and shrinks with the nesting, and its top sets the scissors.
 */
import { type Container, ExtensionType, extensions, type InstructionSet, type Renderer } from './pixi';
import type { UIComponent } from './UIComponent';

type Rect = [x: number, y: number, right: number, bottom: number];

interface ClipStep {
  renderPipeId: 'clip';
  canBundle: false;
  owner: UIComponent | null;
}

/** Draws nothing of the node beyond its own size. */
export function clip(owner: UIComponent) {
  owner.addEffect({ pipe: 'clip', priority: 0, destroy() {} } as never);
}

/** Cuts with the graphics card's scissors: no mask has to be drawn. */
class ClipPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'clip' } as const;
  /**
   * Each entry is already cut to the one below it, so the top alone decides.
   */
  private stack: Rect[] = [];

  constructor(private renderer: Renderer) {
    renderer.runners.prerender.add(this);
  }

  /** Every frame begins uncut, also after one that broke off. */
  prerender() {
    this.stack = [];
    const { gl } = this.renderer;
    gl.disable(gl.SCISSOR_TEST);
  }

  push(_effect: object, owner: Container, set: InstructionSet) {
    this.step(owner as UIComponent, set);
  }

  pop(_effect: object, _owner: Container, set: InstructionSet) {
    this.step(null, set);
  }

  private step(owner: UIComponent | null, set: InstructionSet) {
    // Closes the open batch, so that what was gathered before is drawn under the former cut.
    this.renderer.renderPipes.batch.break(set);
    set.add({ renderPipeId: 'clip', canBundle: false, owner } as ClipStep);
  }

  execute({ owner }: ClipStep) {
    if (owner) this.stack.push(this.area(owner));
    else this.stack.pop();
    const { gl, canvas } = this.renderer;
    const rect = this.stack.at(-1);
    if (!rect) return gl.disable(gl.SCISSOR_TEST);
    const [x, y, right, bottom] = rect;
    gl.enable(gl.SCISSOR_TEST);
    // WebGL counts from the bottom edge and rejects negative sizes: x 120 with right 100 gives
    // width 0, and nothing shows.
    gl.scissor(x, canvas.height - bottom, Math.max(right - x, 0), Math.max(bottom - y, 0));
  }

  private area(owner: UIComponent): Rect {
    const { a, d, tx, ty } = owner.worldTransform;
    const { resolution } = this.renderer;
    const { width, height, overhang } = owner;
    // With resolution 2, tx 10, a 1, width 50 and overhang 5, x runs from 10 to 130.
    const pixel = (value: number) => Math.round(value * resolution);
    const rect: Rect = [
      pixel(tx - a * overhang.x),
      pixel(ty - d * overhang.y),
      pixel(tx + a * (width + overhang.x)),
      pixel(ty + d * (height + overhang.y)),
    ];
    const outer = this.stack.at(-1);
    if (!outer) return rect;
    return [
      Math.max(rect[0], outer[0]),
      Math.max(rect[1], outer[1]),
      Math.min(rect[2], outer[2]),
      Math.min(rect[3], outer[3]),
    ];
  }

  destroy() {}
}

extensions.add(ClipPipe);
