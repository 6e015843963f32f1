/*
 * Lists the gifts of one race as rows to buy. Each draw looks the activity up again by its id and
 * destroys the window if there is none.
 */
import { CmdCode } from '@gen/net';
import { KFChallengeRankShopViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankShopViewUI';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The packages of a race between towns. It is opened with the id of the activity. */
export class KFChallengeRankShopView extends BaseMediator<KFChallengeRankShopViewUI, string> {
  static readonly NAME = 'KFChallengeRankShopView';

  init() {
    this.toDialog();
    this.setViewComponent(new KFChallengeRankShopViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override draw() {
    const { list } = this.ui;
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs());
    if (!info) return this.destroy();
    const race = new RaceVO(info);
    // The handler closes over the race of this draw, so it is replaced each time; an older one
    // would go on handing the earlier race to the rows.
    list.renderHandler = (cell, _, gift) => cell.setData(gift, race);
    list.array = race.gifts;
  }
}
