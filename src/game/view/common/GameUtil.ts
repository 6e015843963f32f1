import { ItemColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';

export class GameUtil {
  static readonly chnNumChar = Language.NumCN;
  static readonly chnUnitChar = Language.NumCNUnit;
  static readonly chnUnitSection = ['', Language.p95, Language.p94, Language.p96, Language.p97];

  /** A 64-bit value of a message as a number, exact up to 2^53. */
  static longToNumber(value: number | string | { toString(): string } | null | undefined) {
    return Number(value ?? 0);
  }

  /** Fills each "%s" with the next value. */
  static javaFormat(text: string, ...values: unknown[]) {
    let next = 0;
    return text.replaceAll('%s', () => String(values[next++] ?? ''));
  }

  /** 1 gives "一", 12 "十二", 1005 "一千零五", 20000 "二万". */
  static numberToChinese(value: number) {
    const { chnNumChar, chnUnitChar, chnUnitSection } = GameUtil;
    const digits = [...String(Math.floor(value))].map(Number);
    let text = '';
    let skipped = false;
    digits.forEach((digit, i) => {
      const place = digits.length - 1 - i;
      if (digit) {
        text += (skipped ? chnNumChar[0] : '') + chnNumChar[digit] + chnUnitChar[place % 4];
        skipped = false;
      } else {
        skipped = true;
      }
      const section = digits.slice(Math.max(0, i - 3), i + 1);
      if (place % 4 === 0 && section.some(Boolean)) text += chnUnitSection[place / 4];
    });
    return text.replace(/^一十/, '十') || chnNumChar[0]!;
  }

  static getConstantRefValue(key: string) {
    return ConstantRefMgr.it.getConstantRefById(key)?.value ?? '';
  }

  static getConstantRefNumber(key: string) {
    return Number(GameUtil.getConstantRefValue(key));
  }

  static getOrderColor(order: number) {
    return ItemColor[order] ?? ItemColor[0]!;
  }

  static callback<Args extends unknown[]>(fn: ((...args: Args) => void) | null | undefined, args: Args) {
    fn?.(...args);
  }
}
