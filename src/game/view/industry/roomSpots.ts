/** A point on the picture of a room. */
export type Spot = [x: number, y: number];

/** A place in the room: `u` runs from the back corner to the lower right, `v` to the lower left, `z` up. */
export const at = (u: number, v: number, z = 0): Spot => [375 + u - v, 236 + (u + v) / 2 - z];
