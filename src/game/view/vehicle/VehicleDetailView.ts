/*
 * Shows one vehicle in a dialog, either one that the player owns, found by its unique id, or a
 * mere preview made from an item. An owned vehicle has two modes held in `type`: plain
 * information, and enhancement with the gains and cost of the next level. The grow button first
 * switches the mode and only from then on sends an enhancement. Both the buttons and the texts
 * depend on whether the vehicle has a unique id, which a preview lacks.
 */
import { CmdCode } from '@gen/net';
import { VehicleDetailViewUI } from '@gen/ui/vehicle/VehicleDetailViewUI';
import { eOpenRefId, VehicleDetailViewType } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { enhance, enhanceCost, enhanceLimit } from './enhance';
import { VehicleChoiceView } from './VehicleChoiceView';
import { VehicleEpigraphView } from './VehicleEpigraphView';
import { VehicleInfoVO } from './VehicleInfoVO';
import { VehicleProxy } from './VehicleProxy';
import { VehicleResetConfirmView } from './VehicleResetConfirmView';
import { VehicleSelectTalentView } from './VehicleSelectTalentView';
import { VehicleUtil } from './VehicleUtil';
import { orderRefOf } from './vehicleRules';

/**
 * The height of the dialog for a preview, where the row of buttons is hidden.
 */
const PREVIEW_HEIGHT = 870;

/** One that the player has, or any that exists. */
type Args = ItemVO | [uniqueId: number, type?: VehicleDetailViewType];

/** A vehicle from all sides: what it is, or what becomes of it. */
export class VehicleDetailView extends BaseMediator<VehicleDetailViewUI, Args> {
  static readonly NAME = 'VehicleDetailView';
  static readonly fnId = eOpenRefId.vehicle;

  private type = VehicleDetailViewType.INFO;

  init() {
    this.toDialog();
    this._atlasNames = ['dress'];
    const args = this.getArgs();
    // Only the tuple can ask for a mode; an item always opens as information.
    if (!(args instanceof ItemVO)) this.type = args[1] ?? VehicleDetailViewType.INFO;
    this.setViewComponent(new VehicleDetailViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, NotifyName.FIGHT_ATTR_CHANGE];
  }

  private get vehicle() {
    const args = this.getArgs();
    // For an item a new object is made at each read, with nothing but itemRefId set, so changes
    // written to it would be lost. For an owned vehicle the proxy is asked each time, and the
    // result may be missing.
    return args instanceof ItemVO
      ? Object.assign(new VehicleInfoVO(), { itemRefId: args.itemRefId })
      : VehicleProxy.re.getVehicle(args[0]);
  }

  override onInitUI() {
    const { ui } = this;
    // Read at the click and not when the buttons are bound, so the id comes from the vehicle as it
    // is then.
    const uniqueId = () => this.vehicle!.uniqueId;
    ui.boxTouch.onClick(() => ui.vehicle.cheer());
    bindView(ui.btnOut, VehicleChoiceView);
    UIHelper.bindClick(ui.btnEpigraph, event => {
      if (OpenMgr.it.checkTipsOpen(eOpenRefId.vehicleEpigraph, event)) ViewMgr.it.push(VehicleEpigraphView, uniqueId());
    });
    UIHelper.bindClick(ui.btnReset, () => {
      // A vehicle at level 0 has nothing to reset, so a tip takes the place of the confirmation.
      if (this.vehicle!.level) ViewMgr.it.push(VehicleResetConfirmView, uniqueId());
      else UIHelper.showTips(Language.languageVehicle.vehicleNotEnhanced);
    });
    UIHelper.bindClick(ui.btnChange, () => {
      const { talentRefId } = this.vehicle!;
      // In enhancement mode a vehicle with a driver leads to the vehicle list for that driver, and
      // this dialog closes first. In every other case the driver is chosen here. The list module
      // is loaded only at the click.
      if (this.type === VehicleDetailViewType.ENHANCE && talentRefId) {
        this.onBtnClose();
        openView(async () => (await import('./VehicleListView')).VehicleListView, talentRefId);
      } else ViewMgr.it.push(VehicleSelectTalentView, uniqueId());
    });
    UIHelper.bindClick(ui.btnGrow, event => this.grow(event));
  }

