import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { SuperFactoryProductRefMgr } from '@/data/ref/SuperFactoryRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { secondsOf } from './factoryRules';

/** What a trip of this level brings; the coins are those of today's income. */
export function goodsOf(productId: number, level: number) {
  const coins = GlobalData.player.makeMoneySpeed * secondsOf(productId, level);
  const { reward } = SuperFactoryProductRefMgr.it.getProduct(productId)!;
  return [...ItemUtils.design2itemList(reward), new ItemVO(eCURRENCY_INITIAL_TYPE.DOLLAR, coins)];
}
