/*
 * Completes ConsumeRaceView for the race among all towns with its layout, its activity type and
 * the dialogs behind two buttons. The base class only gives the gift button a badge and the town
 * button its visibility, so both would open nothing without the bindings here.
 */
import { net } from '@gen/net';
import { KfLimitTimeConsumeRankViewUI } from '@gen/ui/kfLimitRank/KfLimitTimeConsumeRankViewUI';
import { bindView } from '@/game/view/common/bindView';
import { ConsumeRaceView } from './ConsumeRaceView';
import { KfLimitTimeConsumeServerRankDialog } from './KfLimitTimeConsumeServerRankDialog';
import { KfLimitTimeConsumeShopDialog } from './KfLimitTimeConsumeShopDialog';

/** Where people of all towns spend against each other. */
export class KfLimitTimeConsumeRankView extends ConsumeRaceView<KfLimitTimeConsumeRankViewUI> {
  static readonly NAME = 'KfLimitTimeConsumeRankView';

  init() {
    this.show(new KfLimitTimeConsumeRankViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.kfLimitRank;
  }

  override onInitUI() {
    // The shared controls are wired by the base class and must not be left out.
    super.onInitUI();
    const { btnGift, btnServer } = this.ui;
    bindView(btnGift, KfLimitTimeConsumeShopDialog, () => this.getActivityId());
    bindView(btnServer, KfLimitTimeConsumeServerRankDialog, () => this.getActivityId());
  }
}
