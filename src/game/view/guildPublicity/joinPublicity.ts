/*
 * Asks the player to confirm before it sends the request to join. The closing tip waits for the
 * answer, so a failed request shows none.
 */
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { StringUtil } from '@/qj/util/StringUtil';
import { GuildPublicityProxy } from './GuildPublicityProxy';

/** Goes along with somebody who has asked in the chat. */
export function joinPublicity(playerId: number, name: string) {
  // Nobody can accept his own invitation.
  if (playerId === GlobalData.player.playerId) return UIHelper.showTips('再等等，有人正在穿鞋');
  UIHelper.showConfirmView(StringUtil.format(Language.z43, name), async () => {
    await GuildPublicityProxy.re.sendGuildPublicityJoinReq(playerId);
    UIHelper.showTips(Language.z42);
  });
}
