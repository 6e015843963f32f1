/*
 * Fills the same three labels in one of two ways: with what the player has added to his town, or
 * with his own rank and the gap to the next better reward. Missing own info counts as rank 0 and
 * value 0 in both.
 */
import { KFChallengeRankSelfViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankSelfViewUI';
import { MathUtil } from '@/data/MathUtil';
import { serverName } from '@/game/view/common/serverName';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import type { KfRankInfoVO } from './KfRankInfoVO';

/** What the player has reached in a race, for himself or for his town. */
export class KFChallengeRankSelfView extends KFChallengeRankSelfViewUI {
  showForTown({ selfPersonInfo, selfServerInfo }: KfRankInfoVO) {
    const [rank, value] = [selfPersonInfo?.rank ?? 0, selfPersonInfo?.value ?? 0];
    this.lbFor.text = selfServerInfo ? `我为${serverName(selfServerInfo.serverId)}` : '我为本城';
    this.lbMine.text = `添 ${MathUtil.brief(value)}`;
    this.lbNext.text = rank > 0 ? `个人第 ${rank} 名` : '动手就能上榜';
  }

  /** `places` are those that bring something, the best first. */
  showForPerson({ personList, selfPersonInfo }: KfRankInfoVO, places: readonly PlaceRef[]) {
    const [rank, value] = [selfPersonInfo?.rank ?? 0, selfPersonInfo?.value ?? 0];
    this.lbFor.text = '我的排名';
    this.lbMine.text = rank > 0 ? `第 ${rank} 名` : '未上榜';
    // Searches from the worst span upwards. With spans 1, 2 to 3 and 4 to 10, rank 5 finds 2 to 3,
    // and an unranked player finds the last span.
    const next = places.findLast(({ rank2 }) => !rank || rank2 < rank);
    // This needs a list in order of rank without gaps: `rank2` 3 reads index 2. A rival with 500
    // against 480 asks for 21, one more than a tie.
    const rival = next && personList[next.rank2 - 1];
    if (rank === 1) this.lbNext.text = '领先全场';
    else if (rival) this.lbNext.text = `再添 ${MathUtil.brief(rival.value - value + 1)} 进前 ${next.rank2}`;
    else this.lbNext.text = '动手就能上榜';
  }
}
