import { CommonUtils } from './CommonUtils';

/** The text without what nobody sees: it would hide words, or turn the line around. What joins emoji stays. */
export const visible = (text: string) =>
  text.replace(
    /(\p{Extended_Pictographic}[\u{1F3FB}-\u{1F3FF}]?\uFE0F?\u200D?)|[\p{Default_Ignorable_Code_Point}\u2800]/gu,
    '$1',
  );

/** Masks every banned word. `result` turns false when there was one, `msg` is then in lower case. */
export function replaceShieldWorld(result: boolean, text: string) {
  if (visible(text) !== text) return { result: false, msg: visible(text) };
  // Texts such as "#12#" stand for pictures and are no words.
  if (/#\d+#/.test(text)) return { result, msg: text };
  let masked = text.toLocaleLowerCase();
  const characters = new Set(masked.split(''));
  let clean = true;
  for (const word of wordsInLowerCase()) {
    // Most words fall here: that keeps ten thousand of them cheap.
    if (!characters.has(word[0]!) || !masked.includes(word)) continue;
    masked = masked.replaceAll(word, '*'.repeat(word.length));
    clean = false;
  }
  return clean ? { result, msg: text } : { result: false, msg: masked };
}

let list: typeof CommonUtils.ShieldWordRef = [];
let words: string[] = [];

function wordsInLowerCase() {
  if (list !== CommonUtils.ShieldWordRef) {
    list = CommonUtils.ShieldWordRef;
    words = list.map(({ v }) => v.toLocaleLowerCase()).filter(word => !/^\**$/.test(word));
  }
  return words;
}
