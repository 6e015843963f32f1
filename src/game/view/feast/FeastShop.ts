import { CmdCode } from '@gen/net';
import { FeastShopUI } from '@gen/ui/feast/FeastShopUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { FeastProxy } from './FeastProxy';
import type { FeastRefs } from './feastRules';
import { sayingFor } from './feastWords';

/** What petals buy, until the tables are cleared. */
export class FeastShop extends BaseMediator<FeastShopUI> {
  static readonly NAME = 'FeastShop';

  init() {
    this.setViewComponent(new FeastShopUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc];
  }

  override onInitUI() {
    const { boxTop, imgPage, list, viewRes, btnTips, lbNote } = this.ui;
    this.fitItemsTopHeight = [boxTop, imgPage, list];
    btnTips.visible = false;
    viewRes.dataSource = eCURRENCY_INITIAL_TYPE.FeastFlower;
    lbNote.text = sayingFor('shop');
  }

  override draw() {
    this.ui.list.array = [...FeastProxy.re.info!.getRefs<FeastRefs['feastShopRef'][number]>('feastShopRef')];
  }
}
