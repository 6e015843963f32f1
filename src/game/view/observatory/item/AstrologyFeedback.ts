/*
 * Shows one line picked by chance from a fixed list, chosen once when the component is
 * constructed.
 */
import { AstrologyFeedbackUI } from '@gen/ui/observatory/AstrologyFeedbackUI';
import { pick } from '@/qj/util/chance';

const WIT = [
  '这回星星只说了话，没给东西。',
  '牌又翻回去了。它说它还没睡醒。',
  '没有加成。不过糖豆归你。',
  '假半仙看了半天，说：今天适合看天。',
];

/** The stars had nothing to give. */
export class AstrologyFeedback extends AstrologyFeedbackUI {
  constructor() {
    super();
    this.lbWit.text = pick(WIT)!;
  }
}
