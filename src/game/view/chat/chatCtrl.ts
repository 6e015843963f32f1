/*
 * Switches the badges of the Guild, Private and System tabs by what the two chat proxies count as
 * unread. ChatFn does the check, and ChatCtrl ties it to the notifications listed as its causes.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';

const { Guild, Private, System } = net.ChatChannel;

/** Badges of the tabs: talk that is meant for the player. The town's own goes on day and night. */
export const RPChatPath = {
  channel: (channel: net.ChatChannel) => RPPathMgr.p2(RPPathMgr.prePath(eOpenRefId.chat), channel),
};

class ChatFn extends RPBaseFn {
  protected onCheck() {
    // The badge is set either way, so it also goes out when the count is back at 0.
    this.toggle(ChatProxy.re.getChannelNotReadCount(Guild) > 0, RPChatPath.channel(Guild));
    this.toggle(ChatPrivateProxy.re.notReadCount > 0, RPChatPath.channel(Private));
    this.toggle(ChatProxy.re.whispers.length > 0, RPChatPath.channel(System));
    return true;
  }
}

class ChatCtrl extends RPBaseCtrl {
  protected readonly fn = new ChatFn(this, eOpenRefId.chat);
  /**
   * Both new messages and reading belong here, since either can change a count.
   */
  protected readonly causes = [
    CmdCode.ChatBc,
    CmdCode.GetChat,
    CmdCode.SetChatRead,
    CmdCode.ReadPrivateChat,
    NotifyName.CHAT_GET_PRIVATE_TAB,
  ];
}

export const chatCtrl = new ChatCtrl();
