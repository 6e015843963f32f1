/*
 * Stages the questionnaire window with questions waiting, after several days of answers, and with
 * all held questions answered.
 */
import { eOpenRefId } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { QuestionnaireMainView } from './QuestionnaireMainView';
import { QuestionnaireProxy } from './QuestionnaireProxy';

const answerAll = async () => {
  // Loops over a copy and commits one by one, keeping to the ids held at the start.
  for (const id of [...QuestionnaireProxy.re.questions]) await QuestionnaireProxy.re.sendQuestionCommit(id, 1);
};

export const samples: Samples = {
  async asked(gm) {
    await gm('reach', eOpenRefId.Questionnaire);
    await gm('activity', 'questionnaire');
    await QuestionnaireProxy.re.sendQuestionUnlockList();
    await ViewMgr.it.push(QuestionnaireMainView);
  },
  async later(gm) {
    // Each round ends with a fetch, so what the last one brings is still unanswered when the
    // window opens.
    for (let day = 0; day < 3; day++) {
      await answerAll();
      await gm('days', 1);
      await QuestionnaireProxy.re.sendQuestionUnlockList();
    }
    await ViewMgr.it.push(QuestionnaireMainView);
  },
  async nobody() {
    await answerAll();
    await ViewMgr.it.push(QuestionnaireMainView);
  },
};
