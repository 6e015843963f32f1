/*
 * Offers the player's vehicles to one talent, whose id is the dialog's argument. The talent's
 * present vehicle is shown apart and the others fill a list, sorted by power; a remembered tick
 * decides whether vehicles with another driver are offered too. Choosing one passes through a
 * confirmation where somebody would lose a vehicle, then sends the request and closes the dialog.
 * All vehicle data is read from VehicleProxy at each drawing and none is kept here.
 */
import { CmdCode } from '@gen/net';
import { VehicleListViewUI } from '@gen/ui/vehicle/VehicleListViewUI';
import { eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProduceView } from './VehicleProduceView';
import { VehicleProxy } from './VehicleProxy';
import { VehicleUtil } from './VehicleUtil';

/** Chooses the vehicle that a talent drives. */
export class VehicleListView extends BaseMediator<VehicleListViewUI, number> {
  static readonly NAME = 'VehicleListView';
  static readonly fnId = eOpenRefId.vehicle;

  init() {
    this.toDialog();
    this._atlasNames = ['mainline'];
    this.setViewComponent(new VehicleListViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.VehicleCreateBc, CmdCode.VehiclePutOnOrTakeOff, CmdCode.VehicleCompose, CmdCode.VehicleSale];
  }

  private get own() {
    return VehicleProxy.re.getVehicleOf(this.getArgs());
  }

  override onInitUI() {
    const { ui } = this;
    // The stored tick is set before the handler is attached, so restoring it neither saves nor
    // draws.
    ui.checkAll.selected = UserLocalStore.isOn(UserLocalStore.VEHICLE_SELECT);
    ui.checkAll.onChange = isOn => {
      UserLocalStore.set(UserLocalStore.VEHICLE_SELECT, isOn);
      this.draw();
    };
    UIHelper.bindClick(ui.btnOff, ({ target }) => {
      BeMgr.it.bindCode(target, CmdCode.VehiclePutOnOrTakeOff);
      VehicleProxy.re.sendTakeOff(this.own!.uniqueId);
    });
    UIHelper.bindClick(ui.btnBargain, event => {
      if (GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.Bargain, event)) this.onBtnClose();
    });
    bindView(ui.btnProduce, VehicleProduceView);
    ui.list.renderHandler = (cell, _, { uniqueId }) => {
      // Looked up again by id, because the proxy may have put a new object in place of the one in
      // the list.
      const vehicle = VehicleProxy.re.getVehicle(uniqueId)!;
      const { own } = this;
      cell.setData(vehicle, own && VehicleUtil.powerOf(own));
      cell.btnChoose.label = Language.p803;
      UIHelper.bindClick(cell.btnChoose, ({ target }) => {
        BeMgr.it.bindCode(target, CmdCode.VehiclePutOnOrTakeOff);
        this.choose(vehicle);
      });
    };
  }

  override draw() {
    const { ui, own } = this;
    ui.boxCurrent.visible = !!own;
    ui.lbNone.visible = !own;
    if (own) {
      ui.imgOrder.skin = PathUtil.getItemQualityBg(own.ref.order);
      ui.imgVehicle.skin = PathUtil.getVehicleIcon(own.itemRefId, own.paint);
      ui.lbName.text = `${own.ref.name} ${own.level}级`;
      ui.lbPower.text = `${Language.p411} ${MathUtil.brief(VehicleUtil.powerOf(own))}`;
    }
    const { all } = VehicleProxy.re;
    // A talentRefId of 0 means that nobody drives the vehicle, so without the tick only free ones
    // remain.
    const offered = ui.checkAll.selected ? all : all.filter(vehicle => !vehicle.talentRefId);
    // The comparison is by identity, which holds because both sides come from the proxy's map. The
    // sort works on a filtered copy.
    ui.list.array = offered.filter(vehicle => vehicle !== own).sort(VehicleUtil.byPower);
    // Ways to get a vehicle appear only when nothing is offered, which is also the case when the
    // talent's own vehicle is the only one.
    ui.boxEmpty.visible = ui.btnBargain.visible = ui.btnProduce.visible = !ui.list.array.length;
  }

  private choose({ uniqueId, talentRefId }: VehicleInfoVO) {
    const take = async () => {
      await VehicleProxy.re.sendPutOn(uniqueId, this.getArgs());
      this.onBtnClose();
    };
    // A vehicle with a driver asks first and names him, even if this talent has a vehicle as well.
    // A free one asks only if it would replace another; otherwise it is taken at once.
    if (talentRefId) {
      return UIHelper.showConfirmView(StringUtil.format(Language.p813, VehicleUtil.getOwnerName(talentRefId)), take);
    }
    return this.own ? UIHelper.showConfirmView(Language.zz115, take) : take();
  }
}
