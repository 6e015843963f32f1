import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { glow, onFloor, put, times } from './flat.ts';
import { type Furnishing, type Material, shade } from './pieces.ts';

const BEAN = '#5E3525';
const CREAM = '#FFF4E0';
const STEEL = '#C3D0D6';

/** Stands on 0, 0; 22 wide with its handle. */
const cup = (color: string) =>
  `<path d="M8-13q8-1 7 5t-9 5" fill="none" stroke="${tint(color, -0.12)}" stroke-width="3"/>
  <path d="M-10-16H10C10-6 7 0 3 0H-3C-7 0-10-6-10-16Z" fill="${color}"/><path d="M4-16h6C10-6 7 0 3 0H0Q5-6 4-16Z" fill="${tint(color, -0.12)}"/>`;

const steam = (height: number, color = '#fff') =>
  `<path d="M-5 0q-6-${height * 0.25} 0-${height * 0.5}t0-${height * 0.5}M5-3q-6-${height * 0.2} 0-${height * 0.4}t0-${height * 0.4}" fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round" opacity=".8"/>`;

const bean = (color: string, line: string) =>
  `<ellipse rx="8" ry="12" transform="rotate(28)" fill="${color}"/><path d="M5-10q-8 6-4 11t-6 9" fill="none" stroke="${line}" stroke-width="2.5"/>`;

const heart = (color: string) =>
  `<path d="M0 12C-14 2-14-10-6-10Q-1-10 0-5Q1-10 6-10C14-10 14 2 0 12Z" fill="${color}"/>`;

/** It greets the morning from the best machine. */
const rooster = (gold: string) =>
  `<path d="M-12-12q-8-14 2-18q-2 10 8 10q6 0 6-12q8-4 9 4q2 16-7 20h-10Z" fill="${gold}"/>
  <path d="M4-32q0-7 4-4q3-5 5 1l-2 4Z" fill="#EE5547"/><path d="M13-28l6 3-6 2Z" fill="#F58A3C"/><path d="M-3-9V0M2-9V0" stroke="${tint(gold, -0.25)}" stroke-width="2.5"/>`;

function machine({ accent }: Material, grade: number) {
  const shell = [STEEL, '#E4574A', accent][grade]!;
  const metal = [STEEL, '#F3C066', '#FFDE8A'][grade]!;
  const dome = `<path d="M-16 0V-8C-16-29 16-29 16-8V0Z" fill="${metal}"/><path d="M6-23Q16-20 16-8V0H7Q12-12 6-23Z" fill="${tint(metal, -0.16)}"/><path d="M-10-5V-9Q-9-17-4-19" fill="none" stroke="#fff" stroke-width="3.5" stroke-linecap="round"/>`;
  const [x, y] = at(95, 244, 114);
  const cups = put([x - 11, y + 3], cup(CREAM), 0.75) + put([x + 9, y + 2], cup('#F0A079'), 0.75);
  return [
    block([75, 234, 63], [42, 22, 5], tint(metal, -0.3)),
    block([79, 234, 68], [34, 9, 24], tint(shell, -0.22)),
    onLeftWall(
      at(75, 256, 68),
      `${put([21, 0], cup(CREAM), 0.85)}<path d="M13-24h17v5h-6v4h-5v-4h-6Z" fill="#5C4A48"/>`,
    ),
    block([75, 234, 92], [42, 22, 20], shell),
    onLeftWall(
      at(75, 256, 92),
      `<circle cx="11" cy="-10" r="7" fill="${CREAM}"/><path d="M11-10l3-4" stroke="#E4574A" stroke-width="2.5"/>
      <circle cx="26" cy="-10" r="3.5" fill="#7BCB7C"/><circle cx="35" cy="-10" r="3.5" fill="${grade === 2 ? '#E4574A' : '#FFC94D'}"/>`,
    ),
    grade ? put([x, y], dome) : cups,
    grade === 2 ? put([x, y - 22], rooster(accent), 0.8) : '',
  ].join('');
}

