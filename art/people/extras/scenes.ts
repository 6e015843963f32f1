/*
 * Builds the scenery behind a model as SVG strings returned under the key scene. A scene places
 * its shapes straight in the drawing's coordinates, with the ground near y 900, and takes most of
 * its colours from the job's cloth. The ring, the moon and the balloons begin with the ellipse
 * from floor, so the rest is painted over it; the clouds form their own ground instead.
 */
import type { Piece } from '../clothes/sewing.ts';
import { light } from '../colors.ts';
import { bones } from '../curves.ts';
import { blossom, place, star } from '../ornaments.ts';

const floor = (color: string) =>
  `<ellipse cx="10" cy="916" rx="170" ry="24" fill="${light(color, 0.45)}" opacity=".75"/>`;

/** Scenery behind the model. */
export const SCENES: Piece[] = [
  {
    name: 'flower ring',
    draw: ({ pen, cloth }) => {
      const colors = [cloth.base, cloth.accent, cloth.second];
      const flowers = Array.from({ length: 26 }, (_, i) => {
        // 6.283 is a full turn in radians. Sine gives x and cosine gives y, so flower 0 sits near
        // the bottom, at about 26,691, and the next ones climb the right side.
        const angle = (i / 26) * 6.283 + 0.1;
        const [x, y] = [262 * Math.sin(angle), 430 + 262 * Math.cos(angle)];
        // Size and colour share one remainder, so a colour keeps its size: base 0.9, accent 1.25,
        // second 1.6.
        return blossom(pen, x, y, 0.9 + (i % 3) * 0.35, colors[i % 3]!);
      });
      const ring = '<circle cx="0" cy="430" r="262" fill="none" stroke="#9ed3a4" stroke-width="9"/>';
      return { scene: floor(cloth.base) + ring + flowers.join('') };
    },
  },
  {
    name: 'moon and stars',
    draw: ({ pen, cloth }) => {
      const moon =
        'M90,130C-110,110 -250,290 -210,500C-170,690 60,760 200,620C60,650 -80,570 -100,420C-116,290 -30,180 90,130Z';
      // The triples are read as bones, but their third number serves as the star's size.
      const stars = bones('190,120,2 232,260,1.2 -220,130,1.5 244,470,1.7 -236,720,1.3 140,40,1').map(([x, y, size]) =>
        star(x, y, size, light(cloth.accent, 0.4)),
      );
      return { scene: floor(cloth.base) + pen.soft(moon, '#ffe08a', { depth: 18 }) + stars.join('') };
    },
  },
  {
    name: 'balloons',
    draw: ({ pen, cloth: { base, accent } }) => {
      const balloons: [x: number, y: number, color: string][] = [
        [-200, 200, base],
        [-236, 330, accent],
        [-170, 90, light(accent, 0.5)],
        [206, 190, accent],
        [170, 70, base],
        [240, 320, light(base, 0.4)],
      ];
      const art = balloons.map(([x, y, color]) => {
        const outline = `M${x},${y + 54}C${x - 50},${y + 22} ${x - 50},${y - 52} ${x},${y - 54}C${x + 50},${y - 52} ${x + 50},${y + 22} ${x},${y + 54}Z`;
        // The balloon at -200,200 gets a string from y 252 down to -120,900; the factor 0.6 draws
        // the strings together at the ground. It starts 2 units inside the balloon, which is
        // painted over it.
        const string = pen.stroke(`M${x},${y + 52}Q${x * 0.9},${y + 300} ${x * 0.6},900`, '#fff', 2, 0.9);
        return string + pen.soft(outline, color, { depth: 12 });
      });
      return { scene: floor(base) + art.join('') };
    },
  },
  {
    name: 'soft clouds',
    draw: ({ pen, cloth }) => {
      const outline =
        'M-84,28C-128,30 -128,-18 -86,-18C-88,-60 -30,-70 -12,-40C10,-76 72,-58 68,-18C112,-24 122,26 82,28C60,38 -60,38 -84,28Z';
      const clouds = bones('0,892,1.3 -170,850,0.85 180,862,0.95 -190,250,0.6 200,160,0.7').map(([x, y, scale]) =>
        place(x, y, pen.soft(outline, light(cloth.base, 0.72), { depth: 10, dark: 0.25 }), { scale }),
      );
      return { scene: clouds.join('') };
    },
  },
];
