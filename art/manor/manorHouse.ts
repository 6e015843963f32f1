/*
 * Builds the manor house, a side wing and the lake pavilion as strings of SVG markup around their
 * own 0, 0, for land.ts to place. Walls are drawn flat, with x from the left end and y negative
 * upwards, and `leftWall` and `rightWall` put them on the faces of a block. Each building is
 * stacked from the terrace up, since later parts cover earlier ones. The `oval` used here takes
 * its colour before the second radius, unlike the one in paint.ts.
 */
import {
  at,
  block,
  dot,
  finial,
  GOLD,
  lantern,
  leftWall,
  line,
  oval,
  rect,
  rightWall,
  steps,
  swungRoof,
  terrace,
  tint,
} from '../scenery/guild/guildShapes.ts';

// Houses of the estate: white walls, slate roofs and red posts. Each stands around the point 0, 0.

export const SLATE = '#5f86a0';
export const WHITE = '#fff8ea';
const RED = '#d9583f';

const post = (x: number, high: number, color = RED) =>
  rect(x, -high, 8, high, color, 3) + rect(x, -high, 3, high, tint(color, 0.35), 2);

/** Paper windows with a lattice, lit from inside. */
const lattice = (x: number, wide: number, foot = -16, high = 38) => {
  // Three bars part the window into four panes: with `x` 15 and `wide` 36 they stand at 24, 33 and
  // 42.
  const bars = Array.from({ length: 3 }, (_, i) => `M${x + ((i + 1) * wide) / 4} ${foot}v${-high}`).join('');
  return (
    rect(x - 3, foot - high - 3, wide + 6, high + 6, '#a8583f', 4) +
    rect(x, foot - high, wide, high, '#ffdc82', 2) +
    rect(x, foot - high, wide, high * 0.4, '#fff4c2', 2) +
    line(`${bars}M${x} ${foot - high / 2}h${wide}`, '#c8744c', 2)
  );
};

/**
 * The shade is a fill looked up by id, so the drawing that a house ends up in must define
 * `guildShade`. The art comes last, or shade and base strip would cover it.
 */
const wall = (wide: number, high: number, art: string) =>
  rect(0, -high, wide, high, 'url(#guildShade)') + rect(0, -9, wide, 9, '#b9c3cc') + art;

/** The house of the owner: two storeys, and a door that stands open for him. */
export function manorHouse() {
  // These are half sizes, so the walls below are 196 and 124 wide. Those numbers are written out
  // and must change along with these.
  const [side, upper] = [98, 62];
  // The open leaves cover 76 to 89 and 107 to 120, which leaves 18 of lit room between them.
  const door =
    rect(70, -62, 56, 62, '#8e4636', 5) +
    rect(76, -56, 44, 56, '#ffe08a', 3) +
    rect(76, -56, 13, 56, '#e0674a', 2) +
    rect(107, -56, 13, 56, '#c8543e', 2) +
    rect(66, -80, 64, 15, '#3f6078', 4) +
    line('M78 -72h40', GOLD, 4);
  // A post is 8 wide, so the last one ends at 196, flush with the wall. The middle two leave 66 to
  // 130 free, exactly the width of the lintel.
  const front = [0, 58, 130, 188].map(x => post(x, 84)).join('');
  return [
    terrace(124, 10),
    steps(124, 34),
    block(0, 0, side, side, 10, 84, WHITE),
    leftWall(side, 10, wall(196, 84, lattice(15, 36) + lattice(145, 36) + door + front)),
    rightWall(
      side,
      10,
      wall(
        196,
        84,
        [16, 64, 112, 156].map(x => lattice(x, 28)).join('') +
          [0, 50, 98, 144, 188].map(x => post(x, 84, '#b9483c')).join(''),
      ),
    ),
    swungRoof(130, 84, 50, upper, SLATE),
    block(0, 0, upper, upper, 130, 38, WHITE),
    leftWall(upper, 130, wall(124, 38, [8, 48, 88].map(x => lattice(x, 28, -8, 22)).join(''))),
    rightWall(upper, 130, wall(124, 38, [8, 48, 88].map(x => lattice(x, 28, -8, 22)).join(''))),
    swungRoof(88, 160, 66, 5, SLATE),
    finial(230, 1.1),
    lantern(at(-106, 128, 82), 1.15),
    lantern(at(106, 128, 82), 1.15),
    lantern(at(128, -20, 82), 1),
    lantern(at(128, -100, 82), 1),
  ].join('');
}

/** A side house of one storey. */
export function wing() {
  // Half the width of the house: the walls are 112 wide, and the last post at 104 ends flush with
  // them.
  const side = 56;
  return [
    terrace(72, 8),
    block(0, 0, side, side, 8, 60, WHITE),
    leftWall(
      side,
      8,
      wall(112, 60, lattice(12, 34, -14, 30) + lattice(66, 34, -14, 30) + [0, 52, 104].map(x => post(x, 60)).join('')),
    ),
    rightWall(
      side,
      8,
      wall(
        112,
        60,
        lattice(12, 34, -14, 30) + lattice(66, 34, -14, 30) + [52, 104].map(x => post(x, 60, '#b9483c')).join(''),
      ),
    ),
    swungRoof(78, 60, 54, 6, SLATE),
    finial(116, 0.7),
  ].join('');
}

/** A roof on six posts over the water, with a bench all around. */
export function lakePavilion() {
  const leg = (u: number, v: number) => {
    // The foot is set at 8, the height of the terrace.
    const [x, y] = at(u, v, 8);
    return rect(x - 5, y - 92, 10, 92, RED, 4) + rect(x - 5, y - 92, 4, 92, '#f0896a', 2);
  };
  // The table is drawn after the back and side posts but before the front one, which has to pass
  // in front of it.
  return [
    terrace(64, 8),
    leg(-44, -44),
    leg(44, -44) + leg(-44, 44),
    oval(0, -20, 26, '#c8744c', 13) +
      oval(0, -24, 26, '#ffe3b0', 13) +
      dot(-6, -28, 6, '#ffffff') +
      dot(8, -26, 4, '#7fc49a'),
    leg(44, 44),
    swungRoof(66, 92, 66, 5, '#4fa898'),
    finial(156, 0.8),
    lantern(at(-44, 58, 88), 0.8),
    lantern(at(58, -44, 88), 0.8),
  ].join('');
}
