/*
 * Draws one question card. Being chosen decides the colours and having a stick decides the label,
 * so both can change apart from each other; the click is bound by the list in BlessLotteryView.
 */
import { BlessQuestionItemUI } from '@gen/ui/blessLottery/BlessQuestionItemUI';
import { BlessLotteryProxy } from '../BlessLotteryProxy';
import type { QUESTIONS } from '../blessQuestions';

/** Something to ask about. Once answered, it leads to the answer. */
export class BlessQuestionItem extends BlessQuestionItemUI {
  setData({ question, button }: (typeof QUESTIONS)[number], isChosen: boolean) {
    const isAsked = !!BlessLotteryProxy.re.getStick(question);
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.imgQuestion.skin = `blessLottery/question-${question}`;
    this.btnAsk.skin = isChosen ? 'btn-yellow' : 'btn-white';
    this.btnAsk.label = isAsked ? '看签' : button;
  }
}
