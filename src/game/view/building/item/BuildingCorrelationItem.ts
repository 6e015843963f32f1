/*
 * Shows one talent together with the percentage he brings to the shop where he is stationed.
 */
import { BuildingCorrelationItemUI } from '@gen/ui/building/item/BuildingCorrelationItemUI';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { talentOperate, talentSkill } from '@/game/view/talent/talentIncome';
import { BuildingProxy } from '../BuildingProxy';
import { percent } from '../incomeSections';

/** A stationed talent and what he adds to his shop's income. */
export class BuildingCorrelationItem extends BuildingCorrelationItemUI {
  setData(talentRefId: number) {
    // The talent must be one the player has; there is no branch for others.
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId)!;
    const shop = BuildingProxy.re.getShopOfTalent(talentRefId);
    this.talent.setTalent(talentRefId);
    // Both shares are in ten-thousandths and are added before formatting. Shop 0 stands for being
    // stationed nowhere.
    this.lbBonus.text = percent(talentOperate(talent) + talentSkill(talent, shop?.refId ?? 0));
  }
}
