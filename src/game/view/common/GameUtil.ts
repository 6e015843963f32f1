import { ItemColor } from '@/data/constants';
import { Language } from '@/data/Language';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { Class, List, UIComponent } from '@/qj/engine';

interface Point {
  x: number;
  y: number;
}

// biome-ignore lint/suspicious/noExplicitAny: its cells are about to change
type AnyList = List<any, any>;
type Cell<Row> = Class<UIComponent & { setData(row: Row): void }>;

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

  /** Each cell gets its element through its `setData`. */
  static setList<L extends AnyList>(list: L, array: L['array']): void;
  static setList<Row>(list: AnyList, array: readonly Row[], cell: Cell<Row>): void;
  static setList<Row>(list: AnyList, array: readonly Row[], cell?: Cell<Row>) {
    if (cell) list.itemRender = cell;
    list.array = array;
  }

  static setSelectableList<Row>(list: AnyList, array: readonly Row[], cell: Cell<Row>, select: (row: Row) => void) {
    GameUtil.setList(list, array, cell);
    list.onSelect = (_, row) => select(row);
  }

  /** Stands a list that has fewer items than a row in the middle of where the full row stands. */
  static setListItemMiddle(list: AnyList, count: number, perRow: number, cellWidth = 128) {
    const widthOf = (cells: number) => cells * (cellWidth + list.spaceX) - list.spaceX;
    const parent = list.parent as UIComponent;
    list.width = widthOf(Math.min(count, perRow));
    list.x = (parent.width - list.width) / 2;
  }

  /** Lights so many of a row's stars; the others stay grey. */
  static setCommonStarPro(box: UIComponent, count: number, most = 5) {
    box.children.forEach((star, i) => {
      star.visible = i < most;
      (star as UIComponent).gray = i >= count;
    });
  }

  /** Items that were received fly to their counters. */
  static async showItemCountFlyEffectByItemVO(items: readonly ItemVO[]) {
    (await import('./flyItems')).flyToCounters(items);
  }

  static async customItemCountFlyEffect(
    itemRefId: number,
    count: number,
    start: Point,
    end: Point,
    delay = 0,
    showCount = true,
  ) {
    (await import('./flyItems')).flyItem(itemRefId, count, start, end, delay, showCount);
  }
}
