/*
 * Proposes a batch of vehicles to build from old ones and sends those that the player leaves
 * ticked. The plan is made once at opening, from the vehicles, the kept ones and the iron at hand,
 * and its order stays fixed. Dropping a row only marks its index, and each drawing works out the
 * costs anew from what remains.
 */
import { CmdCode } from '@gen/net';
import { VehicleQuickProduceViewUI } from '@gen/ui/vehicle/VehicleQuickProduceViewUI';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { keptVehicles } from './keptVehicles';
import { celebrate } from './produce';
import { quickPlan, takenFor } from './quickPlan';
import { VehicleProxy } from './VehicleProxy';
import { orderRefOf } from './vehicleRules';

/** Makes better vehicles of the old ones that stand about. */
export class VehicleQuickProduceView extends BaseMediator<VehicleQuickProduceViewUI> {
  static readonly NAME = 'VehicleQuickProduceView';
  static readonly fnId = eOpenRefId.vehicle;

  private plan: number[] = [];
  /**
   * Holds indices and not ids, so that two rows for the same vehicle can be dropped separately.
   */
  private readonly dropped = new Set<number>();

  init() {
    this.toDialog();
    this.plan = quickPlan(VehicleProxy.re.all, keptVehicles(), ItemProxy.re.getCount(Item.ALUMINIUM));
    this.setViewComponent(new VehicleQuickProduceViewUI());
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.onSelect = index => {
      // A toggle: delete returns false if the index wasn't there, and then it is added.
      if (!this.dropped.delete(index)) this.dropped.add(index);
      this.draw();
    };
    UIHelper.bindClick(ui.btnBuild, async ({ target }) => {
      if (!this.chosen.length) return UIHelper.showTips(Language.languageVehicle.vehicleUnSelectItem);
      BeMgr.it.bindCode(target, CmdCode.VehicleQuickCompose);
      const { vehicleInfo } = await VehicleProxy.re.sendQuickCompose(this.chosen);
      // The dialog closes before the new vehicles are celebrated.
      this.onBtnClose();
      celebrate(vehicleInfo);
    });
  }

  private get chosen() {
    return this.plan.filter((_, index) => !this.dropped.has(index));
  }

  override draw() {
    const { ui, plan, chosen } = this;
    const sum = (column: 'iron' | 'taken') => chosen.reduce((total, id) => total + orderRefOf(id)[column], 0);
    const taken = takenFor(chosen, VehicleProxy.re.all, keptVehicles());
    // The entries of taken line up with the chosen rows only, so a dropped row must not shift one
    // off. With three rows and the second dropped, the first and third get the two entries.
    ui.list.array = plan.map((id, index) => ({ id, taken: this.dropped.has(index) ? undefined : taken.shift() }));
    ui.boxEmpty.visible = !plan.length;
    // Planning again with endless iron tells the reasons apart: if that yields something, only
    // iron is lacking and the hint says so.
    if (!plan.length && quickPlan(VehicleProxy.re.all, keptVehicles(), Infinity).length) {
      ui.boxEmpty.lbEmpty.text = '旧车有了，精铁不够';
      ui.boxEmpty.lbEmptyHint.text = '卖掉用不着的，也能换些精铁';
    }
    ui.boxIron.setData(new ItemVO(Item.ALUMINIUM, sum('iron')));
    ui.lbTaken.text = `旧车 ${sum('taken')}辆`;
    ui.btnBuild.skin = chosen.length ? 'btn-yellow' : 'btn-grey';
  }
}
