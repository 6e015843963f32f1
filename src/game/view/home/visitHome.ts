import { openView } from '@/game/view/common/openView';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { wish } from '@/qj/util/wish';

/** Goes to somebody's home; without an id to anybody's, first to where help is needed. */
export const visitHome = (playerId: number | undefined, target: ClickEvent['target']) =>
  wish(() => {
    BeMgr.it.bindView('OtherHomeView', BeTransVO.create(target));
    return openView(async () => (await import('./OtherHomeView')).OtherHomeView, playerId);
  });
