/*
 * Keeps the red badges of recruiting up to date. A change of items or a reply about recruiting
 * makes the controller check again, and the check switches one path for each reason to look.
 */
import { CmdCode } from '@gen/net';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { TalentRecruitProxy } from './TalentRecruitProxy';

/** The ten draws are called to attention once a day. */
const isNews = (flag: string) => PlayerAppendInfoProxy.re.getIsDayFirst(flag);

class TalentRecruitFn extends RPBaseFn {
  protected onCheck() {
    // While the feature is closed, the check ends here and touches none of the paths below.
    if (!this.isUse()) return false;
    const { re } = TalentRecruitProxy;
    this.toggle(re.freeTime, re.getTalentRecruitFreePath());
    this.toggle(
      this.owner.isUse(eOpenRefId.talentRecruitWish) && !re.isSetAllWishList(),
      re.getTalentRecruitWishPath(),
    );
    // The daily flag is looked at only if ten draws can be paid, here and for points.
    this.toggle(re.hasTenTicket() && isNews(CommonName.TalentRecruit1), re.getTalentRecruitTenTicketPath());
    this.toggle(re.hasTenPoint() && isNews(CommonName.TalentRecruit2), re.getTalentRecruitTenPointPath());
    return true;
  }
}

/** Badges of the job fair: a free draw, a wish to make, enough for ten draws. */
class TalentRecruitCtrl extends RPBaseCtrl {
  protected readonly fn = new TalentRecruitFn(this, eOpenRefId.talentRecruit);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.TalentRecruitInfo,
    CmdCode.TalentRecruit,
    CmdCode.TalentRecruitWish,
  ];
}

export const talentRecruitCtrl = new TalentRecruitCtrl();
// Both daily flags share one callback, so a recheck of either runs the whole check again,
// throttled.
rechecks.flags[CommonName.TalentRecruit1] = rechecks.flags[CommonName.TalentRecruit2] = () =>
  talentRecruitCtrl.throttle();
