import { BuildingRecommendTalentItemUI } from '@gen/ui/building/item/BuildingRecommendTalentItemUI';
import { TalentProxy } from '@/game/view/talent/TalentProxy';

/** Somebody who knows a shop's trade; locked while he is not in the player's service. */
export class BuildingRecommendTalentItem extends BuildingRecommendTalentItemUI {
  setData(talentRefId: number) {
    const isOwned = !!TalentProxy.re.getTalentInfoVO(talentRefId);
    this.talent.setTalent(talentRefId);
    this.talent.gray = !isOwned;
    this.imgLock.visible = !isOwned;
  }
}