function highStool([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const leg = grade === 2 ? accent : tint(body, -0.28);
  const legs = grade
    ? `<path d="M-3-42h6V-6h-6Z" fill="${leg}"/><ellipse cy="-3" rx="13" ry="6" fill="${leg}"/><ellipse cy="-18" rx="11" ry="5" fill="none" stroke="${accent}" stroke-width="2.5"/>`
    : `<path d="M-7-40L-13 0M7-40L13 0M0-40V5M-10-16H10" stroke="${leg}" stroke-width="4" stroke-linecap="round"/>`;
  const seat = [top, '#D9584A', '#F08B5B'][grade]!;
  return (
    shade(x, y + 1, 18) +
    put(
      [x, y],
      `${legs}<ellipse cy="-42" rx="16" ry="8" fill="${grade ? accent : tint(body, -0.1)}"/><ellipse cy="-46" rx="15" ry="7.5" fill="${seat}"/><ellipse cx="-3" cy="-48" rx="8" ry="3" fill="${tint(seat, 0.35)}"/>`,
    )
  );
}

/** A part of the bar's front, 53 wide: boards, or an arch with an ornament. */
function panel({ body, accent }: Material, grade: number) {
  const dark = tint(body, -0.28);
  if (!grade) return times(3, i => `<path d="M${i * 17.7 + 17.7}-54V0" stroke="${dark}" stroke-width="2"/>`);
  const ornament = grade === 2 ? heart(accent) : bean(accent, dark);
  return `<path d="M8-8V-32Q26.5-56 45-32V-8Z" fill="${tint(body, grade === 2 ? 0.3 : -0.3)}" stroke="${accent}" stroke-width="3"/>${put([26.5, -24], ornament, 0.8)}`;
}

/** What is seen of the bar from the room. */
function barFront(material: Material, grade: number, length: number) {
  const { body, accent } = material;
  const sign = put([79, -14], cup(CREAM) + put([0, -20], steam(13, CREAM)), 1.3);
  const column = (x: number) => `<path d="M${x - 3}-54h6v54h-6Z" fill="${accent}"/>`;
  return [
    times(4, i => put([i * 53, 0], panel(material, grade))),
    grade === 2 ? [3, 53, 106, 159, 209].map(column).join('') : '',
    grade ? '' : sign,
    `<path d="M0-5H${length}" stroke="${grade ? accent : tint(body, -0.28)}" stroke-width="5"/>`,
  ].join('');
}

function bar(material: Material, grade: number) {
  const { body, top } = material;
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  const slab = [tint(body, -0.42), top, top][grade]!;
  return [
    polygon(
      [at(u, v), at(u + depth + 16, v), at(u + depth + 16, v + length), at(u, v + length)],
      '#5A3220',
      'opacity=".18"',
    ),
    block([u, v, 0], [depth, length, height], body),
    onRightWall(at(u + depth, v + length), barFront(material, grade, length)),
    onLeftWall(at(u, v + length), put([0, 0], panel(material, grade), depth / 53)),
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], slab, { top: tint(slab, 0.22) }),
    polygon([at(74, 50, 63), at(79, 50, 63), at(79, 226, 63), at(74, 226, 63)], '#fff', 'opacity=".35"'),
    machine(material, grade),
    ...[66, 112, 158].map(v => highStool(at(143, v), material, grade)),
  ].join('');
}

const jar = (beans: string, lid: string) =>
  `<rect x="-9" y="-25" width="18" height="25" rx="4" fill="#EAF6F4"/><path d="M-8-17H8V-4Q8-1 5-1H-5Q-8-1-8-4Z" fill="${beans}"/><rect x="-8" y="-30" width="16" height="6" rx="2.5" fill="${lid}"/><path d="M-5-21v14" stroke="#fff" stroke-width="2.5" stroke-linecap="round" opacity=".75"/>`;

/** Hangs from 0, 0 by its handle. */
const hangingCup = (color: string) =>
  `<path d="M0-1v5" stroke="#8A5A3C" stroke-width="2"/><g transform="translate(-5 20) rotate(-16)">${cup(color)}</g>`;

