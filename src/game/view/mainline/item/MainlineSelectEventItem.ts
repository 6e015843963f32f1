/*
 * Fills one row of the answer list: a heading numbered from the index, the description, and the
 * items that the answer brings.
 */
import { MainlineSelectEventItemUI } from '@gen/ui/mainline/item/MainlineSelectEventItemUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemVO } from '@/game/view/item/ItemVO';

/** One of the answers that the player has, with what it brings: [item, -, count]. */
export class MainlineSelectEventItem extends MainlineSelectEventItemUI {
  setData(index: number, desc: string, rewards: readonly (string | number)[][] = []) {
    this.lbSelect.text = Language.p550 + GameUtil.numberToChinese(index + 1);
    this.lbDesc.text = desc;
    this.lbMeaning.text = '';
    this.listReward.renderHandler = ({ item }, _, reward) => item.setData(reward as ItemVO);
    // The middle entry is skipped and both others become numbers: ['100002', 1, '5'] gives item
    // 100002 with a count of 5.
    this.listReward.array = rewards.map(([id, , count]) => new ItemVO(Number(id), Number(count)));
  }
}
