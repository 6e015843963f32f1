/*
 * Lists what one sweep brought under a numbered title and fits the card to it, working outwards
 * from the list to the frame.
 */
import type { net } from '@gen/net';
import { BargainRewardItemUI } from '@gen/ui/bargain/item/BargainRewardItemUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';

const PER_LINE = 5;
const ITEM = 128;
const INNER_ROOM = 80;
const ROOM = 75;

/** What one sweep has brought. */
export class BargainRewardItem extends BargainRewardItemUI {
  setData({ reward, starReward }: net.CmdBargainFastFinishReward, run: number) {
    const { list, imgInner, imgCard, lbTitle } = this;
    const items: ItemVO[] = [];
    ItemUtils.addItem(items, ItemUtils.server2itemList([...reward, ...starReward]));
    // Up to five items take one line and six take two; an empty sweep still keeps the height of
    // one.
    const lines = Math.max(Math.ceil(items.length / PER_LINE), 1);
    lbTitle.text = `${GameUtil.javaFormat(Language.p255, run)}:`;
    list.height = ITEM * lines + (lines - 1) * list.spaceY;
    imgInner.height = list.height * list.scale.y + INNER_ROOM;
    this.height = imgCard.height = imgInner.height + ROOM;
    list.array = items;
    // Each item is counted with a gap and the last gap is taken off, so three items span two gaps.
    // This centres a row that is not full.
    const width = Math.min(items.length, PER_LINE) * (ITEM + list.spaceX) - list.spaceX;
    list.x = (imgInner.width - width * list.scale.x) / 2;
  }
}
