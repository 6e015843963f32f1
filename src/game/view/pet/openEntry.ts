import { CmdCode } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import { PetProxy } from './PetProxy';

/** Opens an entry of the book, of a pet or of a group. */
export async function openEntry(refId: number, { target }: ClickEvent) {
  BeMgr.it.bindCode(target, CmdCode.PetBookOpen);
  await PetProxy.re.sendBookOpen(refId);
  Sound.play('levelUp');
  UIHelper.showTips('所有伙伴都变强了一点');
}
