/*
 * Lists the packages that a race sells and shows the player's diamonds. The type and the id given
 * here tell BaseActivityMediator which activity the view belongs to, and draw looks the race up by
 * the same id.
 */
import { CmdCode, net } from '@gen/net';
import { DyRankActivityShopViewUI } from '@gen/ui/dynamicActivity/dyRankActivity/DyRankActivityShopViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { DyRankActivityProxy } from './DyRankActivityProxy';

/** The packages of a race. It is opened with the id of the activity. */
export class DyRankActivityShopView extends BaseActivityMediator<DyRankActivityShopViewUI, string> {
  static readonly NAME = 'DyRankActivityShopView';
  static readonly fnId = eOpenRefId.dyRankActivity;

  init() {
    this.setViewComponent(new DyRankActivityShopViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.rankActivity;
  }

  override getActivityId() {
    return this.getArgs();
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    showCurrencies(this.ui, [eCURRENCY_INITIAL_TYPE.DIAMONDS]);
  }

  override draw() {
    const race = DyRankActivityProxy.re.getDyRankActivityVO(this.getArgs())!;
    // The handler holds on to race, and the proxy builds a new race object at each lookup, so it
    // is replaced at each draw. It is set before the array, so that new rows are not drawn with
    // the race of an earlier draw.
    this.ui.list.renderHandler = (cell, _, gift) => cell.setData(gift, race);
    this.ui.list.array = race.gifts;
  }
}
