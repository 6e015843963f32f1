/*
 * Fills a race card from the activity and from a standing that the caller has worked out, and
 * decides what its button does. Stage rewards are looked up here through RaceVO, while the reward
 * for a place comes in with the standing along with its handlers. Both feed one button, so its
 * look and its click have to weigh them alike.
 */
import { net } from '@gen/net';
import { DynamicActivityState } from '@/data/constants';
import { Language } from '@/data/Language';
import { claimState, drawClaim } from '@/game/view/common/claims';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { PlaceRef } from '@/game/view/dynamicActivity/activityRules';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { FeastTitle } from '@/game/view/dynamicActivity/item/FeastTitle';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { Button, ClickEvent, Image, Label, List, UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { RacePhase } from './item/RacePhase';
import { RaceVO } from './RaceVO';

export interface RaceNodes {
  imgCard: Image;
  title: FeastTitle;
  phase: RacePhase;
  listReward: List<ItemBox>;
  lblRank: Label;
  lblValue: Label;
  btnGo: Button;
  /** Stands in place of the button once the reward was claimed. */
  imgClaimed: UIComponent;
  boxRP: UIComponent;
}

interface Standing {
  rank: string;
  value: string;
  /** What the player has won, or what there is to win. */
  reward?: PlaceRef;
  /**
   * Together with isTaken it decides the button: only won and not yet taken leads to `take`.
   */
  isWon: boolean;
  isTaken: boolean;
  /** The way to more points. */
  toEarn: { skin: string; label: string };
  go: (event: ClickEvent) => unknown;
  take: (event: ClickEvent) => unknown;
  badge: string;
}

/** What a race brings, how the player stands in it, and what he can do next. */
export function drawRaceCard(nodes: RaceNodes, info: DynamicActivityVO, standing: Standing) {
  const { rank, value, reward, isWon, isTaken, toEarn, go, take, badge } = standing;
  nodes.title.setName(info);
  nodes.phase.setData(info);
  nodes.lblRank.text = rank;
  nodes.lblValue.text = value;
  nodes.listReward.array = reward ? ItemUtils.design2itemList(reward.reward) : [];
  // One stage in state Achieved is enough to keep the button claimable.
  const hasStage = new RaceVO(info).stages.some(({ state }) => state === net.TaskState.Achieved);
  const isGoing = DynamicActivityProxy.re.getActivityState(info).state === DynamicActivityState.going;
  // A waiting stage outweighs a place reward already taken: with isWon, isTaken and hasStage all
  // true, claimState gets (true, false), so the card does not count as claimed.
  drawClaim(
    { card: nodes.imgCard, button: nodes.btnGo, stamp: nodes.imgClaimed },
    claimState(isWon || hasStage, isTaken && !hasStage),
    isGoing ? toEarn : { skin: 'btn-grey', label: Language.p174 },
  );
  // The place reward goes first, then the stages, then the way to more points; a race that is not
  // going gives only a tip. The handler keeps the values of this draw, so the card must be drawn
  // again when they change.
  nodes.btnGo.onClick(event => {
    if (isWon && !isTaken) return take(event);
    if (hasStage) return openStages(info, event);
    return isGoing ? go(event) : UIHelper.showTips(Language.p181);
  });
  // Its badge hangs on the activity.
  RPMgr.setIcon(false, nodes.btnGo);
  RPMgr.setNode(nodes.boxRP, badge);
}

function openStages({ activityId }: DynamicActivityVO, { target }: ClickEvent) {
  BeMgr.it.bindView('KFChallengeRankStageRewardView', BeTransVO.create(target));
  // The view's module is loaded only when the stages are opened.
  const load = () => import('@/game/view/kfChallengeRank/KFChallengeRankStageRewardView');
  return openView(async () => (await load()).KFChallengeRankStageRewardView, activityId);
}
