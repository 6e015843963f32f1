/*
 * Checks when `Res` destroys an atlas that nobody uses, and how it fails on names it does not
 * know. `fetch` and `Atlas.load` are replaced, so nothing is really loaded; `Res` is static, so
 * the second test still has the manifest of the first.
 */
import { expect, test, vi } from 'vitest';
import { trouble } from '@/qj/util/insist';
import { Atlas } from './Atlas';
import { Image } from './Image';
import { Texture } from './pixi';
import { Res } from './Res';

test('a picture on screen keeps its atlas, though the screen that loaded it is closed', async () => {
  const names = Array.from({ length: 20 }, (_, i) => `a${i}`);
  const manifest = {
    atlases: Object.fromEntries(names.map(name => [name, name])),
    skins: { shop: { atlas: 'a0', w: 9, h: 9 } },
    files: {},
  };
  vi.stubGlobal('fetch', async () => ({ json: async () => manifest }));
  await Res.loadManifest();
  const thrownAway: string[] = [];
  vi.spyOn(Atlas, 'load').mockImplementation(
    async name => ({ texture: () => new Texture(), destroy: () => thrownAway.push(name) }) as Partial<Atlas> as Atlas,
  );
  const visit = async (name: string) => {
    await Res.loadAtlases([name]);
    Res.releaseAtlases([name]);
  };
  await visit('a0');
  const image = Object.assign(new Image(), { skin: 'shop' });
  // Nineteen more atlases overflow the six spare places: `a1` goes when `a7` is released, while
  // `a0` is skipped as long as the image counts as its user.
  for (const name of names.slice(1)) await visit(name);
  expect(thrownAway).toContain('a1');
  expect(thrownAway).not.toContain('a0');
  image.destroy();
  for (const name of names.slice(1)) await visit(name);
  expect(thrownAway).toContain('a0');
});

test('a file that no build has is missing by itself, and does not end the game', async () => {
  const tell = vi.fn();
  trouble.tell = tell;
  vi.stubGlobal('location', { pathname: '/' });
  vi.stubGlobal('fetch', async () => ({ ok: true }));
  await expect(Res.loadSkin('ui/nobody.png')).rejects.toThrow();
  await expect(Res.loadJson('ref/nothing.json')).rejects.toThrow();
  // Unknown names bypass `insist`, so nothing is reported.
  expect(tell).not.toHaveBeenCalled();
  trouble.tell = undefined;
});
