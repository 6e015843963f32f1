/*
 * Guards two promises: an id keeps giving the same look, and suits of all six ranks draw without
 * holes in their SVG.
 */
import { expect, test } from 'vitest';
import { suitLook } from './looks.ts';
import { modelSvg } from './model.ts';
import { type PieceLook, pieceLook } from './pieces.ts';
import { talentLook } from './talents.ts';

/**
 * Leaves out `ribbon` and `rank`, so the snapshots don't notice a change in those.
 */
const brief = ({ slot, cut, palette, fabric, trim }: PieceLook) => `${slot} ${cut} ${palette} ${fabric} ${trim}`;

test('whoever is known keeps the same looks', () => {
  expect(brief(pieceLook('dress', 17))).toMatchInlineSnapshot(`"dress 3 11 tartan flowers"`);
  expect(brief(pieceLook('shoes', 17, { suit: 5 }))).toMatchInlineSnapshot(`"shoes 1 5 dots frill"`);
  // Rank 5 is the lowest that brings a scene. Palette 1 is odd, so the pale pieces get 11, and the
  // first ensemble gives the plain bottom its band.
  expect(suitLook(12, 5).pieces.map(brief)).toMatchInlineSnapshot(`
    [
      "hair 3 8 plain none",
      "makeup 4 1 plain none",
      "top 3 11 plain none",
      "bottom 0 11 plain band",
      "coat 6 1 plain none",
      "shoes 4 11 plain none",
      "accessory 4 1 plain none",
      "held 7 1 plain none",
      "scene 3 1 plain none",
    ]
  `);
  const { pieces, ...person } = talentLook(300001, { sex: 'f', trade: 'cook' });
  expect({ ...person, pieces: pieces.map(brief) }).toMatchInlineSnapshot(`
    {
      "face": {
        "eye": "#8a63d2",
        "mood": "smile",
        "shape": 0,
        "sticker": "none",
      },
      "palette": 0,
      "pieces": [
        "hair 7 9 plain none",
        "top 2 11 plain none",
        "bottom 2 0 plain none",
        "accessory 12 0 plain none",
      ],
      "sex": "f",
      "skin": 2,
      "tilt": 2,
    }
  `);
});

test('every suit can be drawn', () => {
  // Ids 0 to 31 run through the ranks: id 5 has rank 6, id 6 has rank 1 again. A missing value
  // shows up as a word in the SVG text, and the failed comparison prints the words found.
  const broken = Array.from(
    { length: 32 },
    (_, id) => modelSvg(suitLook(id, (id % 6) + 1)).match(/undefined|NaN/)?.[0],
  );
  expect(broken.filter(Boolean)).toEqual([]);
});
