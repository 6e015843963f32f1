import { insist } from '@/qj/util/insist';
import { Res } from './Res';
import { Glyphs } from './text/Glyphs';

const WEIGHT = '100 900';
const AGAIN_MS = 5000;

/** The game's typefaces: `hky` for the login screen, `hky-game` for the rest that the game writes, `hky-full` for all other characters. */
export class Fonts {
  /** Loads files as families; texts on screen are drawn again with them. */
  static async load(files: Record<string, string>) {
    const faces = Object.entries(files).map(([family, path]) =>
      insist(() => new FontFace(family, `url("${Res.url(path)}")`, { weight: WEIGHT }).load()),
    );
    for (const face of await Promise.all(faces)) document.fonts.add(face);
    Glyphs.renew();
  }

  /** What only players and the operator write: the browser loads a part of it when one of its characters is to be drawn. */
  static offer(...families: string[]) {
    for (const family of families) for (const name of Res.namesIn(`letters/${family}/`)) offerPart(family, name);
  }
}

function offerPart(family: string, name: string) {
  const unicodeRange = `U+${name.replace('.woff2', '')}`;
  const url = `url("${Res.url(`letters/${family}/${name}`)}")`;
  const face = new FontFace(`${family}-full`, url, { weight: WEIGHT, unicodeRange, display: 'swap' });
  document.fonts.add(face);
  const again = () => {
    document.fonts.delete(face);
    offerPart(family, name);
    Glyphs.renew();
  };
  face.loaded.then(Glyphs.renew, () => setTimeout(again, AGAIN_MS));
}
