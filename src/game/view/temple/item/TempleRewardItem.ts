/*
 * Fills a spirit's card from its table row and its current level, which decides both the help for
 * the shops and the size of the present.
 */
import type { TempleRef } from '@gen/refs';
import { TempleRewardItemUI } from '@gen/ui/temple/item/TempleRewardItemUI';
import { timesCell } from '@/data/timesCell';
import { percent } from '@/game/view/building/incomeSections';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TempleProxy } from '../TempleProxy';
import { presentTimes, ratioOf } from '../templeRules';

/** Who a spirit is, what it does for its shops, and what it puts aside every day. */
export class TempleRewardItem extends TempleRewardItemUI {
  setData({ refId, art, name, home, text, dislikes, trades, present, isOne }: TempleRef) {
    const { level } = TempleProxy.re.getGrowth(refId);
    this.imgHead.skin = `temple/${art}`;
    this.lbName.text = `${name}  ${level}级`;
    this.lbHome.text = `住在${home}`;
    this.lbText.text = text;
    this.lbDislikes.text = `怕：${dislikes}`;
    this.lbHelp.text = `${trades} ${percent(ratioOf(level))}`;
    this.lbPresent.text = isOne ? '每天一样' : '每天';
    // The present is multiplied by level: once up to level 4, twice from 5, five times at level
    // 20.
    this.list.array = ItemUtils.design2itemList(timesCell(present, presentTimes(level)));
  }
}
