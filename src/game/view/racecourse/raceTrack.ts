/** Once around is a turn: 0 is the middle of the near straight, where vehicles drive to the left. */
const MIDDLE = { x: 375, y: 562 };
const INNER = { x: 356, y: 212 };
const WIDTH = { x: 130, y: 94 };
const LOWER = 40;

/** Where the chequered line lies. */
export const FINISH = 0.095;
/** How small everything is on the far side. */
const FAR = 0.45;
/** How quickly a vehicle turns round at the ends of the oval. */
const TURNING = 5;

/** A place on the picture, and how a vehicle looks there. `lane` 0 is the inner edge of the track, 1 the outer one. */
export function placeOn(lane: number, turn: number) {
  const angle = turn * Math.PI * 2;
  const near = Math.cos(angle);
  return {
    // At the sides they keep to the inner edge, where one sees them.
    x: MIDDLE.x - Math.sin(angle) * (INNER.x + WIDTH.x * lane * (near ** 2 + 1) * 0.5),
    y: MIDDLE.y + LOWER * lane + near * (INNER.y + WIDTH.y * lane),
    scale: FAR + ((1 - FAR) * (1 + near)) / 2,
    /** 1 to the left, -1 to the right, and between them while it turns. */
    facing: Math.max(-1, Math.min(near * TURNING, 1)),
  };
}
