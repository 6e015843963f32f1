import { ball, box, down, drawing, glow, line, oval, shape, times } from '../lib/paint.ts';

/** How a game has ended: a sunburst for who has won, a quiet evening for who has not. */
export function outcome(isWon: boolean) {
  const light = isWon ? '#fff0a0' : '#b9b4f0';
  const rays = times(
    18,
    i => `<path d="M0 0L-26 -300H26Z" fill="${light}" opacity="${isWon ? 0.3 : 0.12}" transform="rotate(${i * 20})"/>`,
  );
  const sparks = times(isWon ? 26 : 12, i => {
    const angle = i * 2.4;
    const far = 130 + ((i * 37) % 110);
    const size = 0.5 + ((i * 13) % 10) / 12;
    const color = isWon ? ['#ffcf5e', '#ff8fae', '#7fd4f0', '#fffbe0'][i % 4]! : '#e6e2ff';
    return `<path d="M0 -14L3 -3L14 0L3 3L0 14L-3 3L-14 0L-3 -3Z" fill="${color}" transform="translate(${Math.cos(angle) * far * 1.9} ${Math.sin(angle) * far * 0.72}) scale(${size})"/>`;
  });
  return drawing(
    `<g transform="scale(1 .62)">${rays}${oval(0, 0, 420, 300, glow(light))}</g>${sparks}`,
    [-500, -200, 1000, 400],
  );
}

/** An open playing card without its sign, 118 x 164. */
export const cardFace = () =>
  drawing(
    [
      box(2, 7, 114, 157, '#4a1f48', 15, 0.3),
      box(1, 1, 116, 158, down('#fffdf6', '#ffeed2'), 15),
      `<rect x="7" y="7" width="104" height="146" rx="10" fill="none" stroke="#f0c890" stroke-width="2.4"/>`,
    ].join(''),
    [0, 0, 118, 164],
  );

const RED = down('#ff8a7a', '#e8454f');
const BLACK = down('#6a5c9c', '#352a5c');
const SHAPES = {
  diamond: shape('M0 -21Q7 -8 17 0Q7 8 0 21Q-7 8 -17 0Q-7 -8 0 -21Z', RED),
  heart: shape('M0 19C-30 -3 -20 -21 -8 -19Q-2 -18 0 -10Q2 -18 8 -19C20 -21 30 -3 0 19Z', RED),
  club:
    [
      [0, -10],
      [-10, 4],
      [10, 4],
    ]
      .map(([x, y]) => oval(x!, y!, 9.6, 9.6, BLACK))
      .join('') + shape('M-3 0H3Q4 14 9 20H-9Q-4 14 -3 0Z', BLACK),
  spade: shape(
    'M0 -21C6 -10 21 -4 19 7C17 16 6 15 3 8Q4 16 9 20H-9Q-4 16 -3 8C-6 15 -17 16 -19 7C-21 -4 -6 -10 0 -21Z',
    BLACK,
  ),
};

/** The suits by the names that the wire has for them, 48 x 48. */
export const suits = Object.entries(SHAPES).map(
  ([name, art]) => [name, () => drawing(art, [-24, -24, 48, 48])] as const,
);

/** A dot of brass. */
export const brassDot = () =>
  drawing(
    oval(1, 4, 10, 9, '#2f3a4a', 0.35) +
      oval(0, 0, 10, 10, ball('#fffbe0', '#ffd678', '#c98a3c')) +
      line('M-5 -3Q-3 -7 1 -7', '#ffffff', 2.4, 0.9),
    [-12, -12, 24, 26],
  );

/** Around the cell of the last move. */
export const lastMove = () =>
  drawing(
    '<rect x="3" y="3" width="66" height="66" rx="11" fill="none" stroke="#ffbf3c" stroke-width="5"/>',
    [0, 0, 72, 72],
  );

/** Right colour and place, and right colour elsewhere. */
export const tick = () => drawing(line('M6 17L13 24L27 8', '#1ea009', 6), [0, 0, 32, 32]);
export const half = () =>
  drawing(
    `<circle cx="16" cy="16" r="11" fill="#fff3d0" stroke="#e8952c" stroke-width="4"/><path d="M16 5A11 11 0 0 0 16 27Z" fill="#e8952c"/>`,
    [0, 0, 32, 32],
  );
