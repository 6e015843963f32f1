import './headless';

/** All that the engine uses of the drawing library; whatever is not named here stays out of the bundle. */
export {
  type Batcher,
  BufferImageSource,
  Container,
  type ContainerChild,
  type Effect,
  ExtensionType,
  extensions,
  GlContextSystem,
  ImageSource,
  type Instruction,
  type InstructionSet,
  Matrix,
  Rectangle,
  RenderGroup,
  Texture,
  TextureSource,
  type WebGLRenderer as Renderer,
  WebGLRenderer,
} from 'pixi.js';
