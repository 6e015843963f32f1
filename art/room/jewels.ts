import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { glow, onFloor, put, times } from './flat.ts';
import { type Furnishing, type Material, shade } from './pieces.ts';

const VELVET = '#5C4390';
const PEARL = '#FFF8EF';
const GLASS = '#CDF1F6';
const STONES = ['#F4587E', '#4FA3F0', '#3FC48D', '#FFC545', '#B98AF2'];

/** Lacquer is plum here: it flatters the stones. */
const LACQUER: Material = { body: '#94457F', top: '#F9D9E4', accent: '#F0A83C' };
const own = (material: Material, grade: number) => (grade === 1 ? LACQUER : material);

/** A brilliant from the side, 20 wide. */
const gem = (color: string) =>
  `<path d="M-6-9H6L10-3L0 9L-10-3Z" fill="${color}"/><path d="M-10-3H-4L0 9Z" fill="${tint(color, 0.35)}"/><path d="M10-3H4L0 9Z" fill="${tint(color, -0.18)}"/>
  <path d="M-6-9H6L4-3H-4Z" fill="${tint(color, 0.7)}"/>`;

const sparkle = (size: number) =>
  `<path transform="scale(${size})" d="M0-5Q.8-.8 5 0Q.8.8 0 5Q-.8.8-5 0Q-.8-.8 0-5Z" fill="#fff"/>`;

const ring = (gold: string, stone: string) =>
  `<ellipse cy="-8" rx="7" ry="8" fill="none" stroke="${gold}" stroke-width="3"/>${put([0, -20], gem(stone), 0.7)}`;

const crown = (gold: string) =>
  `<path d="M-14-4L-18-20L-8-13L0-25L8-13L18-20L14-4Q0 1-14-4Z" fill="${gold}"/><path d="M-13-6Q0-1 13-6" fill="none" stroke="${tint(gold, -0.22)}" stroke-width="3"/>
  ${[-18, 0, 18].map((x, i) => `<circle cx="${x}" cy="${i === 1 ? -26 : -21}" r="3.2" fill="${STONES[i]}"/>`).join('')}`;

/** A velvet neck for a necklace, 40 high. */
const bust = (stone: string, velvet = VELVET) =>
  `<path d="M-17 0C-21-14-16-21-7-25L-6-39H6L7-25C16-21 21-14 17 0Z" fill="${velvet}"/><path d="M1-39H6L7-25C16-21 21-14 17 0H7Q13-16 1-22Z" fill="${tint(velvet, -0.2)}"/>
  <path d="M-8-25Q0-2 8-25" fill="none" stroke="${PEARL}" stroke-width="4.5" stroke-dasharray=".1 4.6" stroke-linecap="round"/>${put([0, -9], gem(stone), 0.6)}`;

const cushion = (art: string, color = '#8A6CC4') =>
  `<path d="M-14 0Q-16-7-9-7H9Q16-7 14 0Z" fill="${color}"/><path d="M-9-7H9Q5-4-9-7Z" fill="${tint(color, 0.4)}"/>${put([0, -6], art)}`;

/** What lies behind the glass of the counter. */
function display(width: number, things: string[], accent: string) {
  const step = width / things.length;
  const glint = (x: number) => `<path d="M${x} 0L${x + 16}-31H${x + 24}L${x + 8} 0Z" fill="#fff" opacity=".3"/>`;
  return [
    `<path d="M0 0V-31H${width}V0Z" fill="${VELVET}"/><path d="M0-31H${width}V-25H0Z" fill="#FFF0B8"/><path d="M0-25H${width}V-14H0Z" fill="#FFE9C0" opacity=".22"/>`,
    ...things.map((thing, i) => put([(i + 0.5) * step, -2], thing)),
    times(Math.ceil(width / 72), i => glint(i * 72 + 10)),
    times(
      things.length > 1 ? 5 : 2,
      i => `<path d="M${(i * width) / (things.length > 1 ? 4 : 1)} 0V-31" stroke="${accent}" stroke-width="4"/>`,
    ),
  ].join('');
}

