/*
 * Sets up a shop where a basket is bought and its contents are picked from a shelf. Its dates,
 * length and shared fields come from the rota in `paidOffers.ts`.
 */
import { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eGetWayType } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { SelectShopRefs } from '@/game/view/selectShop/selectShopRules';
import type { Plan } from '../activities';
import { item } from '../activities/rewardCells';
import { turn } from './paidOffers';

/**
 * The shelf puts 100 diamonds beside 330 gold, so one gold counts for about 0.3 diamonds here.
 * Keep to that measure when adding goods, since a basket fixes how much is taken but not which
 * goods.
 */
const { DIAMONDS, GOLD } = eCURRENCY_INITIAL_TYPE;

/** Each worth about a hundred diamonds. */
const SHELF: [reward: string, says: string][] = [
  [item(200118, 1), '要人手啊？\n我家那口子闲着，就是不动'],
  [item(DIAMONDS, 100), '亮的放上头，\n晚上走路省灯笼'],
  [item(GOLD, 330), '沉的放底下。\n人也一样，先坐稳'],
  [item(200073, 20), '星屑撒了别扫，\n我家地就是这么好看的'],
  [item(200012, 5), '这包钱自己会长腿，\n到家才停'],
  [item(200011, 30), '抓一把。……\n我手大，算你一把'],
  [item(200183, 5), '送人的？脸红什么，\n我又没问送谁'],
  [item(200023, 3), '出去走走好。\n回来记得说给我听'],
];

const tables: SelectShopRefs = {
  selectShopBasketRef: [
    { refId: 1, name: '手心', size: 1, times: 1, reward: '', cost: '', limit: 1, resetType: A_DAY },
    { refId: 2, name: '竹篮', size: 3, times: 3, reward: '', cost: '', limit: 2, resetType: IN_ALL, productId: 471 },
    { refId: 3, name: '背篓', size: 3, times: 12, reward: '', cost: '', limit: 1, resetType: IN_ALL, productId: 472 },
  ],
  selectShopShelfRef: SHELF.map(([reward, says], i) => ({ refId: i + 1, reward, says })),
};

/**
 * `feast` has to stand below the spread, otherwise the shared one would replace it.
 */
export const plans: Plan<SelectShopRefs>[] = [
  {
    ...turn('select-shop'),
    type: net.CmdEnumActivityType.selectShop,
    name: '自选商店',
    icon: 'icon/basket',
    feast: 'harvest',
    way: eGetWayType.SelectShop,
    tables,
  },
];
