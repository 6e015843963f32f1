// 抽签 under the ginkgo

import { CmdCode, type net } from '@gen/net';
import { eGetWayType } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { eLoginPopup, OffLineUtils } from '@/login/OffLineUtils';
import { EventCenter } from '@/qj/facade/EventCenter';
import { BlessLotteryProxy } from './BlessLotteryProxy';

/** The day on which the reader last called. */
const CALLED = 'BlessLotteryCalled';

/**
 * Shared by the way and the login popup, so either of them marks today's visit before the view is
 * loaded.
 */
const load = async () => {
  PlayerAppendInfoProxy.re.sendDayFirst(CALLED);
  return (await import('./BlessLotteryView')).BlessLotteryView;
};

GetWayMgr.it.register(eGetWayType.BlessLottery, () => openView(load));

OffLineUtils.join(eLoginPopup.blessLottery, {
  isDue() {
    const { isOpen, left } = BlessLotteryProxy.re;
    // Due while a question is open and the view has not been called up today. A player who has
    // already been there is not asked again at login.
    return isOpen && left > 0 && PlayerAppendInfoProxy.re.getIsDayFirst(CALLED);
  },
  load,
});

/** Wherever the player is, he reads that a blessing has helped. */
EventCenter.ED.on(CmdCode.BlessLotteryBc, null, ({ stick, reward }: net.CmdBlessLotteryBC) => {
  // The stick is sure to be found, since the proxy holds it before it sends this notification on.
  const { bless } = BlessLotteryProxy.re.getStick(stick!.question)!;
  // Joins count and name of each gain: 100 of 甲 and 2 of 乙 read 100甲、2乙.
  const gain = ItemUtils.server2itemList(reward).map(({ count, itemName }) => `${count}${itemName}`);
  UIHelper.showTips(`【${bless.name}】多得${gain.join('、')}`);
});
