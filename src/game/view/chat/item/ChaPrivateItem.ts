/*
 * Draws one private conversation as a row: the partner, the last words, their time and the number
 * of unread messages. Its delete button asks first, and the request goes out only from the confirm
 * callback.
 */
import { CmdCode, net } from '@gen/net';
import { ChaPrivateItemUI } from '@gen/ui/chat/item/ChaPrivateItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ChatProxy } from '../ChatProxy';
import { ChatUtils } from '../ChatUtils';

/** Somebody with whom the player talks alone. */
export class ChaPrivateItem extends ChaPrivateItemUI {
  setData(partner: net.CmdPrivateChatTab) {
    const { playerId, playerName, playerPersonality, vipLevel, lastMsg, lastSendTime, notReadCount } = partner;
    this.viewHead.setData(playerPersonality, vipLevel);
    this.lbName.text = playerName;
    // A conversation without a send time, such as 0, gets an empty label instead of a date from
    // 1970.
    this.lbTime.text = lastSendTime ? TimerUtils.timeFormat(lastSendTime, 'yyyy-MM-dd hh:mm:ss') : '';
    // The tab carries only the text, while parseMsg takes a whole message, so one is made up
    // around it.
    const last = Object.assign(new net.CmdChatVO(), { msg: lastMsg, channel: net.ChatChannel.Private });
    this.htmlMsg.innerHTML = ChatUtils.parseMsg(last, lastMsg);
    this.boxCount.visible = notReadCount > 0;
    this.lbCount.text = `${notReadCount}`;
    this.btnDelete.onClick(event =>
      UIHelper.showConfirmView(StringUtil.format(Language.p288, playerName), () => {
        BeMgr.it.bindCode(event.target, CmdCode.ClearPrivateChat);
        ChatProxy.re.sendClearPrivateChat(playerId);
      }),
    );
  }
}
