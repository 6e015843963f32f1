/** Most keys are numbers, which are looked up faster. */
function keyOf(key: string | number) {
  if (typeof key === 'number') return key;
  const number = Number(key);
  return String(number) === key ? number : key;
}

/** Values by key, where 101 and "101" are one key. */
export class Dictionary<Value> {
  private readonly map = new Map<string | number, Value>();

  get(key: string | number) {
    return this.map.get(keyOf(key));
  }

  set(key: string | number, value: Value) {
    this.map.set(keyOf(key), value);
  }

  has(key: string | number) {
    return this.map.has(keyOf(key));
  }

  delete(key: string | number) {
    return this.map.delete(keyOf(key));
  }

  clear() {
    this.map.clear();
  }

  /** Every value, in the order in which its key came in. */
  get values() {
    return [...this.map.values()];
  }

  get count() {
    return this.map.size;
  }
}
