import { readFileSync } from 'node:fs';
import { iconPicture } from './icons.ts';
import { kitPictures } from './kit.ts';
import type { Picture } from './lib/picture.ts';

const TABLE = 'art/named.json';

/** Pictures that code knows by a path of their own: `named.json` says which icon or kit skin each one shows. */
export function namedPictures(): Picture[] {
  const kit = new Map(kitPictures().map(picture => [picture.name, picture]));
  const table: Record<string, string> = JSON.parse(readFileSync(new URL('named.json', import.meta.url), 'utf8'));
  return Object.entries(table).map(([path, skin]) => {
    const feature = path.split('/')[1]!;
    if (skin.startsWith('icon/')) return iconPicture(path, feature, skin.slice('icon/'.length), [TABLE]);
    const picture = kit.get(skin);
    if (!picture) throw new Error(`${TABLE}: no skin "${skin}"`);
    return { ...picture, name: path };
  });
}
