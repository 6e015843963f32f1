/*
 * Draws one stage as a gift with its target: a finished one is dimmed and marked as done, and one
 * achieved but not finished asks for the red point.
 */
import { net } from '@gen/net';
import { GuildStageItemUI } from '@gen/ui/kfChallengeRank/item/GuildStageItemUI';
import { MathUtil } from '@/data/MathUtil';
import type { RaceVO } from '@/game/view/race/RaceVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';

const { Achieved, Finished } = net.TaskState;

/** A present on the way of a guild. */
export class GuildStageItem extends GuildStageItemUI {
  setData({ ref, state }: RaceVO['stages'][0]) {
    this.lbTarget.text = MathUtil.brief(ref.targetValue);
    this.imgDone.visible = state === Finished;
    this.imgGift.alpha = state === Finished ? 0.6 : 1;
    RPMgr.setIcon(state === Achieved, this.imgGift);
  }
}
