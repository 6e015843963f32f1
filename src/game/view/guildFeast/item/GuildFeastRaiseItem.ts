/*
 * Offers one kind of item to the kitchen, with what each is worth, and opens a dialog to choose
 * how many to give. The phase and the number held are read in setData and kept by the click
 * handler, so the item must be set again after either changes.
 */
import { net } from '@gen/net';
import type { GuildFeastTaskRef } from '@gen/refs';
import { GuildFeastRaiseItemUI } from '@gen/ui/guildFeast/GuildFeastRaiseItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { showReward } from '@/game/view/item/showReward';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GuildFeastBuySingleDialog } from '../GuildFeastBuySingleDialog';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { RPGuildFeastPath } from '../guildFeastCtrl';
import { GIVEN_AT_ONCE } from '../guildFeastRules';

const { Guild_Feast_Task } = net.CmdGuildFeastStatus;

/** Something that the kitchen can use. */
export class GuildFeastRaiseItem extends GuildFeastRaiseItemUI {
  setData({ refId, name, itemId, point, contribution }: GuildFeastTaskRef) {
    const held = ItemUtils.getResItemNum(itemId);
    // Without a feast the phase counts as the task phase, so the button is not shut.
    const status = GuildFeastProxy.re.getGuildFeastVO()?.status ?? Guild_Feast_Task;
    const isOpen = status === Guild_Feast_Task;
    const item = new ItemVO(itemId, held);
    this.box.setData(item);
    this.lbName.text = name;
    this.lbGain.text = `每个算${point}份，贡献+${contribution}`;
    this.btnGive.skin = isOpen && held ? 'btn-green' : 'btn-grey';
    RPMgr.setNode(this.btnGive, RPGuildFeastPath.donate(refId));
    this.btnGive.onClick(() => {
      // The phase is asked before the stock, so nobody is sent to look for items that the kitchen
      // does not take now.
      if (!isOpen)
        return UIHelper.showTips(status < Guild_Feast_Task ? '还没到筹备的日子' : '厨房不收食材了，等着开席吧');
      if (!held) return UIHelper.showItemGetWay(item);
      // The most is the smaller of stock and limit: 40 held allows 40, and 1500 held allows 999.
      ViewMgr.it.push(GuildFeastBuySingleDialog, {
        title: name,
        icon: item.getItemIcon(),
        most: Math.min(held, GIVEN_AT_ONCE),
        // With point 10 and contribution 15, a count of 4 reads as 40 and 60.
        describe: count => `算${count * point}份，贡献+${count * contribution}`,
        confirm: async count => showReward((await GuildFeastProxy.re.sendGuildFeastDonateReq(refId, count)).reward),
        label: '添上',
      });
    });
  }
}
