import { DressProxy } from '@/game/view/dress/DressProxy';
import { DressResultView } from '@/game/view/dress/DressResultView';
import { DressUtil } from '@/game/view/dress/DressUtil';
import { isMaleLook, isWearable, putOn } from '@/game/view/dress/dressRules';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { clothingReward, occasionAt, occasionName } from './clothingStage';
import { MainlineProxy } from './MainlineProxy';

/** Somebody on the way wants to see the player well dressed. */
export function dressUp() {
  const { re } = MainlineProxy;
  const { place } = re;
  const occasion = occasionAt(place);
  return DressUtil.openDressMainView('MainlineMapView', {
    ...occasion,
    title: occasionName(place),
    async confirm(look) {
      const info = await re.sendClothingBattle(look);
      const { star } = info;
      // For trying he is thanked with the next step: until then he may come again.
      const next = () => star && showReward(ItemUtils.design2itemList(clothingReward(place, star)));
      const again = star ? undefined : dressUp;
      ViewMgr.it.push(DressResultView, { info, target: occasion.target, next, again });
    },
  });
}

/** What the player would put on if he had no time to choose. */
export function quickLook() {
  const { re } = DressProxy;
  const { shownLook } = re;
  const best = re.getBestList(occasionAt(MainlineProxy.re.place).styles)[Number(isMaleLook(shownLook))]!;
  const look = best.reduce((worn, { refId }) => putOn(worn, refId), [...shownLook]);
  return isWearable(look) ? look : shownLook;
}
