import { net } from '@gen/net';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ChatPrivateProxy } from './ChatPrivateProxy';
import { ChatProxy } from './ChatProxy';
import { REGRET_MS } from './chatRules';

/** Asks whether the player wants his words back, while he may have them. */
export function takeBack(chat: net.CmdChatVO) {
  if (TimerUtils.serverTime - chat.sendTime > REGRET_MS) return;
  const target = chat.channel === net.ChatChannel.Private ? ChatPrivateProxy.re.currentPlayer : undefined;
  UIHelper.showConfirmView('把这句话收回来？', () => ChatProxy.re.sendTakeBack(chat, target));
}
