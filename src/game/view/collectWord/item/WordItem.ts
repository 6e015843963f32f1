import { WordItemUI } from '@gen/ui/collectWord/item/WordItemUI';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { CollectWordProxy } from '../CollectWordProxy';

/** One word of a sentence, and how often the player has it. */
export class WordItem extends WordItemUI {
  setData(word: ItemVO) {
    const count = word.getBagCount();
    this.tile.setData(word.itemRefId, count > 0);
    this.lbCount.text = `${count}`;
    this.lbCount.color = count ? '' : '#EE423F';
    this.imgChosen.visible = CollectWordProxy.re.curSelectWordId === word.itemRefId;
  }
}
