/*
 * Paints a shop's window on the wall together with the scene behind it. A Window holds one outline
 * and two Layers, and windowArt puts them together: the frame is stroked along the outline, the
 * view is cut to it, and what is inside lies uncut on top. The views share a field from 170 to 340
 * across and 60 to 220 up, which their sky or backdrop fills. A glass has to stay within that
 * field, or the frame's fill would show through the gap.
 */
import { tint } from '../city/tint.ts';
import { line, oval, put, shape, times, turned } from '../lib/paint.ts';
import { band, blossom, type Colors, circle, dot, edged, type Layer, LEAVES, leaf } from './surface.ts';

// The window of each shop, on the right wall, and what goes on behind it.

export interface Window {
  /** Outline of what one sees through; the room's light on the floor has it too. */
  glass: string;
  /** Wider than the glass on all sides. */
  frame: number;
  /**
   * Cut to the glass, so it may overrun the outline but has to fill it.
   */
  view: Layer;
  /** Bars, curtains, and what stands on the sill. */
  inside: Layer;
}

/**
 * `id` names the clip path and has to be unique on the page, since the view finds its outline by
 * it. The view must follow the frame, whose fill and inner half it covers. The inside comes last,
 * so that curtains and sill can reach over the frame.
 */
export function windowArt({ glass, frame, view, inside }: Window, colors: Colors, id: string) {
  // A stroke lies half inside and half outside the outline. With a frame of 7 the dark stroke is
  // 14 wide and shows 7 around the glass, and the light one covers the inner 3.5 of these.
  const edge = (width: number, color: string) => edged(glass, color, color, width);
  const glint = line('M196,-100L262,-200M212,-92L284,-200', '#fff', 7, 0.28);
  return [
    `<clipPath id="${id}"><path d="${glass}"/></clipPath>`,
    edge(frame * 2, tint(colors.wood, -0.1)),
    edge(frame, tint(colors.wood, 0.3)),
    `<g clip-path="url(#${id})">${view(colors)}${glint}</g>`,
    inside(colors),
  ].join('');
}

const sky = (top: string, low: string) => band(170, 60, 170, 160, top) + band(170, 60, 170, 74, low);

/**
 * `z` is the middle of the hill, not its foot. The river's hill at 100 is 44 * 0.45 = 19.8 high
 * from there, so about 12 of it rise above the water at 108.
 */
const hill = (x: number, z: number, width: number, color: string) => oval(x, -z, width, width * 0.45, color);

/**
 * Opacity belongs to the group, so the overlaps of the three shapes don't show.
 */
const cloud = (x: number, z: number) =>
  `<g fill="#fff" opacity=".85"><ellipse cx="${x}" cy="${-z}" rx="15" ry="5"/><circle cx="${x - 4}" cy="${-z - 4}" r="6"/><circle cx="${x + 5}" cy="${-z - 3}" r="4.5"/></g>`;

/**
 * `z` is the height of the eaves, and walls go down to 60, the lower edge of the view. For 126 the
 * wall is 66 high and the ridge is at 139.
 */
const house = (x: number, z: number, width: number, wall: string, roof: string) =>
  band(x, 60, width, z - 60, wall) +
  shape(`M${x - 4},-${z}l${width / 2 + 4},-13l${width / 2 + 4},13Z`, roof) +
  band(x + width / 2 - 3, z - 14, 6, 8, '#FFF3C8', 1);

/** The boat that brings the fish. */
const river: Layer = () =>
  sky('#A6E0F4', '#DDF4F2') +
  cloud(228, 158) +
  shape('M190,-112Q216,-166 238,-128Q262,-176 284,-124Q300,-142 316,-112Z', '#9FD3C4') +
  hill(204, 100, 44, '#8CCB9A') +
  band(170, 60, 170, 48, '#7CC7E4') +
  line('M206,-92h16M272,-98h20M228,-84h12', '#D9F3FA', 3) +
  shape('M228,-104h62q-6,14 -16,14h-30q-10,0 -16,-14Z', '#8A5236') +
  shape('M242,-104q0,-18 16,-18t16,18Z', '#E9B76C') +
  line('M250,-105v-13M258,-105v-16M266,-105v-13', '#C08A45', 2);

const street: Layer = () =>
  sky('#A6E0F4', '#DDF4F8') +
  cloud(282, 168) +
  house(194, 126, 40, '#F9E0C0', '#F0A08C') +
  house(272, 116, 40, '#DCEBF4', '#94BDE0');

const garden: Layer = ({ trim }) =>
  sky('#B5E6F2', '#E2F6E4') +
  hill(200, 96, 50, '#A6DB9A') +
  hill(296, 92, 56, '#8CCB83') +
  band(238, 84, 9, 44, '#A9764C') +
  dot(242, -138, 24, '#6FBE72') +
  dot(228, -128, 15, '#7FCB7C') +
  dot(259, -130, 16, '#7FCB7C') +
  times(9, i => dot(190 + i * 14, -92 - ((i * 5) % 11), 4, i % 2 ? trim : '#FFD86B'));

