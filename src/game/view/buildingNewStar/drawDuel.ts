/*
 * Writes the heat and the rewards of a duel into the labels and the list of the window that calls
 * it.
 */
import type { net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import type { Label, List } from '@/qj/engine';

const PER_LINE = 3;

interface Result {
  lbHeat: Label;
  lbGain: Label;
  listReward: List<ItemBox>;
}

/** What a duel has brought. Heat has a place of its own. */
export function drawDuel({ lbHeat, lbGain, listReward }: Result, duel: net.CmdBuildingStarNewPKRspMsg) {
  lbHeat.text = `${duel.originHeat}`;
  lbGain.text = ` +${duel.changeHeat}`;
  // The heat won already stands in lbGain, and as an item it would be shown twice.
  const items = duel.reward.filter(({ itemRefId }) => itemRefId !== eCURRENCY_INITIAL_TYPE.AUDITION_HEAT);
  listReward.array = ItemUtils.server2itemList(items);
  // Counts the filtered items, since those are what the list holds.
  GameUtil.setListItemMiddle(listReward, items.length, PER_LINE);
}
