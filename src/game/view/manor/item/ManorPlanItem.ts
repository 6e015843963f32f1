/*
 * Fills the row of one save slot. An empty slot offers saving alone, a filled one also renaming
 * and use. Saving takes the area that is being managed, while use hands the area and furniture of
 * the plan to useLayout.
 */
import { ManorPlanItemUI } from '@gen/ui/manor/item/ManorPlanItemUI';
import { Language } from '@/data/Language';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ManorPlanRenameView } from '../ManorPlanRenameView';
import { ManorProxy } from '../ManorProxy';
import { useLayout } from '../useLayout';

/** Where it is saved, beside `套用` or in its place. */
const [BESIDE, ALONE] = [286, 440];

/** A place for an arrangement. */
export class ManorPlanItem extends ManorPlanItemUI {
  setData(planId: number, done: () => void) {
    // Undefined for a slot that holds nothing yet; the branches below depend on it.
    const plan = ManorProxy.re.plans.find(plan => plan.planId === planId);
    this.lbName.text = plan?.name ?? `方案${planId}`;
    this.lbArea.text = plan ? `${ManorAreaRefMgr.it.getRef(plan.areaId)!.name} ${plan.furniture.length}件家具` : '空';
    this.btnSave.x = plan ? BESIDE : ALONE;
    this.btnRename.visible = this.btnUse.visible = !!plan;
    this.btnRename.onClick(() => ViewMgr.it.push(ManorPlanRenameView, planId));
    this.btnSave.onClick(async () => {
      // Awaited, so that a rejected save shows no tip.
      await ManorProxy.re.sendSavePlan(planId, ManorProxy.re.curManageArea);
      UIHelper.showTips(Language.p326);
    });
    this.btnUse.onClick(() => plan && useLayout(plan.areaId, plan.furniture, done));
  }
}
