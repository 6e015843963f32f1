import { Language } from '@/data/Language';
import { LocalStorage } from '@/qj/engine';

const KEPT = 8;

/** What was looked for on this device, the latest first. */
export class SearchHistory {
  constructor(private readonly key: string) {}

  get words() {
    return LocalStorage.getJSON<string[]>(this.key) ?? [];
  }

  /** For who looks for nothing: words that he can choose, or else an empty line to write in. */
  get hint() {
    const { dressNoSearchKey, dressNoSearchContent } = Language.languageDress;
    return this.words.length ? dressNoSearchKey : dressNoSearchContent;
  }

  add(word: string) {
    if (word) LocalStorage.setJSON(this.key, [word, ...this.words.filter(other => other !== word)].slice(0, KEPT));
  }

  clear() {
    LocalStorage.removeItem(this.key);
  }
}
