import './clip';
import { Frame } from './Frame';
import { type Container, ExtensionType, extensions, type InstructionSet, type Renderer, RenderGroup } from './pixi';
import { Glyphs } from './text/Glyphs';

/** Whatever changes what is seen passes through the scene's render groups. That is where we learn that a frame is due. */
export function watchChanges(stage: Container) {
  const { onChildUpdate, onChildViewUpdate, addRenderGroupChild } = RenderGroup.prototype;
  const changed = Symbol('changed');
  Object.defineProperty(RenderGroup.prototype, 'structureDidChange', {
    get(this: { [changed]: boolean }) {
      return this[changed];
    },
    set(this: { [changed]: boolean }, value: boolean) {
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
  // While a group was off the stage, letters may have moved and their old pages may be gone.
  RenderGroup.prototype.addRenderGroupChild = function (group) {
    addRenderGroupChild.call(this, group);
    group.structureDidChange = true;
  };
  stage.enableRenderGroup();
  stage.addEffect({ pipe: 'letters', priority: 0, destroy() {} } as never);
}

/** Every text has to look at its letters again. */
export function relayoutAll(stage: Container) {
  const renew = (group: RenderGroup) => {
    group.structureDidChange = true;
    group.renderGroupChildren.forEach(renew);
  };
  renew(stage.renderGroup);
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
