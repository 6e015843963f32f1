import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ObservatoryProxy } from './ObservatoryProxy';
import { ObservatoryWelfare, TASKS } from './ObservatoryWelfare';
import { type ObservatoryStageRef, occasionOf } from './observatoryRules';

/** Whether the player can set out now; otherwise he reads why not, or sees where tickets come from. */
function checkTickets(activityId: string) {
  const { cost } = ObservatoryProxy.re.getRefMgr(activityId).getConfigRef();
  const isGoing = DynamicActivityProxy.re.activityIsOpenAndGoing(activityId);
  if (!isGoing) UIHelper.showTips(Language.p181);
  else if (!ItemUtils.isCostEnough(cost)) {
    UIHelper.showTips(ItemUtils.design2itemList(cost)[0]!.itemName + Language.p16);
    ViewMgr.it.push(ObservatoryWelfare, { activityId, tab: TASKS });
  } else return true;
  return false;
}

const showRuns = (activityId: string, refId: number, run: Awaited<ReturnType<ObservatoryProxy['sendStage']>>['run']) =>
  openView(async () => (await import('./ObservatoryAutoReward')).ObservatoryAutoReward, { activityId, refId, run });

/** The player chooses what to wear, and sees how far he gets in it. */
export function climb(activityId: string, stage: ObservatoryStageRef, opener: string) {
  if (!checkTickets(activityId)) return;
  DressUtil.openDressMainView(opener, {
    ...occasionOf(stage),
    title: stage.name,
    async confirm(look) {
      const { run } = await ObservatoryProxy.re.sendStage(activityId, stage.refId, look);
      showRuns(activityId, stage.refId, run);
    },
  });
}

/** The same way again and again, in the clothes that did best. */
export async function climbAgain(activityId: string, { refId }: ObservatoryStageRef, count: number) {
  if (!checkTickets(activityId)) return;
  const { run } = await ObservatoryProxy.re.sendStage(activityId, refId, [], count);
  showRuns(activityId, refId, run);
}
