import { Language } from '@/data/Language';
import { Tips } from '@/game/view/common/Tips';
import { ReconnectView } from '@/game/view/login/ReconnectView';
import { Res } from '@/qj/engine';
import { trouble } from '@/qj/util/insist';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** The game takes over from the splash, and tells the player what keeps its parts from coming. */
export function sayTrouble() {
  const splash = document.getElementById('splash')!;
  splash.remove();
  trouble.tell = async kind => {
    if (kind === 'gone') {
      // A file that is missing in this very build would be missing after a new start, too.
      if (!(await isReplaced())) return;
      // Nothing else is sure to load any more.
      splash.lastElementChild!.textContent = '小城焕然一新，点击进入新版本';
      splash.onclick = () => location.reload();
      splash.hidden = false;
      document.body.append(splash);
    } else if (!ViewMgr.it.getMediator(ReconnectView.NAME)) Tips.show(Language.p308);
  };
}

/** Whether another build of the game has taken the place of this one. */
async function isReplaced() {
  const { src } = document.querySelector<HTMLScriptElement>('script[type=module]')!;
  try {
    const page = await fetch(location.pathname, { cache: 'no-store' });
    return !(await page.text()).includes(src.split('/').at(-1)!) || (await Res.isReplaced());
  } catch {
    return false;
  }
}
