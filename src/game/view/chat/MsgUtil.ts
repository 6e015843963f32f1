import { StringUtil } from '@/qj/util/StringUtil';

/** So many faces can be put into a message, as "#1#", "#2#" ... */
export const FACES = 40;
/** On screen a face is one character, which the text engine draws as a picture. */
export const FIRST_FACE = 0xe000;

export class MsgUtil {
  /** Turns face codes into what shows as their picture; a number without a face stays as it is. */
  static parseFace(text: string) {
    return text.replace(/#(\d+)#/g, (code, number: string) =>
      Number(number) >= 1 && Number(number) <= FACES ? String.fromCharCode(FIRST_FACE + Number(number)) : code,
    );
  }

  /** Puts the arguments into the places of a template, in their order. */
  static parseSystemMsg(template: string, args: readonly string[]) {
    return StringUtil.format(template, ...args);
  }
}
