import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ReconnectView } from '@/game/view/login/ReconnectView';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** A line that is back within this time was never missed. */
const UNNOTICED_MS = 1000;

/** Tells the player when the line is lost, and when it is back. */
export class LineWatch {
  private static noticing?: ReturnType<typeof setTimeout>;

  /** `ended` is called when only a new login helps. */
  static start(ended: () => void) {
    NetClient.it.onLink = state => {
      clearTimeout(LineWatch.noticing);
      if (state === 'lost') LineWatch.noticing = setTimeout(() => ViewMgr.it.push(ReconnectView), UNNOTICED_MS);
      else if (state === 'online') LineWatch.back();
      else ended();
    };
  }

  static stop() {
    clearTimeout(LineWatch.noticing);
    NetClient.it.onLink = () => {};
    ViewMgr.it.popByName(ReconnectView.NAME);
  }

  private static back() {
    if (ViewMgr.it.getMediator(ReconnectView.NAME)) UIHelper.showTips(Language.p881);
    // It may still be on its way.
    ViewMgr.it.popByName(ReconnectView.NAME);
  }
}
