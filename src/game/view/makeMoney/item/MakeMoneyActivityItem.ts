/*
 * Shows the marketing points against their maximum and leads to the celebration dialog. The
 * constructor sets up the frame and the handler and then calls update, which reads the points
 * once; a later change shows only after another call of update.
 */
import { MakeMoneyZSSCItemUI } from '@gen/ui/makeMoney/item/MakeMoneyZSSCItemUI';
import { eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { ActivityDialog } from '@/game/view/building/ActivityDialog';
import { CELEBRATION_COST } from '@/game/view/building/operations';
import { GameUtil } from '@/game/view/common/GameUtil';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { closeHub } from '../closeHub';

/** A celebration of the whole city. */
export class MakeMoneyActivityItem extends MakeMoneyZSSCItemUI {
  constructor() {
    super();
    this.item.setIcon('icon/party-popper', Language.p933);
    this.item.setTitle(Language.p569);
    this.item.setHandler(event => {
      // While marketing is closed the tap ends here, and the hub stays open.
      if (!OpenMgr.it.checkTipsOpen(eOpenRefId.marketing, event)) return;
      BeMgr.it.bindView(ActivityDialog.NAME, BeTransVO.create(event.target));
      ViewMgr.it.push(ActivityDialog);
      closeHub();
    }, eGetWayType.MARKETING_VIEW);
    this.update();
  }

  update() {
    const points = ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.MARKETING_POINT);
    this.progress.setProgress(points, GameUtil.getConstantRefNumber('maxMarketingPoint'), Language.p570);
    // The mark follows the cost of a celebration, not the full bar: with a cost of 50 and a
    // maximum of 200, it is lit from 50 points on.
    this.item.setRed(points >= CELEBRATION_COST);
  }
}
