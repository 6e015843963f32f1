import type { QuestionAnswerRef } from '@gen/refs';
import { AnswerSlipUI } from '@gen/ui/questionnaire/item/AnswerSlipUI';
import { PathUtil } from '@/data/PathUtil';

const HIGHER = 20;
const TURNS = [0, -3, 1, 3];

/** One thing to say, on a slip of paper. The chosen one lies a little higher. */
export class AnswerSlip extends AnswerSlipUI {
  setData({ answer, icon, text }: QuestionAnswerRef, isChosen: boolean) {
    this.imgIcon.skin = PathUtil.getItem(icon);
    this.lbText.text = text;
    this.lbText.color = isChosen ? '#D04A2F' : '';
    this.imgCard.skin = isChosen ? 'card-hot' : 'card';
    this.boxSlip.angle = TURNS[answer] ?? 0;
    this.boxSlip.y = isChosen ? -HIGHER : 0;
  }
}