function counter(material: Material, grade: number) {
  const { body, top, accent } = own(material, grade);
  const [u, v, depth, length] = [72, 38, 46, 212];
  const frame = grade ? accent : tint(body, -0.12);
  const things = STONES.slice(0, 4).flatMap((stone, i) => [
    cushion(put([0, -6], gem(stone), 0.85)),
    cushion(
      put([0, 1], i % 2 ? crown('#FFCB4D') : ring('#FFCB4D', STONES[(i + 2) % 5]!), i % 2 ? 0.62 : 0.72),
      '#F2A6C0',
    ),
  ]);
  const ornaments = [
    times(
      4,
      i =>
        `<rect x="${i * 53 + 8}" y="-17" width="37" height="10" rx="3" fill="${tint(body, -0.28)}"/><circle cx="${i * 53 + 26.5}" cy="-12" r="2.5" fill="${top}"/>`,
    ),
    times(
      4,
      i =>
        `<path d="M${i * 53 + 6}-19Q${i * 53 + 26.5} 5 ${i * 53 + 47}-19" fill="none" stroke="${accent}" stroke-width="3.5"/>${put([i * 53 + 26.5, -15], gem(accent), 0.5)}`,
    ),
    times(
      4,
      i =>
        `<rect x="${i * 53 + 6}" y="-19" width="41" height="15" rx="7.5" fill="#FFFDF6" stroke="${accent}" stroke-width="3"/>${put([i * 53 + 26.5, -11], gem(STONES[i]!), 0.75)}`,
    ),
  ][grade]!;
  return [
    polygon(
      [at(u, v), at(u + depth + 16, v), at(u + depth + 16, v + length), at(u, v + length)],
      '#3A3460',
      'opacity=".16"',
    ),
    block([u, v, 0], [depth, length, 54], body),
    onRightWall(
      at(u + depth, v + length),
      `${ornaments}<g transform="translate(0 -23)">${display(length, things, frame)}</g>`,
    ),
    onLeftWall(
      at(u, v + length),
      `<g transform="translate(0 -23)">${display(depth, [cushion(put([0, -7], gem(STONES[0]!), 1.1))], frame)}</g>`,
    ),
    block([u - 6, v - 6, 54], [depth + 12, length + 12, 9], frame, { top: tint(frame, 0.2) }),
    polygon([at(72, 38, 63), at(118, 38, 63), at(118, 250, 63), at(72, 250, 63)], GLASS),
    ...[60, 126, 192].map(v =>
      polygon([at(72, v + 30, 63), at(118, v, 63), at(118, v + 12, 63), at(72, v + 42, 63)], '#fff', 'opacity=".6"'),
    ),
    shade(...at(96, 242, 63), 17),
    put(at(96, 242, 63), bust(STONES[1]!, grade === 2 ? '#3F5FA8' : VELVET), 1.15),
  ].join('');
}

function vitrine(material: Material, grade: number) {
  const { body, accent } = own(material, grade);
  const [u, length, depth, height] = [38, 104, 32, 128];
  const frame = grade ? accent : tint(body, -0.25);
  const things = [
    put([0, 0], bust(STONES[0]!), 0.95),
    put([0, 0], cushion(crown('#FFC93F')), 1),
    put([0, 0], bust(STONES[2]!), 0.95),
  ];
  const niche = (thing: string, i: number) =>
    put(
      [20 + i * 32, -62],
      `<path d="M-13 0V-38Q-13-54 0-54Q13-54 13-38V0Z" fill="#FFF4D2" stroke="${frame}" stroke-width="4"/><path d="M0-52L13-6V0H-13V-6Z" fill="#fff" opacity=".7"/>${put([0, -1], thing, 0.72)}`,
    );
  const drawer = ([x, y]: Point, stone: string) =>
    `<rect x="${x}" y="${y}" width="28" height="21" rx="3" fill="${tint(body, grade === 2 ? -0.08 : -0.24)}"/>${put([x + 14, y + 11], gem(stone), 0.55)}`;
  const rays = times(
    7,
    i =>
      `<path d="M0-17V-${i % 2 ? 23 : 28}" transform="rotate(${i * 24 - 72})" stroke="${accent}" stroke-width="4" stroke-linecap="round"/>`,
  );
  const crest = [
    '',
    `<path d="M10 0Q24-4 30-14Q52-34 74-14Q80-4 94 0Z" fill="${body}" stroke="${accent}" stroke-width="3"/>${put([52, -11], gem(STONES[0]!), 0.9)}`,
    `<path d="M0 0V-7Q30-6 40-20H64Q74-6 104-7V0Z" fill="${accent}"/>${put([52, -24], rays + gem('#7FD0F5'), 1.5)}`,
  ][grade]!;
  return [
    block([u, 0, 0], [length, depth, height], body),
    onLeftWall(
      at(u, depth),
      [
        ...things.map(niche),
        times(6, i => drawer([7 + (i % 3) * 31, i < 3 ? -52 : -27], STONES[i % 5]!)),
        `<g transform="translate(0 ${-height})">${crest}</g>`,
      ].join(''),
    ),
  ].join('');
}

