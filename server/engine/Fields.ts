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

/** The JSON that one has in each field, and most others, too: it is kept once. */
const usual: Texts = [];

/**
 * What is saved of somebody, field by field. Most requests look at a few fields of two hundred, so only those are
 * compared with what is saved.
 */
export class Fields {
  private readonly values: unknown[] = [];
  /** Where somebody may have changed something. */
  private seen: number[] = [];
  /** The JSON of each field as it was last written down. */
  private readonly texts: Texts = [];
  /** How those were before the change that are different by it. */
  private readonly former = new Map<number, string | undefined>();

  constructor(
    private readonly owner: Subject,
    saved: object,
  ) {
    for (const [key, value] of Object.entries(saved)) {
      const place = placeOf(key);
      const text = textOf(value);
      usual[place] ??= text;
      this.values[place] = value;
      this.texts[place] = text === usual[place] ? usual[place] : text;
    }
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
    return this.texts[place];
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
    const before = this.texts[place];
    if (text === before) return;
    if (!this.former.has(place)) this.former.set(place, before);
    this.texts[place] = text;
    noteChange(this.owner, place);
  }

  private get changed() {
    return [...this.former.keys()].filter(place => this.texts[place] !== this.former.get(place));
  }

  get changedKeys() {
    return this.changed.map(place => keys[place]!);
  }

  /** All of it as JSON. */
  get text() {
    return join(keys.keys(), this.texts);
  }

  /** Only what is new, unless a field has gone. */
  get news() {
    const { texts, changed } = this;
    return changed.every(place => texts[place] !== undefined) ? join(changed, texts) : undefined;
  }

  settle() {
    this.former.clear();
  }

  restore() {
    for (const [place, text] of this.former) {
      this.texts[place] = text;
      noteChange(this.owner, place);
    }
    for (const place of new Set([...this.former.keys(), ...this.seen])) this.values[place] = parse(this.texts[place]);
    this.former.clear();
    this.seen = [];
  }
}
