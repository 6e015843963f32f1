/*
 * Keeps the badges for titles, avatars, frames and bubbles the player has not looked at. A check
 * enters through PersonalFn, which hands over to the controller; that asks PlayerProxy afresh and
 * switches each path on or off. The paths hang below the prefix of the same function object.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { PlayerProxy } from '@/data/PlayerProxy';
import { eRpSkinType } from '@/qj/redpoint/badges';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';

const { avatar, avatarFrame, chatBubble } = net.CmdPlayerPersonalityType;
const KINDS = [
  [avatar, RPPath.Change_Avatar],
  [avatarFrame, RPPath.Change_AvatarFrame],
  [chatBubble, RPPath.Change_ChatBubble],
] as const;

class PersonalFn extends RPBaseFn {
  protected onCheck() {
    // The constant is assigned at the end of the module, so this must not run while the module
    // still loads.
    personalCtrl.checkNewPersonality();
    return true;
  }
}

/** Badges of what the player may wear and has not looked at yet. */
class PersonalCtrl extends RPBaseCtrl {
  protected readonly fn = new PersonalFn(this, eOpenRefId.player);
  protected readonly causes = [CmdCode.NewPlayerPersonalityBc, CmdCode.ClickNewPlayerPersonality];

  checkNewPersonality() {
    const { re } = PlayerProxy;
    const path = (segment: string | number) => RPPathMgr.p2(this.fn.prePath(), segment);
    this.toggle(re.isNewTitle(), path(RPPath.Change_Title));
    for (const [kind, segment] of KINDS) {
      this.toggle(re.isNewPersonalityByType(kind), path(segment), { skinType: eRpSkinType.newType });
    }
  }
}

export const personalCtrl = new PersonalCtrl();
