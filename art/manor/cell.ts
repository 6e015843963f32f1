/** A side of a cell of the manor's floor, in the units of the drawings. */
export const CELL = 44;
