import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { LeafEventResultDialog } from './LeafEventResultDialog';

/** Sends the player's answer, then shows what came of it. */
export async function answerEvent(event: BuildingRandomEventVO, chosen: number) {
  const reply = await BuildingProxy.re.sendBuildingRandomEventComplete(0, event.eventRef.id, chosen);
  return ViewMgr.it.push(LeafEventResultDialog, [event, reply.success, reply.chooseRefId, reply.reward]);
}
