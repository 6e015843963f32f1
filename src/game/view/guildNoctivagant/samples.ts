/*
 * Brings the guild's night into states worth looking at: before the lanterns, during the walk, and
 * after a good or a plain look. The functions share the player and his guild on the server, so
 * what one sets up is still there for the next.
 */
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { startLook } from '@/game/view/dress/dressRules';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { GuildNoctivagantDressResultView } from './GuildNoctivagantDressResultView';
import { GuildNoctivagantMainView } from './GuildNoctivagantMainView';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';

const SUIT = 508085;

/**
 * This really submits the look, so it needs an evening that is running; otherwise the request is
 * refused and no window opens.
 */
const dress = async (look: number[]) =>
  ViewMgr.it.push(GuildNoctivagantDressResultView, await GuildNoctivagantProxy.re.sendGuildNoctivagantDress(look));

export const samples: Samples = {
  async before(gm) {
    await gm('level', 20);
    await gm('item', SUIT, 1);
    // Someone already in a guild does not apply again, but the info is fetched either way.
    if (!GuildProxy.re.guildInfoData) await GuildProxy.re.sendGuildApplyReqMsg();
    await GuildProxy.re.sendGuildInfoReqMsg();
    return ViewMgr.it.push(GuildNoctivagantMainView);
  },
  async night(gm) {
    await gm('evening', 'noctivagant');
    await gm('clock', 20);
    return ViewMgr.it.push(GuildNoctivagantMainView);
  },
  // The suit was given to the player in before().
  result: () => dress(ClothingSuitRefMgr.it.getPieces({ refId: SUIT })),
  worse: () => dress(startLook(false)),
  async walked() {
    await ViewMgr.it.push(GuildNoctivagantMainView);
    const { btnExpand } = ViewMgr.it.getMediator<GuildNoctivagantMainView>(GuildNoctivagantMainView.NAME)!.ui;
    // Calls the handler as a tap would, so the list expands through the view's own code.
    btnExpand.clickHandler?.({ target: btnExpand, x: 0, y: 0 });
  },
};
