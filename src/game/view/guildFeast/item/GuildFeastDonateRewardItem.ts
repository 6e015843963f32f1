/*
 * Shows one donation reward with the player's progress towards it and lets him claim it. The
 * progress is read from the proxy once in setData, and the click handler keeps those values, so
 * the item has to be set again before it shows a reward as taken.
 */
import { CmdCode } from '@gen/net';
import type { GuildFeastDonateRef } from '@gen/refs';
import { GuildFeastDonateRewardItemUI } from '@gen/ui/guildFeast/item/GuildFeastDonateRewardItemUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { RPGuildFeastPath } from '../guildFeastCtrl';

/** A reward for so much that the player has brought. */
export class GuildFeastDonateRewardItem extends GuildFeastDonateRewardItemUI {
  setData({ refId, title, count, reward }: GuildFeastDonateRef) {
    // Without a player record the progress counts as 0 with nothing taken.
    const { donateCount = 0, rewardDonate = [] } = GuildFeastProxy.re.getPlayerInfo() ?? {};
    const isReached = donateCount >= count;
    const isTaken = rewardDonate.includes(refId);
    const { labTitle, labNum, listItem, btnReceive } = this;
    labTitle.text = title;
    labNum.text = StringUtil.format(Language.x136, donateCount, count);
    labNum.color = isReached ? '#2ea93a' : '#ff625f';
    listItem.array = ItemUtils.design2itemList(reward);
    btnReceive.label = isTaken ? Language.Lang.l6 : Language.red8;
    // Green only while it can be claimed: with count 10, a player at 9 sees grey, at 10 green, and
    // grey again once it is taken.
    btnReceive.skin = isReached && !isTaken ? 'btn-green' : 'btn-grey';
    RPMgr.setNode(btnReceive, RPGuildFeastPath.donateReward(refId));
    btnReceive.onClick(event => {
      if (!isReached) return UIHelper.showTips(Language.x137);
      if (isTaken) return UIHelper.showTips(Language.w177);
      this.claim(refId, event);
    });
  }

  private async claim(refId: number, { target }: ClickEvent) {
    // The button is bound to the code before the request goes out, so the binding is in place when
    // the answer comes.
    BeMgr.it.bindCode(target, CmdCode.GuildFeastDonateCount);
    showReward((await GuildFeastProxy.re.sendGuildFeastDonateCountReq(refId)).reward);
  }
}
