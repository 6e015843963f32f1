import type { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import type { Label, UIComponent } from '@/qj/engine';
import { GetWayMgr } from './GetWayMgr';
import { UIHelper } from './UIHelper';

/** What a button says that leads to a jump's target: when that is open again, while it isn't. */
export function toGo(way?: number) {
  const closed = way ? GetWayMgr.it.opensAt(way) : '';
  return closed ? { skin: 'btn-grey', label: closed } : { skin: 'btn-blue', label: Language.BtnText.Goto };
}

/** An `EntryIcon` leads to a jump's target. It shows once the feature exists; closed, it says from when on it is open. */
export function leadTo(icon: UIComponent, way: eGetWayType, args?: () => unknown) {
  const closed = GetWayMgr.it.opensAt(way);
  icon.visible = GetWayMgr.it.has(way);
  icon.gray = !!closed;
  if (closed) icon.find<Label>('lbEntry')!.text = closed;
  UIHelper.bindClick(icon, event => GetWayMgr.it.pushMediatorOfId(way, args?.(), event));
}
