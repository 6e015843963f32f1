import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { isWalked, StepEvent } from '@/data/ref/mainlineRoad';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { MainlineProxy } from './MainlineProxy';

class MainlineFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const { eventType, place } = MainlineProxy.re;
    // Somebody who was too strong yesterday is no news.
    const isNews = eventType !== 0 && eventType !== StepEvent.boss;
    this.toggle(isNews || !isWalked(place), this.prePath());
    return true;
  }
}

/** The badge of the mainline: something is to be told, or waits for an answer. */
class MainlineCtrl extends RPBaseCtrl {
  protected readonly fn = new MainlineFn(this, eOpenRefId.main);
  protected readonly causes = [
    CmdCode.MainGetCurrentStage,
    CmdCode.MainForward,
    CmdCode.MainOptSelect,
    CmdCode.MainTalentSelect,
    CmdCode.MainClothingBattle,
  ];
}

export const mainlineCtrl = new MainlineCtrl();
