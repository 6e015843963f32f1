import type { BlessRef } from '@gen/refs';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What one may ask about, by number. */
export const QUESTIONS = [
  { question: 1, name: '财运', button: '问财运' },
  { question: 2, name: '友情', button: '问友情' },
  { question: 3, name: '前程', button: '问前程' },
];

/** What a blessing gives, and how often. */
export function blessText({ desc, reward, times }: BlessRef) {
  const [item] = ItemUtils.design2itemList(reward);
  return desc.replace('{reward}', `${item!.count}${item!.itemName}`).replace('{count}', `${times}`);
}

const MONTHS = '正二三四五六七八九十冬腊';
const NUMBERS = '一二三四五六七八九十';

function dayName(day: number) {
  if (day === 20) return '二十';
  if (day === 30) return '三十';
  return `${['初', '十', '廿'][Math.floor((day - 1) / 10)]}${NUMBERS[(day - 1) % 10]}`;
}

/** The day by the old calendar; empty where the device doesn't know it. */
export function lunarDate(time: number) {
  const format = new Intl.DateTimeFormat('en-u-ca-chinese', {
    month: 'numeric',
    day: 'numeric',
    timeZone: 'Asia/Shanghai',
  });
  const parts = new Map(format.formatToParts(time).map(({ type, value }) => [type, value]));
  const [month, day] = [Number.parseInt(parts.get('month') ?? '', 10), Number(parts.get('day'))];
  if (format.resolvedOptions().calendar !== 'chinese' || !month || !day) return '';
  return `${MONTHS[month - 1]}月${dayName(day)}`;
}
