/** What is special about some resources. */
export class OverWrite {
  /** The picture of a skeleton animation: `dress/newClothes/501006/sk.6c10cd.png`. */
  static readonly SkPngReg = /\/sk\d?(\.\w{6})?\.png/;
  /** Resources known to be missing, asked only while `useNoPaMap` is on. */
  static noPaMap: Record<string, boolean> = {};
  static useNoPaMap = false;
}
