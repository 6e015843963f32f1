/*
 * Holds what each of the eight shops has on show, who works there and what its guests say, and
 * chooses guests and praise from that. `SHOP_LIFE` is a table in shop order read with `shopId -
 * 1`, so only ids 1 to 8 have a row. `guestsOf` derives the guests from the staff, which keeps the
 * two from overlapping. `praiseOf` remembers its last answer in `said`, one value for all shops
 * together.
 */
import { pick } from '@/qj/util/chance';

/** What one sees and hears in a shop. */
interface ShopLife {
  /** On the counter, then on the two tables. */
  goods: string[];
  /** Three behind the counter, then three who look after the guests. */
  staff: string[];
  /** What guests say. */
  praise: string[];
}

/** The shops 1 to 8. */
export const SHOP_LIFE: ShopLife[] = [
  {
    goods: [
      'icon/bento-box',
      'icon/dumpling',
      'icon/pot-of-food',
      'icon/teapot',
      'icon/rice-ball',
      'icon/fried-shrimp',
      'icon/steaming-bowl',
      'icon/cooked-rice',
    ],
    staff: ['folk/chef', 'folk/chef2', 'folk/waiter', 'folk/maid', 'folk/courier', 'folk/boss'],
    praise: ['味道真好！', '再来一碗！', '香飘十里呀', '掌柜手艺绝了'],
  },
  {
    goods: [
      'icon/birthday-cake',
      'icon/cupcake',
      'icon/doughnut',
      'icon/croissant',
      'icon/shortcake',
      'icon/cookie',
      'icon/ice-cream',
      'icon/pie',
    ],
    staff: ['folk/chef2', 'folk/pink', 'folk/chef', 'folk/waiter', 'folk/host', 'folk/courier'],
    praise: ['好甜呀！', '想打包带走', '奶油好香', '明天还要来'],
  },
  {
    goods: [
      'icon/tulip',
      'icon/sunflower',
      'icon/hibiscus',
      'icon/rose',
      'icon/bouquet',
      'icon/cherry-blossom',
      'icon/hyacinth',
      'icon/tulip',
    ],
    staff: ['folk/maid', 'folk/waiter', 'folk/pink', 'folk/host', 'folk/violet', 'folk/courier'],
    praise: ['好香的花！', '送她正合适', '花开得真好', '包一束带走'],
  },
  {
    goods: [
      'icon/womans-hat',
      'icon/handbag',
      'icon/thread',
      'icon/crown',
      'icon/high-heeled-shoe',
      'icon/kimono',
      'icon/dress',
      'icon/womans-clothes',
    ],
    staff: ['folk/violet', 'folk/silver', 'folk/royal', 'folk/pink', 'folk/boss', 'folk/host'],
    praise: ['这身真好看！', '再试一件', '针脚好细', '今年就穿它'],
  },
  {
    goods: [
      'icon/books',
      'icon/scroll',
      'icon/open-book',
      'icon/notebook',
      'icon/closed-book',
      'icon/pencil',
      'icon/green-book',
      'icon/orange-book',
    ],
    staff: ['folk/nerd', 'folk/host', 'folk/violet', 'folk/boss', 'folk/maid', 'folk/waiter'],
    praise: ['终于找到了！', '这本真好看', '墨香扑鼻', '再看一页就走'],
  },
  {
    goods: [
      'icon/hot-beverage',
      'icon/croissant',
      'icon/bubble-tea',
      'icon/pancakes',
      'icon/hot-beverage',
      'icon/cookie',
      'icon/teacup-without-handle',
      'icon/shortcake',
    ],
    staff: ['folk/waiter', 'folk/host', 'folk/chef2', 'folk/sport', 'folk/nerd', 'folk/maid'],
    praise: ['好香的咖啡！', '整个人都醒了', '续一杯', '奶泡好绵'],
  },
  {
    goods: [
      'icon/gem-stone',
      'icon/ring',
      'icon/crown',
      'icon/watch',
      'icon/ring',
      'icon/trophy',
      'icon/gem-stone',
      'icon/prayer-beads',
    ],
    staff: ['folk/boss', 'folk/royal', 'folk/silver', 'folk/violet', 'folk/maid', 'folk/host'],
    praise: ['闪到我了！', '就要这一颗', '做工真精细', '太配我了'],
  },
  {
    goods: [
      'icon/clapper-board',
      'icon/popcorn',
      'icon/cup-with-straw',
      'icon/admission-tickets',
      'icon/popcorn',
      'icon/cup-with-straw',
      'icon/popcorn',
      'icon/film-frames',
    ],
    staff: ['folk/sport', 'folk/gold', 'folk/waiter', 'folk/nerd', 'folk/pink', 'folk/courier'],
    praise: ['快开场了！', '买到票了', '笑得肚子疼', '这戏真好看'],
  },
];

/**
 * Eleven skins that can come as guests. The two chefs and the waiter are not among them, so
 * `guestsOf` never returns these.
 */
const NEIGHBOURS = 'maid nerd pink gold violet silver host sport courier boss royal'
  .split(' ')
  .map(name => `folk/${name}`);

/** Who comes to a shop, but works elsewhere. */
export function guestsOf(shopId: number) {
  const { staff } = SHOP_LIFE[shopId - 1]!;
  // Shop 1 employs the maid, the courier and the boss from the list, which leaves eight guests.
  // Shop 7 employs six of the list and leaves five, the fewest that a staff of six can leave.
  return NEIGHBOURS.filter(skin => !staff.includes(skin));
}

let said = '';

/** What a guest says of a shop: something else than the one before him. */
export function praiseOf(shopId: number) {
  const { praise } = SHOP_LIFE[shopId - 1]!;
  // With four different lines, at least three are left to pick from. After a line from another
  // shop all four are, since no two shops share one. A list with a single line would leave nothing
  // for a second call in a row, so a new shop needs at least two.
  said = pick(praise.filter(text => text !== said))!;
  return said;
}
