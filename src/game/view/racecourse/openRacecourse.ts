import { GlobalData } from '@/data/GlobalData';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { OPEN_LEVEL } from './racecourseRules';

/** Until the player is grown up enough for it, from when on it is open. */
export const racecourseOpensAt = () => (GlobalData.player.level < OPEN_LEVEL ? `${OPEN_LEVEL}级开启` : '');

export function openRacecourse() {
  const closed = racecourseOpensAt();
  if (closed) {
    UIHelper.showTips(`赛马场${closed}`);
    return false;
  }
  openView(async () => (await import('./RacecourseView')).RacecourseView);
  return true;
}
