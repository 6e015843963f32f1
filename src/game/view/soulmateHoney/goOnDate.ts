import type { SoulmateStageRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import type { ClickEvent } from '@/qj/engine';
import { DATE_COST, ENERGY, occasionOf } from './honeyRules';

export const clearsLeft = ({ refId, dailyLimit }: SoulmateStageRef) =>
  dailyLimit - (SoulmateProxy.re.dates.getStage(refId)?.dailyPassedCount ?? 0);

/** Whether another date there is possible now; otherwise the player reads why not, and how to get on. */
export function checkDate(stage: SoulmateStageRef, event: ClickEvent) {
  if (clearsLeft(stage) <= 0) {
    UIHelper.showTips(Language.p679);
    return false;
  }
  if (ItemUtils.getResItemNum(ENERGY) >= DATE_COST) return true;
  UIHelper.showTips(Language.p680);
  UIHelper.commonBuySelectAdDialog(ENERGY, eCURRENCY_INITIAL_TYPE.SoulmateHoney, event);
  return false;
}

/** The player chooses what to wear, and goes. `next` runs when he has seen how it went; false when he can't go now. */
export function goOnDate(stage: SoulmateStageRef, opener: string, next: () => void, event: ClickEvent) {
  if (!checkDate(stage, event)) return false;
  DressUtil.openDressMainView(opener, {
    ...occasionOf(stage),
    title: stage.name,
    async confirm(look) {
      const reply = await SoulmateProxy.re.dates.sendStageBattle(stage.refId, look);
      // The dressing room closes behind it: in the club new flowers are to open before the player's eyes.
      await openView(async () => (await import('./SoulmateFlowerDialog')).SoulmateFlowerDialog, {
        stageRefId: stage.refId,
        reply,
        next,
      });
    },
  });
  return true;
}
