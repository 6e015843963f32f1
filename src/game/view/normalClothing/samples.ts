import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { prosper } from '@/game/view/industry/samples';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import { NormalClothingMainView } from './NormalClothingMainView';
import { NormalClothingProxy } from './NormalClothingProxy';
import { NormalClothingRankDialog } from './NormalClothingRankDialog';

const page = async (index: number) => {
  await ViewMgr.it.push(NormalClothingMainView);
  ViewMgr.it.getMediator<NormalClothingMainView>(NormalClothingMainView.NAME)!.ui.tab.selectedIndex = index;
};

export const samples: Samples = {
  async tasks(gm) {
    await gm('activity', 'spring');
    await prosper(gm);
    await gm('item', eCURRENCY_INITIAL_TYPE.NORMAL_CLOTHING_COIN, 1860);
    const { info, config } = NormalClothingProxy.re.getNormalClothingVO()!;
    const [item] = config.cost.split('_').slice(1).map(Number);
    for (let i = 0; i < 6; i++) await NormalClothingProxy.re.requestClothingActivityUse(info.activityId, item!, 10);
    await page(0);
  },
  exchange: () => page(1),
  gifts: () => page(2),
  rank: () => ViewMgr.it.push(NormalClothingRankDialog, NormalClothingProxy.re.getNormalClothingVO()!),
  async lantern(gm) {
    await gm('activity', 'lantern');
    await page(0);
  },
};
