import { CmdCode } from '@gen/net';
import type { PetBookViewUI } from '@gen/ui/pet/PetBookViewUI';
import { drawClaimAll } from '@/game/view/common/claims';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { PetProxy } from './PetProxy';

/** Opens an entry of the book, of a pet or of a group. */
export async function openEntry(refId: number, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.PetBookOpen);
  await PetProxy.re.sendBookOpen(refId);
  tellStrength();
}

/** Draws the button that opens all that wait on a page. */
export function drawOpenAll({ btnClaimAll, listPets, listGroups }: PetBookViewUI, ofGroups: boolean) {
  const ready = () => PetProxy.re.getWaiting(ofGroups);
  const open = async (refId: number) => {
    await PetProxy.re.sendBookOpen(refId);
    if (!ready().length) tellStrength();
    return { reward: [] };
  };
  drawClaimAll(btnClaimAll, ready, open, listPets, listGroups);
}

function tellStrength() {
  Sound.play('levelUp');
  UIHelper.showTips('所有伙伴都变强了一点');
}
