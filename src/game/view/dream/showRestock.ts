import type { CountDownItem } from '@/game/view/common/item/CountDownItem';
import { TimerUtils } from '@/qj/util/TimerUtils';

const NEXT_MONDAY = 8;

/** When the clothes that are sold once a week come back. */
export const showRestock = (label: CountDownItem) =>
  label.setData(TimerUtils.formatTimeWeekly(NEXT_MONDAY), '补货：{0}');