const evening: Layer = () =>
  sky('#F9C9C4', '#FFE7C2') +
  dot(262, -148, 15, '#FFF8DE') +
  house(208, 112, 40, '#CDB2DB', '#A98BC6') +
  house(254, 100, 44, '#D9BEE2', '#B797CF');

const bamboo: Layer = () => {
  const stalk = (x: number, color: string) =>
    band(x, 60, 7, 150, color) + times(5, i => band(x - 1, 88 + i * 24, 9, 2.5, tint(color, 0.35)));
  // Takes the place of the imported leaf within this view. It grows to the right from its stem, so
  // turns near 180 point to the left of a stalk.
  const leaf = (x: number, z: number, turn: number) =>
    put(x, -z, 1, turned(turn, shape('M0 0Q14 -7 28 0Q14 5 0 0Z', '#5FAE68')));
  return (
    sky('#D8EFE6', '#EEF8EA') +
    [
      [196, '#A5D69C'],
      [222, '#78BE78'],
      [262, '#8CCB88'],
      [292, '#6FB874'],
    ]
      .map(([x, color]) => stalk(Number(x), String(color)))
      .join('') +
    [
      [229, 160, -20],
      [229, 158, 24],
      [230, 132, 12],
      [262, 150, 168],
      [262, 148, 200],
      [298, 140, 160],
      [298, 164, 190],
      [299, 150, 10],
    ]
      .map(([x, z, turn]) => leaf(x!, z!, turn!))
      .join('')
  );
};

/** The sun isn't quite awake. */
const sunrise: Layer = () =>
  sky('#FFD9A8', '#FFEFC9') +
  dot(252, -134, 44, '#FFE6A6') +
  dot(252, -134, 31, '#FFBE45') +
  line('M236,-140q5,5 10,0M258,-140q5,5 10,0', '#A85A22', 3) +
  oval(252, -126, 4, 5.5, '#A85A22') +
  dot(235, -130, 4.5, '#FF9A5A') +
  dot(269, -130, 4.5, '#FF9A5A') +
  [
    [184, 106],
    [224, 96],
    [256, 102],
    [290, 94],
  ]
    .map(([x, z], i) => house(x!, z!, 34, i % 2 ? '#E8B692' : '#DDA07C', i % 2 ? '#CC8560' : '#BB6E52'))
    .join('');

/** A magpie has an eye on the goods. */
const magpie: Layer = () => {
  const ink = '#3A4768';
  return (
    sky('#A9DFF2', '#DDF5F7') +
    line('M330,-108Q290,-116 236,-104', '#8A6248', 5) +
    shape('M272,-128L318,-146L312,-134L276,-114Z', ink) +
    oval(262, -124, 18, 13, '#fff') +
    shape('M246,-130Q262,-146 282,-128Q272,-118 258,-122Z', ink) +
    dot(247, -136, 11, ink) +
    shape('M238,-141L225,-134L239,-131Z', '#F2B04A') +
    dot(245, -138, 3.6, '#fff') +
    dot(244, -138, 1.8, '#1E2438')
  );
};

/** The film is about to begin, and somebody sits in front. */
const countdown: Layer = () =>
  band(170, 60, 170, 160, '#FFF8E2') +
  shape('M252,-142V-230H340V-142Z', '#F6E4BC') +
  line('M170,-142H340M252,-60V-220', '#D9BF97', 2) +
  line(circle(252, -142, 38), '#C39F78', 3) +
  line('M239,-158q4,-9 13,-8q12,1 11,11q-1,9 -11,10q12,0 13,11q0,12 -13,12q-11,0 -14,-9', '#7A4B52', 7.5) +
  shape('M258,-78V-98l3,-16l10,8h14l10,-8l3,16V-78Z', '#6B4C70');

export const moonWindow: Window = {
  glass: circle(252, -130, 49),
  frame: 9,
  view: river,
  // Eight bars run from the glass, 49 from the middle, to the inner ring at 30. Their numbers are
  // written out, so they have to change along with the outline.
  inside: ({ wood }) =>
    line(
      `${circle(252, -130, 30)}M252,-179v19M252,-100v19M203,-130h19M282,-130h19M217,-165l14,14M273,-109l14,14M287,-165l-14,14M231,-109l-14,14`,
      tint(wood, 0.15),
      4,
    ),
};

