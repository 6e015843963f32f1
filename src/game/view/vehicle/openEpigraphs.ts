/*
 * Pushes the epigraph view for one vehicle, provided that checkTipsOpen finds the feature open;
 * the click event is handed to that check.
 */
import { eOpenRefId } from '@/data/constants';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { VehicleEpigraphView } from './VehicleEpigraphView';

export function openEpigraphs(vehicleUniqueId: number, event?: ClickEvent) {
  if (OpenMgr.it.checkTipsOpen(eOpenRefId.vehicleEpigraph, event))
    ViewMgr.it.push(VehicleEpigraphView, vehicleUniqueId);
}
