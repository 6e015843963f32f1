import { net } from '@gen/net';
import type { InteractionOptionRef } from '@gen/refs';
import { ChatHeadItemUI } from '@gen/ui/chat/ChatHeadItemUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { openView } from '@/game/view/common/openView';
import { StringUtil } from '@/qj/util/StringUtil';
import { ChatProxy } from './ChatProxy';
import { drawPrank } from './prankLook';

/** Colours of the tag that names the sender's standing, two steps each. */
const STANDINGS = ['green', 'blue', 'violet', 'pink', 'red'];
/** Where head and name stand: the player's own on the right. */
const [LEFT, RIGHT] = [
  { head: 16, name: { x: 132 } },
  { head: 634, name: { right: 132 } },
];

/** Who says something: his head, name and standing, and the prank that is played on him. */
export class ChatHeadItem extends ChatHeadItemUI {
  prank?: InteractionOptionRef;

  setData(sender: net.CmdChatPlayer, isOwn: boolean) {
    const { viewHead, boxName, lbName, boxVip, lbVip, boxTitle, lbTitle } = this;
    const { playerId, playerName, playerPersonality, vipLevel, identityRefId, serverName } = sender;
    const place = isOwn ? RIGHT : LEFT;
    viewHead.x = place.head;
    Object.assign(boxName, place.name);
    viewHead.setData(playerPersonality);
    const { prankOptId = 0 } = ChatProxy.re.pranks.getPrank(playerId) ?? {};
    this.prank = InteractionOptionRefMgr.it.getInteractionOptionRefById(prankOptId);
    drawPrank(this, isOwn);
    const name = (this.prank?.called ?? '') + playerName;
    lbName.text = serverName ? `${name} · ${serverName}` : name;
    boxVip.visible = vipLevel > 0;
    lbVip.text = StringUtil.format(Language.hx11, vipLevel);
    const title = titleOf(playerPersonality, identityRefId);
    lbTitle.text = title.name;
    boxTitle.skin = `chat/title-${title.color}`;
    boxTitle.width = lbTitle.width + 52;
    // Nor does anybody here know a stranger from another city.
    const isNeighbour = !serverName && playerId !== GlobalData.player.playerId;
    viewHead.onClick(
      isNeighbour
        ? () => openView(async () => (await import('./ChatInteractDialog')).ChatInteractDialog, sender)
        : null,
    );
  }
}

/** The designation that somebody wears, or else his standing in the city. */
function titleOf(worn: net.CmdPlayerPersonality[], identityRefId: number) {
  const refId = worn.find(({ type }) => type === net.CmdPlayerPersonalityType.designation)?.refId;
  const designation = refId && DesignationRefMgr.it.getDesignationRefById(refId);
  if (designation) return designation;
  const name = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)?.name ?? '';
  return { name, color: STANDINGS[Math.floor((identityRefId - 1) / 2)] ?? STANDINGS.at(-1)! };
}
