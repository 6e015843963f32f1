import { CmdCode, net } from '@gen/net';
import { ObservatoryShopUI } from '@gen/ui/observatory/ObservatoryShopUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ObservatoryProxy } from './ObservatoryProxy';

/** What starlight buys. */
export class ObservatoryShop extends BaseActivityMediator<ObservatoryShopUI, string | undefined> {
  static readonly NAME = 'ObservatoryShop';

  init() {
    this.setViewComponent(new ObservatoryShopUI());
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
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.StarCurrency;
    list.renderHandler = (row, _, goods) => row.setData(goods, this.activity!);
  }

  override draw() {
    this.ui.list.array = [...ObservatoryProxy.re.getRefMgr(this.getActivityId()).getRefs('observatoryShopRef')];
  }
}
