/*
 * Shows a friend as a possible partner for one product, with the bonus and the count kept for him.
 * Inviting is left to the row's InvitationRow, which gets the product and the friend anew at each
 * update.
 */
import { FriendItemUI } from '@gen/ui/investment/item/FriendItemUI';
import { Language } from '@/data/Language';
import { GameUtil } from '@/game/view/common/GameUtil';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { InvestmentProxy } from '../InvestmentProxy';
import { InvitationRow } from './InvitationRow';

/**
 * The constant counts ten-thousandths, as in friendFactor: 2000 would read as 20% here and
 * multiply by 1.2 there.
 */
export const friendBonus = () => `${Language.p423}+${GameUtil.getConstantRefNumber('investmentFriendBuff') / 100}%`;

/** A friend who could put something beside the player's product. */
export class InvestmenFriendItem extends FriendItemUI {
  private readonly invitation = new InvitationRow(this);

  update(friend: FriendVO, uniqueId: number) {
    const { playerId, nickname, personality } = friend;
    this.viewHead.setData(personality);
    this.labName.text = nickname;
    this.lblAdd.text = friendBonus();
    this.lblNum.text = InvestmentProxy.re.getCount(playerId) + Language.p84;
    this.invitation.show(uniqueId, playerId);
    this.btnSee.onClick(({ target }) => {
      BeMgr.it.bindView('OtherPlayerDescDialog', BeTransVO.create(target));
      FriendUtil.showPlayerDetailView(playerId);
    });
  }
}
