/*
 * Fills one row of the event list from the server's info and the event and building tables, and
 * lets its button open the event through `openEvent`. The time left is worked out once, when the
 * row is filled.
 */
import type { net } from '@gen/net';
import { LeafEventItemUI } from '@gen/ui/leafEvent/item/LeafEventItemUI';
import { eBUILDING_RANDOM_EVENT_TYP } from '@/data/constants';
import { Language } from '@/data/Language';
import { BuildingRandomEventRefMgr } from '@/data/ref/BuildingRandomEventRefMgr';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { openEvent } from '../openEvent';

const WANTS_TALENT = '需要派遣伙伴前往';

/** An event that waits for an answer. */
export class LeafEventItem extends LeafEventItemUI {
  setData(event: net.CmdBuildingRandomEventInfoVO) {
    // The event id must be in the table, because the result is destructured without a check.
    const { type, title } = BuildingRandomEventRefMgr.it.getEventRefById(event.eventRefId)!;
    const isChoice = type === eBUILDING_RANDOM_EVENT_TYP.choice;
    // A building without a row gives an empty name, so the label then begins with the dot.
    const shop = BuildingRefMgr.it.getBuildingRefById(event.buildingRefId)?.name ?? '';
    this.imgKind.skin = isChoice ? 'icon/scroll' : 'icon/envelope';
    this.lbKind.text = `${shop}·${isChoice ? Language.p63 : WANTS_TALENT}`;
    this.lbTitle.text = title;
    this.lbTime.text = `剩余 ${TimerUtils.leftTime(event.expiredTime - TimerUtils.serverTime)}`;
    UIHelper.bindClick(this.btnGo, ({ target }) => openEvent(event, target));
  }
}
