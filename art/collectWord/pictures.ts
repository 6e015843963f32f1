import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import { WORD_CORNER, wordCorner } from '../scenery/gifts/wordCorner.ts';
import { TILE_FACE, WORD_COLORS, wordTile } from '../scenery/gifts/wordTiles.ts';
/** The outlines of the words, 120 units an em, as they stand in the game's own face. */
import letters from './letters.json' with { type: 'json' };

const TILE = [0, 0, 120, 126] as const;
const SIZE = 164;

/** A block with its word, as it lies in the bag. */
function wordBlock(word: string, color: string) {
  const scale = TILE_FACE.size / 120;
  const [x, y] = [TILE_FACE.x - 60 * scale, TILE_FACE.y + 46 * scale];
  const outline = letters[word as keyof typeof letters];
  const letter = `<path d="${outline}" fill="#5a3220" transform="translate(${x} ${y}) scale(${scale} ${-scale})"/>`;
  return drawing(wordTile(color) + letter, [-6, -4, 132, 132]);
}

/** The corner before the soup shop, the blocks, and the places that they leave. */
export const pictures = () => [
  single('ui/collectWord/corner.png', 1250, () => drawing(wordCorner(), WORD_CORNER)),
  ...WORD_COLORS.map((color, i) => skin(`collectWord/tile-${i}`, [120, 126], () => drawing(wordTile(color), TILE))),
  skin('collectWord/chosen', [132, 136], () =>
    drawing(
      '<rect x="3" y="3" width="126" height="130" rx="28" fill="none" stroke="#f7694a" stroke-width="7"/>',
      [0, 0, 132, 136],
    ),
  ),
  skin('collectWord/missing', [120, 126], () => drawing(wordTile('', 'missing'), TILE)),
  skin('collectWord/none', [120, 126], () =>
    drawing(wordTile('', 'missing').replace('#ffffff', '#b08a68').replace('#e6f4e8', '#cfae88'), TILE),
  ),
  ...table('ItemRef')
    .filter(({ icon }) => `${icon}`.startsWith('word/'))
    .map(({ refId, name }) =>
      single(`ui/item/word/${refId}.png`, SIZE, () =>
        wordBlock(`${name}`, WORD_COLORS[Number(refId) % WORD_COLORS.length]!),
      ),
    ),
];
