import { noteChange, noteLook, type Subject } from './Remembered';

type Texts = readonly (string | undefined)[];

const textOf = (value: unknown) => JSON.stringify(value) as string | undefined;
const parse = (text?: string) => (text === undefined ? undefined : JSON.parse(text));

function join(places: Iterable<number>, texts: Texts) {
  const fields = [...places].flatMap(place => (texts[place] === undefined ? [] : `"${keys[place]}":${texts[place]}`));
  return `{${fields.join()}}`;
}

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

/** What fields there are: each has the same place in all lists, for ranks read thousands of them. */
const keys: string[] = [];
const places = new Map<string, number>();

export function placeOf(key: string) {
  if (!places.has(key)) places.set(key, keys.push(key) - 1);
  return places.get(key)!;
}

/**
 * What is saved of somebody, field by field. Most requests look at a few fields of two hundred, so only those are
 * compared with what is saved.
 */
export class Fields {
  private readonly values: unknown[] = [];
  /** Whoever looks at a field may change what is in it. */
  private readonly seen: boolean[] = [];
  /** The JSON of each field as it holds when a change fails, and as a change makes it. */
  private saved: Texts;
  private next: Texts;
  /** The places in which the two differ. */
  private changed: number[] = [];
  private isNoted = true;

  /** Takes over the fields that an object has. `fieldsOf` tells where it keeps them. */
  static take<Owner extends Subject>(owner: Owner, fieldsOf: (owner: Owner) => Fields) {
    const fields = new Fields(owner);
    for (const key of Object.keys(owner)) Object.defineProperty(owner, key, accessorOf(key, fieldsOf));
    return fields;
  }

  private constructor(private readonly owner: Subject) {
    const texts: (string | undefined)[] = [];
    for (const [key, value] of Object.entries(owner)) {
      const place = placeOf(key);
      this.values[place] = value;
      texts[place] = textOf(value);
    }
    this.saved = this.next = texts;
  }

  get(place: number) {
    noteLook(this.owner, place);
    if (!isReading) this.seen[place] = true;
    return this.values[place];
  }

  /** For looking at a part of the field, which whoever asks has to note. */
  peek(place: number) {
    return this.values[place];
  }

  stampOf(place: number) {
    this.noteAt(place);
    return this.next[place];
  }

  set(place: number, value: unknown) {
    this.seen[place] = true;
    this.values[place] = value;
  }

  /** Writes down what was changed since the last time, and tells whether anything differs from what is saved. */
  note() {
    const { seen, saved } = this;
    for (let place = 0; place < seen.length; place++) this.noteAt(place);
    if (!this.isNoted) {
      this.isNoted = true;
      this.changed = keys.flatMap((_, place) => (this.next[place] === saved[place] ? [] : place));
    }
    return !!this.changed.length;
  }

  private noteAt(place: number) {
    if (!this.seen[place]) return;
    this.seen[place] = false;
    const text = textOf(this.values[place]);
    if (text === this.next[place]) return;
    this.next = this.next.with(place, text);
    this.isNoted = false;
    noteChange(this.owner, place);
  }

  get changedKeys() {
    return this.changed.map(place => keys[place]!);
  }

  /** All of it as JSON, whenever that is asked for, and only what is new, unless a field has gone. */
  get texts() {
    const { next, changed } = this;
    const isWhole = changed.every(place => next[place] !== undefined);
    const all = () => join(keys.keys(), next);
    return { all, news: isWhole ? join(changed, next) : undefined };
  }

  settle() {
    this.saved = this.next;
    this.changed = [];
  }

  restore() {
    for (const place of this.values.keys()) {
      const isChanged = this.next[place] !== this.saved[place];
      if (isChanged) noteChange(this.owner, place);
      if (isChanged || this.seen[place]) this.values[place] = parse(this.saved[place]);
      this.seen[place] = false;
    }
    this.next = this.saved;
    this.changed = [];
    this.isNoted = true;
  }
}

const accessors = new Map<string, PropertyDescriptor>();

/** One for all owners. */
function accessorOf<Owner extends object>(key: string, fieldsOf: (owner: Owner) => Fields) {
  let accessor = accessors.get(key);
  if (!accessor) {
    const place = placeOf(key);
    accessor = {
      enumerable: true,
      get(this: Owner) {
        return fieldsOf(this).get(place);
      },
      set(this: Owner, value) {
        fieldsOf(this).set(place, value);
      },
    };
    accessors.set(key, accessor);
  }
  return accessor;
}
