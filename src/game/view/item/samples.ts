/*
 * Opens the reward boxes and item windows with fixed contents, one sample to an entry, so that
 * they can be looked at in the workbench.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Samples } from '@/workbench/play';
import { ItemUtils } from './ItemUtils';
import { ItemVO } from './ItemVO';

/**
 * Cuts from the front, so a sample of one shows the first item of the cell.
 */
const rewards = (count: number) =>
  ItemUtils.design2itemList(
    '1_100027_1,1_100005_100,1_200099_5,1_100002_200,1_200050_20,1_200071_12,1_100001_88000,1_200012_3,1_200118_2,1_100070_5',
  ).slice(0, count);

export const samples: Samples = {
  reward: () => UIHelper.showRewardView(rewards(7)),
  'reward-one': () => UIHelper.showRewardView(rewards(1)),
  'reward-extra': () =>
    UIHelper.showExtraRewardView(
      rewards(3),
      '购买基金后可立即获得',
      rewards(10),
      () => {},
      '￥30',
      true,
      '再获得300VIP经验',
    ),
  async info(gm) {
    // Waits for the command to be through before the window opens, as the window is meant to find
    // the items there.
    await gm('item', Item.WISH_CARD_DEBRIS, 230);
    return ItemUtils.showCommonItemDetail(new ItemVO(Item.WISH_CARD_DEBRIS), undefined, true, true);
  },
  'info-ways': () => UIHelper.showItemGetWay(new ItemVO(Item.DIAMONDS)),
  'info-plain': () => UIHelper.showItemGetWay(new ItemVO(Item.OLD_CITY_ITEM1)),
};
