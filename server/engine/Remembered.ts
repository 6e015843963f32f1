/** Something that figures are worked out from. */
export interface Source {
  /** Differs as soon as that part of it does. */
  stampOf(part: number): unknown;
}

type Looks = Map<Source, Map<number, unknown>>;

let looks: Looks | undefined;

function partsIn(looks: Looks, source: Source) {
  const parts = looks.get(source) ?? new Map<number, unknown>();
  looks.set(source, parts);
  return parts;
}

/** Every source says what is looked at. */
export function noteLook(source: Source, part = 0) {
  if (!looks) return;
  const parts = partsIn(looks, source);
  if (!parts.has(part)) parts.set(part, source.stampOf(part));
}

/** Whoever uses what is remembered has looked at all that it came from. */
function noteLooks(others: Looks) {
  if (!looks) return;
  for (const [source, stamps] of others) {
    const parts = partsIn(looks, source);
    for (const [part, stamp] of stamps) if (!parts.has(part)) parts.set(part, stamp);
  }
}

function isCurrent(looks: Looks) {
  for (const [source, parts] of looks) {
    for (const [part, stamp] of parts) if (source.stampOf(part) !== stamp) return false;
  }
  return true;
}

/** The same function, which works again only when something that it looked at is different. */
export function remembered<Asker extends object, Found>(work: (asker: Asker) => Found) {
  const known = new WeakMap<Asker, { found: Found; looks: Looks }>();
  return (asker: Asker) => {
    let one = known.get(asker);
    if (!one || !isCurrent(one.looks)) {
      const others = looks;
      const own: Looks = new Map();
      looks = own;
      try {
        one = { found: work(asker), looks: own };
      } finally {
        looks = others;
      }
      known.set(asker, one);
    }
    noteLooks(one.looks);
    return one.found;
  };
}
