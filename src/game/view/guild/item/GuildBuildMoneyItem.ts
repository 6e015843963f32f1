/*
 * Shows one piece of work with its gain, the tries left today and its cost or waiting time, and
 * sends the request to do it. setData only paints the button grey; build does the refusing, in the
 * order no tries left, still waiting, canBuild, price.
 */
import { CmdCode } from '@gen/net';
import { GuildBuildMoneyItemUI } from '@gen/ui/guild/item/GuildBuildMoneyItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { canBuild } from '../canBuild';
import type { GuildBuildMoneyShowVO } from '../GuildBuildMoneyShowVO';
import { GuildProxy } from '../GuildProxy';

/** Work that is done with the player's own hands, or his diamonds. */
export class GuildBuildMoneyItem extends GuildBuildMoneyItemUI {
  setData(work: GuildBuildMoneyShowVO) {
    const { name, icon, exp, contribution, limit } = work.ref;
    // The cost is a text, and free work is known by its being equal to Language.l69. build
    // compares in the same way, so the two must change together.
    const isFree = work.getCost() === Language.l69;
    this.imgWork.skin = PathUtil.getItem(icon);
    this.lbTitle.text = name;
    this.lbGain.text = `${Language.p50}+${exp}　贡献+${contribution}`;
    this.lbCount.text = `今日剩余 ${work.getCount()}/${limit}`;
    this.imgCost.visible = !isFree && work.getCount() > 0;
    // A running wait wins over the count: its time shows even when no tries are left.
    this.lbCost.text = work.wait ? TimerUtils.leftTime(work.wait) : work.getCount() > 0 ? work.getCost() : '明天再来';
    this.btnBuild.skin = work.getCount() > 0 && !work.wait ? 'btn-yellow' : 'btn-grey';
    this.btnBuild.onClick(event => this.build(work, event));
  }

  private async build(work: GuildBuildMoneyShowVO, { target }: ClickEvent) {
    if (work.getCount() <= 0) return UIHelper.showTips('今天这件活已经干完了');
    if (work.wait) return UIHelper.showTips('歇一会儿再搬，砖不会跑');
    if (!canBuild()) return;
    const isPaid = work.getCost() !== Language.l69;
    // Free work skips this check and goes straight to the request.
    if (isPaid && !ItemUtils.checkAndShowConsumeEnough(work.price, 'GuildBuildDialog')) return;
    BeMgr.it.bindCode(target, CmdCode.GuildConstruct);
    const { reward } = await GuildProxy.re.construction.sendGuildConstructReqMsg(work.ref.refId);
    // Runs only after the server has answered, since the reward is part of that answer.
    showReward(reward);
  }
}
