/** Something that figures are worked out from. */
export interface Source {
  /** Differs as soon as that part of it does. */
  stampOf(part: number): unknown;
}

type Looks = Map<Source, Map<number, unknown>>;

let looks: Looks | undefined;

/** Every source says what is looked at. */
export function noteLook(source: Source, part = 0) {
  if (!looks) return;
  const parts = looks.get(source) ?? new Map<number, unknown>();
  looks.set(source, parts);
  if (!parts.has(part)) parts.set(part, source.stampOf(part));
}

/** Figures that are costly to work out, and worked out again only when something that they came from is different. */
export class Remembered<Found> {
  private looks?: Looks;
  private found?: Found;

  get(work: () => Found) {
    if (!this.isCurrent()) {
      const others = looks;
      looks = new Map();
      try {
        this.found = work();
        this.looks = looks;
      } finally {
        looks = others;
      }
    }
    return this.found!;
  }

  private isCurrent() {
    if (!this.looks) return false;
    for (const [source, parts] of this.looks) {
      for (const [part, stamp] of parts) if (source.stampOf(part) !== stamp) return false;
    }
    return true;
  }
}
