import { Box, Ease, Image, ProgressBar, Tween } from '@/qj/engine';
import { GRADE_SALES, GRADES, gradeOf } from '../bargainRules';

const BAR = { width: 682, height: 36, fillSkin: 'bar-yellow' };
/** Where each grade stands. */
const MARKS = [0.16, 0.36, 0.58, 0.79, 0.98];
const FILL_MS = 400;
const POP = 1.3;
const POP_MS = 260;
const MARK = { width: 52, height: 54 };

/** Up to a grade sales take the same way, however many it takes to earn it. */
function placeOf(sales: number) {
  const grade = gradeOf(sales);
  if (grade === MARKS.length) return 1;
  const [from, low] = grade ? [MARKS[grade - 1]!, GRADE_SALES[grade - 1]!] : [0, 0];
  return from + (MARKS[grade]! - from) * ((sales - low) / (GRADE_SALES[grade]! - low));
}

/** What was sold, on the way from c to ss. */
export class BargainSalesBar extends Box {
  private readonly bar = this.addChild(Object.assign(new ProgressBar(), BAR));
  private readonly marks = MARKS.map(place => {
    const mark = this.addChild(Object.assign(new Image(), MARK));
    mark.pivot.set(MARK.width / 2, MARK.height / 2);
    return Object.assign(mark, { x: place * BAR.width, y: BAR.height / 2 });
  });
  private grade = -1;

  show(sales: number) {
    Tween.to(this.bar, { value: placeOf(sales) }, FILL_MS);
    const grade = gradeOf(sales);
    for (const [i, mark] of this.marks.entries()) {
      mark.skin = `bargain/${GRADES[i]}${i < grade ? '' : '-off'}`;
      if (this.grade >= 0 && i >= this.grade && i < grade) pop(mark);
    }
    this.grade = grade;
  }
}

function pop(mark: Image) {
  mark.scale.set(POP);
  Tween.to(mark.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
}
