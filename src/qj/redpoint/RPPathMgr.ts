type Part = string | number;

const join = (...parts: Part[]) => parts.join('/');

/** Texts of badge paths. A badge shows while its path, or any path that goes on from it, is on. */
export class RPPathMgr {
  static readonly None = 'None';
  static readonly Other = 'Other';

  /** A function's main badge. */
  static prePath(fnId: Part) {
    return `fn${fnId}`;
  }

  /** A function inside a longer path. */
  static fnId(id: Part) {
    return `fn${id}`;
  }

  static fnId2(parent: Part, child: Part) {
    return join(RPPathMgr.fnId(parent), RPPathMgr.fnId(child));
  }

  static p2(a: Part, b: Part) {
    return join(a, b);
  }

  static p3(a: Part, b: Part, c: Part) {
    return join(a, b, c);
  }

  static p4(a: Part, b: Part, c: Part, d: Part) {
    return join(a, b, c, d);
  }

  static p5(a: Part, b: Part, c: Part, d: Part, e: Part) {
    return join(a, b, c, d, e);
  }
}
