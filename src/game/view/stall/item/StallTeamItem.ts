/*
 * Shows a team's place, its remaining time and a button that leads to a market. A team with a
 * stall leads to its own market, an idle one to the last in the list that is unlocked and has no
 * stall of the player's.
 */
import type { StallTeamRef } from '@gen/refs';
import { StallTeamItemUI } from '@gen/ui/stall/item/StallTeamItemUI';
import { StallAreaRefMgr } from '@/data/ref/StallRefs';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { StallProxy } from '../StallProxy';
import { StallStreetView } from '../StallStreetView';
import { pitchOf } from '../stallRules';

/** The best market in which the player has no stall. */
const freeArea = () =>
  StallAreaRefMgr.it.getRefs().findLast(ref => StallProxy.re.canUnlock(ref) && !StallProxy.re.getTeamIn(ref.refId))
    ?.refId;

/** A team: where it stands, or from when on there is one. */
export class StallTeamItem extends StallTeamItemUI {
  setData(ref: StallTeamRef) {
    const { re } = StallProxy;
    const team = re.StallBattleInfoVO[ref.stallTeamRefId];
    // Stays undefined when there is no team or its stall has no pitch; the lines below treat both
    // as idle.
    const pitch = team && pitchOf(team.stallRefId);
    this.lbTeam.text = ref.name;
    this.lbState.text = pitch?.name ?? (re.canTeam(ref) ? '在家待命' : `${ref.playerLevel}级组队`);
    this.lbLeft.visible = !!pitch;
    if (pitch) this.lbLeft.setData(team!.endTime!);
    const areaId = pitch?.areaId ?? freeArea();
    // Hidden without a market to go to, which is why the handler may take `areaId` as given.
    this.btnGo.visible = re.canTeam(ref) && !!areaId;
    this.btnGo.label = !pitch ? '去占摊' : re.isOpen(team!) ? '去看看' : '收摊';
    this.btnGo.onClick(() => ViewMgr.it.push(StallStreetView, [areaId!]));
  }
}
