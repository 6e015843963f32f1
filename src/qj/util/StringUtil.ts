/**
 * A text with places, such as "{0}级", which nobody may show before `format` has filled them. It passes for a symbol, as
 * symbols can't stand within another text either.
 */
export type Unfilled<Text extends string = string> = symbol & { readonly text: Text };

/** One for each place of a text; any number where the text is known only when the game runs. */
export type Words<Text extends string, Found extends unknown[] = []> = string extends Text
  ? unknown[]
  : Text extends `${string}{${Found['length']}}${string}`
    ? Words<Text, [...Found, NonNullable<unknown>]>
    : Found;

export class StringUtil {
  /** Fills "{0}", "{1}" … with the words; a place without a word stays as it is. */
  static format<Text extends string>(text: Text | Unfilled<Text>, ...words: Words<Text>) {
    return (text as string).replace(/\{(\d+)\}/g, (place, index: string) => String(words[Number(index)] ?? place));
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
