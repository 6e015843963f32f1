/*
 * Lets the player pick a colour for one vehicle and pay for it. The index in PAINT_NAMES serves as
 * the paint number everywhere: in the picture, in the choice and in the request. The vehicle is
 * read once at opening, which suffices because a successful painting closes the dialog; only the
 * cost is drawn again.
 */
import { CmdCode } from '@gen/net';
import { VehiclePaintDialogUI } from '@gen/ui/vehicle/VehiclePaintDialogUI';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Image, Label, UIComponent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { VehicleProxy } from './VehicleProxy';
import { PAINT_COST, PAINT_NAMES } from './workshopRules';

const [CHOSEN, OTHER] = ['card-hot', 'card'];

/** Shows a vehicle in all colours, and paints it. */
export class VehiclePaintDialog extends BaseMediator<VehiclePaintDialogUI, number> {
  static readonly NAME = 'VehiclePaintDialog';

  private readonly cost = new ItemVO(eCURRENCY_INITIAL_TYPE.RefitItem, PAINT_COST);
  /**
   * Paint number picked so far; -1 means none, since 0 is the first colour.
   */
  private chosen = -1;

  init() {
    this.toDialog();
    this.setViewComponent(new VehiclePaintDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { itemRefId, uniqueId, paint: current } = VehicleProxy.re.getVehicle(this.getArgs())!;
    ui.imgCost.skin = this.cost.getItemIcon();
    ui.list.renderHandler = (cell: UIComponent, paint, name: string) => {
      cell.find<Image>('imgFrame')!.skin = paint === this.chosen ? CHOSEN : OTHER;
      cell.find<Image>('imgVehicle')!.skin = PathUtil.getVehicle(itemRefId, paint);
      cell.find<Label>('lbName')!.text = paint === current ? `${name}（现在）` : name;
    };
    ui.list.onSelect = paint => {
      // The present colour is refused before the choice changes, so an earlier pick stays.
      if (paint === current)
        return UIHelper.showTips(`${Language.languageVehicle.vehicleCantDecorate}，它正是这个颜色`);
      this.chosen = paint;
      // The frames depend on the choice, which the list can't see, so it has to render its cells
      // again.
      ui.list.refresh();
    };
    ui.list.array = PAINT_NAMES;
    UIHelper.bindClick(ui.btnPaint, async ({ target }) => {
      // The pick is checked before the cost, and nothing is sent unless both checks pass.
      if (this.chosen < 0) return UIHelper.showTips(Language.p246);
      if (!ItemUtils.checkAndShowConsumeEnough([this.cost], VehiclePaintDialog.NAME)) return;
      BeMgr.it.bindCode(target, CmdCode.VehiclePaint);
      await VehicleProxy.re.sendPaint(uniqueId, this.chosen);
      this.onBtnClose();
    });
  }

  override draw() {
    this.ui.lbCost.text = this.cost.heldOfCount;
  }
}
