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

/** What the page has decided and begun before this code was there. */
interface Page {
  /** Screens with few pixels have smaller atlases, in a folder of their own. */
  atlasFolder?: string;
  early?: Record<string, Promise<unknown>>;
}

const { atlasFolder = 'res/atlas/', early = {} } = globalThis as Page;

async function load<T>(url: string, read: (file: Blob) => Promise<T>) {
  const started = await early[url]?.catch(() => null);
  delete early[url];
  return (started as T | null) ?? read(await loadFile(url));
}

/** Decodes a picture beside the main thread. */
const loadBitmap = (url: string) => load(url, file => createImageBitmap(file));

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
  static async load(name: string, shrinks: boolean) {
    const picture = `${atlasFolder}${name}.webp`;
    const [sheet, bitmap] = await Promise.all([
      load(`${atlasFolder}${name}.json`, async file => JSON.parse(await file.text()) as Sheet),
      loadBitmap(picture),
    ]);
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
