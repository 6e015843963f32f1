/*
 * Brings the fashion competition into a state worth looking at and opens the view for it. Several
 * samples first send gm commands or requests and await them, so that the view opens on their
 * result.
 */
import { eOpenRefId } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { FashionCompetitionLikeView } from './FashionCompetitionLikeView';
import { FashionCompetitionProxy } from './FashionCompetitionProxy';
import { FashionCompetitionRankView } from './FashionCompetitionRankView';
import { FashionCompetitionView } from './FashionCompetitionView';
import { FashionPrizesDialog } from './FashionPrizesDialog';

const SUIT = 508091;

export const samples: Samples = {
  async 'hall-free'(gm) {
    await gm('reach', eOpenRefId.FashionCompetition);
    return ViewMgr.it.push(FashionCompetitionView);
  },
  async hall(gm) {
    // The item command comes before joining, which names the pieces of this same suit.
    await gm('item', SUIT, 1);
    await FashionCompetitionProxy.re.sendJoin(ClothingSuitRefMgr.it.getPieces({ refId: SUIT }));
    return ViewMgr.it.push(FashionCompetitionView);
  },
  async like() {
    await FashionCompetitionProxy.re.sendEntries(false);
    // At most three entries are liked, one after another.
    for (const { playerId } of FashionCompetitionProxy.re.entries.slice(0, 3)) {
      await FashionCompetitionProxy.re.sendLike(playerId);
    }
    return ViewMgr.it.push(FashionCompetitionLikeView);
  },
  async 'like-friends'() {
    await ViewMgr.it.push(FashionCompetitionLikeView);
    // The mediator can be looked up by name after the push, hence the order.
    ViewMgr.it.getMediator<FashionCompetitionLikeView>(FashionCompetitionLikeView.NAME)!.ui.tab.selectedIndex = 1;
  },
  rank: () => ViewMgr.it.push(FashionCompetitionRankView),
  prizes: () => ViewMgr.it.push(FashionPrizesDialog),
};
