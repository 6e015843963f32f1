import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What stands for a prize: of her suit and his, the one for the player's own figure. */
export function ownPrize(reward: string) {
  const items = ItemUtils.design2itemList(reward);
  const suits = items.filter(({ itemRefId }) => ClothingSuitRefMgr.it.getClothingSuitRefById(itemRefId));
  const isMale = GlobalData.player.gender === net.CmdGenderEnum.MALE;
  return (isMale && suits[1]) || items[0]!;
}
