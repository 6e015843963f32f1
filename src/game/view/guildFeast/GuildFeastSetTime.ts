/*
 * Lets the host pick one of the week's start times or, on the evening, the present moment. The
 * list is built when the dialog opens, from feastTimes and a single reading of the server's clock.
 * Both buttons end in choose, which sends the request.
 */
import { GuildFeastSetTimeUI } from '@gen/ui/guildFeast/GuildFeastSetTimeUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { StringUtil } from '@/qj/util/StringUtil';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildFeastProxy } from './GuildFeastProxy';
import { feastTimes, weekOf } from './guildFeastRules';

const clock = (time: number) => TimerUtils.timeFormat(time, 'hh:mm');

/** The host says when the feast begins. On the evening itself he may begin at once. */
export class GuildFeastSetTime extends BaseMediator<GuildFeastSetTimeUI> {
  static readonly NAME = 'GuildFeastSetTime';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastSetTimeUI());
  }

  override onInitUI() {
    const { ui } = this;
    const now = TimerUtils.serverTime;
    const times = feastTimes(weekOf(now));
    const [first, last] = [times[0]!, times.at(-1)!];
    ui.lbRange.text = StringUtil.format(Language.m46, clock(first), clock(last));
    ui.lbAuto.text = StringUtil.format(Language.m73, TimerUtils.timeFormat(last, 'hh'));
    ui.list.renderHandler = (cell, index, time) => cell.setData(time, index === ui.list.selectedIndex);
    ui.list.onSelect = index => {
      ui.list.selectedIndex = index;
    };
    // Times gone by are left out, so the selected index counts in this shorter list and not in
    // times.
    const open = times.filter(time => time > now);
    ui.list.array = open;
    // Marks the time that is set already. If it is not among the open ones, indexOf gives -1,
    // btnSure passes undefined, and choose asks for a pick.
    ui.list.selectedIndex = open.indexOf(GuildFeastProxy.re.getGuildFeastVO()!.info.startTime);
    ui.btnSure.onClick(() => this.choose(open[ui.list.selectedIndex]));
    // With times from 18:00 to 20:00, the button shows from 18:00 until just before 20:00.
    ui.btnNow.visible = now >= first && now < last;
    if (!ui.btnNow.visible) ui.btnSure.x = (ui.width - ui.btnSure.width) / 2;
    ui.btnNow.onClick(() => this.choose(now));
  }

  private async choose(time?: number) {
    if (!time) return UIHelper.showTips('先挑个时辰');
    this.onBtnClose();
    // The words of success wait for the reply, so a rejected request shows none.
    await GuildFeastProxy.re.sendGuildFeastSetTimeReq(time);
    UIHelper.showTips(Language.m51);
  }
}