/** Eight corners around a middle, as flat as the floor. */
const octagon = (radius: number, y: number) =>
  Array.from({ length: 8 }, (_, i): Point => {
    const turn = ((i + 0.5) * Math.PI) / 4;
    return [radius * Math.cos(turn), y + radius * 0.43 * Math.sin(turn)];
  });

/** It is cut like what lies on it. */
function table([x, y]: Point, material: Material, grade: number) {
  const { body, top, accent } = own(material, grade);
  const stone = [body, body, '#A9DFF6'][grade]!;
  const rim = octagon(48, -36);
  const facets = [3, 2, 1, 0].map((corner, i) =>
    polygon([rim[corner]!, rim[(corner + 7) % 8]!, [0, 4]], tint(stone, [0.3, 0.08, -0.1, -0.26][i]!)),
  );
  const loupe = `<path d="M36-40V-52" stroke="${accent}" stroke-width="3.5"/><circle cx="36" cy="-62" r="9.5" fill="${GLASS}" stroke="${accent}" stroke-width="3.5"/><path d="M31-62q0-5 5-5" fill="none" stroke="#fff" stroke-width="2.5" stroke-linecap="round"/>`;
  return (
    shade(x, y + 2, 38) +
    put(
      [x, y],
      [
        `<ellipse cy="3" rx="17" ry="7" fill="${grade ? accent : tint(body, -0.3)}"/><path d="M-14 3L-11-12M14 3L11-12" stroke="${grade ? accent : tint(body, -0.3)}" stroke-width="4" stroke-linecap="round"/>`,
        ...facets,
        polygon(octagon(49, -38), grade ? accent : tint(body, -0.2)),
        polygon(octagon(49, -42), grade ? tint(accent, 0.3) : tint(body, 0.15)),
        polygon(octagon(44, -42), [top, '#7B5AB0', '#FFFDF6'][grade]!),
        polygon(octagon(31, -42), ['#FFF2DA', '#8E6CC4', '#DFF5FC'][grade]!),
        loupe,
      ].join(''),
    )
  );
}

/** A shell to sit in, with its pearl. */
function shellChair([x, y]: Point, material: Material, grade: number, behindTable: boolean) {
  const { accent } = own(material, grade);
  const color = ['#5FB7B4', '#E9789C', '#6F8FE0'][grade]!;
  const shell = behindTable ? color : tint(color, -0.14);
  const ribs = times(
    5,
    i =>
      `<path d="M0-8L${(i - 2) * 10}-${44 - Math.abs(i - 2) * 4}" stroke="${tint(shell, behindTable ? 0.3 : -0.14)}" stroke-width="3" stroke-linecap="round"/>`,
  );
  const back = `<path d="M-8-6C-22-12-29-28-25-38Q-21-45-15-42Q-11-51-4-47Q0-53 4-47Q11-51 15-42Q21-45 25-38C29-28 22-12 8-6Z" fill="${shell}" ${grade ? `stroke="${accent}" stroke-width="2.5"` : ''}/>${ribs}`;
  const seat = `<path d="M-20-17V-8Q0 8 20-8V-17Z" fill="${tint(color, -0.2)}"/><ellipse cy="-17" rx="20" ry="10" fill="${tint(color, 0.25)}"/>`;
  const pearl = `<circle cx="3" cy="-24" r="7.5" fill="${PEARL}"/><circle cx="1" cy="-27" r="2.5" fill="#fff"/><path d="M9-28a7.500 7.500 0 0 1-9 11q7-2 9-11Z" fill="#E8CFDC"/>`;
  const feet = `<path d="M-13-4V2M13-4V2" stroke="${accent}" stroke-width="4" stroke-linecap="round"/>`;
  return shade(x, y + 1, 24) + put([x, y], feet + (behindTable ? back + seat + pearl : seat + back));
}

