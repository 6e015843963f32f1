/*
 * Makes one plan with a table of eight packs of three kinds. How a pack is paid, with a product,
 * with a cost or not at all, also decides how often its limit starts afresh.
 */
import { net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { A_DAY, IN_ALL } from '@/game/view/dynamicActivity/activityRules';
import type { LimitBeneRef } from '@/game/view/limitBene/limitBeneRules';
import type { Plan } from '../activities';
import { diamonds, gold, hours, tickets } from '../activities/rewardCells';
import { turn } from './paidOffers';

const [DRAWS, SHOPS, GEMS] = [1, 2, 3];

/**
 * productId comes before cost, so a pack sold for diamonds has to write undefined in between, as
 * the fourth one does.
 */
type Pack = [
  kind: number,
  name: string,
  sound: string,
  reward: string,
  limit: number,
  productId?: number,
  cost?: string,
];

const PACKS: Pack[] = [
  [DRAWS!, '轻得像没有', '没声。里头那张票睡着了', tickets(1), 1],
  [DRAWS!, '会响的一包', '哗啦。是票，不是下雨', `${tickets(2)},${diamonds(450)}`, 2, 481],
  [DRAWS!, '沉的一包', '咚。叫你别晃', `${tickets(5)},${diamonds(2700)}`, 1, 482],
  [SHOPS!, '账本纸包的', '沙沙。账本在翻自己', `${hours(6)},${gold(150)}`, 3, undefined, diamonds(160)],
  [SHOPS!, '软的一包', '噗。它叹了口气', `${hours(4)},${diamonds(560)}`, 2, 483],
  [SHOPS!, '漏香的一包', '闻到了吧？闻不收钱', `${hours(8)},${gold(600)},${diamonds(2800)}`, 1, 484],
  [GEMS!, '凉的一包', '叮。有颗钻石打喷嚏', diamonds(3900), 2, 485],
  [GEMS!, '压手的一包', '没晃动。它晃了你一下', diamonds(9200), 1, 486],
];

const limitBeneRef = PACKS.map(([kind, name, sound, reward, limit, productId, cost = ''], i): LimitBeneRef => {
  // With neither product nor cost a pack is free and comes back daily, which holds for the first
  // alone. A missing cost has become an empty string by now and counts as none.
  const resetType = productId || cost ? IN_ALL : A_DAY;
  return { refId: i + 1, kind, name, sound, reward, limit, productId, cost, resetType };
});

export const plans: Plan[] = [
  {
    ...turn('limit-bene'),
    type: net.CmdEnumActivityType.limitBenefits,
    name: '限时福利',
    icon: 'icon/wrapped-gift',
    feast: 'lantern',
    way: eGetWayType.LimitBene,
    tables: { limitBeneRef },
  },
];
