const shapes = new WeakMap<object, object>();

function shaped<Empty extends object>(empty: Empty, entry: object) {
  shapes.set(empty, entry);
  return empty;
}

/** An empty record, or list, whose saved entries gain the fields that an entry is given later. */
export const recordOf = <Entry extends object>(entry: Entry) => shaped({} as Record<number, Entry>, entry);
export const listOf = <Entry extends object>(entry: Entry) => shaped([] as Entry[], entry);

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

const mapValues = (record: object, change: (value: unknown, key: string) => unknown) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value, key)]));

/** Saved state with all that was added to it since, at any depth, as the fresh state has it. */
export function grow<State>(fresh: State, saved: unknown): State {
  if (saved === undefined) return structuredClone(fresh);
  if (!isObject(fresh) || !isObject(saved)) return saved as State;
  const entry = shapes.get(fresh);
  const grown = Array.isArray(saved)
    ? saved.map(one => (entry ? grow(entry, one) : one))
    : entry
      ? mapValues(saved, one => grow(entry, one))
      : { ...saved, ...mapValues(fresh, (value, key) => grow(value, saved[key])) };
  return grown as State;
}
