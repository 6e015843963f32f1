/*
 * Shows the silver and the gold month card in one dialog. `askServer` requests the card data, the
 * codes listed as interests are the messages that bear on it, and `draw` hands over nothing but
 * the type of card, so what else is shown is found by the type.
 */
import { CmdCode } from '@gen/net';
import { MainlineMonthCardDialogUI } from '@gen/ui/mainline/MainlineMonthCardDialogUI';
import { eMonthCardType } from '@/data/constants';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** What the month cards bring on the way, and what has been put by for them. */
export class MainlineMonthCardDialog extends BaseMediator<MainlineMonthCardDialogUI> {
  static readonly NAME = 'MainlineMonthCardDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new MainlineMonthCardDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.MonthlyCardInfo, CmdCode.MonthlyCardBc, CmdCode.MonthlyCardMainlineCulReward];
  }

  override askServer() {
    ActivityProxy.re.sendMonthlyCardInfo();
  }

  override draw() {
    this.ui.silver.setData(eMonthCardType.silver);
    this.ui.gold.setData(eMonthCardType.gold);
  }
}
