import { findOutline, isScenery, outlines } from './outline';
import { ImageSource, Rectangle, Texture } from './pixi';
import { uploadSoon } from './upload';

interface Frame {
  frame: { x: number; y: number; w: number; h: number };
  spriteSourceSize: { x: number; y: number; w: number; h: number };
  sourceSize: { w: number; h: number };
}

interface Sheet {
  frames: Record<string, Frame>;
  meta: { scale: string };
}

/** The list of an atlas's frames, and its picture. */
export type AtlasFiles = [frames: string, picture: string];

/** Pictures on which the page has started before this code was there, by their addresses. */
const early: Record<string, Promise<ImageBitmap>> = (globalThis as { earlyPictures?: typeof early }).earlyPictures ??
{};

/** Decodes a picture beside the main thread. */
async function loadBitmap(url: string) {
  const started = await early[url]?.catch(() => null);
  delete early[url];
  return started ?? createImageBitmap(await loadFile(url));
}

async function loadFile(url: string) {
  const reply = await fetch(url);
  if (!reply.ok) throw new Error(`${url}: ${reply.status}`);
  return reply.blob();
}

function sourceOf(url: string, resource: ImageBitmap, autoGenerateMipmaps: boolean) {
  // Mixing two of the smaller copies would cost every frame a quarter of its time.
  const source = new ImageSource({ resource, autoGenerateMipmaps, mipmapFilter: 'nearest' });
  uploadSoon(source, () => loadBitmap(url));
  return source;
}

export async function loadPicture(url: string) {
  const file = await loadFile(url);
  const bitmap = await createImageBitmap(file);
  const texture = new Texture({ source: sourceOf(url, bitmap, !isScenery(bitmap.width)) });
  const outline = await findOutline(file, texture);
  if (outline) outlines.set(texture, outline);
  return texture;
}

/** Pictures that share one file. */
export class Atlas {
  private textures = new Map<string, Texture>();

  private constructor(
    private frames: Record<string, Frame>,
    private source: ImageSource,
  ) {}

  /** `shrinks`: the pictures are shown in many sizes, and need smaller copies to stay smooth. */
  static async load([frames, picture]: AtlasFiles, shrinks: boolean) {
    const [reply, bitmap] = await Promise.all([fetch(frames), loadBitmap(picture)]);
    const sheet: Sheet = await reply.json();
    const source = sourceOf(picture, bitmap, shrinks);
    source.resolution = Number(sheet.meta.scale);
    return new Atlas(sheet.frames, source);
  }

  texture(name: string) {
    const known = this.textures.get(name);
    const frame = this.frames[name];
    if (known || !frame) return known;
    const texture = cut(frame, this.source);
    this.textures.set(name, texture);
    return texture;
  }

  destroy() {
    for (const texture of this.textures.values()) texture.destroy();
    this.source.destroy();
  }
}

function cut({ frame, spriteSourceSize: trim, sourceSize }: Frame, source: ImageSource) {
  const scale = source.resolution;
  return new Texture({
    source,
    frame: new Rectangle(frame.x / scale, frame.y / scale, frame.w / scale, frame.h / scale),
    orig: new Rectangle(0, 0, sourceSize.w / scale, sourceSize.h / scale),
    trim: new Rectangle(trim.x / scale, trim.y / scale, trim.w / scale, trim.h / scale),
  });
}
