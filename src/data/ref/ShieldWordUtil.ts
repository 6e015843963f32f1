/** Makes the banned words unreadable in the shipped file. This hides them from eyes, it is no secret. */
export class ShieldWordUtil {
  static encrypt(word: string) {
    return swap(word);
  }

  static decrypt(stored: string) {
    return swap(stored);
  }
}

/** Keeps a character in its block of 512, so that surrogate pairs stay pairs. Undoes itself. */
const swap = (text: string) => text.replace(/./gs, char => String.fromCharCode(char.charCodeAt(0) ^ 0x155));
