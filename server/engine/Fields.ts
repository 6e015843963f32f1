import { mayChange, noteChange, noteLook, type Subject } from './Remembered';

type Texts = (string | undefined)[];

const textOf = (value: unknown) => JSON.stringify(value) as string | undefined;
const parse = (text?: string) => (text === undefined ? undefined : JSON.parse(text));

function join(places: Iterable<number>, texts: Texts) {
  const fields = [...places].flatMap(place => (texts[place] === undefined ? [] : `"${keys[place]}":${texts[place]}`));
  return `{${fields.join()}}`;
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
  /** Where somebody may have changed something. */
  private seen: number[] = [];
  /** The JSON of each field as it holds when a change fails, and as a change makes it. */
  private saved: Texts;
  private next: Texts;
  /** The places in which the two may differ. */
  private readonly altered = new Set<number>();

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
    const value = this.values[place];
    if (typeof value === 'object' && mayChange()) this.look(place);
    return value;
  }

  private look(place: number) {
    if (!this.seen.includes(place)) this.seen.push(place);
  }

  /** For looking at a part of the field, which whoever asks has to note. */
  peek(place: number) {
    return this.values[place];
  }

  stampOf(place: number) {
    const at = this.seen.indexOf(place);
    if (at >= 0) {
      this.seen.splice(at, 1);
      this.noteAt(place);
    }
    return this.next[place];
  }

  set(place: number, value: unknown) {
    if (value === this.values[place]) return;
    this.look(place);
    this.values[place] = value;
  }

  /** Whether anything differs from what is saved: what was changed besides can wait to be written down. */
  get isChanged() {
    while (!this.changed.length && this.seen.length) this.noteAt(this.seen.shift()!);
    return !!this.changed.length;
  }

  /** Writes down what was changed since the last time. */
  note() {
    for (const place of this.seen.splice(0)) this.noteAt(place);
  }

  /** The same for some fields alone. */
  noteThose(places: ReadonlySet<number>) {
    for (const place of this.seen.filter(place => places.has(place))) this.stampOf(place);
  }

  private noteAt(place: number) {
    const text = textOf(this.values[place]);
    if (text === this.next[place]) return;
    // What is saved may still be on its way into a file.
    if (this.next === this.saved) this.next = [...this.saved];
    this.next[place] = text;
    this.altered.add(place);
    noteChange(this.owner, place);
  }

  private get changed() {
    return [...this.altered].filter(place => this.next[place] !== this.saved[place]);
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
    this.altered.clear();
  }

  restore() {
    for (const place of this.altered) noteChange(this.owner, place);
    for (const place of new Set([...this.altered, ...this.seen])) this.values[place] = parse(this.saved[place]);
    this.next = this.saved;
    this.altered.clear();
    this.seen = [];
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
