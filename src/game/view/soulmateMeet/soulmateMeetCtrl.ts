/*
 * Works out the badges of the album and of each card shop. When one of the listed commands comes
 * in, the check goes over the player's cards and the goods of every shop and switches each badge
 * on or off. `canGoOn` holds the rule for a single card, and the album cells use it too, so cell
 * and entry agree.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, RPPath } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { CARD_SHOPS, cardOfGoods, soulmateOfShop } from './cardShops';
import type { SoulmateCardVO } from './SoulmateCards';

const entry = RPPathMgr.prePath(eOpenRefId.soulmateCard);
const shops = RPPathMgr.p2(entry, RPPath.Soulmate_Meet_Shop);

export const RPMeetPath = {
  album: RPPathMgr.p2(entry, 'album'),
  shops,
  // Keyed by the soulmate and not by the shop id, so whoever asks for the badge has to translate
  // the shop first.
  shop: (soulmateRefId: number) => RPPathMgr.p2(shops, soulmateRefId),
};

/** A scene waits to be read, can be paid for, or has left something. */
export function canGoOn({ data }: SoulmateCardVO) {
  // At level 2, one reward taken or scene 3 already unlocked is enough for a badge. With both
  // rewards taken and nothing unlocked ahead, the price of scene 3 decides.
  if (data.rewardedLevel.length < data.level || data.unlockedLevel > data.level) return true;
  const next = SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(data.cardRefId, data.level + 1);
  // After the last scene there is no next row, so a card that is read and rewarded stays without a
  // badge.
  return !!next && ItemUtils.isCostEnough(next.cost);
}

class MeetFn extends RPBaseFn {
  protected onCheck() {
    const isOpen = this.isUse();
    const { re } = SoulmateProxy;
    const soulmates = re.getSoulmateInfos();
    // `isOpen` is part of the value and not an early return, so badges are switched off as well
    // while the feature is closed.
    this.toggle(isOpen && soulmates.some(({ cardVO }) => cardVO.some(canGoOn)), RPMeetPath.album);
    for (const { id } of ShopRefMgr.it.getShopRefsByMall(CARD_SHOPS)) {
      const soulmateRefId = soulmateOfShop(id);
      const canBuy = ShopItemRefMgr.it
        .getShopItemRefs(id)
        .some(({ item, price }) => !re.cards.get(cardOfGoods(item)) && ItemUtils.isCostEnough(price));
      // Three things must hold: the feature is open, the shop's owner is a soulmate, and some card
      // the player lacks can be paid for.
      this.toggle(isOpen && !!re.getInfo(soulmateRefId) && canBuy, RPMeetPath.shop(soulmateRefId));
    }
    return isOpen;
  }
}

/** Badges of the meet cards: a scene that waits, a card that can be paid for. */
class SoulmateMeetCtrl extends RPBaseCtrl {
  protected readonly fn = new MeetFn(this, eOpenRefId.soulmateCard);
  /**
   * What can change the result: items gained or spent, cards, their scenes and rewards, and new
   * soulmates. A new condition in the check needs its command here.
   */
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.SoulmateCardList,
    CmdCode.SoulmateCardUnlockBc,
    CmdCode.SoulmateCardLevelUnlock,
    CmdCode.SoulmateCardLevelUp,
    CmdCode.SoulmateCardLevelReward,
    CmdCode.SoulmateUnlockBc,
  ];
}

export const soulmateMeetCtrl = new SoulmateMeetCtrl();
