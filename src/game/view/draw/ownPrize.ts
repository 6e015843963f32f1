import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { ItemUtils } from '@/game/view/item/ItemUtils';

/** What stands for a prize: of her suit and his, the one for the player's own figure. */
export function ownPrize(reward: string) {
  const items = ItemUtils.design2itemList(reward);
  const isMale = GlobalData.player.gender === net.CmdGenderEnum.MALE;
  return (isMale && items[1]) || items[0]!;
}
