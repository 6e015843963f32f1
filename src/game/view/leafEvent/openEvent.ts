/*
 * Leads from a tapped event to the dialog that fits its type, a choice or the sending of a talent,
 * and passes the event on as a `BuildingRandomEventVO`.
 */
import type { net } from '@gen/net';
import { eBUILDING_RANDOM_EVENT_TYP } from '@/data/constants';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { answered } from './answerEvent';
import { BuildingRandomEventVO } from './BuildingRandomEventVO';
import { LeafEventSelectDialog } from './LeafEventSelectDialog';
import { SendTalentDialog } from './SendTalentDialog';

/** Opens the dialog in which an event is answered. */
export function openEvent({ eventRefId }: net.CmdBuildingRandomEventInfoVO, target: UIComponent) {
  // The id stays in `answered` until the request settles, even if it fails, and until then a tap
  // does nothing.
  if (answered.has(eventRefId)) return;
  const event = new BuildingRandomEventVO(BuildingRandomEventRefMgr.it.getEventRefById(eventRefId)!);
  const view = event.eventRef.type === eBUILDING_RANDOM_EVENT_TYP.choice ? LeafEventSelectDialog : SendTalentDialog;
  // The binding goes by the name of the view, so it must be the same view that is pushed next.
  BeMgr.it.bindView(view.NAME, BeTransVO.create(target));
  return ViewMgr.it.push(view, [event]);
}
