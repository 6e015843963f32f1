import { CmdCode, net } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { Language } from '@/data/Language';
import { UserLocalStore } from '@/data/UserLocalStore';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { PetProxy } from './PetProxy';
import { PetUtil } from './PetUtil';

const { FreeSummon, TenSummon } = net.WishTreeCostType;

/** Hatches, and shows the moment or only what it has brought. */
export async function hatch(costType: net.WishTreeCostType, event?: ClickEvent) {
  if (event) BeMgr.it.bindCode(event.target, CmdCode.WishTree);
  const { reward } = await PetProxy.re.requestPetLottery(costType);
  const isSingle = costType !== TenSummon;
  const items = ItemUtils.server2itemList(reward);
  if (UserLocalStore.isOn(UserLocalStore.PET_LOTTERY_SKIP)) return showHatched(items, isSingle);
  return openView(async () => (await import('./PetLotteryResultView')).PetLotteryResultView, [items, isSingle]);
}

/** All of it in a list, with a button to go on. */
export const showHatched = (items: ItemVO[], isSingle: boolean) =>
  openView(
    async () => (await import('./PetLotteryDetailDialog')).PetLotteryDetailDialog,
    [items, null, PetUtil.lotteryId, isSingle],
  );

/** A paid egg, or ten: `then` runs when the player has said yes to the price. */
export function askToHatch(
  costType: net.WishTreeCostType,
  event: ClickEvent,
  then: () => void = () => hatch(costType),
) {
  if (costType === FreeSummon) return then();
  const { item } = PetUtil.getLotteryCost(PetUtil.lotteryId, costType);
  const price = new ItemVO(item.id, item.count);
  if (item.count > ItemUtils.getResItemNum(eCURRENCY_INITIAL_TYPE.DIAMONDS)) {
    UIHelper.showTips(price.itemName + Language.p16);
    return ItemUtils.showCustomItemDetailWithLog(price, event);
  }
  const load = async () => (await import('./PetLotteryConfirmView')).PetLotteryConfirmView;
  return openView(load, [PetUtil.lotteryId, costType, then]);
}
