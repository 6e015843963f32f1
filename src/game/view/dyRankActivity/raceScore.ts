import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { StageRefMgr } from '@/data/ref/StageRefMgr';

const { activityCharmRank, activityStage } = net.CmdRankType;

/** A score in a race of this city, after what it is called: races of the mainline are won by stages. */
export function raceScore(type: net.CmdRankType, title: string, score: number, write = MathUtil.brief) {
  const stage = type === activityStage && score > 0 ? StageRefMgr.it.getStageRefById(score) : undefined;
  if (stage) return `${title}:${stage.chapterRefId}-${stage.levelId}`;
  return `${type === activityCharmRank ? Language.x197 : title}:${write(score)}`;
}
