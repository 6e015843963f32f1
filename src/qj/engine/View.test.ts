import { expect, test } from 'vitest';
import { atlasesOf, picturesOf, View } from './View';

test('a screen waits for the pictures of its rows, however deep they lie', () => {
  class Star extends View {
    static override readonly atlases = ['stars'];
  }
  class Card extends View {
    static override readonly atlases = ['cards'];
    static override runtimes = () => ({ Star, Card });
  }
  class Screen extends View {
    static override readonly atlases = ['screen'];
    static override runtimes = () => ({ Card, Array });
  }
  expect([...atlasesOf(Screen)]).toEqual(['screen', 'cards', 'stars']);
});

test('a screen waits for the scenery that its layout names', () => {
  const scenery = { type: 'Image', props: { skin: 'ui/arena/pond.png' } };
  const box = { type: 'Box', child: [{ type: 'Image', props: { skin: 'plate' } }, scenery] };
  expect(picturesOf({ type: 'Scene', child: [box] })).toEqual(['ui/arena/pond.png']);
});
