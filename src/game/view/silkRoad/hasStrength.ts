import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';

const { SILK_ROAD_COIN2: STRENGTH, SILK_ROAD_COIN2_ICON: SUPPLIES } = eCURRENCY_INITIAL_TYPE;

/** Whether the camels can go on; if not, the player reads so, and how they can. */
export function hasStrength(event?: ClickEvent) {
  if (ItemUtils.getResItemNum(STRENGTH)) return true;
  UIHelper.showTips(Language.w268);
  UIHelper.commonBuySelectAdDialog(STRENGTH, SUPPLIES, event);
  return false;
}
