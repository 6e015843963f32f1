/*
 * Draws one place backstage, either with a partner and his bonus or as free.
 */
import { BuildingNewStarBackstagePlayerItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarBackstagePlayerItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { percentText } from '../seasonText';

/** Somebody who works backstage, or a free place for which the id is 0. */
export class BuildingNewStarBackstagePlayerItem extends BuildingNewStarBackstagePlayerItemUI {
  setData(talentRefId: number) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId);
    // An id without a ref, such as 0, shows the add image in place of head and bonus.
    this.imgAdd.visible = !ref;
    this.imgHead.visible = this.lbBonus.visible = !!ref;
    this.imgFrame.skin = ref ? PathUtil.getItemQualityBg(ref.order) : 'item-empty';
    // Head and bonus keep their old content, hidden until the place is filled again.
    if (!ref) return;
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbBonus.text = percentText(BuildingStarNewProxy.re.bonusOf(talentRefId));
  }
}
