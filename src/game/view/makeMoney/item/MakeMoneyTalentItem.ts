/*
 * Leads to the talents through GetWayMgr and closes the hub. It is a plain link without a figure,
 * so nothing is counted or refreshed.
 */
import { MakeMoneyHBItemUI } from '@gen/ui/makeMoney/item/MakeMoneyHBItemUI';
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { closeHub } from '../closeHub';

/** Talents who know more earn more. */
export class MakeMoneyTalentItem extends MakeMoneyHBItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/glowing-star', Language.p818);
    // No figure follows, so the line may take the whole height.
    this.item.setTitle(Language.p566, false);
    this.item.setHandler(event => {
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.TALENT, event);
      closeHub();
    }, eGetWayType.TALENT);
  }
}
