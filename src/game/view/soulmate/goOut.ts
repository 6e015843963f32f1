/*
 * Sends the player out to meet soulmates and shows what happened, or offers him energy when he has
 * too little. The checks come first and each ends the outing with its own message or dialog, so
 * the request is sent only when all have passed. Request and scenes run inside whileAway, which
 * keeps intimacy celebrations from opening over them.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { SoulmateProxy } from './SoulmateProxy';
import { MEETING_ENERGY } from './soulmateRules';

const { PHYSICAL, ENERGY_DAN } = eCURRENCY_INITIAL_TYPE;

/** The player goes out and meets one of his soulmates, or one after the other as long as he has the energy. */
export async function goOut(oneClick: boolean, event: ClickEvent) {
  if (!OpenMgr.it.checkTipsOpen(eOpenRefId.soulmateYjyytd, event)) return;
  const { re } = SoulmateProxy;
  if (!re.friends.length) return UIHelper.showTips(Language.p495);
  if (ItemUtils.getResItemNum(PHYSICAL) < MEETING_ENERGY) return restoreEnergy(event);
  // Bound after the checks, so an outing that never starts leaves the button alone.
  BeMgr.it.bindCode(event.target, CmdCode.SoulmateRandomDialog);
  await re.whileAway(async () => {
    const { randomDialog } = await re.sendRandomDialog(oneClick);
    const [meeting] = randomDialog;
    // Several meetings are shown as a list, and so is a single one if the player's setting asks
    // for it. Otherwise a single scene plays at once, and an empty reply shows nothing.
    if (randomDialog.length > 1 || UserLocalStore.isOn(UserLocalStore.YYTD)) {
      await openView(async () => (await import('./SoulmatePopupDialog')).SoulmatePopupDialog, randomDialog);
    } else if (meeting) {
      await PlotUtil.play(meeting.dialogGroupId);
      // Shown once the scene has been played, so the reward doesn't give away or cover the story.
      showReward(meeting.reward);
    }
  });
}

/** By an outing ticket; whoever has none can buy energy, or wait. */
export function restoreEnergy(event: ClickEvent) {
  const tickets = ItemUtils.getResItemNum(ENERGY_DAN);
  if (!tickets) {
    UIHelper.showTips(Language.p686);
    return UIHelper.commonBuySelectAdDialog(PHYSICAL, ENERGY_DAN, event);
  }
  // The amount promised in the text is taken from the first reward in the ticket's own
  // configuration, so that entry has to be there.
  const [energy] = ItemUtils.design2itemList(new ItemVO(ENERGY_DAN).getItemConfig()!.reward);
  const text = `${StringUtil.format(Language.p969, energy!.count)}<br>${Language.p685}${tickets}`;
  // Uses one ticket per confirmation, however many the player has.
  return UIHelper.showConfirmView(text, () => ItemProxy.re.sendItemUse(ENERGY_DAN, 1));
}
