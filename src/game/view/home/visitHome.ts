import { openView } from '@/game/view/common/openView';
import { FarmProxy } from '@/game/view/farm/FarmProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { wish, wished } from '@/qj/util/wish';

/** Goes to somebody's home; without an id to anybody's, first to where help is needed. */
export const visitHome = (playerId: number | undefined, target: ClickEvent['target']) =>
  wish(async () => {
    const { goOn } = wished();
    BeMgr.it.bindView('OtherHomeView', BeTransVO.create(target));
    const visit = await FarmProxy.re.home.requestVisit(playerId);
    return goOn(() => openView(async () => (await import('./OtherHomeView')).OtherHomeView, visit));
  });
