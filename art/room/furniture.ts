import { at, block, onLeftWall, onRightWall, type Point, polygon } from '../city/iso.ts';
import { tint } from '../city/tint.ts';
import { ROOM } from './room.ts';

// What stands in a shop, drawn at its place in the room.

interface Material {
  body: string;
  top: string;
  accent: string;
}

/** Plain wood, carved red lacquer, gilded white. */
const GRADES: Material[] = [
  { body: '#C48150', top: '#FFE3B8', accent: '#8E4A2A' },
  { body: '#B84A40', top: '#F6D3A0', accent: '#F0A83C' },
  { body: '#FFF1D6', top: '#FFFDF6', accent: '#F2B430' },
];

const shade = (x: number, y: number, rx: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${rx * 0.42}" fill="#5A3220" opacity=".2"/>`;

/** Flat panels on the front of a piece that faces the viewer's right. */
const panels = (place: Point, count: number, width: number, height: number, color: string) =>
  onRightWall(
    place,
    Array.from(
      { length: count },
      (_, i) =>
        `<rect x="${i * width + 6}" y="${8 - height}" width="${width - 12}" height="${height - 18}" rx="4" fill="none" stroke="${color}" stroke-width="3"/>`,
    ).join(''),
  );

function counter({ body, top, accent }: Material) {
  const [u, v, depth, length, height] = [72, 38, 46, 212, 54];
  return (
    polygon(
      [at(u, v), at(u + depth + 14, v), at(u + depth + 14, v + length), at(u, v + length)],
      '#5A3220',
      'opacity=".18"',
    ) +
    block([u, v, 0], [depth, length, height], body) +
    panels(at(u + depth, v + length), 4, length / 4, height, accent) +
    block([u - 6, v - 6, height], [depth + 12, length + 12, 9], top, { top: tint(top, 0.35) })
  );
}

function cupboard({ body }: Material) {
  const [u, length, depth, height] = [38, 104, 34, 118];
  const shelf = (y: number) => `<rect x="6" y="${y}" width="${length - 12}" height="46" fill="#74402A"/>`;
  const jar = (x: number, y: number, color: string) =>
    `<path d="M${x - 6} ${y - 20}h12l4 8v12h-20v-12Z" fill="${color}"/><rect x="${x - 7}" y="${y - 24}" width="14" height="5" rx="2" fill="${tint(color, -0.2)}"/>`;
  const jars = [-62, -12].flatMap((y, row) =>
    [20, 42, 64, 86].map((x, i) => jar(x, y, ['#F7694A', '#57C069', '#FFB92E', '#45AEEA'][(i + row) % 4]!)),
  );
  return (
    block([u, 0, 0], [length, depth, height], body) +
    onLeftWall(at(u, depth), `${shelf(-108)}${shelf(-58)}${jars.join('')}`)
  );
}

function table([x, y]: Point, { body, top, accent }: Material) {
  return `${shade(x, y + 4, 46)}<path d="M${x - 7} ${y - 36}h14v30l13 8h-40l13-8Z" fill="${tint(body, -0.2)}"/>
    <ellipse cx="${x}" cy="${y - 34}" rx="50" ry="25" fill="${tint(body, -0.1)}"/><ellipse cx="${x}" cy="${y - 40}" rx="50" ry="25" fill="${accent}"/>
    <ellipse cx="${x}" cy="${y - 41}" rx="46" ry="22" fill="${top}"/>`;
}

const stool = ([x, y]: Point, { body, accent }: Material) =>
  `${shade(x, y + 2, 20)}<path d="M${x - 13} ${y - 18}h26l-3 18q-10 6-20 0Z" fill="${tint(body, -0.12)}"/>
  <ellipse cx="${x}" cy="${y - 19}" rx="18" ry="9" fill="${accent}"/><ellipse cx="${x}" cy="${y - 21}" rx="16" ry="7.5" fill="${tint(accent, 0.35)}"/>`;

function tables(material: Material) {
  const [left, right] = [at(200, 245), at(255, 100)];
  const beside = ([x, y]: Point, dx: number, dy: number): Point => [x + dx, y + dy];
  return [
    stool(beside(left, 62, -18), material),
    table(left, material),
    stool(beside(left, -48, 34), material),
    stool(beside(right, -62, -6), material),
    table(right, material),
    stool(beside(right, 50, 28), material),
  ].join('');
}

function pictures({ body, accent }: Material) {
  const frame = (x: number, paper: string) =>
    `<rect x="${x}" y="-182" width="52" height="84" rx="3" fill="${accent}"/><rect x="${x + 5}" y="-177" width="42" height="74" fill="${paper}"/>
    ${[-160, -142, -124].map(y => `<rect x="${x + 13}" y="${y}" width="26" height="5" rx="2.5" fill="#FFF3D6"/>`).join('')}`;
  return onRightWall(at(0, ROOM), frame(36, '#3FA98A') + frame(96, tint(body, -0.05)));
}

function lanterns({ body, accent }: Material) {
  const paper = body === GRADES[2]!.body ? accent : '#F2553F';
  const lantern = ([x, y]: Point) =>
    `<path d="M${x} ${y - 66}v38" stroke="${tint(accent, -0.2)}" stroke-width="4" stroke-linecap="round"/>
    <rect x="${x - 8}" y="${y - 32}" width="16" height="7" rx="2" fill="${accent}"/><ellipse cx="${x}" cy="${y}" rx="19" ry="24" fill="${paper}"/>
    <path d="M${x - 17} ${y - 9}h34M${x - 19} ${y}h38M${x - 17} ${y + 9}h34" stroke="#FFD36B" stroke-width="3"/>
    <rect x="${x - 8}" y="${y + 21}" width="16" height="7" rx="2" fill="${accent}"/><path d="M${x - 4} ${y + 28}v14M${x} ${y + 28}v18M${x + 4} ${y + 28}v14" stroke="#FFB92E" stroke-width="2.5"/>`;
  return [at(20, 180, 150), at(20, 110, 150)].map(lantern).join('');
}

function plants({ body, accent }: Material) {
  const leaf = (turn: number, length: number, color: string) =>
    `<path transform="rotate(${turn})" d="M0 0C-9 ${-length * 0.4} -8 ${-length * 0.8} 0 ${-length}C8 ${-length * 0.8} 9 ${-length * 0.4} 0 0Z" fill="${color}"/>`;
  const plant = ([x, y]: Point) =>
    `${shade(x, y + 2, 27)}<g transform="translate(${x} ${y - 30})">${leaf(-52, 38, '#4CA953')}${leaf(52, 38, '#4CA953')}${leaf(-26, 46, '#58B85C')}${leaf(26, 46, '#6CC765')}${leaf(0, 52, '#74CF6A')}</g>
    <path d="M${x - 17} ${y - 30}h34l-5 30q-12 5-24 0Z" fill="${body}"/><rect x="${x - 20}" y="${y - 35}" width="40" height="10" rx="4" fill="${accent}"/>`;
  return [at(26, 318), at(318, 26), at(318, 318)].map(plant).join('');
}

function carpet({ body, top, accent }: Material) {
  const [from, to] = [136, 322];
  const layer = (inset: number, color: string) => {
    const [a, b] = [from + inset, to - inset];
    return polygon([at(a, a), at(b, a), at(b, b), at(a, b)], color);
  };
  return layer(0, accent) + layer(7, tint(body, 0.1)) + layer(18, top) + layer(23, tint(body, 0.25));
}

/** In the order of the places in a shop, from the counter to the floor. */
const PIECES = [counter, cupboard, tables, pictures, lanterns, plants, carpet];

/** Every piece in every grade: "1-1" is the plain counter. */
export const FURNITURE = PIECES.flatMap((draw, place) =>
  GRADES.map((material, grade) => ({
    name: `${place + 1}-${grade + 1}`,
    atlas: `furniture${grade + 1}`,
    art: draw(material),
  })),
);
