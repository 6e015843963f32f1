import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ACTIVITY_CAUSES, dueBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { RPBadge } from '@/qj/redpoint/RPBadge';
import { QuestionnaireProxy } from './QuestionnaireProxy';

/** Somebody waits at the back door. */
export const questionCtrl = new RPBadge(
  eOpenRefId.Questionnaire,
  [...ACTIVITY_CAUSES, CmdCode.QuestionUnlockList, CmdCode.QuestionUnlockBc, CmdCode.QuestionCommit],
  () => QuestionnaireProxy.re.checkQuestionOpen(),
  dueBadge(net.CmdEnumActivityType.questionnaire),
);
