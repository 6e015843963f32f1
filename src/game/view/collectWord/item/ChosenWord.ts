import { ChosenWordUI } from '@gen/ui/collectWord/item/ChosenWordUI';
import { ItemVO } from '@/game/view/item/ItemVO';
import { CollectWordProxy } from '../CollectWordProxy';

/** The word that is chosen, turned over and looked at; or what is to be chosen. */
export class ChosenWord extends ChosenWordUI {
  setData(hint: string) {
    const { tile, lbCount, lbDesc, lbHint } = this;
    const id = CollectWordProxy.re.curSelectWordId;
    const word = new ItemVO(id ?? 0);
    tile.visible = lbCount.visible = lbDesc.visible = !!id;
    lbHint.text = id ? '' : hint;
    if (!id) return;
    tile.setData(id);
    lbCount.text = `“${word.itemName}”　你有 ${word.getBagCount()} 个`;
    lbDesc.text = word.itemDesc;
  }
}
