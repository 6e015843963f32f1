/*
 * Shows a sentence with its reward and lets the player choose one of its words. The choice is not
 * kept here but in the proxy's curSelectWordId, which the other items of this feature read too.
 * After each change a notification goes out, so that views can draw the new choice.
 */
import { CollectWordExchangeItemUI } from '@gen/ui/collectWord/item/CollectWordExchangeItemUI';
import { ECollectWordGiveOrAsk } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { AppFacade } from '@/qj/facade/AppFacade';
import { StringUtil } from '@/qj/util/StringUtil';
import { CollectWordProxy } from '../CollectWordProxy';
import type { ExchangeRef } from '../CollectWordRefMgr';

/** A sentence of which the player picks a word: to give only one that he has. */
export class CollectWordExchangeItem extends CollectWordExchangeItemUI {
  private row!: ExchangeRef;

  setData(row: ExchangeRef) {
    this.row = row;
    // Only the first reward is shown, and the assertion relies on the row having at least one.
    this.item.setData(ItemUtils.design2itemList(row.reward)[0]!);
  }

  update(activityId: string, mode: ECollectWordGiveOrAsk) {
    const left = CollectWordProxy.re.getLeft(activityId, this.row);
    const words = ItemUtils.design2itemList(this.row.cost);
    this.listWord.array = words;
    this.listWord.onSelect = index => choose(words[index]!, mode);
    // The number left can fall below zero; it is shown as 0 then, while the colour and the marks
    // below treat zero and less alike.
    this.lbLeft.text = StringUtil.format(Language.l80, Math.max(left, 0));
    this.lbLeft.color = left > 0 ? '#57a74f' : '#ea4d49';
    this.imgTimer.visible = left > 0;
    this.imgEmpty.visible = left <= 0;
  }
}

function choose({ itemRefId }: ItemVO, mode: ECollectWordGiveOrAsk) {
  const { re } = CollectWordProxy;
  // When giving, a word the player does not have is turned down with a tip and the earlier choice
  // stays. When asking, any word may be chosen.
  if (mode === ECollectWordGiveOrAsk.Give && !ItemUtils.getResItemNum(itemRefId))
    return UIHelper.showTips(Language.p346);
  // Choosing the same word again clears the choice: with 7 chosen, a click on 7 gives null and a
  // click on 8 gives 8. The notification must follow this line, or its listeners would read the
  // old choice.
  re.curSelectWordId = re.curSelectWordId === itemRefId ? null : itemRefId;
  AppFacade.it.sendNotification(NotifyName.CollectWordSelectWord);
}
