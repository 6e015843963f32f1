/*
 * Draws a partner from another player's scheme with his frame, head and bonus.
 */
import type { net } from '@gen/net';
import { BuildingNewStarSchemePrePlayerItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarSchemePrePlayerItemUI';
import { PathUtil } from '@/data/PathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { BuildingStarNewProxy } from '../BuildingStarNewProxy';
import { percentText } from '../seasonText';
import { partnerBonus } from '../starRules';

/** Somebody who works backstage for another player. */
export class BuildingNewStarSchemePrePlayerItem extends BuildingNewStarSchemePrePlayerItemUI {
  setData(partner: net.CmdBuildingStarNewPartner) {
    const ref = TalentRefMgr.it.getTalentRefById(partner.talentRefId)!;
    this.imgFrame.skin = PathUtil.getItemQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    // The bonus is worked out from the partner as the message describes him, not through bonusOf,
    // which is given an id alone. The drama is the current one.
    this.lbBonus.text = percentText(partnerBonus(partner, BuildingStarNewProxy.re.drama));
  }
}
