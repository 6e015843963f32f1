/*
 * Draws a talent the player may send backstage, with his personalities, his bonus and whether he
 * is sent.
 */
import { BuildingNewStarPlayerItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarPlayerItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { percentText } from '../seasonText';
import { PERSONALITIES, personalitiesOf } from '../starRules';

/** A partner who could help backstage: what he is like, and what that is worth in this drama. */
export class BuildingNewStarPlayerItem extends BuildingNewStarPlayerItemUI {
  setData(talentRefId: number, isSent: boolean) {
    // The id must belong to a real talent: a 0, as used for a free place, has no ref and would
    // throw at ref.order.
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    this.imgCard.skin = isSent ? 'card-hot' : 'card';
    this.imgSent.skin = isSent ? 'check-on' : 'check-off';
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    // Personalities count from 1 and the array from 0, so personality 1 is PERSONALITIES[0].
    this.lbNature.text = personalitiesOf(talentRefId)
      .map(one => PERSONALITIES[one - 1])
      .join(' ');
    this.lbBonus.text = percentText(BuildingStarNewProxy.re.bonusOf(talentRefId));
  }
}
