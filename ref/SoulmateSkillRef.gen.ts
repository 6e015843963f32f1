import { readSoulmates, sectionsOfKind } from './soulmates/readSoulmates.ts';

const SHOPS = ['', '酒楼', '饼屋', '花铺', '衣阁', '书局', '咖啡馆', '珠宝行', '影院'];
/** Of all shops, and of each. */
const ICONS = [
  'houses',
  'steaming-bowl',
  'cupcake',
  'tulip',
  'dress',
  'books',
  'hot-beverage',
  'gem-stone',
  'clapper-board',
];
/** The intimacy that opens each skill. */
const LEVELS = [3, 6, 10, 15, 20];
/** What a level adds to the named shops, and to all of them, in ten-thousandths. */
const RATIO = 50;
const RATIO_OF_ALL = 20;

function shopsOf(effect: string) {
  const named = SHOPS.flatMap((name, refId) => (name && effect.includes(name) ? refId : []));
  if (!named.length && !effect.includes('所有店铺')) throw new Error(`"${effect}" names no shop`);
  return named.join();
}

/** What he does for the shops; without a name for all of them. */
export default {
  columns: ['refId', 'soulmateRefId', 'name', 'effect', 'desc', 'level', 'shops', 'ratio', 'icon'],
  rows: readSoulmates().flatMap(man =>
    sectionsOfKind(man, '技能').flatMap(({ lines }) =>
      lines.map((line, i) => {
        const [name = '', effect = '', desc = ''] = line.split(' | ');
        const shops = shopsOf(effect);
        return [
          man.id * 10 + i + 1,
          man.id,
          name,
          effect,
          desc,
          LEVELS[i]!,
          shops,
          shops ? RATIO : RATIO_OF_ALL,
          ICONS[Number.parseInt(shops || '0', 10)]!,
        ];
      }),
    ),
  ),
};
