/*
 * Paints the garden in which pets and eggs are shown, as one large SVG scene. `petGarden` lays the
 * layers from the sky down to the foreground and calls a helper for each larger object. Its flag
 * chooses what lies in front: one enlarged nest for hatching, or the cushion together with the
 * small nest. `nestEdge` is a drawing of its own, so that eggs can be set between the nest and its
 * front rim.
 */
import {
  across,
  ball,
  box,
  dice,
  down,
  drawing,
  glow,
  line,
  lit,
  oval,
  put,
  round,
  shade,
  shape,
  times,
} from '../../lib/paint.ts';
import { bush, cloud, tree } from '../tale/things.ts';

// The pet garden 灵宠园: the chosen pet sits on the cushion, eggs lie in the nest.

/** Where the big pet's ground is, and where the three eggs stand. */
const CUSHION = { x: 340, y: 690 };
const NEST = { x: 622, y: 742, eggs: [-52, 0, 52] };
/** Where eggs are hatched, a large nest takes the place of the cushion. */
const HATCHERY = { x: 375, y: 716, scale: 1.9 };

/**
 * Pickets stand 38 apart from x -130, the last at 858, and every second one is 6 taller. The two
 * rails come afterwards and run across them.
 */
const fence = () =>
  times(27, i =>
    shape(`M${-130 + i * 38} 560V${476 - (i % 2) * 6}q14 -20 28 0V560Z`, across('#ffffff', '#fff0dc', '#e8c8b4')),
  ) +
  box(-130, 500, 1010, 13, '#fff6e6', 5) +
  box(-130, 536, 1010, 13, '#f3dcc4', 5);

/** A little house with a heart over its door. */
const kennel = (wall: string, roof: string) =>
  [
    oval(8, 2, 108, 18, '#5a2350', 0.22),
    shape('M-78 0V-96L0 -150L78 -96V0Z', across(lit(wall, 0.4), wall, shade(wall, 0.16))),
    times(5, i => line(`M-76 ${-16 - i * 19}H76`, shade(wall, 0.2), 2.4, 0.4)),
    shape('M-40 0V-44Q-40 -82 0 -82Q40 -82 40 -44V0Z', down('#7a4a55', '#a8685a')),
    shape('M-106 -80L0 -172L106 -80L92 -62L0 -140L-92 -62Z', down(lit(roof, 0.3), shade(roof, 0.08))),
    shape(
      'M0 -92C-18 -104 -22 -116 -12 -121C-5 -123 0 -117 0 -114C0 -117 5 -123 12 -121C22 -116 18 -104 0 -92Z',
      '#ff8fa6',
    ),
    line('M-98 -80L0 -164', '#fff6e6', 4, 0.55),
  ].join('');

/** Rope, platforms and a ball to play with. */
const climbingTree = () =>
  [
    oval(6, 2, 92, 16, '#5a2350', 0.22),
    box(-86, -18, 172, 20, down('#ffd9c0', '#e89a86'), 10),
    box(-14, -290, 28, 276, across('#f3d0a0', '#d9a06a', '#a86a50'), 8),
    times(20, i => line(`M-14 ${-30 - i * 13}q14 8 28 0`, '#b87a54', 3, 0.5)),
    box(-76, -146, 104, 18, down('#ffd9c0', '#e89a86'), 9),
    box(-20, -234, 112, 18, down('#d8c8fa', '#a98be8'), 9),
    oval(4, -300, 66, 15, '#5fb8a8') +
      shape('M-62 -302Q4 -274 70 -302Q66 -336 4 -336Q-58 -336 -62 -302Z', down('#a8e8d4', '#6fc8b4')),
    line('M74 -216V-176', '#d9a06a', 3) + oval(74, -164, 13, 13, ball('#fff0b8', '#ffc04a', '#e0803a')),
  ].join('');

/**
 * Builds the nest around 0, 0 and lets `put` move and scale it, so one drawing serves both the
 * small nest and the hatchery, where 1.9 widens the base from 138 to about 262 on each side.
 */
const straw = (x: number, y: number, scale = 1) => {
  // Both layers of stalks draw from this one source, so the second continues where the first
  // stopped. Changing the first count also shifts the numbers used by the second.
  const next = dice(4);
  // `dy` lowers a whole layer and `tone` colours it; the darker layer is called first and lies
  // underneath.
  const stalks = (count: number, dy: number, tone: string) =>
    times(count, () => {
      // With `next` between 0 and 1, a stalk starts between -105 and 105 and up to 26 below `dy`.
      // The order of the calls matters, as each one uses up a number.
      const [sx, sy] = [(next() - 0.5) * 210, dy + next() * 26];
      return line(
        `M${round(sx)} ${round(sy)}q${round(14 + next() * 20)} ${round(-9 + next() * 18)} ${round(44 + next() * 22)} ${round(next() * 10 - 5)}`,
        tone,
        5,
      );
    });
  return put(
    x,
    y,
    scale,
    oval(6, 16, 150, 30, '#5a2350', 0.24) +
      oval(0, 0, 138, 38, down('#f6cf82', '#c98a4a')) +
      oval(0, -8, 112, 22, '#9a5f42') +
      stalks(34, -6, '#e8b062') +
      stalks(26, 0, '#ffdf98'),
  );
};

