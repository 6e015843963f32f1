import { Language } from '@/data/Language';
import { Tips } from '@/game/view/common/Tips';
import { ReconnectView } from '@/game/view/login/ReconnectView';
import { Res, Stage } from '@/qj/engine';
import { trouble } from '@/qj/util/insist';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** Seconds that somebody looks at a black page before he hears that the picture won't come back. */
const PATIENCE = 5;

/** The game takes over from the splash, and tells the player what keeps its parts or its picture from coming. */
export function sayTrouble() {
  const splash = document.getElementById('splash')!;
  splash.remove();
  /** Nothing else is sure to be seen any more. */
  const offerNewStart = (text: string) => {
    splash.lastElementChild!.textContent = text;
    splash.onclick = () => location.reload();
    splash.hidden = false;
    document.body.append(splash);
  };
  const { canvas } = Stage.it;
  canvas.addEventListener('webglcontextlost', () => {
    let left = PATIENCE;
    const look = setInterval(() => {
      if (document.hidden || --left || splash.isConnected) return;
      offerNewStart('画面没能回来，点击重新进入');
      canvas.addEventListener('webglcontextrestored', () => splash.remove(), { once: true });
    }, 1000);
    canvas.addEventListener('webglcontextrestored', () => clearInterval(look), { once: true });
  });
  trouble.tell = async kind => {
    if (kind === 'gone') {
      // A file that is missing in this very build would be missing after a new start, too.
      if (await isReplaced()) offerNewStart('小城焕然一新，点击进入新版本');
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