  override draw() {
    const { ui, vehicle } = this;
    // The vehicle can be gone by the time of a redraw, and then the dialog closes instead of
    // reading its fields.
    if (!vehicle) return this.onBtnClose();
    const { itemRefId, level, paint, talentRefId, ref, uniqueId } = vehicle;
    ui.vehicle.show(itemRefId, paint);
    ui.lbName.text = ref.name;
    ui.lbName.color = GameUtil.getOrderColor(ref.order);
    ui.imgStar.skin = `ui/common/newStar_h_0${ref.quality}.png`;
    ui.lbDesc.text = ref.desc;
    const owner = VehicleUtil.getOwnerName(talentRefId);
    ui.lbState.text = uniqueId
      ? `${level}级 · ${owner ? Language.Lang.lb38 + owner : '还没人开'}`
      : '车马行的图纸上有它';
    // These buttons need a unique id to work with, so a preview hides them all, and the dialog
    // shrinks to fit.
    for (const button of [ui.btnEpigraph, ui.btnOut, ui.btnReset, ui.btnChange, ui.btnGrow])
      button.visible = uniqueId > 0;
    if (!uniqueId) ui.height = PREVIEW_HEIGHT;
    ui.btnChange.label = owner ? Language.p802 : '谁来开';
    this.drawStep(vehicle);
  }

  private drawStep(vehicle: VehicleInfoVO) {
    const { ui } = this;
    const { level, uniqueId, itemRefId } = vehicle;
    // A non-empty limit is the text that says why no further level is possible; it steers the
    // hint, the cost and the colour of the button below.
    const limit = enhanceLimit(vehicle);
    ui.lbTitle.text = this.type === VehicleDetailViewType.ENHANCE ? Language.Lang.lb37 : Language.w35;
    // The next level is offered only for an owned vehicle, in enhancement mode and below its
    // limit. At level 5 the list then compares with level 6; otherwise it shows the present values
    // alone.
    const isOffered = uniqueId > 0 && this.type === VehicleDetailViewType.ENHANCE && !limit;
    ui.listAttr.array = VehicleUtil.getGains(vehicle, isOffered ? { level: level + 1 } : undefined);
    // For an owned vehicle the limit takes precedence over the level text. Without one, a vehicle
    // at level 5 with a maximum of 60 passes 5 and 60 to the format.
    ui.lbHint.text = uniqueId
      ? limit || StringUtil.format(Language.Lang.lb33, level, orderRefOf(itemRefId).maxLevel)
      : '刚打好时的样子';
    ui.boxCost.visible = isOffered;
    // The label moves up when the cost is shown, to leave room for it on the button.
    ui.btnGrow.labelY = isOffered ? -22 : -4;
    ui.btnGrow.skin = limit ? 'btn-grey' : 'btn-yellow';
    const cost = enhanceCost(vehicle);
    ui.imgCost.skin = cost.getItemIcon();
    ui.lbCost.text = cost.heldOfCount;
  }

  /** First it is shown what a level brings. */
  private async grow({ target }: ClickEvent) {
    // The first click in information mode spends nothing: it changes the mode and redraws, and the
    // next click sends the request.
    if (this.type === VehicleDetailViewType.INFO) {
      this.type = VehicleDetailViewType.ENHANCE;
      return this.draw();
    }
    BeMgr.it.bindCode(target, CmdCode.VehicleLevelUp);
    // The dialog may have been closed while the answer was awaited, so the vehicle cheers only if
    // enhance succeeded and the view is still open.
    if ((await enhance(this.vehicle!, 1)) && this.isOpen) this.ui.vehicle.cheer();
  }
}
