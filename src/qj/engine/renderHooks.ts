import './clip';
import { Frame } from './Frame';
import {
  type Container,
  ExtensionType,
  extensions,
  GlContextSystem,
  type InstructionSet,
  type Renderer,
  RenderGroup,
  TextureSource,
} from './pixi';
import { Glyphs } from './text/Glyphs';

/** The renderer asks the card for a dozen abilities, and waits for each answer. Only with old cards the stage needs any. */
const { getExtensions } = GlContextSystem.prototype as unknown as { getExtensions(): void };
Object.assign(GlContextSystem.prototype, {
  getExtensions(this: GlContextSystem) {
    if (this.webGLVersion === 1) getExtensions.call(this);
    else this.extensions = {};
  },
});

const changed = Symbol('changed');
const lookedAt = Symbol('lookedAt');

interface Gathered extends RenderGroup {
  [changed]: boolean;
  [lookedAt]: number;
}

/** Whether it was gathered with a texture that is gone since. */
function namesLost({ instructionSet: { instructions, instructionSize } }: RenderGroup) {
  const batches = instructions.slice(0, instructionSize) as { textures?: { textures: (TextureSource | null)[] } }[];
  return batches.some(({ textures }) => textures?.textures.some(source => source?.destroyed));
}

/** Whatever changes what is seen passes through the scene's render groups. That is where we learn that a frame is due. */
export function watchChanges(stage: Container) {
  const { onChildUpdate, onChildViewUpdate } = RenderGroup.prototype;
  const { destroy } = TextureSource.prototype;
  let texturesGone = 0;
  TextureSource.prototype.destroy = function () {
    texturesGone++;
    destroy.call(this);
  };
  Object.defineProperty(RenderGroup.prototype, 'structureDidChange', {
    // Textures may have gone while the group was covered, however long that was.
    get(this: Gathered) {
      if (!this[changed] && this[lookedAt] !== texturesGone) {
        this[lookedAt] = texturesGone;
        this[changed] = namesLost(this);
      }
      return this[changed];
    },
    set(this: Gathered, value: boolean) {
      this[changed] = value;
      if (value && !Frame.drawing) Frame.redraw();
    },
  });
  const shown = (node: Container) => node.globalDisplayStatus === 7;
  RenderGroup.prototype.onChildUpdate = function (child) {
    onChildUpdate.call(this, child);
    if (shown(child)) Frame.redraw();
  };
  RenderGroup.prototype.onChildViewUpdate = function (child) {
    onChildViewUpdate.call(this, child);
    if (shown(child)) Frame.redraw();
  };
  stage.enableRenderGroup();
  stage.addEffect({ pipe: 'letters', priority: 0, destroy() {} } as never);
}

/** After a frame that broke off: nothing that was gathered for it is used again. */
export function gatherAnew({ renderGroup }: Container, renderer: Renderer) {
  const drop = (group: RenderGroup) => {
    renderer.renderPipes.batch.destroyInstructionSet(group.instructionSet);
    group.structureDidChange = true;
    group.renderGroupChildren.forEach(drop);
  };
  drop(renderGroup);
}

/** Texts are laid out while the scene is gathered; new letters go to the graphics card before the first one is drawn. */
class LetterPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'letters' } as const;

  constructor(private renderer: Renderer) {}

  push(_effect: object, _owner: Container, set: InstructionSet) {
    set.add({ renderPipeId: 'letters', canBundle: false } as never);
  }

  pop() {}

  execute() {
    Glyphs.upload(this.renderer);
  }

  destroy() {}
}

extensions.add(LetterPipe);
