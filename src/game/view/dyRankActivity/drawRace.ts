import { CmdCode } from '@gen/net';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { claimState, drawClaim } from '@/game/view/common/claims';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import type { FeastTitle } from '@/game/view/dynamicActivity/item/FeastTitle';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemBox } from '@/game/view/item/item/ItemBox';
import { showReward } from '@/game/view/item/showReward';
import { RankProxy } from '@/game/view/rank/RankProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { Button, ClickEvent, Image, Label, List, UIComponent } from '@/qj/engine';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import type { DyRankActivityNewVO } from './DyRankActivityNewVO';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import { dyRankActivityCtrl } from './dyRankActivityCtrl';

interface RaceNodes {
  imgCard: Image;
  title: FeastTitle;
  listReward: List<ItemBox>;
  lblRank: Label;
  lblValue: Label;
  btnGo: Button;
  /** Stands in place of the button once the reward was claimed. */
  imgReward: UIComponent;
  boxRP: UIComponent;
}

/** What a race brings, how the player stands in it, and what he can do next. */
export function drawRace(nodes: RaceNodes, race: DyRankActivityNewVO, toEarn: { skin: string; label: string }) {
  const { activityId, activityRef, info, rankType } = race;
  const mine = RankProxy.re.myRankVO(rankType);
  const place = mine.getRank();
  nodes.title.setData(info, () => EventCenter.eventAll(NotifyName.ChallengeRank));
  nodes.lblRank.text = place > 0 ? `第 ${place} ${Language.p195}` : mine.getRankDesc();
  nodes.lblValue.text = `${activityRef.title} ${MathUtil.brief(mine.myScore())}`;
  const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
  const reward = DyRankActivityProxy.re.getActivityRankRewardInfo(activityId);
  const row = (!isGoing && race.rewardOf(place)) || race.rewards[0]!;
  nodes.listReward.array = ItemUtils.design2itemList(row.reward);
  drawClaim(
    { card: nodes.imgCard, button: nodes.btnGo, stamp: nodes.imgReward },
    claimState(!!reward?.canReceivedReward, !!reward?.alreadyReceived),
    isGoing ? toEarn : { skin: 'btn-grey', label: Language.p174 },
  );
  nodes.btnGo.onClick(event => {
    if (reward?.canReceivedReward) takeReward(race, event);
    else GetWayMgr.it.pushMediatorOfIdWithoutArgs(activityRef.way, event);
  });
  // Its badge hangs on the activity.
  RPMgr.setIcon(false, nodes.btnGo);
  RPMgr.setNode(nodes.boxRP, dyRankActivityCtrl.getRPPathListItem(activityId));
}

async function takeReward({ activityId }: DyRankActivityNewVO, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.DyRankActivityTakeReward);
  showReward((await DyRankActivityProxy.re.sendTakeReward(activityId)).reward);
}
