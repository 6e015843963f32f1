/*
 * Shows one friend with head, name and number of joint sales, and ties the button to the invite
 * dialog for that player.
 */
import { InvestmentPlayerItemUI } from '@gen/ui/investment/item/InvestmentPlayerItemUI';
import { bindView } from '@/game/view/common/bindView';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { InvestmentInviteDialog } from '../InvestmentInviteDialog';
import { InvestmentProxy } from '../InvestmentProxy';

/** Somebody whom the player could ask. */
export class InvestmentPlayerItem extends InvestmentPlayerItemUI {
  setData({ playerId, nickname, personality, vipLevel }: FriendVO) {
    const count = InvestmentProxy.re.getCount(playerId);
    this.viewHead.setData(personality, vipLevel);
    this.labName.text = nickname;
    this.lbCount.text = count ? `一起卖过${count}次` : '还没一起卖过东西';
    // Id first, then name: the dialog takes the two by position.
    bindView(this.btn, InvestmentInviteDialog, (): [number, string] => [playerId, nickname]);
  }
}
