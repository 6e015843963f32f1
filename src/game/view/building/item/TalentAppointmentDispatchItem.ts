/*
 * Fills one row for a talent who can be sent on a task: portrait and frame by quality, name, the
 * shop type of his trade and his chance of success.
 */
import { TalentAppointmentDispatchItemUI } from '@gen/ui/building/item/TalentAppointmentDispatchItemUI';
import { PathUtil } from '@/data/PathUtil';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** Who may be sent, and how likely he is to succeed. */
export interface DispatchCandidate {
  talentRefId: number;
  /** In per cent. */
  successRate: number | string;
}

export class TalentAppointmentDispatchItem extends TalentAppointmentDispatchItemUI {
  setData({ talentRefId, successRate }: DispatchCandidate) {
    const ref = TalentRefMgr.it.getTalentRefById(talentRefId)!;
    this.imgFrame.skin = PathUtil.getCharacterQualityBg(ref.order);
    PathUtil.getPaintingHeadBg(ref, this.imgHead);
    this.lbName.text = ref.name;
    this.lbTrade.text = `擅长：${BuildingRefMgr.it.getBuildingRefById(ref.trade)!.name}`;
    // Parsing takes numbers and text alike and drops trailing zeros: 72 gives "72%", and "62.50"
    // gives "62.5%".
    this.lbRate.text = `${Number.parseFloat(String(successRate))}%`;
  }
}