const sack = `<path d="M-19 0C-26-14-20-28-13-32Q0-26 13-32C20-28 26-14 19 0Q0 8-19 0Z" fill="#DDB27C"/><path d="M6-30l7-2C20-28 26-14 19 0Q13 4 5 4Q15-12 6-30Z" fill="#C79863"/>
  <ellipse cy="-32" rx="14" ry="6" fill="${BEAN}"/><path d="M-8-33h3M0-35h3M4-31h3M-3-30h3" stroke="#95603F" stroke-width="3" stroke-linecap="round"/>${put([-2, -14], bean(BEAN, '#DDB27C'), 0.62)}`;

function shelves({ body, accent }: Material, grade: number) {
  const [u, length, depth, height] = [38, 104, 32, 122];
  const inside = [tint(body, -0.45), '#5E2A28', '#F6D9A8'][grade]!;
  const board = grade ? accent : tint(body, 0.3);
  const row = (y: number) => `<rect x="5" y="${y}" width="${length - 10}" height="5" fill="${board}"/>`;
  const jars = times(4, i => put([18 + i * 23, -75], jar([BEAN, '#8A5236', '#B9794A', BEAN][i]!, board)));
  const cups = times(4, i => put([20 + i * 22, -68], hangingCup([CREAM, '#F0A079', '#8FCBC0', CREAM][i]!), 0.85));
  const sun = times(
    9,
    i =>
      `<path d="M0-34V-41" transform="rotate(${i * 22.5 - 90})" stroke="${accent}" stroke-width="4" stroke-linecap="round"/>`,
  );
  const crest = [
    `<path d="M0 0H104V-6H0Z" fill="${tint(body, 0.2)}"/>`,
    `<path d="M0 0V-6Q20-6 28-16Q52-36 76-16Q84-6 104-6V0Z" fill="${body}" stroke="${accent}" stroke-width="3"/>`,
    put(
      [52, 0],
      `<path d="M-52 0V-7H52V0Z" fill="${accent}"/><path d="M-27-4A27 27 0 0 1 27-4Z" fill="#FFB83D"/>${sun}`,
    ),
  ][grade]!;
  return [
    block([u, 0, 0], [length, depth, height], body),
    onLeftWall(
      at(u, depth),
      [
        `<rect x="5" y="${6 - height}" width="${length - 10}" height="${height - 26}" fill="${inside}"/>`,
        row(-75) + row(-24) + jars + cups,
        times(4, i => put([18 + i * 23, -24], jar([BEAN, BEAN, '#8A5236', '#B9794A'][i]!, board), 0.8)),
        `<g transform="translate(0 ${-height})">${crest}${grade ? put([52, -3], cup(CREAM), 0.9) : ''}</g>`,
      ].join(''),
    ),
    shade(...at(140, 48), 22),
    put(at(140, 46), sack),
  ].join('');
}

/** Bentwood; the guest sits with his face to the table. */
function chair([x, y]: Point, { body, accent }: Material, grade: number, behindTable: boolean) {
  const wood = grade === 2 ? accent : tint(body, -0.25);
  const seat = ['#F0CE98', '#F0A83C', '#F08B5B'][grade]!;
  const bow = (inset: number) =>
    `M${inset - 15}-20V${inset - 42}C${inset - 15}-${60 - inset} ${15 - inset}-${60 - inset} ${15 - inset}${inset - 42}V-20`;
  const back = `<path d="${bow(0)}${bow(7)}" fill="none" stroke="${wood}" stroke-width="4"/>${grade === 2 ? put([0, -37], heart(accent), 0.6) : ''}`;
  const rest = `<path d="M-12-18L-14 0M12-18L14 0M-4-14V5M5-14V5" stroke="${tint(wood, -0.12)}" stroke-width="3.5" stroke-linecap="round"/>
    <ellipse cy="-18" rx="18" ry="9" fill="${wood}"/><ellipse cy="-21" rx="16" ry="7.5" fill="${seat}"/>`;
  return shade(x, y + 2, 20) + put([x, y], behindTable ? back + rest : rest + back);
}

