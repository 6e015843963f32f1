import { iconPicture } from './icons.ts';
import type { SkinPicture } from './lib/picture.ts';
import { pictures as kitPictures } from './skins/pictures.ts';

/** Pictures that code knows by a path of their own, and the icon or kit skin that each one shows. */
export function aliases(paths: Record<string, string>): SkinPicture[] {
  const kit = new Map(kitPictures().map(picture => [picture.name, picture]));
  return Object.entries(paths).map(([path, skin]) => {
    const feature = path.split('/')[1]!;
    if (skin.startsWith('icon/')) return iconPicture(path, feature, skin.slice('icon/'.length), [path]);
    const picture = kit.get(skin);
    if (!picture) throw new Error(`${path}: no skin "${skin}"`);
    return { ...picture, name: path };
  });
}
