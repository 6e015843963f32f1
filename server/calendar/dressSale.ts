import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import type { DressSaleRefs } from '@/game/view/dressSale/DressSaleProxy';
import { PIECES, SUITS } from '../../ref/clothes/wardrobe';
import type { Plan } from '../activities';
import { cloth, hours, item } from '../activities/rewardCells';
import { every, takeTurns } from '../activities/turns';

const { DressSaleCost, DIAMONDS } = eCURRENCY_INITIAL_TYPE;
const vouchers = (count: number) => item(DressSaleCost, count);
const BROCADE = 208003;

const WOMEN = 1;
const MEN = 2;
const VOUCHERS = 3;
const TABS = [
  { refId: WOMEN, name: '女装' },
  { refId: MEN, name: '男装' },
  { refId: VOUCHERS, name: '特卖券' },
];
/** Vouchers for a star of a piece. */
const STAR = 12;

const OFFERS: [reward: string, cost: string, limit: number][] = [
  [vouchers(60), '', 1],
  [vouchers(50), `1_${DIAMONDS}_50`, 10],
  [vouchers(300), `1_${DIAMONDS}_270`, 5],
];

/** On a shelf of which somebody has all clothes: cloth, brocade, and what the shops earn in an hour. */
const IN_THEIR_PLACE: [reward: string, cost: string, limit: number][] = [
  [cloth(10), vouchers(12), 10],
  [item(BROCADE, 10), vouchers(24), 10],
  [hours(1), vouchers(20), 10],
];

/** Clothes of one collection for her, and of one for him. */
const SALES: Record<string, [name: string, feast: string, women: string, men: string]> = {
  'sale-market': ['早市特卖', 'harvest', '赶早市', '围裙不脱'],
  'sale-wind': ['换季特卖', 'regatta', '四面来风', '四个院子'],
  'sale-tea': ['茶香特卖', 'lotus', '一张茶单', '今天不开门'],
  'sale-journey': ['远行特卖', 'caravan', '看天穿衣', '后天到'],
};

function goodsOf(women: string, men: string): DressSaleRefs['dressSaleShopRef'] {
  const collections = new Map(SUITS.map(({ id, collection }) => [id, collection]));
  const clothes = PIECES.filter(({ suit }) => [women, men].includes(collections.get(suit) ?? '')).map(
    ({ id, stars, sex }) => ({
      tab: sex === 'm' ? MEN : WOMEN,
      reward: `${net.CmdItemType.clothing}_${id}_1`,
      cost: vouchers(stars * STAR),
      limit: 1,
    }),
  );
  const others = [WOMEN, MEN].flatMap(tab =>
    IN_THEIR_PLACE.map(([reward, cost, limit]) => ({ tab, reward, cost, limit })),
  );
  const offers = OFFERS.map(([reward, cost, limit]) => ({ tab: VOUCHERS, reward, cost, limit }));
  return [...clothes, ...offers, ...others].map((goods, i) => ({ refId: i + 1, ...goods }));
}

/** A new sale has a line of its own, with its first day. */
const TURNS = {
  '1970-01-01': ['sale-market', 'sale-wind', 'sale-tea', 'sale-journey'],
};
const turnOf = takeTurns(TURNS, every(10));

/** For a week of every ten days clothes are cheaper than they will be for long. */
export const plans = Object.entries(SALES).map(
  ([key, [name, feast, women, men]]): Plan<DressSaleRefs> => ({
    key,
    type: net.CmdEnumActivityType.GarmentShop,
    name,
    feast,
    icon: 'icon/shopping-bags',
    description: '新衣旧款，统统特价。',
    way: eGetWayType.DressSale,
    begins: turnOf(key),
    runs: 7,
    claims: 0,
    tables: { dressSaleTabRef: TABS, dressSaleShopRef: goodsOf(women, men) },
  }),
);
