import type { eGetWayType } from '@/data/constants';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import type { Label, UIComponent } from '@/qj/engine';
import { GetWayMgr } from './GetWayMgr';
import { OpenMgr } from './OpenMgr';
import { UIHelper } from './UIHelper';

/** An `EntryIcon` leads to a jump's target. It shows once the feature exists; closed, it says from when on it is open. */
export function leadTo(icon: UIComponent, way: eGetWayType, args?: () => unknown) {
  const closed = OpenMgr.it.opensAt(GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass);
  icon.visible = GetWayMgr.it.has(way);
  icon.gray = !!closed;
  if (closed) icon.find<Label>('lbEntry')!.text = closed;
  UIHelper.bindClick(icon, event => GetWayMgr.it.pushMediatorOfId(way, args?.(), event));
}
