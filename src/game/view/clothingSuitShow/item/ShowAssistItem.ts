/*
 * Fills one row about a friend in one of two roles: showFriend lets the player borrow or ask,
 * showAsker lets him grant or refuse. Both set the visibility of the suit icon and of the refusing
 * button, so a row can pass from one role to the other, and both leave head, name and text to
 * show. The show's BO tells what is possible, and most taps end in a request of
 * ClothingSuitShowProxy.
 */
import { CmdCode, type net } from '@gen/net';
import { ShowAssistItemUI } from '@gen/ui/clothingSuitShow/item/ShowAssistItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { FriendVO } from '@/game/view/friend/FriendVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { ClothingSuitShowLendDialog } from '../ClothingSuitShowLendDialog';
import { ClothingSuitShowProxy } from '../ClothingSuitShowProxy';

/** A friend who could lend a suit, or who would like to borrow one. */
export class ShowAssistItem extends ShowAssistItemUI {
  showFriend(friend: FriendVO, offer?: net.FashionShowSuitInfo) {
    const { otherHelpSuit, asked } = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const suit = offer && ClothingSuitRefMgr.it.getClothingSuitRefById(offer.suitRefId);
    const isMine = otherHelpSuit?.suitPlayerId === friend.playerId;
    const isAsked = asked.includes(friend.playerId);
    this.show(friend, suit ? suit.name : '问问有没有合适的');
    this.imgSuit.visible = !!suit;
    if (suit) PathUtil.getDressSuitIconPathByRef(suit, this.imgSuit);
    this.btnNo.visible = false;
    // One borrowed suit is the limit: once otherHelpSuit is set, the button is grey for whichever
    // friend is drawn. The tap handler keeps these values from the time of drawing, so a row has
    // to be drawn again to follow a change.
    const isFree = !otherHelpSuit && !isAsked && !offer?.lent;
    this.btnYes.skin = isFree ? 'btn-green' : 'btn-grey';
    this.btnYes.label = isMine
      ? Language.x13
      : offer?.lent
        ? Language.x14
        : isAsked
          ? Language.x12
          : suit
            ? '借取'
            : '请求';
    this.btnYes.onClick(({ target }) => {
      if (otherHelpSuit) return UIHelper.showTips(Language.p392);
      // A grey button still takes taps and answers with a tip: a suit borrowed already comes
      // first, then a lent offer, then a friend who was asked before.
      if (!isFree) return UIHelper.showTips(offer?.lent ? Language.x14 : Language.x12);
      BeMgr.it.bindCode(target, offer ? CmdCode.FashionShowSetOtherHelpSuit : CmdCode.FashionShowAskSuit);
      if (offer) ClothingSuitShowProxy.re.requestBorrow(offer);
      else ClothingSuitShowProxy.re.requestAsk(friend.playerId);
    });
  }

  showAsker(asker: FriendVO) {
    this.show(asker, '想借一套时装去展览');
    this.imgSuit.visible = false;
    this.btnNo.visible = true;
    this.btnYes.skin = 'btn-green';
    this.btnYes.label = '同意';
    this.btnNo.onClick(() => ClothingSuitShowProxy.re.requestAnswer(asker.playerId, false));
    this.btnYes.onClick(() => {
      // Read at the tap and not at drawing, since a suit may have been put up meanwhile. Without
      // one the lend dialog opens with the asker's id, and no answer is sent from here.
      const { myHelpSuit } = ClothingSuitShowProxy.re.getClothingSuitShowBO();
      if (!myHelpSuit) return ViewMgr.it.push(ClothingSuitShowLendDialog, asker.playerId);
      return ClothingSuitShowProxy.re.requestAnswer(asker.playerId, true);
    });
  }

  private show({ personality, vipLevel, nickname }: FriendVO, text: string) {
    this.viewHead.setData(personality, vipLevel);
    this.lbName.text = nickname;
    this.lbSuit.text = text;
  }
}
