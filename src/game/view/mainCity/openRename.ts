/*
 * Leads to the dialog for a new name, at once or after a question. The question comes only when
 * `guildPrefix` gives something; one answer goes to the guild name, the other to the usual change.
 */
import { eGetWayType } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { guildPrefix } from '@/game/view/guildName/guildPrefix';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ChangeNameView } from './ChangeNameView';

/** Asks for another name. Whose guild bears one name now may want to follow. */
export function openRename(event: ClickEvent) {
  const change = () => {
    // Ties the clicked target to the view's name before the push, so that it is set when the view
    // opens.
    BeMgr.it.bindView(ChangeNameView.NAME, BeTransVO.create(event.target));
    ViewMgr.it.push(ChangeNameView);
  };
  if (!guildPrefix()) return change();
  const join = () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.guildName, event);
  UIHelper.showConfirmView(Language.zz103, join, change, null, null, Language.zz110, Language.zz111);
}
