// all that is drawn by chance; what somebody missed of it

import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { DrawProxy } from './DrawProxy';

/** Whoever left in the middle of a draw sees now what it brought. */
OffLineUtils.join(eLoginPopup.missedDraw, {
  isDue: () => DrawProxy.re.missed.length > 0,
  load: async () => (await import('@/game/view/item/ItemRewardDialog')).ItemRewardDialog,
  get args() {
    const items = DrawProxy.re.missed.flatMap(({ reward }) => ItemUtils.design2itemList(reward));
    DrawProxy.re.endDraw();
    UIHelper.showTips('刚才抽到的，都替你收着');
    return [items];
  },
});
