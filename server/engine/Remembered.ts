/** Something that figures are worked out from. */
export interface Source {
  /** Differs as soon as that part of it does. */
  stampOf(part: number): unknown;
}

/** Somebody of whom figures are remembered. He says what of him has changed. */
export interface Subject extends Source {
  /** Says so now of those parts that somebody may have changed. */
  noteThose(parts: ReadonlySet<number>): void;
  readonly figures: Map<Figure, Found>;
}

/** A part of something else, as it was when it was looked at. */
interface Look {
  source: Source;
  part: number;
  stamp: unknown;
}

interface Found {
  found: unknown;
  others: Look[];
}

/** What a figure looks at of whoever it is of. That is noted once for everybody: it may be more than he needs. */
class Figure {
  readonly parts = new Set<number>();
  /** The figures that it uses, each with how many parts of it are known here. */
  readonly used = new Map<Figure, number>();
}

/** Which figures look at a part. */
const readers = new Map<number, Figure[]>();

let isReading = false;

/** What is looked at meanwhile stays as it is, so it need not be compared with what is saved. */
export function forReading<Found>(look: () => Found) {
  const before = isReading;
  isReading = true;
  try {
    return look();
  } finally {
    isReading = before;
  }
}

/** Whoever looks at a list or a record now may change what is in it. */
export const mayChange = () => !isReading;

let running: { of: Source; figure: Figure; others: Look[] } | undefined;

/** Every source says what is looked at. Fields have numbers from 0 on, what is in them others. */
export function noteLook(source: Source, part = 0) {
  if (!running) return;
  const { of, figure, others } = running;
  if (source !== of) {
    const isKnown = others.some(look => look.source === source && look.part === part);
    if (!isKnown) others.push({ source, part, stamp: source.stampOf(part) });
  } else if (!figure.parts.has(part)) {
    source.stampOf(part);
    figure.parts.add(part);
    const others = readers.get(part);
    if (others) others.push(figure);
    else readers.set(part, [figure]);
  }
}

/** Forgets what was worked out from a part that is different now. */
export function noteChange({ figures }: Subject, part: number) {
  for (const figure of readers.get(part) ?? []) figures.delete(figure);
}

const isCurrent = ({ others }: Found) => others.every(({ source, part, stamp }) => source.stampOf(part) === stamp);

/** The same function, which works again only when something that it looked at is different. */
export function remembered<Of extends Subject, Answer>(work: (of: Of) => Answer) {
  const figure = new Figure();
  return (of: Of) => {
    // Whoever looked at a field may have changed what is in it.
    of.noteThose(figure.parts);
    let one = of.figures.get(figure);
    if (!one || !isCurrent(one)) {
      const outer = running;
      const others: Look[] = [];
      running = { of, figure, others };
      try {
        one = { found: forReading(() => work(of)), others };
      } finally {
        running = outer;
      }
      of.figures.set(figure, one);
    }
    // Whoever uses what is remembered has looked at all that it came from.
    if (running) {
      const { used } = running.figure;
      const isNew = running.of !== of || used.get(figure) !== figure.parts.size;
      if (isNew) for (const part of figure.parts) noteLook(of, part);
      if (running.of === of) used.set(figure, figure.parts.size);
      for (const { source, part } of one.others) noteLook(source, part);
    }
    return one.found as Answer;
  };
}
