import { insist } from '@/qj/util/insist';
import { SysLog } from '@/qj/util/LogMgr';
import { wished } from '@/qj/util/wish';
import type { Pushed, ViewClass } from '@/qj/window/ViewMgr';

/**
 * Opens a screen that is loaded when it is first needed, so that models and rules can name screens and run without any:
 *
 *     openView(async () => (await import('./ItemInfoDialog')).ItemInfoDialog, [item]);
 */
export async function openView<Type extends ViewClass>(load: () => Promise<Type>, ...args: Pushed<Type>) {
  const { goOn } = wished();
  const { ViewMgr } = await import('@/qj/window/ViewMgr');
  try {
    await ViewMgr.it.sign.during(insist(load).then(view => goOn(() => ViewMgr.it.push(view, ...args))));
  } catch (fault) {
    SysLog.error(fault);
    ViewMgr.it.onFault();
  }
}

/** The same for news: they open in the city, once the player is back there and has seen those before them. */
export function openInCity<Type extends ViewClass>(load: () => Promise<Type>, ...args: Pushed<Type>) {
  return openOver('', load, ...args);
}

/** News that open over another screen, too, as soon as nothing else lies there. */
export async function openOver<Type extends ViewClass>(over: string, load: () => Promise<Type>, ...args: Pushed<Type>) {
  const { ViewMgr } = await import('@/qj/window/ViewMgr');
  ViewMgr.it.updateBackMainCityOpen(insist(load).then(view => [{ view, args: args[0], over }]));
}
