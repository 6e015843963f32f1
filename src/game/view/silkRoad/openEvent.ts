/*
 * Opens the dialog that suits a met event: its row in the weight table gives the type, and the
 * type picks the class. The clicked component is bound to that dialog's name before the dialog is
 * pushed with the event as its argument.
 */
import type { net } from '@gen/net';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { UIComponent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { EventDiceDialog } from './EventDiceDialog';
import { EventSelectDialog } from './EventSelectDialog';
import { EventSendDialog } from './EventSendDialog';
import { EventShopDialog } from './EventShopDialog';
import { RoadEventType } from './silkRules';

/**
 * A type without an entry would leave `openEvent` no dialog to take a name from.
 */
const DIALOGS = {
  [RoadEventType.choice]: EventSelectDialog,
  [RoadEventType.shop]: EventShopDialog,
  [RoadEventType.dice]: EventDiceDialog,
  [RoadEventType.help]: EventSendDialog,
};

/** Sees who waits at the road. */
export function openEvent(event: net.CmdSilkRoadEventInfo, target: UIComponent) {
  const dialog = DIALOGS[SilkRoadRefMgr.it.getWeightRef(event.eventRefId)!.type as RoadEventType];
  BeMgr.it.bindView(dialog.NAME, BeTransVO.create(target));
  return ViewMgr.it.push(dialog, event);
}
