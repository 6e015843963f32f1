/*
 * Gathers the pictures of the feature folders, the icons and the letters into one catalogue.
 * Feature modules are looked up on disk and imported at run time, so a folder joins as soon as it
 * has a `pictures.ts` that exports `pictures`. Pictures with an `atlas` are first grouped by its
 * name and become sheets, while those with a `path` are files already.
 */
import { existsSync, readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { letterFiles } from './fonts.ts';
import { iconPictures, itemIcons } from './icons.ts';
import { atlasPictures } from './lib/atlas.ts';
import type { Picture, SinglePicture, SkinPicture } from './lib/picture.ts';
import type { Wants } from './lib/scan.ts';
import { together } from './lib/together.ts';

const ART = import.meta.dirname;

/** What the features draw, each in a `pictures.ts` of its own folder, and the icons that the game names. `files` hold them. */
export async function allPictures(wants: Wants) {
  const modules = readdirSync(ART)
    .map(feature => `${ART}/${feature}/pictures.ts`)
    .filter(file => existsSync(file));
  const lists = await together(
    modules.map(async (file): Promise<Picture[]> => (await import(pathToFileURL(file).href)).pictures()),
  );
  const pictures = [...lists.flat(), ...iconPictures(wants), ...itemIcons(wants)];
  const singles = pictures.filter((picture): picture is SinglePicture => 'path' in picture);
  const skins = pictures.filter((picture): picture is SkinPicture => 'atlas' in picture);
  const files = [...atlasesOf(skins), ...singles, ...letterFiles()];
  // Where two pictures share a path, the later one stays: letters win over singles, and singles
  // over atlases.
  return { skins, files: new Map(files.map(picture => [picture.path, picture])) };
}

function atlasesOf(skins: SkinPicture[]) {
  const atlases = new Map<string, SkinPicture[]>();
  for (const skin of skins) atlases.set(skin.atlas, [...(atlases.get(skin.atlas) ?? []), skin]);
  return [...atlases].flatMap(([name, members]) => atlasPictures(name, members));
}
