import { CmdCode } from '@gen/net';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { BaseProxy, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RaceVO } from './RaceVO';

/** The rewards for coming so far in a race. */
export class RankStageRewardProxy extends BaseProxy {
  static readonly NAME = 'RankStageRewardProxy';
  static get re() {
    return proxy(RankStageRewardProxy);
  }

  /** The stages of a race that the player has claimed. */
  getIds(activityId: string) {
    const info = DynamicActivityProxy.re.getActivityVOById(activityId);
    const taken = info && DynamicActivityProxy.re.getProgress(activityId).taken[new RaceVO(info).stageTable];
    return Object.keys(taken ?? {}).map(Number);
  }

  sendTake(activityId: string, refId: number) {
    return NetClient.it.askOnce(CmdCode.RaceTakeStage, { activityId, refId });
  }
}
