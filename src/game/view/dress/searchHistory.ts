import { LocalStorage } from '@/qj/engine';

const KEPT = 8;

/** What was looked for on this device, the latest first. */
export class SearchHistory {
  constructor(private readonly key: string) {}

  get words() {
    return LocalStorage.getJSON<string[]>(this.key) ?? [];
  }

  add(word: string) {
    if (word) LocalStorage.setJSON(this.key, [word, ...this.words.filter(other => other !== word)].slice(0, KEPT));
  }

  clear() {
    LocalStorage.removeItem(this.key);
  }
}
