import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';

const { p2, fnId2 } = RPPathMgr;
/** The way there leads through the dressing room. */
const BASE = fnId2(eOpenRefId.leaf, eOpenRefId.FashionCompetition);
const TO_LIKE = p2(BASE, RPPath.FC_TO_LIKE_BTN);

export const RPFashionPath = {
  all: BASE,
  join: p2(BASE, RPPath.FC_JOIN_BTN),
  reward: p2(BASE, RPPath.FC_TAKE_REWARD),
  toLike: TO_LIKE,
  canLike: p2(TO_LIKE, RPPath.FC_TO_LIKE_BTN_CAN),
  friend: p2(TO_LIKE, RPPath.FC_TAKE_FRIEND),
};

class FashionCompetitionFn extends RPBaseFn {
  protected onCheck() {
    const { re } = FashionCompetitionProxy;
    const isOpen = this.isUse();
    this.toggle(isOpen && !re.mine, RPFashionPath.join);
    this.toggle(isOpen && re.hasReward, RPFashionPath.reward);
    // Once the day's rewards are earned, likes are a kindness and no duty.
    this.toggle(isOpen && re.canLike && !re.hasReward && !!re.nextReward, RPFashionPath.canLike);
    this.toggle(isOpen && re.canLike && re.hasFriendToLike, RPFashionPath.friend);
    return isOpen;
  }
}

/** Badges of the competition: to take part, to like others, to take what the likes have earned. */
class FashionCompetitionCtrl extends RPBaseCtrl {
  protected readonly fn = new FashionCompetitionFn(this, eOpenRefId.FashionCompetition);
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.FashionCompetitionInfo,
    CmdCode.FashionCompetitionJoin,
    CmdCode.FashionCompetitionLike,
    CmdCode.FashionCompetitionReward,
  ];
}

export const fashionCompetitionCtrl = new FashionCompetitionCtrl();
