/** Values by key, where 101 and "101" are one key. */
export class Dictionary<Value> {
  private readonly map = new Map<string, Value>();

  get(key: string | number) {
    return this.map.get(String(key));
  }

  set(key: string | number, value: Value) {
    this.map.set(String(key), value);
  }

  has(key: string | number) {
    return this.map.has(String(key));
  }

  delete(key: string | number) {
    return this.map.delete(String(key));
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
