/*
 * Offers the kinds of pranks for one player and leads on to the choice of a single prank. The tap
 * closes this window first, then loads the next one and gives it the kind and the player.
 */
import { CmdCode, type net } from '@gen/net';
import { ChatInteractPrank1DialogUI } from '@gen/ui/chat/ChatInteractPrank1DialogUI';
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { openView } from '@/game/view/common/openView';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** The kinds of pranks, and how many of each are left today. */
export class ChatInteractPrank1Dialog extends BaseMediator<ChatInteractPrank1DialogUI, net.CmdChatPlayer> {
  static readonly NAME = 'ChatInteractPrank1Dialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ChatInteractPrank1DialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerPrankBc];
  }

  override onInitUI() {
    const { lbTarget, list } = this.ui;
    const player = this.getArgs();
    lbTarget.text = `给${player.playerName}一点惊喜`;
    list.onSelect = (_, operationId) => {
      this.onBtnClose();
      openView(async () => (await import('./ChatInteractPrank2Dialog')).ChatInteractPrank2Dialog, {
        operationId,
        player,
      });
    };
  }

  override draw() {
    // The list is assigned anew on every draw, although the ids stay the same, so that its cells
    // are rendered again.
    this.ui.list.array = InteractionOptionRefMgr.it.operationIds;
  }
}
