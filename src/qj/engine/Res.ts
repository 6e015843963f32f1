import { insist } from '@/qj/util/insist';
import { Atlas, loadPicture } from './Atlas';
import { type FileTags, hasFile, stamped } from './fileTags';
import { Texture } from './pixi';

/** A skin's place and its size in design pixels; `slice` is top, right, bottom, left. */
export interface Skin {
  atlas: string;
  w: number;
  h: number;
  slice?: [number, number, number, number];
}

interface Manifest {
  /** Their names with their versions. */
  atlases: Record<string, string>;
  skins: Record<string, Skin>;
  files: FileTags;
}

interface Held<T> {
  users: number;
  loading: Promise<T>;
  ready?: T;
}

const MANIFEST = 'res/manifest.json';
/** What nobody shows is kept for a while, so that going back and forth loads nothing. */
const SPARE_PIXELS = 8_000_000;
const SPARE_ATLASES = 6;
/** In design pixels. */
const WIDEST_SHRUNK = 750;

/** Pictures and data files. What a screen loads it gives back when it closes. */
export class Res {
  private static manifest: Manifest = { atlases: {}, skins: {}, files: {} };
  private static files: FileTags = {};
  private static atlases = new Map<string, Held<Atlas>>();
  private static pictures = new Map<string, Held<Texture>>();

  static async loadManifest() {
    const reply = await fetch(MANIFEST, { cache: 'no-cache' });
    Res.manifest = await reply.json();
    Res.files = { ...Res.manifest.files };
  }

  /** The names of all pictures that are loaded by themselves: thousands, of which the first screen shows none. */
  static async loadPictureNames() {
    Object.assign(Res.files, await Res.loadJson<FileTags>('names/pictures.json'));
  }

  /** Whether the files of another build lie there now. */
  static async isReplaced() {
    const reply = await fetch(MANIFEST, { cache: 'no-cache' });
    return reply.ok && (await reply.text()) !== JSON.stringify(Res.manifest);
  }

  /** The address of a file that the build has stamped with its version. */
  static url(path: string) {
    return stamped(Res.files, path);
  }

  /** The names of the files in a folder. */
  static namesIn(folder: string) {
    return Object.keys(Res.files[folder] ?? {});
  }

  static has(path: string) {
    return hasFile(Res.files, path);
  }

  static skin(name: string): Skin | undefined {
    return Res.manifest.skins[name];
  }

  static loadJson<T = unknown>(path: string): Promise<T> {
    return Res.insistOn(path, async () => {
      const reply = await fetch(Res.url(path));
      if (!reply.ok) throw new Error(`${path}: ${reply.status}`);
      return reply.json();
    });
  }

  /** A name that no build ever had is one missing file, and no sign that the game's files have changed. */
  private static insistOn<T>(path: string, load: () => Promise<T>) {
    return Res.has(path) ? insist(load) : load();
  }

  static async loadAtlases(names: readonly string[]) {
    await Promise.all(names.map(name => Res.hold(Res.atlases, name, () => insist(() => Res.loadAtlas(name)))));
  }

  private static loadAtlas(name: string) {
    const { atlases, skins } = Res.manifest;
    const own = Object.values(skins).filter(skin => skin.atlas === name);
    // Smaller copies would blur the stretched parts of sliced skins, and are wasted on scenery that fills the stage.
    const shrinks = own.every(({ slice, w }) => !slice && w <= WIDEST_SHRUNK);
    return Atlas.load(atlases[name]!, shrinks);
  }

  static releaseAtlases(names: readonly string[]) {
    for (const name of names)
      Res.release(
        Res.atlases,
        name,
        SPARE_ATLASES,
        () => 1,
        atlas => atlas.destroy(),
      );
  }

  /** The picture of a skin, if its atlas or file is here. */
  static texture(skin: string): Texture | undefined {
    if (skin === 'white') return Texture.WHITE;
    const known = Res.manifest.skins[skin];
    return known ? Res.atlases.get(known.atlas)?.ready?.texture(skin) : Res.pictures.get(skin)?.ready;
  }

  /** The picture of a skin, if it is here; then it stays until `releaseSkin`. */
  static takeSkin(skin: string) {
    const texture = Res.texture(skin);
    const known = Res.manifest.skins[skin];
    const held = known ? Res.atlases.get(known.atlas) : Res.pictures.get(skin);
    if (texture && held) held.users++;
    return texture;
  }

  /** Loads what a skin needs and holds it until `releaseSkin`. */
  static async loadSkin(skin: string): Promise<Texture | undefined> {
    const known = Res.manifest.skins[skin];
    if (known) await Res.loadAtlases([known.atlas]);
    else await Res.hold(Res.pictures, skin, () => Res.loadSingle(skin));
    return Res.texture(skin);
  }

  private static loadSingle(skin: string) {
    return Res.insistOn(skin, () => loadPicture(Res.url(skin)));
  }

  static releaseSkin(skin: string) {
    const known = Res.manifest.skins[skin];
    if (known) return Res.releaseAtlases([known.atlas]);
    Res.release(Res.pictures, skin, SPARE_PIXELS, pixelsOf, texture => texture.destroy(true));
  }

  private static async hold<T>(all: Map<string, Held<T>>, name: string, load: () => Promise<T>) {
    let held = all.get(name);
    if (!held) {
      held = { users: 0, loading: load() };
      all.set(name, held);
    }
    held.users++;
    try {
      held.ready = await held.loading;
    } catch (fault) {
      // The next one who needs it tries again.
      if (all.get(name) === held) all.delete(name);
      throw fault;
    }
  }

  /** What nobody uses any more stays, the last ones first, as long as there is room. */
  private static release<T>(
    all: Map<string, Held<T>>,
    name: string,
    room: number,
    sizeOf: (one: T) => number,
    end: (one: T) => void,
  ) {
    const held = all.get(name);
    if (!held || --held.users > 0) return;
    // Put last among the spare ones.
    all.delete(name);
    all.set(name, held);
    let left = room;
    for (const [spare, { users, ready, loading }] of [...all].reverse()) {
      if (users) continue;
      left -= ready ? sizeOf(ready) : 0;
      if (left >= 0) continue;
      all.delete(spare);
      loading.then(end).catch(() => {});
    }
  }
}

const pixelsOf = ({ source }: Texture) => source.pixelWidth * source.pixelHeight;
