import { insist } from '@/qj/util/insist';
import { Res } from './Res';
import { Glyphs } from './text/Glyphs';

/** The game's typefaces: `hky` for the login screen, `hky-game` for the rest that the game writes, `hky-full` for all other characters. */
export class Fonts {
  /** Loads files as families; texts on screen are drawn again with them. */
  static async load(files: Record<string, string>) {
    const faces = Object.entries(files).map(([family, path]) =>
      insist(() => new FontFace(family, `url("${Res.url(path)}")`, { weight: '100 900' }).load()),
    );
    for (const face of await Promise.all(faces)) document.fonts.add(face);
    Glyphs.renew();
  }
}
