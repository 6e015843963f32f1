/*
 * Fills in what ConsumeRaceView needs for this activity: a UI, the activity type limitRank, and a
 * gift button that opens the shop dialog.
 */
import { net } from '@gen/net';
import { LimitTimeConsumeRankViewUI } from '@gen/ui/limitTimeConsume/LimitTimeConsumeRankViewUI';
import { bindView } from '@/game/view/common/bindView';
import { ConsumeRaceView } from '@/game/view/kfLimitRank/ConsumeRaceView';
import { LimitTimeConsumeShopDialog } from './LimitTimeConsumeShopDialog';

/** This city's own races by what is spent. */
export class LimitTimeConsumeRankView extends ConsumeRaceView<LimitTimeConsumeRankViewUI> {
  static readonly NAME = 'LimitTimeConsumeRankView';

  init() {
    this.show(new LimitTimeConsumeRankViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.limitRank;
  }

  override onInitUI() {
    super.onInitUI();
    // The id goes in as a function, so it is not read while the UI is set up.
    bindView(this.ui.btnGift, LimitTimeConsumeShopDialog, () => this.getActivityId());
  }
}