function tables(material: Material, grade: number) {
  const [left, right] = [at(200, 245), at(255, 100)];
  const seat = ([x, y]: Point, dx: number, dy: number) => shellChair([x + dx, y + dy], material, grade, dy < 0);
  return [
    seat(left, 62, -16),
    table(left, material, grade),
    seat(left, -50, 34),
    seat(right, -62, -8),
    table(right, material, grade),
    seat(right, 52, 30),
  ].join('');
}

/** An old master, and what he was really after. */
function pictures(material: Material, grade: number) {
  const { body, accent } = own(material, grade);
  const gold = grade ? accent : tint(body, -0.15);
  const cat = `<path d="M-24 34C-24 14-14 8 0 8C14 8 24 14 24 34Z" fill="#C98A4A"/><path d="M-19-8L-20-27L-7-19H7L20-27L19-8C21 8 10 14 0 14C-10 14-21 8-19-8Z" fill="#F3C58F"/>
    <path d="M-20-10C-22-30 22-30 20-10Q0-20-20-10Z" fill="#4F8FDB"/><path d="M14-22Q30-20 26 12L19 8Q22-8 12-16Z" fill="#FFD56B"/>
    <circle cx="-8" cy="-4" r="2.8" fill="#4A3038"/><circle cx="7" cy="-4" r="2.8" fill="#4A3038"/><path d="M-3 3Q0 6 3 3" fill="none" stroke="#4A3038" stroke-width="2" stroke-linecap="round"/>
    <circle cx="17" cy="12" r="4.5" fill="${PEARL}"/>`;
  const big = put([0, 22], ring('#FFCB4D', '#8ADBF7'), 1.7) + put([-18, -24], sparkle(1.4)) + put([19, -8], sparkle(1));
  const crest = (x: number) => put([x, -187], [``, gem(STONES[0]!), crown(accent)][grade]!, grade === 2 ? 0.9 : 1);
  const frame = (x: number, paper: string, art: string) =>
    `<rect x="${x}" y="-186" width="62" height="88" rx="${[2, 10, 28][grade]}" fill="${gold}"/><rect x="${x + 6}" y="-180" width="50" height="76" rx="${[1, 6, 23][grade]}" fill="${paper}"/>${put([x + 31, -142], art, 0.88)}${crest(x + 31)}`;
  return onRightWall(at(0, 326), frame(0, '#4B5A6B', cat) + frame(72, '#7B4E9E', big));
}

function chandelier(material: Material, grade: number) {
  const { body, accent } = own(material, grade);
  const metal = grade ? accent : tint(body, -0.1);
  const drop = (x: number, y: number, size: number, i: number) => put([x, y], gem(i % 2 ? '#DDF6FF' : '#A6E0F7'), size);
  const tier = (radius: number, y: number, lights: number) => {
    const spots = Array.from({ length: lights }, (_, i) => -radius + (i * 2 * radius) / (lights - 1));
    const sag = (x: number) => y + 9 * Math.sqrt(Math.max(0, 1 - (x / radius) ** 2));
    return [
      `<path d="M-${radius} ${y}C-${radius * 0.6} ${y - 4}-6 ${y - 20} 0 ${y - 32}C6 ${y - 20} ${radius * 0.6} ${y - 4} ${radius} ${y}" fill="${GLASS}" opacity=".55"/>`,
      `<path d="M-${radius} ${y}Q0 ${y + 20} ${radius} ${y}" fill="none" stroke="${metal}" stroke-width="5" stroke-linecap="round"/>`,
      ...spots.map((x, i) => drop(x, sag(x) + 12, 0.62, i)),
      ...spots.map(
        x =>
          `<path d="M${x - 3} ${sag(x) - 2}v-9h6v9Z" fill="#FFFDF6"/><path d="M${x} ${sag(x) - 23}q7 8 0 12q-7-4 0-12Z" fill="#FFC93F"/>`,
      ),
    ].join('');
  };
  const art = [
    put([0, -4], glow(62, '#FFF0B0')),
    `<path d="M0-84V10" stroke="${metal}" stroke-width="4"/>`,
    grade ? tier(28, -28, 4) : '',
    tier([40, 48, 54][grade]!, 4, [5, 6, 7][grade]!),
    grade === 2 ? tier(26, 26, 4) : '',
    drop(0, [30, 32, 54][grade]!, 1.1, 0),
    put([-26, -10], sparkle(1.3)) + put([30, 12], sparkle(1.6)),
  ];
  return put(at(20, 134, 152), art.join(''));
}

