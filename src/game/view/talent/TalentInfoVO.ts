import { net } from '@gen/net';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';

/** A talent in the player's service. */
export class TalentInfoVO extends net.CmdTalentInfo {
  get ref() {
    return TalentRefMgr.it.getTalentRefById(this.talentRefId)!;
  }

  /** The colour grade, 1 to 7. */
  get order() {
    return this.ref.order;
  }
}
