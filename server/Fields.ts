type Texts = ReadonlyMap<string, string>;

const textOf = (value: unknown) => JSON.stringify(value) as string | undefined;
const parse = (text?: string) => (text === undefined ? undefined : JSON.parse(text));
const join = (texts: Iterable<[string, string]>) =>
  `{${Array.from(texts, ([key, text]) => `"${key}":${text}`).join()}}`;

/** The place of each field: ranks read thousands of them, so it is not looked up. */
const places = new Map<string, number>();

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

  /** Takes over the fields that an object has. `fieldsOf` tells where it keeps them. */
  static take<Owner extends object>(owner: Owner, fieldsOf: (owner: Owner) => Fields) {
    const fields = new Fields(owner);
    for (const key of Object.keys(owner)) Object.defineProperty(owner, key, accessorOf(key, fieldsOf));
    return fields;
  }

  private constructor(owner: object) {
    const texts = new Map<string, string>();
    for (const [key, value] of Object.entries(owner)) {
      if (!places.has(key)) places.set(key, places.size);
      this.set(places.get(key)!, value);
      const text = textOf(value);
      if (text !== undefined) texts.set(key, text);
    }
    this.saved = this.next = texts;
  }

  get(place: number) {
    this.seen[place] = true;
    return this.values[place];
  }

  set(place: number, value: unknown) {
    this.seen[place] = true;
    this.values[place] = value;
  }

  /** Writes down what was changed since the last time, and tells whether anything differs from what is saved. */
  note() {
    let texts: Map<string, string> | undefined;
    for (const [key, place] of places) {
      if (!this.seen[place]) continue;
      this.seen[place] = false;
      const text = textOf(this.values[place]);
      if (text === this.next.get(key)) continue;
      texts ??= new Map(this.next);
      if (text === undefined) texts.delete(key);
      else texts.set(key, text);
    }
    if (texts) this.next = texts;
    return this.next !== this.saved && !!this.changed.length;
  }

  private get changed() {
    const { next, saved } = this;
    return [...places.keys()].filter(key => next.get(key) !== saved.get(key));
  }

  /** Another object whenever something else is saved. */
  get state(): object {
    return this.saved;
  }

  /** As it was before the change, for reading. */
  get before() {
    const before: Record<string, unknown> = {};
    for (const [key, place] of places) before[key] = this.values[place];
    for (const key of this.changed) before[key] = parse(this.saved.get(key));
    return before;
  }

  /** All of it as JSON, whenever that is asked for, and only what is new, unless a field has gone. */
  get texts() {
    const { next, changed } = this;
    const isWhole = changed.every(key => next.has(key));
    return { all: () => join(next), news: isWhole ? join(changed.map(key => [key, next.get(key)!])) : undefined };
  }

  settle() {
    this.saved = this.next;
  }

  restore() {
    for (const [key, place] of places) {
      const isTouched = this.seen[place] || this.next.get(key) !== this.saved.get(key);
      if (isTouched) this.values[place] = parse(this.saved.get(key));
      this.seen[place] = false;
    }
    this.next = this.saved;
  }
}

const accessors = new Map<string, PropertyDescriptor>();

/** One for all owners. */
function accessorOf<Owner extends object>(key: string, fieldsOf: (owner: Owner) => Fields) {
  let accessor = accessors.get(key);
  if (!accessor) {
    const place = places.get(key)!;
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
