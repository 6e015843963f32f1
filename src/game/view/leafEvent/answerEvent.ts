import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { LeafEventResultDialog } from './LeafEventResultDialog';

/** The events whose answers are on their way: whoever taps on one again is not asked again. */
export const answered = new Set<number>();

/** Sends the player's answer, then shows what came of it. */
export async function answerEvent(event: BuildingRandomEventVO, chosen: number) {
  const { id } = event.eventRef;
  answered.add(id);
  const answer = BuildingProxy.re.sendBuildingRandomEventComplete(0, id, chosen);
  const reply = await answer.finally(() => answered.delete(id));
  return ViewMgr.it.push(LeafEventResultDialog, [event, reply.success, reply.chooseRefId, reply.reward]);
}
