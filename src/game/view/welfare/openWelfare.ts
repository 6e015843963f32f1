import type { eOpenRefId } from '@/data/constants';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { WelfareDialog } from './WelfareDialog';

/** Leads from a pop-up to the page that it speaks of. */
export function openWelfare(fnId: eOpenRefId, { target }: ClickEvent) {
  BeMgr.it.bindView(WelfareDialog.NAME, BeTransVO.create(target));
  return ViewMgr.it.push(WelfareDialog, [fnId]);
}
