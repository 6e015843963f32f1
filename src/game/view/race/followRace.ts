import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import type { UIComponent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { RaceProxy } from './RaceProxy';

const LAST_HOUR = 3600_000;
const OFTEN_MS = 5000;
const SELDOM_MS = 20_000;

/** Asks how a race stands as long as a screen shows it, in the last hour every few seconds. */
export function followRace(ui: UIComponent, { activityId, endTime }: DynamicActivityVO) {
  RaceProxy.re.send(activityId);
  let waited = 0;
  ui.timer.loop(OFTEN_MS, () => {
    const left = endTime - TimerUtils.serverTime;
    waited += OFTEN_MS;
    // Once more when it is over: then it is final.
    if (left < -OFTEN_MS || waited < (left < LAST_HOUR ? OFTEN_MS : SELDOM_MS)) return;
    waited = 0;
    RaceProxy.re.send(activityId);
  });
}
