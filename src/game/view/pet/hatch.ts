/*
 * Plugs the pet pool into the shared drawing flow. hatch and askToHatch each build a fresh stage
 * from the ref tables and pass it, with the cost type, to drawOn or askToDraw. The stage's
 * callbacks then send the request, show what came out and ask for confirmation; the views they
 * need are imported only when called for.
 */
import { CmdCode, type net } from '@gen/net';
import { UserLocalStore } from '@/data/UserLocalStore';
import { openView } from '@/game/view/common/openView';
import { askToDraw, drawOn, type Stage } from '@/game/view/draw/drawOn';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { PET_POOL, petPool } from './hatchRules';
import { PetProxy } from './PetProxy';

/** The nest in which eggs hatch. */
export const nest = (): Stage => ({
  pool: petPool(),
  refId: PET_POOL,
  code: CmdCode.WishTree,
  send: costType => PetProxy.re.requestPetLottery(costType),
  skipKey: UserLocalStore.PET_LOTTERY_SKIP,
  play: (_, items) =>
    new Promise<void>(seen => {
      const load = async () => (await import('./PetLotteryResultView')).PetLotteryResultView;
      const hasFailed = () => !ViewMgr.it.getMediator('PetLotteryResultView');
      // seen is handed to the result view. If no such view is registered once opening is over,
      // seen is called here, or the promise of play would stay pending.
      openView(load, [items, seen]).then(() => hasFailed() && seen());
    }),
  ask(_, confirm, costType, event) {
    if (event) BeMgr.it.bindView('PetLotteryConfirmView', BeTransVO.create(event.target));
    const load = async () => (await import('./PetLotteryConfirmView')).PetLotteryConfirmView;
    openView(load, [PET_POOL, costType, confirm]);
  },
  dialog: async () => (await import('./PetLotteryDetailDialog')).PetLotteryDetailDialog,
});

export const hatch = (costType: net.WishTreeCostType, event?: ClickEvent) => drawOn(nest(), costType, event);
export const askToHatch = (costType: net.WishTreeCostType, event: ClickEvent) => askToDraw(nest(), costType, event);