/** Little panes, the thick ones with a ring. On the sill something cools. */
export const shopWindow: Window = {
  glass: 'M190,-86V-194H314V-86Z',
  frame: 7,
  view: street,
  inside: ({ trim }) => {
    const awning = times(9, i => shape(`M${180 + i * 16},-209h16v24a8,7 0 0 1 -16,0Z`, i % 2 ? '#FFFAF4' : trim));
    const thick = [
      [205, 171],
      [299, 140],
      [205, 109],
      [268, 171],
    ].map(([x, z]) => line(circle(x!, -z!, 9), '#fff', 3, 0.6) + dot(x!, -z!, 3, '#FFFFFF'));
    const steam = line('M242,-116q-6,-7 0,-14t0,-13M262,-116q-6,-7 0,-14t0,-13', '#fff', 4, 0.85);
    const pie =
      shape('M222,-97h60l-8,14h-44Z', '#E58E86') +
      shape('M217,-96q35,-30 70,0q-4,4 -8,0t-9,0t-9,0t-9,0t-9,0t-9,0t-9,0t-9,0Z', '#F1BE74') +
      line('M240,-102l5,-4M252,-105v-4M264,-102l-5,-4', '#BC7A3E', 2.5);
    // Awning, steam and sill cover the bars, and the pie comes last: its dish ends at 83, the top
    // of the sill, 74 + 9.
    return `${line('M221,-86V-194M252,-86V-194M283,-86V-194M190,-124H314M190,-155H314', '#FFFAF4', 3.5)}${thick.join('')}${awning}${steam}${band(178, 74, 148, 9, '#FFFAF4', 3)}${band(182, 71, 140, 4, tint(trim, 0.2))}${pie}`;
  },
};

export const glasshouse: Window = {
  glass: 'M186,-84V-144L252,-202L318,-144V-84Z',
  frame: 7,
  view: garden,
  inside: ({ trim }) => {
    const colors = [trim, '#FFD568', '#FFFDF3', '#C9A2EE'];
    const box = times(
      8,
      i =>
        leaf(194 + i * 17, -84, ((i * 53) % 50) - 25, 1.2, LEAVES[i % 3]!) +
        blossom(194 + i * 17, -100 - ((i * 5) % 9), 4.6, colors[i % 4]!),
    );
    // The planter follows the plants because it hides the feet of the leaves, which start at 84,
    // below its rim.
    return `${line('M252,-84V-202M219,-84V-173M285,-84V-173M186,-116H318M186,-144H318', '#FFFDF3', 4)}${box}${band(182, 68, 140, 18, '#D9A16E', 3)}${band(178, 82, 148, 6, '#EBBC8C', 3)}`;
  },
};

/** As wide as what lies open between them. */
const curtains = (open: number, color: string) => {
  // Drawn for one side, with x counted from the middle of the window at 252, and placed twice. The
  // inner edge depends on `open`, the outer one stays at 78. The tie ends at 79 for any `open`:
  // with 40 it is 34 wide, with 52 it is 22. So `open` has to stay below 74.
  const side = (turn: number) =>
    put(
      252,
      0,
      turn,
      shape(
        `M${open - 18},-206H78V-4H${open + 4}Q${open + 12},-60 ${open + 6},-92Q${open},-160 ${open - 18},-206Z`,
        color,
      ) +
        line(`M${open + 4},-200Q${open + 16},-140 ${open + 14},-96V-8M68,-200V-8`, tint(color, -0.16), 3.5) +
        line(`M${open - 6},-200Q${open + 10},-140 ${open + 9},-100`, tint(color, 0.3), 3) +
        band(open + 5, 88, 74 - open, 7, '#FFD36B', 3),
    );
  const swags = times(3, i => shape(`M${174 + i * 52},-208h52q-5,30 -26,30t-26,-30Z`, tint(color, i % 2 ? 0.2 : 0.1)));
  // Swags and rod come after both sides, whose upper edges they cover.
  return side(-1) + side(1) + swags + band(170, 204, 164, 7, '#FFD36B', 3.5);
};

export const archWindow: Window = {
  glass: 'M200,-74V-146A52,52 0 0 1 304,-146V-74Z',
  frame: 6,
  view: evening,
  inside: ({ paper, trim }) =>
    line('M252,-74V-198M200,-146H304M200,-110H304', tint(paper, 0.6), 4) + curtains(40, trim),
};

export const fanWindow: Window = {
  glass: 'M182,-146Q252,-200 322,-146L287,-84Q252,-108 217,-84Z',
  frame: 8,
  view: bamboo,
  inside: ({ wood }) => line('M206,-158L230,-92M252,-173V-96M298,-158L274,-92', wood, 3),
};

export const sunWindow: Window = {
  glass: 'M186,-82V-134A66,66 0 0 1 318,-134V-82Z',
  frame: 7,
  view: sunrise,
  // Five spokes go from 38 to 66 around 252, -134, which is also the middle of the sun in the
  // view. Its face, 31 in radius, stays free of them.
  inside: ({ wood }) =>
    line('M186,-134H214M290,-134H318M252,-172V-200M225,-161L205,-181M279,-161L299,-181', tint(wood, -0.2), 4),
};

/** Cut like a stone. */
export const gemWindow: Window = {
  glass: 'M214,-200H290L322,-162L252,-76L182,-162Z',
  frame: 8,
  view: magpie,
  // Facets of thin white, so the view still shows through.
  inside: ({ trim }) =>
    shape('M214,-200H290L273,-162H231Z', '#fff', 0.4) +
    shape('M182,-162H231L252,-76Z', '#fff', 0.22) +
    line('M182,-162H322M214,-200L231,-162L252,-200L273,-162L290,-200', trim, 3),
};

export const screen: Window = {
  glass: 'M184,-80V-196H320V-80Z',
  frame: 7,
  view: countdown,
  inside: ({ trim }) => curtains(52, trim),
};
