/** Top, right, bottom, left: the edges of a skin that keep their size when it is stretched. */
export type Slice = [number, number, number, number];

/** One skin of an atlas. Sizes are design pixels. */
export interface Picture {
  name: string;
  atlas: string;
  width: number;
  height: number;
  slice?: Slice;
  /** Store only what is visible: for small things on a large canvas. */
  trim?: boolean;
  draw: () => Promise<Buffer>;
}

/** A picture that is loaded by itself when it is first shown. */
export interface SinglePicture {
  path: string;
  draw: () => Promise<Buffer>;
}