/** The nest's front edge, to lay over the eggs. */
export const nestEdge = () => {
  // A source of its own, so the rim does not depend on how many numbers the nest has used.
  const next = dice(14);
  // The crescent spans -140 to 140. Stalks start between -136 and 94 and run 46 to the right, so
  // with `next` below 1 they stop at the right end, 140. Every third stalk has the darker tone.
  const art =
    shape('M-140 -8Q-130 34 0 38Q130 34 140 -8Q70 14 0 14Q-70 14 -140 -8Z', down('#f6cf82', '#c07f46')) +
    times(44, i =>
      line(
        `M${round(-136 + next() * 230)} ${round(4 + next() * 22)}q22 ${round(next() * 12 - 4)} 46 ${round(next() * 8 - 4)}`,
        i % 3 ? '#ffdf98' : '#d99a52',
        5,
      ),
    );
  // The frame leaves 20 free on either side of the rim.
  return drawing(art, [-160, -40, 320, 90]);
};

/** The cushion of the chosen one. */
const cushion = () =>
  [
    oval(CUSHION.x + 8, CUSHION.y + 26, 224, 44, '#4a6a3a', 0.26),
    shape(
      `M${CUSHION.x - 214} ${CUSHION.y - 4}Q${CUSHION.x - 224} ${CUSHION.y + 48} ${CUSHION.x} ${CUSHION.y + 54}Q${CUSHION.x + 224} ${CUSHION.y + 48} ${CUSHION.x + 214} ${CUSHION.y - 4}Z`,
      down('#ff9aa8', '#d9587a'),
    ),
    oval(CUSHION.x, CUSHION.y - 4, 214, 46, down('#ffd6dc', '#ffa8b8')),
    oval(CUSHION.x, CUSHION.y - 8, 170, 32, '#ffe8ea', 0.8),
    times(13, i => oval(CUSHION.x - 198 + i * 33, CUSHION.y + 22 + Math.sin((i / 12) * Math.PI) * 22, 7, 7, '#ffe08a')),
  ].join('');

export function petGarden(isHatchery = false) {
  // Grass and flowers share this source in the order they are painted; an extra call in the grass
  // moves all the flowers.
  const next = dice(17);
  // Fifteen flags in five repeating colours, 60 apart from x -40 to 800.
  const flags = times(15, i => {
    const x = -40 + i * 60;
    // The half sine wave makes the flags follow the sagging cord: the middle flag hangs at 196 +
    // 54 = 250, and the cord's curve passes y 254 there.
    const y = 196 + Math.sin((i / 14) * Math.PI) * 54;
    return shape(`M${x} ${round(y)}h40l-20 42Z`, ['#f7694a', '#ffc93c', '#57c069', '#5fb8f0', '#f28aa8'][i % 5]!);
  });
  // Painted from far to near, so anything added late in the list lies in front. The upper sky is
  // 401 high from -400 and so overlaps the next box by 1, which prevents a gap, and it has the
  // colour the gradient starts with. The meadow covers the foot of the fence. Each flower is one
  // petal repeated five times at steps of 72 degrees, a full circle. Cushion and nests come last,
  // over grass and flowers, and the hatchery's x 375 is the middle of the frame.
  return drawing(
    [
      box(-125, -400, 1000, 401, '#7fd0f4'),
      box(-125, 0, 1000, 580, down('#7fd0f4', '#cdeff8', '#fff3d6')),
      oval(150, 170, 280, 260, glow('#fff6c4')),
      put(190, 250, 1, cloud()) + put(590, 330, 0.9, cloud()),
      shape('M-125 430Q60 300 250 410Q430 300 620 400Q760 330 875 400V600H-125Z', down('#b4e4b0', '#cdeca0')),
      put(90, 500, 1.2, tree('#ffb0c4', '#fff0f4')) +
        put(520, 500, 1, tree('#8fd07c')) +
        put(690, 512, 1.3, tree('#a9dc78')),
      line('M-60 196Q375 312 820 196', '#fffaf0', 4) + flags,
      fence(),
      box(-125, 556, 1000, 800, down('#c4ea90', '#98d474', '#86c768')),
      times(46, () => oval(next() * 750, 580 + next() * 330, 16 + next() * 18, 3 + next() * 3, '#b4e286', 0.75)),
      put(104, 640, 0.98, kennel('#ffe0b4', '#f7794a')),
      put(650, 620, 0.84, climbingTree()),
      put(236, 604, 0.6, bush('#6cc765', '#ff9db0')) + put(480, 600, 0.66, bush('#79c95f', '#ffe27a')),
      times(30, i =>
        put(
          next() * 750,
          660 + next() * 220,
          0.5 + next() * 0.4,
          times(
            5,
            k =>
              `<ellipse cy="-8" rx="6" ry="8" transform="rotate(${k * 72})" fill="${['#ffffff', '#ffc0d4', '#ffe27a'][i % 3]}"/>`,
          ) + oval(0, 0, 4.5, 4.5, '#ffb93c'),
        ),
      ),
      isHatchery ? straw(HATCHERY.x, HATCHERY.y, HATCHERY.scale) : cushion() + straw(NEST.x, NEST.y),
    ].join(''),
    [-125, -400, 1000, 1320],
  );
}
