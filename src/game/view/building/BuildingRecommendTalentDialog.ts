/*
 * Lists the talents whose trade is the given shop, with a note that names it. The choice comes
 * from the tables alone, so talents the player does not own are listed too.
 */
import { BuildingRecommendTalentDialogUI } from '@gen/ui/building/BuildingRecommendTalentDialogUI';
import { Language } from '@/data/Language';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Who earns more in a shop than elsewhere. */
export class BuildingRecommendTalentDialog extends BaseMediator<BuildingRecommendTalentDialogUI, number> {
  static readonly NAME = 'BuildingRecommendTalentDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingRecommendTalentDialogUI());
  }

  override onInitUI() {
    const refId = this.getArgs();
    // A talent's trade holds a shop's refId. If none matches, the list is simply empty.
    const talents = TalentRefMgr.it.getAllRefs().filter(({ trade }) => trade === refId);
    this.ui.list.array = talents.map(talent => talent.refId);
    this.ui.lbNote.text = StringUtil.format(Language.p278, BuildingRefMgr.it.getBuildingRefById(refId)!.name);
  }
}
