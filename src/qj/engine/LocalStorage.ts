/** So many characters a login needs at most. */
const ROOM = 1000;

/** Small values kept on the device. Without a browser, or where it refuses storage, they last as long as the program. */
export class LocalStorage {
  private static memory = new Map<string, string>();

  /** Whether what is kept is still known when the page is loaded again. */
  static get lasts() {
    try {
      localStorage.setItem('Login_Room', ' '.repeat(ROOM));
      localStorage.removeItem('Login_Room');
      return true;
    } catch {
      return false;
    }
  }

  static getItem(key: string): string | null {
    const kept = LocalStorage.memory.get(key);
    if (kept !== undefined) return kept;
    try {
      return localStorage.getItem(key);
    } catch {
      return null;
    }
  }

  static setItem(key: string, value: string) {
    LocalStorage.memory.delete(key);
    try {
      localStorage.setItem(key, value);
    } catch {
      LocalStorage.memory.set(key, value);
    }
  }

  static removeItem(key: string) {
    LocalStorage.memory.delete(key);
    try {
      localStorage.removeItem(key);
    } catch {
      // Where nothing can be stored there is nothing to remove.
    }
  }

  static getJSON<T>(key: string): T | null {
    const text = LocalStorage.getItem(key);
    try {
      return text === null ? null : JSON.parse(text);
    } catch {
      return null;
    }
  }

  static setJSON(key: string, value: unknown) {
    LocalStorage.setItem(key, JSON.stringify(value));
  }
}
