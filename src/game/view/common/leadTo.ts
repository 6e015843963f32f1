import type { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import type { UIComponent } from '@/qj/engine';
import { GetWayMgr } from './GetWayMgr';
import { showIconLock } from './showLock';
import { UIHelper } from './UIHelper';

/** What a button says that leads to a jump's target: when that is open again, while it isn't. */
export function toGo(way?: number) {
  const closed = way ? GetWayMgr.it.opensAt(way) : '';
  return closed ? { skin: 'btn-grey', label: closed } : { skin: 'btn-blue', label: Language.BtnText.Goto };
}

/** An `EntryIcon` leads to a jump's target. It shows once the feature exists; closed, it says from when on it is open. */
export function leadTo(icon: UIComponent, way: eGetWayType, args?: () => unknown) {
  icon.visible = GetWayMgr.it.has(way);
  showIconLock(icon, GetWayMgr.it.opensAt(way));
  UIHelper.bindClick(icon, event => GetWayMgr.it.pushMediatorOfId(way, args?.(), event));
}
