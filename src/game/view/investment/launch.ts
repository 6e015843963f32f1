/*
 * Opens the success window for a launch, whether the product was just sold or its money collected.
 */
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Launch } from './InvestmentProxy';
import { SuccessDialog } from './SuccessDialog';

/** A product was sold: the player sees how. */
export function showLaunch(launch: Launch) {
  // The operation is tied to the window's name before the window opens.
  if (launch.operationId) BeMgr.it.bindView(SuccessDialog.NAME, BeTransVO.createById(launch.operationId));
  ViewMgr.it.push(SuccessDialog, launch);
}
