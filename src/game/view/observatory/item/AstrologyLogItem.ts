/*
 * Fills one log row with a sign, its time and its buff; an empty buff gives way to a fixed phrase
 * in another colour.
 */
import { AstrologyLogItemUI } from '@gen/ui/observatory/AstrologyLogItemUI';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { ObservatoryState } from '../observatoryRules';

/** What the stars said once. */
export class AstrologyLogItem extends AstrologyLogItemUI {
  setData({ at }: ObservatoryState['signs'][number], sign: string, buff = '') {
    this.lbSign.text = sign;
    this.lbTime.text = TimerUtils.timeFormat(at, 'MM-dd hh:mm');
    this.lbBuff.text = buff || '只说了话';
    this.lbBuff.color = buff ? '#C8402C' : '#94674A';
  }
}
