/*
 * Lists the vehicle refs and shows how full the garage is. Picking a ref opens its details, and
 * two buttons lead to selling and to quick building. It sends no requests itself: the counts come
 * from VehicleProxy and garageLimit whenever it draws.
 */
import { CmdCode } from '@gen/net';
import type { VehicleRef } from '@gen/refs';
import { VehicleProduceViewUI } from '@gen/ui/vehicle/VehicleProduceViewUI';
import { CGuideUid, eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { VehicleRefMgr } from '@/data/ref/VehicleRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { garageLimit } from './produce';
import { VehicleDetailView } from './VehicleDetailView';
import { VehicleProxy } from './VehicleProxy';
import { VehicleQuickProduceView } from './VehicleQuickProduceView';
import { VehicleSellConfirmView } from './VehicleSellConfirmView';

/** Every vehicle that can be built, and what becomes of those that nobody needs. */
export class VehicleProduceView extends BaseMediator<VehicleProduceViewUI> {
  static readonly NAME = 'VehicleProduceView';
  static readonly fnId = eOpenRefId.vehicle;

  init() {
    this.setViewComponent(new VehicleProduceViewUI());
  }

  override collectGuideNode() {
    // The node is fetched through a function, as the cells exist only once the list is filled;
    // with no first cell it yields undefined.
    this.setGuideUI(CGuideUid.uid173, () => this.ui.list.getCell(0)?.btnBuild);
  }

  override listNotificationInterests() {
    const { ItemBc, VehicleCreateBc, VehicleCompose, VehicleQuickCompose, VehicleSale } = CmdCode;
    return [ItemBc, VehicleCreateBc, VehicleCompose, VehicleQuickCompose, VehicleSale];
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [Item.ALUMINIUM]);
    bindView(ui.btnSell, VehicleSellConfirmView);
    bindView(ui.btnQuick, VehicleQuickProduceView);
    ui.list.onSelect = (_, { id }: VehicleRef) => ViewMgr.it.push(VehicleDetailView, new ItemVO(id));
  }

  override draw() {
    const { ui } = this;
    ui.lbCount.text = `车位 ${VehicleProxy.re.all.length}/${garageLimit()}`;
    // The refs are copied because sort reorders in place and would disturb the manager's own
    // array. Lower order comes first and equal orders go by id: order 1 with id 9 stands before
    // order 2 with id 5.
    ui.list.array = [...VehicleRefMgr.it.getRefs()].sort((a, b) => a.order - b.order || a.id - b.id);
  }
}
