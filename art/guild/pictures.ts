/*
 * Lists the guild's pictures: medals and stars as aliases of icons, the grounds, the houses and
 * the badges. The grounds are one large drawing without houses, which are single pictures in a
 * common box. Halls are numbered by the order of `GUILD_COLORS`, while a badge is drawn by its
 * row's number, counted from 1, and filed under its `resources`.
 */
import { aliases } from '../aliases.ts';
import { bush, lamp, tree } from '../city/plants.ts';
import { single } from '../lib/picture.ts';
import { svg } from '../lib/svg.ts';
import { table } from '../lib/table.ts';
import { BADGE_BOX, BADGES, guildBadge } from '../scenery/guild/guildBadges.ts';
import { BUILDING_BOX, BUILDINGS, building, GUILD_COLORS } from '../scenery/guild/guildBuildings.ts';
import { courtWall, GUILD_PLOTS, lawn, noticeBoard, PAVING, paving, pond } from '../scenery/guild/guildGrounds.ts';
import { hall } from '../scenery/guild/guildHouses.ts';

/** The court, and the country around it that tall and wide stages show. */
const GROUNDS = [-125, -170, 1000, 1874] as const;
/**
 * The size handed to `lawn` for each plot; the keys must exist in `GUILD_PLOTS`.
 */
const LAWNS = { hall: 150, workshop: 100, bank: 100, yard: 100, gate: 100, stall: 88 };

/**
 * The art's own 0, 0 lands on x, y whatever the scale, because scaling comes before the move.
 */
const at = (x: number, y: number, art: string, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${art}</g>`;

function grounds() {
  const [x, y, width, height] = GROUNDS;
  // Scatters trees by a fixed rule, so the picture is the same on every run. `roof` runs 10 above
  // the slanted edge of the paving, and trees stand at least 70 higher. For i = 2, `across` is
  // -125 + 20 + 236 = 131, `roof` is 190 + 122 = 312, and the tree stands at 312 - 70 - 194 = 48.
  // Sorting by height lets nearer trees cover those behind.
  const woods = Array.from({ length: 26 }, (_, i) => {
    const across = x + 20 + ((i * 618) % width);
    const roof = 190 + Math.abs(across - 375) / 2;
    return [across, roof - 70 - ((i * 97) % 250)] as const;
  }).sort((a, b) => a[1] - b[1]);
  // Painted from back to front: the paving hides what reaches below its edge, and wall, lawns,
  // pond, bushes and lamps lie on top of it.
  return svg(
    [x, y, width, height],
    `<defs><pattern id="paving" width="${PAVING.width}" height="${PAVING.height}" patternUnits="userSpaceOnUse">${paving()}</pattern></defs>
    <rect x="${x}" y="${y}" width="${width}" height="${height}" fill="#8FCB62"/>
    ${woods.map(([across, down]) => at(across, down, tree(), 1.3)).join('')}
    <path d="M375 200L${x} 450V${y + height}H${x + width}V450Z" fill="url(#paving)"/>
    ${at(375, 200, courtWall(510, GUILD_COLORS.coral!))}
    ${Object.entries(LAWNS)
      .map(([name, half]) => {
        const plot = GUILD_PLOTS[name as keyof typeof LAWNS];
        return at(plot.x, plot.y + 14, lawn(half));
      })
      .join('')}
    ${at(375, 720, pond(112))}
    ${at(128, 1110, lawn(94))}${at(622, 1110, lawn(94))}${at(375, 1270, lawn(94))}
    ${at(128, 1430, lawn(94))}${at(622, 1430, lawn(94))}${at(375, 1590, lawn(94))}
    ${[
      [176, 416],
      [574, 416],
      [20, 500],
      [726, 500],
      [30, 640],
      [720, 640],
      [34, 776],
      [262, 994],
      [500, 984],
      [80, 1050],
      [676, 1054],
    ]
      .map(([across, down], i) => at(across!, down!, bush(i % 2 ? '#FFE27A' : '#FF9DB0')))
      .join('')}
    ${at(250, 640, lamp(), 1.2)}${at(500, 640, lamp(), 1.2)}
    ${at(24, 1040, tree(), 1.2)}${at(722, 1030, tree(), 1.2)}${at(196, 1046, noticeBoard())}`,
  );
}

/**
 * One and a half pixels for each unit of the box.
 */
const house = (name: string, art: string) =>
  single(`ui/guild/${name}.png`, BUILDING_BOX[2] * 1.5, () => svg([...BUILDING_BOX], building(art)));

/**
 * `yard` takes how far it is built, from 0.15 to 0.9 for its three pictures; the others are called
 * without arguments.
 */
const { yard, workshop, gate, pavilion, bank, stall } = BUILDINGS;

/** The guild's court and its houses; the hall gets another roof as the guild grows. */
export const pictures = () => [
  ...aliases({
    'ui/guildBuild/commerce_title_05.png': 'icon/star',
    'ui/guildBuild/commerce_title_06.png': 'icon/glowing-star',
    'ui/guild/sh_1_1.png': 'icon/1st-place-medal',
    'ui/guild/sh_1_2.png': 'icon/2nd-place-medal',
    'ui/guild/sh_1_3.png': 'icon/3rd-place-medal',
  }),
  single('ui/guild/grounds.png', 1000, grounds),
  ...Object.values(GUILD_COLORS).map((color, i) => house(`hall-${i + 1}`, hall(color))),
  ...[0.15, 0.5, 0.9].map((built, i) => house(`yard-${i + 1}`, yard(built))),
  ...Object.entries({ workshop, gate, pavilion, bank, stall }).map(([name, draw]) => house(name, draw())),
  ...table('GuildBadgeRef').map(({ refId, resources }) =>
    single(`ui/guild/badge/${resources}.png`, 186, () => svg([...BADGE_BOX], guildBadge(BADGES[Number(refId) - 1]!))),
  ),
];
