/*
 * Shows one member of a team with head, name, level and power, the name and head coming from the
 * talent's ref row.
 */
import type { net } from '@gen/net';
import { InvestPlayerDetailsItemUI } from '@gen/ui/invest/item/InvestPlayerDetailsItemUI';
import { MathUtil } from '@/data/MathUtil';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** One of those who hold a point. */
export class InvestPlayerDetailsItem extends InvestPlayerDetailsItemUI {
  setData({ talentId, level, power }: net.ICmdInvestMember) {
    // The talent id must have a ref row, for the next line reads from it without a check.
    const ref = TalentRefMgr.it.getTalentRefById(talentId!)!;
    this.head.setData(ref.refId);
    this.lbName.text = `${ref.name} ${level}级`;
    this.lbPower.text = `势力 ${MathUtil.brief(power!)}`;
  }
}
