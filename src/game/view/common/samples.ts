/*
 * Maps names to functions that open dialogs and tips with made-up arguments, so that short, long
 * and priced variants can be looked at directly. Some go through `UIHelper`, the others hand
 * `openView` a loader, so that a dialog's module is imported only when its sample runs.
 */
import { eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { ArgsOf } from '@/qj/window/ViewMgr';
import type { Samples } from '@/workbench/play';
import type { CommonAlertDialog } from './CommonAlertDialog';
import { openView } from './openView';
import { UIHelper } from './UIHelper';

/**
 * The parameters are typed after the dialog's own arguments, and go on as one array, not spread,
 * because `openView` passes them to the dialog as a single value. The type import at the top loads
 * nothing at run time.
 */
const alert = (...args: ArgsOf<typeof CommonAlertDialog>) =>
  openView(async () => (await import('./CommonAlertDialog')).CommonAlertDialog, args);

export const samples: Samples = {
  alert: () => UIHelper.showConfirmView('是否退出当前游戏?', null),
  'alert-long': () =>
    UIHelper.showGameTipsDialog({
      content:
        "是否赠送&nbsp;<font color='#E32c2c' style='family:hky'>福</font>&nbsp;字给[林小满]，你当前拥有&nbsp;<font color='#4ab335' style='family:hky'>12</font>&nbsp;个福字",
    }),
  'alert-cost': () =>
    alert('', null, null, null, null, null, 'DIAMOND_BUY', [
      '是否花费',
      new ItemVO(Item.DIAMONDS).getItemIcon(),
      '100进行十次抽奖',
    ]),
  // Here the text is found by system type; the next sample brings its own, one sentence nine times
  // over, to show a long text.
  help: () => UIHelper.showSysDescView(eSystemType.wxShare),
  'help-long': () =>
    UIHelper.showDescView(
      '活动规则',
      Array(9).fill('每天零点刷新活动次数，没有用完的次数不会保留到第二天，请掌柜们及时参加。').join('<br><br>'),
    ),
  async tips() {
    UIHelper.showTips('道具不足');
    // Without this pause both tips would be asked for in the same turn, and the short one would
    // get no time alone.
    await new Promise(resolve => setTimeout(resolve, 100));
    UIHelper.showTips('名字长度不符合要求，请输入一个不太长也不太短、并且没有特殊字符的名字');
  },
  'buy-count': () =>
    openView(
      async () => (await import('./CommonBuyConfirmDialog2')).CommonBuyConfirmDialog2,
      [new ItemVO(Item.ZhaoMuQuan), new ItemVO(Item.DIAMONDS, 280), () => {}, null, 99],
    ),
  'buy-package': () =>
    openView(
      async () => (await import('./CommonBuyConfirmDialog2')).CommonBuyConfirmDialog2,
      [[new ItemVO(Item.GOLD, 500), new ItemVO(Item.ZhaoMuQuan, 8)], new ItemVO(Item.DIAMONDS, 80), () => {}, null, 2],
    ),
  'buy-select': () => UIHelper.commonBuySelectAdDialog(Item.BargainNum, Item.CUOSHANGMENGPIAO),
  'buy-attempts': () =>
    openView(
      async () => (await import('@/game/view/vip/CommonVipBuyCountDialog')).CommonVipBuyCountDialog,
      Item.POSTCARD,
    ),
  'buy-pack': () => UIHelper.showBuyPackConfirmView('购买七日成长大礼包', '1_100002_680', () => {}),
  preview: () =>
    openView(async () => (await import('./CommonRewardPreviewDialog')).CommonRewardPreviewDialog, {
      desc: '通关后有机会获得以下奖励',
      itemList: ItemUtils.design2itemList('1_100002_50,1_200012_2,1_200118_1,1_200044_2,1_100005_10,1_200071_3'),
    }),
};
