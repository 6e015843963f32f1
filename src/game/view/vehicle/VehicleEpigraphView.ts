/*
 * Shows the lines engraved on each part of a vehicle and lets the player add the next one. The
 * vehicle is looked up by its id at each use, so a redraw takes in what the proxy has learnt
 * meanwhile. Each cell gets a callback for its own part, which checks for a free line and for the
 * cost before the request goes out. The result isn't handled there: the view watches the engrave
 * code and redraws from the proxy.
 */
import { CmdCode } from '@gen/net';
import { VehicleEpigraphViewUI } from '@gen/ui/vehicle/VehicleEpigraphViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleEchoView } from './VehicleEchoView';
import { VehicleProxy } from './VehicleProxy';
import { VehicleSelectTalentView } from './VehicleSelectTalentView';
import { VehicleUtil } from './VehicleUtil';
import { echoOf, linesOf, nextLine, PARTS, PER_LINE } from './vehicleRules';

const { EPIGRAPH } = eCURRENCY_INITIAL_TYPE;

/** The lines on a vehicle, and the next ones. */
export class VehicleEpigraphView extends BaseMediator<VehicleEpigraphViewUI, number> {
  static readonly NAME = 'VehicleEpigraphView';
  static readonly fnId = eOpenRefId.vehicleEpigraph;

  init() {
    this.toDialog();
    this.setViewComponent(new VehicleEpigraphViewUI());
  }

  override listNotificationInterests() {
    // Besides engraving, the number of items held and the driver's name can change what is shown
    // here, hence the other two codes.
    return [CmdCode.ItemBc, CmdCode.VehicleEngrave, CmdCode.VehiclePutOnOrTakeOff];
  }

  private get vehicle() {
    // The `!` relies on the caller passing the id of a vehicle that the player has.
    return VehicleProxy.re.getVehicle(this.getArgs())!;
  }

  override onInitUI() {
    const { ui } = this;
    bindView(ui.btnEcho, VehicleEchoView, () => this.getArgs());
    bindView(ui.btnDriver, VehicleSelectTalentView, () => this.getArgs());
    // The cell is given the part number itself from PARTS, not its index in the list.
    ui.list.renderHandler = (cell, _, part: number) => cell.show(this.vehicle, part, () => this.engrave(part));
  }

  override draw() {
    const { ui, vehicle } = this;
    // The lines of all parts are added up for the total bonus, unlike the echo, which echoOf works
    // out separately.
    const lines = PARTS.reduce((sum, part) => sum + linesOf(vehicle, part), 0);
    ui.lbEcho.text = `共鸣 ${echoOf(vehicle)}级`;
    // The bonus is counted in hundredths of a percent: with a PER_LINE of 50, six lines would make
    // 300, shown as 3%.
    ui.lbTotal.text = `刻了${lines}句，所有属性 +${(lines * PER_LINE) / 100}%`;
    ui.list.array = PARTS;
    const owner = VehicleUtil.getOwnerName(vehicle.talentRefId);
    ui.btnDriver.label = owner ? Language.Lang.lb38 + owner : '找个伙伴来开';
    ui.lbHeld.text = `铭文 ${new ItemVO(EPIGRAPH).getBriefBagCount()}`;
  }

  private engrave(part: number) {
    const { vehicle } = this;
    const line = nextLine(vehicle, part);
    // A full part has no next line and so no cost to read, which is why this test comes first.
    if (!line) return UIHelper.showTips('这里已经刻满了');
    const cost = new ItemVO(EPIGRAPH, line.cost);
    // The check tells the player itself what is lacking, so nothing more needs to be done here
    // when it fails.
    if (ItemUtils.checkAndShowConsumeEnough([cost], VehicleEpigraphView.NAME))
      VehicleProxy.re.sendEngrave(vehicle.uniqueId, part);
  }
}