function osmanthus(material: Material, grade: number) {
  const { body, accent } = own(material, grade);
  const pot = [body, body, '#5F93DB'][grade]!;
  const crownOf = [
    [-16, -62, 17, '#3E9150'],
    [16, -60, 17, '#37864A'],
    [0, -76, 20, '#4FA75A'],
    [-6, -82, 10, '#6CBF6C'],
  ] as const;
  const blossoms = times(15, i => {
    const [turn, far] = [i * 2.4, 7 * Math.sqrt(i + 0.5)];
    const [x, y] = [Math.round(far * Math.cos(turn)), Math.round(far * Math.sin(turn) * 0.85 - 68)];
    return `<path d="M${x} ${y}h0m4 1h0m-2 3h0m-4-1h0" stroke="${i % 3 ? '#FFC533' : '#FFE486'}" stroke-width="3.4" stroke-linecap="round"/>`;
  });
  const fallen = [
    [-30, 4],
    [-24, 10],
    [27, 8],
    [33, 1],
    [6, 13],
  ]
    .map(([x, y]) => `<ellipse cx="${x}" cy="${y}" rx="3" ry="1.7" fill="#FFC533"/>`)
    .join('');
  const tree = [
    fallen,
    `<path d="M-3-24Q0-40-2-54H4Q3-40 4-24Z" fill="#9A6840"/>`,
    ...crownOf.map(([x, y, r, color]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`),
    blossoms,
    `<path d="M-20-26L-11 2H-4L-7-26Z" fill="${tint(pot, 0.25)}"/><path d="M-7-26L-4 2Q0 4 4 2L7-26Z" fill="${pot}"/><path d="M7-26L4 2H11L20-26Z" fill="${tint(pot, -0.2)}"/>
    <rect x="-22" y="-32" width="44" height="8" rx="3" fill="${grade ? accent : tint(body, -0.2)}"/>`,
  ].join('');
  return [at(26, 318), at(318, 26), at(318, 318)].map(([x, y]) => shade(x, y + 2, 26) + put([x, y], tree)).join('');
}

/** The greatest stone of the house is underfoot. */
function marble(material: Material, grade: number) {
  const { accent } = own(material, grade);
  const [from, size] = [136, 186];
  const [ground, stone, edge] = [
    ['#E9F1EE', '#A9C9C6', '#8FB5B3'],
    ['#FBEAF0', '#C983AE', accent],
    ['#FFFDF6', '#8FCBEB', accent],
  ][grade]!;
  const corner = (radius: number, step: number) =>
    `${(radius * Math.cos((step * Math.PI) / 8)).toFixed(1)} ${(radius * Math.sin((step * Math.PI) / 8)).toFixed(1)}`;
  const facet = (corners: string[], light: number) =>
    `<path d="M${corners.join('L')}Z" fill="${tint(stone!, light)}"/>`;
  const facets = times(8, i => {
    const step = i * 2;
    return (
      facet(
        [corner(82, step - 1), corner(82, step + 1), corner(50, step)],
        [0.1, 0, -0.12, 0, 0.15, 0.35, 0.45, 0.3][i]!,
      ) +
      facet(
        [corner(50, step), corner(50, step + 2), corner(82, step + 1)],
        [0.35, 0.15, 0.1, 0.2, 0.5, 0.6, 0.65, 0.5][i]!,
      )
    );
  });
  const inlay = [18, 168]
    .map(x => [18, 168].map(y => put([x, y], `<rect x="-8" y="-8" width="16" height="16" fill="${edge}"/>`)).join(''))
    .join('');
  const ringOf = (radius: number, first: number) =>
    `M${Array.from({ length: 8 }, (_, i) => corner(radius, i * 2 + first)).join('L')}Z`;
  return onFloor(
    at(from, from),
    `<rect width="${size}" height="${size}" fill="${ground}" stroke="${edge}" stroke-width="7"/>${inlay}
    <g transform="translate(93 93)"><path d="${ringOf(91, 1)}" fill="${edge}"/>${facets}<path d="${ringOf(50, 0)}" fill="${tint(stone!, 0.72)}"/>
    <path d="M-34 14L14-34L26-26L-26 26Z" fill="#fff" opacity=".7"/></g>`,
  );
}

export const jewels: Furnishing = [counter, vitrine, tables, pictures, chandelier, osmanthus, marble];
