/*
 * Shows a player's head, name, level, standing and current prank, above a list of actions from
 * CHAT_ACTIONS. The player comes in as the window's args, and a tap passes him on to the chosen
 * action.
 */
import type { net } from '@gen/net';
import { ChatInteractDialogUI } from '@gen/ui/chat/ChatInteractDialogUI';
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ChatProxy } from './ChatProxy';
import { CHAT_ACTIONS } from './chatActions';

/** What the player can do with somebody who said something. */
export class ChatInteractDialog extends BaseMediator<ChatInteractDialogUI, net.CmdChatPlayer> {
  static readonly NAME = 'ChatInteractDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ChatInteractDialogUI());
  }

  override onInitUI() {
    const { viewHead, lbName, lbIdentity, lbPrank, list } = this.ui;
    const player = this.getArgs();
    viewHead.setData(player.playerPersonality, player.vipLevel);
    lbName.text = player.playerName;
    const identity = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(player.identityRefId)?.name ?? '';
    lbIdentity.text = `${player.level}级 ${identity}`;
    const prank = ChatProxy.re.pranks.getPrank(player.playerId);
    lbPrank.text = InteractionOptionRefMgr.it.getInteractionOptionRefById(prank?.prankOptId ?? 0)?.shown ?? '';
    // An action without isAllowed gives undefined and stays in the list; only an explicit false,
    // or a function not yet open, removes it.
    list.array = CHAT_ACTIONS.filter(({ fnId, isAllowed }) => OpenMgr.it.checkOpenId(fnId) && isAllowed?.() !== false);
    // The window closes before the action runs, and player was read beforehand, so the action
    // doesn't depend on the closed window.
    list.onSelect = (_, { act }) => {
      this.onBtnClose();
      act(player);
    };
  }
}