function table([x, y]: Point, { body, top, accent }: Material, grade: number) {
  const iron = grade === 2 ? accent : tint(body, -0.35);
  const foot = grade
    ? `<path d="M-5-34h10L4-8Q14 0 24 2H-24Q-14 0-4-8Z" fill="${iron}"/><ellipse cy="-20" rx="8" ry="5" fill="${accent}"/>`
    : `<path d="M-4-34h8V-6L20 3H12L0-1-12 3H-20L-4-6Z" fill="${iron}"/>`;
  return (
    shade(x, y + 3, 40) +
    put(
      [x, y],
      `${foot}<ellipse cy="-35" rx="45" ry="22" fill="${grade ? accent : tint(body, -0.2)}"/><ellipse cy="-41" rx="45" ry="22" fill="${tint(top, -0.08)}"/><ellipse cy="-42" rx="41" ry="19.5" fill="${tint(top, 0.3)}"/>`,
    )
  );
}

function tables(material: Material, grade: number) {
  const [left, right] = [at(200, 245), at(255, 100)];
  const seat = ([x, y]: Point, dx: number, dy: number) => chair([x + dx, y + dy], material, grade, dy < 0);
  return [
    seat(left, 58, -16),
    table(left, material, grade),
    seat(left, -46, 32),
    seat(right, -58, -10),
    table(right, material, grade),
    seat(right, 48, 28),
  ].join('');
}

