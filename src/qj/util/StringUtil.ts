export class StringUtil {
  /** Fills "{0}", "{1}" … with the values; a place without a value stays as it is. */
  static format(text: string, ...values: unknown[]) {
    return text.replace(/\{(\d+)\}/g, (place, index: string) => String(values[Number(index)] ?? place));
  }

  static trim(text: string) {
    return text.trim();
  }

  /** Length of a text as limits count it: two for a Chinese character, one for a letter or digit. */
  static getUtf8len(text: string) {
    let length = 0;
    for (const character of text) length += character.codePointAt(0)! < 0x80 ? 1 : 2;
    return length;
  }

  /** Names are made of letters, digits and Chinese characters only. */
  static isSpecialChar(text: string) {
    return /[^\p{Script=Han}a-zA-Z0-9]/u.test(text);
  }
}
