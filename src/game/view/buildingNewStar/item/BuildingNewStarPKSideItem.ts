/*
 * Draws what one side brought to a duel. The result is not known here: the caller passes the mark
 * to setData and gives the tint through colour, as setData leaves the colours alone.
 */
import type { net } from '@gen/net';
import { BuildingNewStarPKSideItemUI } from '@gen/ui/buildingNewStar/item/BuildingNewStarPKSideItemUI';
import { Language } from '@/data/Language';
import { percentText } from '../seasonText';

/** One of the two of a duel: what he came with. */
export class BuildingNewStarPKSideItem extends BuildingNewStarPKSideItemUI {
  setData(side: net.ICmdBuildingStarNewPKSide, mark: string) {
    // The field may be absent from the message, and then the head gets an empty list.
    this.viewHead.setData((side.playerPersonality ?? []) as net.ICmdPlayerPersonality[]);
    this.imgMark.skin = mark;
    this.lbName.text = side.playerName;
    // A negative rank means no place, so -1 shows a text instead of a number.
    this.lbRank.text = side.rank < 0 ? Language.p174 : `${side.rank}`;
    this.lbTotal.text = `${side.totalScore}`;
    this.lbClothing.text = `${side.clothingScore}`;
    this.lbPartner.text = percentText(side.partnerPercent);
  }

  /** How the player takes it. */
  colour(color: string) {
    const { lbName, lbRankTitle, lbTotalTitle, lbTotal, lbClothingTitle, lbClothing, lbPartnerTitle, lbPartner } = this;
    for (const label of [lbName, lbRankTitle, lbTotalTitle, lbTotal]) label.color = color;
    for (const label of [lbClothingTitle, lbClothing, lbPartnerTitle, lbPartner]) label.color = color;
  }
}