/** The sun comes up behind today's first cup. */
function blackboard({ body, accent }: Material, grade: number) {
  const chalk = (d: string, color = '#FFF8E8', width = 3) =>
    `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
  const rays = times(
    9,
    i =>
      `<path d="M0-33V-40" transform="rotate(${i * 22.5 - 90})" stroke="#FFCB57" stroke-width="3.5" stroke-linecap="round"/>`,
  );
  const drawing = [
    `<path d="M-27 0A27 27 0 0 1 27 0Z" fill="#FFCB57"/>${rays}`,
    `<path d="M-22-8H22C22 14 14 26 6 26H-6C-14 26-22 14-22-8Z" fill="#FFF8E8"/>${put([0, 7], heart('#C47B4E'), 0.75)}`,
    `${chalk('M22-2q14-1 11 9t-15 8', '#FFF8E8', 4)}${chalk('M-30 32H30', '#FFF8E8', 4)}`,
  ];
  const frame = grade ? accent : tint(body, -0.2);
  const crest = [
    '',
    `<path d="M26-190Q40-194 46-204Q60-216 74-204Q80-194 94-190Z" fill="${accent}"/>${put([60, -198], bean(BEAN, accent), 0.6)}`,
    `<path d="M6-188Q60-232 114-188Z" fill="${accent}"/>${put([60, -198], heart('#FFFDF6'), 0.8)}`,
  ][grade]!;
  return onRightWall(
    at(0, 322),
    `${crest}<rect x="2" y="-192" width="116" height="100" rx="4" fill="${frame}"/><rect x="9" y="-185" width="102" height="86" fill="${grade === 1 ? '#3B4A42' : '#465149'}"/>
    ${put([60, -138], drawing.join(''))}<rect x="6" y="-94" width="108" height="6" rx="2" fill="${tint(frame, 0.2)}"/><path d="M20-96h10M36-96h6" stroke="#FFF8E8" stroke-width="4" stroke-linecap="round"/>`,
  );
}

/** Cups that had lost their saucers. */
function lamps({ body, accent }: Material, grade: number) {
  const lamp = (point: Point, i: number) => {
    const shell = [['#EE8A5E', '#7CC4B5', '#F6C34E'][i]!, '#E4574A', '#FFFDF6'][grade]!;
    const rim = `<path d="M-20-2H20" stroke="${accent}" stroke-width="5" stroke-linecap="round"/>`;
    const saucer = `<ellipse cy="-31" rx="17" ry="4.5" fill="${accent}"/>`;
    return put(
      point,
      `${put([0, 6], glow(38))}<path d="M0-72V-28" stroke="${grade === 2 ? accent : tint(body, -0.4)}" stroke-width="3"/>
      <circle cy="3" r="10" fill="#FFD75E"/><circle cx="-2" cy="4" r="5" fill="#FFFBE0"/>
      <g transform="rotate(180) translate(0 31)">${put([0, 0], cup(shell), 1.9)}</g>${grade ? rim : ''}${grade === 2 ? saucer : ''}`,
    );
  };
  return [190, 136, 82].map((v, i) => lamp(at(20, v, 150), i)).join('');
}

/** Money trees grow in what the shop has: bean sacks, and cups for giants. */
function moneyTrees({ accent }: Material, grade: number) {
  const leaf = (turn: number, color: string) =>
    `<path transform="rotate(${turn})" d="M0 0C-7-8-7-18 0-25C7-18 7-8 0 0Z" fill="${color}"/>`;
  const hand = (point: Point, size: number, color: string) =>
    put(point, [-100, 100, -52, 52, 0].map((turn, i) => leaf(turn, tint(color, (i - 2) * 0.07))).join(''), size);
  const strand = (side: number, color: string) =>
    `<path d="M${side * 4} 0q${-side * 14}-7 0-14t0-14t0-14" fill="none" stroke="${color}" stroke-width="5" stroke-linecap="round"/>`;
  const coin = `<path d="M0-12V0" stroke="#E4574A" stroke-width="2"/><circle r="5.5" fill="#FFC93F"/><path d="M-2-2h4v4h-4Z" fill="#C9842A"/>`;
  const pot = grade
    ? `${put([0, 2], cup(grade === 1 ? '#D9584A' : '#FFFDF6'), 1.9)}<path d="M-19-28H19" stroke="${accent}" stroke-width="5" stroke-linecap="round"/>`
    : put([0, 0], sack, 0.85);
  const tree = [
    put([0, -26], strand(1, '#8E5E3A') + strand(-1, '#B98252')),
    hand([-17, -64], 0.95, '#43A052'),
    hand([18, -66], 0.95, '#3F9A4F'),
    hand([0, -70], 1.15, '#62BE62'),
    put([-22, -52], grade ? coin : ''),
    put([21, -54], grade === 2 ? coin : ''),
    pot,
  ].join('');
  return [at(26, 318), at(318, 26), at(318, 318)].map(([x, y]) => shade(x, y + 1, 26) + put([x, y], tree)).join('');
}

/** Tiles around a large cup, seen from above. */
function tiles({ body, accent }: Material, grade: number) {
  const [from, size] = [136, 186];
  const colors = [
    ['#E9BE8C', '#FBE6C6'],
    ['#C96A52', '#FBE1BC'],
    ['#FFF8EA', '#F6DDA8'],
  ][grade]!;
  const step = size / 6;
  const field = times(36, i => {
    const [x, y] = [(i % 6) * step, Math.floor(i / 6) * step];
    return `<path d="M${x + step / 2} ${y}l${step / 2} ${step / 2}l${-step / 2} ${step / 2}l${-step / 2} ${-step / 2}Z" fill="${colors[0]}"/>`;
  });
  const edge = grade ? accent : tint(body, -0.15);
  const milk = `<g transform="rotate(-45)">${put([0, 2], heart(CREAM), 3.9)}${put([0, -2], heart('#C98A58'), 2.6)}${put([0, -3], heart(CREAM), 1.6)}</g>`;
  return onFloor(
    at(from, from),
    `<rect width="${size}" height="${size}" fill="${colors[1]}" stroke="${edge}" stroke-width="7"/>${field}
    <g transform="translate(93 93)"><circle r="80" fill="${edge}"/><circle r="75" fill="${CREAM}"/><circle r="64" fill="#A8683F"/><circle r="59" fill="#C98A58"/>${milk}</g>`,
  );
}

export const coffee: Furnishing = [bar, shelves, tables, blackboard, lamps, moneyTrees, tiles];
