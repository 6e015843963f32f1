import { Language } from '@/data/Language';
import { Tips } from '@/game/view/common/Tips';
import { ReconnectView } from '@/game/view/login/ReconnectView';
import { trouble } from '@/qj/util/insist';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** The game takes over from the splash, and tells the player what keeps its parts from coming. */
export function sayTrouble() {
  const splash = document.getElementById('splash')!;
  splash.remove();
  trouble.tell = kind => {
    if (kind === 'gone') {
      // Nothing else is sure to load any more.
      splash.lastElementChild!.textContent = '小城焕然一新，点击进入新版本';
      splash.onclick = () => location.reload();
      document.body.append(splash);
    } else if (!ViewMgr.it.getMediator(ReconnectView.NAME)) Tips.show(Language.p308);
  };
}
