/*
 * Lets the player choose one prank of a given kind, previews it and sends it. Options come from
 * the reference data by operationId, and the selected index of the list is the only record of the
 * choice. Confirming closes the window whether or not a prank is sent.
 */
import { CmdCode } from '@gen/net';
import type { InteractionOptionRef } from '@gen/refs';
import { ChatInteractPrank2DialogUI } from '@gen/ui/chat/ChatInteractPrank2DialogUI';
import { GlobalData } from '@/data/GlobalData';
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ChatProxy } from './ChatProxy';

interface Args {
  operationId: number;
  player: { playerId: number; playerName: string };
}

/** The player picks the prank that he plays on somebody. */
export class ChatInteractPrank2Dialog extends BaseMediator<ChatInteractPrank2DialogUI, Args> {
  static readonly NAME = 'ChatInteractPrank2Dialog';

  init() {
    this.toDialog();
    this.setViewComponent(new ChatInteractPrank2DialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.PlayerPrankBc];
  }

  private get left() {
    return GlobalData.player.getPrankCount(this.getArgs().operationId);
  }

  override onInitUI() {
    const { list, btnConfirm } = this.ui;
    const { operationId } = this.getArgs();
    list.renderHandler = (cell, index, option) => cell.setData(option, index === list.selectedIndex);
    list.onSelect = (_, option) => this.choose(option);
    list.array = InteractionOptionRefMgr.it.getInteractionOptionRefs(operationId);
    list.selectedIndex = 0;
    // Called directly so that the preview is filled from the start. An empty list gives undefined
    // here, which hides the head and clears the text.
    this.choose(list.array[0]);
    btnConfirm.onClick(event => {
      const option = list.array[list.selectedIndex];
      // The count is read again at the tap, since it may have changed while the window was open;
      // at 0 nothing is sent.
      if (option && this.left > 0) {
        BeMgr.it.bindCode(event.target, CmdCode.PrankOther);
        this.play(option);
      }
      this.onBtnClose();
    });
  }

  override draw() {
    const { left, ui } = this;
    ui.lbCount.text = left ? `今天还有 ${left} 次` : '今天的鬼点子用完了，明天再来';
  }

  private async play({ optionId, doer }: InteractionOptionRef) {
    // Read before the await: play runs up to there before the window closes. The tip waits for the
    // server's answer and doesn't appear if the call fails.
    const { playerId, playerName } = this.getArgs().player;
    await ChatProxy.re.pranks.sendPrankOther(playerId, optionId);
    UIHelper.showTips(StringUtil.format(doer, playerName));
  }

  private choose(option?: InteractionOptionRef) {
    const { viewHead, lbShown } = this.ui;
    viewHead.visible = !!option;
    lbShown.text = option?.shown ?? '';
    if (option) viewHead.setData(option);
  }
}
