import { CmdCode, net } from '@gen/net';
import { ObservatoryGiftUI } from '@gen/ui/observatory/ObservatoryGiftUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ObservatoryProxy } from './ObservatoryProxy';

/** Packs with tickets for the hill. */
export class ObservatoryGift extends BaseActivityMediator<ObservatoryGiftUI, string | undefined> {
  static readonly NAME = 'ObservatoryGift';

  init() {
    this.setViewComponent(new ObservatoryGiftUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.observatory;
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  override onInitUI() {
    const { boxTop, imgPage, list, viewRes, btnTips } = this.ui;
    this.fitItemsTopHeight = [boxTop, imgPage, list];
    btnTips.visible = false;
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.DIAMONDS;
    list.renderHandler = (row, _, goods) => row.setData(goods, this.activity!);
  }

  override draw() {
    this.ui.list.array = [...ObservatoryProxy.re.getRefMgr(this.getActivityId()).getRefs('observatoryGiftRef')];
  }
}
