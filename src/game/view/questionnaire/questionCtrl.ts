import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { QuestionnaireProxy } from './QuestionnaireProxy';

class QuestionFn extends RPBaseFn {
  protected onCheck() {
    const info = DynamicActivityProxy.re.getActivityVO(net.CmdEnumActivityType.questionnaire);
    // The badge of the function shows with that of its activity.
    if (info) this.toggle(this.isUse() && QuestionnaireProxy.re.checkQuestionOpen(), activityBadge(info));
    return true;
  }
}

/** Somebody waits at the back door. */
class QuestionCtrl extends RPBaseCtrl {
  protected readonly fn = new QuestionFn(this, eOpenRefId.Questionnaire);
  protected readonly causes = [
    ...ACTIVITY_CAUSES,
    CmdCode.QuestionUnlockList,
    CmdCode.QuestionUnlockBc,
    CmdCode.QuestionCommit,
  ];
}

export const questionCtrl = new QuestionCtrl();
