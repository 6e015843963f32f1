/*
 * Replaces glyph lookup so that each character has its own page, then checks which textures a
 * label's rectangles still hold.
 */
import { expect, test, vi } from 'vitest';
import { Label } from '../Label';
import { Texture } from '../pixi';
import type { Glyph } from './GlyphBook';
import { Glyphs } from './Glyphs';

test('a text that became shorter lets go of the pages of its old letters', () => {
  const pages = new Map(['旧', '新'].map(char => [char, new Texture()]));
  vi.spyOn(Glyphs, 'get').mockImplementation(char => ({ page: { texture: pages.get(char) } }) as Glyph);
  const label = new Label();
  const drawnFrom = (text: string) => {
    label.text = text;
    label.prepare();
    return label.quads.map(({ texture }) => texture);
  };
  expect(drawnFrom('旧新')).toContain(pages.get('旧'));
  expect(drawnFrom('新')).not.toContain(pages.get('旧'));
  // No layer is left to borrow a texture from, so `Brush.finish` falls back to `Texture.EMPTY`.
  expect(drawnFrom('')).not.toContain(pages.get('新'));
});
