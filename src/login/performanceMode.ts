/*
 * Remembers a switch in local storage and sets the stage's sharpness by it, 1 when on and 2 when
 * off.
 */
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { Stage } from '@/qj/engine/Stage';

const KEY = 'HighPerformance';

/** On weak phones a coarser picture runs smoothly. */
export const performanceMode = {
  get isOn() {
    // Nothing stored counts as off.
    return LocalStorage.getItem(KEY) === 'true';
  },
  set(on: boolean) {
    LocalStorage.setItem(KEY, String(on));
    performanceMode.apply();
  },
  apply() {
    Stage.it.sharpness = performanceMode.isOn ? 1 : 2;
  },
};
