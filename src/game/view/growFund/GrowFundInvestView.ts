/*
 * A dialog that compares what buying a fund pays at once with what it pays in all. It sends no
 * purchase itself: the caller passes buy along with the activity's id, and the button calls it.
 */
import { GrowFundInvestViewUI } from '@gen/ui/welfare/GrowFundInvestViewUI';
import { isOwed, sumRewards } from '@/game/view/road/stops';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GrowFundProxy } from './GrowFundProxy';
import { GrowFundUtil } from './GrowFundUtil';

/** What a fund brings: now, and in the end. */
export class GrowFundInvestView extends BaseMediator<GrowFundInvestViewUI, [activityId: string, buy: () => void]> {
  static readonly NAME = 'GrowFundInvestView';

  init() {
    this.toDialog();
    this.setViewComponent(new GrowFundInvestViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    const [activityId, buy] = this.getArgs();
    const fund = GrowFundProxy.re.getTypeRefById(activityId);
    const stops = GrowFundProxy.re.getStops(activityId);
    this.setTitle(fund.name);
    ui.lblDesc.text = fund.fundDesc;
    // Counts only the stops whose paid reward is already owed. With 3 such stops out of 10, this
    // list sums 3 rewards and listAll all 10.
    ui.listNow.array = sumRewards(stops.filter(isOwed).map(({ paid }) => paid!.reward));
    ui.lblAll.text = `一格不剩，共值${fund.value}钻石`;
    ui.listAll.array = sumRewards(stops.map(({ paid }) => paid!.reward));
    ui.lblVip.text = GrowFundUtil.genLabVipExp(fund);
    ui.btnBuy.label = GrowFundUtil.genGrowthFundBtnName(fund);
    ui.btnNo.onClick(() => this.onBtnClose());
    ui.btnBuy.onClick(() => {
      // Closes first, so that whatever buy opens doesn't meet this dialog.
      this.onBtnClose();
      buy();
    });
  }
}
