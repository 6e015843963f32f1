/*
 * Presents the evening of the feast: host, hours, food gathered, menu and the way to the table.
 * onRegister builds the view once and binds its buttons, and flush fills it from the proxy, again
 * after each message it listens for. In between, a timer refreshes just the list of dishes while
 * the feast is on, since their state changes with the time. Joining looks at the clock itself and
 * does not rely on how the button was last drawn.
 */
import { CmdCode, net } from '@gen/net';
import { GuildFeastBanquetUI } from '@gen/ui/guildFeast/GuildFeastBanquetUI';
import { Language } from '@/data/Language';
import { GuildFeastRefMgr } from '@/data/ref/GuildFeastRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { Box } from '@/qj/engine';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { SMediator } from '@/qj/window/SMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { tasteFood } from '../foodState';
import { GuildFeastProxy } from '../GuildFeastProxy';
import { GuildFeastRank } from '../GuildFeastRank';
import { GuildFeastReward } from '../GuildFeastReward';
import { GuildFeastSetTime } from '../GuildFeastSetTime';
import { ManorGuildFeastView } from '../ManorGuildFeastView';

const { Guild_Feast_End } = net.CmdGuildFeastStatus;
const SECOND = 1000;

/** The evening itself: at whose house, from when on, and what there is to eat. */
export class GuildFeastBanquetScript extends SMediator<Box> {
  static readonly NAME = 'GuildFeastBanquetScript';

  private ui!: GuildFeastBanquetUI;

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastEat];
  }

  override handleNotification() {
    this.flush();
  }

  override onRegister() {
    const ui = this.owner.addChild(new GuildFeastBanquetUI());
    this.ui = ui;
    bindView(ui.btnSetTime, GuildFeastSetTime);
    bindView(ui.btnRank, GuildFeastRank);
    bindView(ui.btnReward, GuildFeastReward);
    // A tap on the menu eats the dish in the same way as a tap on its table.
    ui.listFood.onSelect = (_, food) => tasteFood(food);
    // One dish after another comes to the table.
    ui.timer.loop(SECOND, () => GuildFeastProxy.re.isFeasting && ui.listFood.refresh());
    ui.btnJoin.onClick(() => this.join());
  }

  override flush() {
    const { ui } = this;
    const feast = GuildFeastProxy.re.getGuildFeastVO();
    // Until the feast is loaded the view stays as it was built; the message that brings it calls
    // flush again.
    if (!feast) return;
    const { host, startTime, endTime, heat, status } = feast.info;
    const now = TimerUtils.serverTime;
    // The host can be missing, so head and placeholder take turns, and the head is filled only if
    // there is somebody.
    ui.viewHead.visible = !!host;
    ui.imgNobody.visible = !host;
    if (host) ui.viewHead.setData(host.playerPersonality, host.vipLevel);
    ui.lbHost.text = host ? `${host.nickname}做东` : '东道主还没选出来';
    // The weekday is fixed text in the pattern and does not follow startTime, so a feast on
    // another day needs a change here.
    ui.lbTime.text = `${TimerUtils.timeFormat(startTime, '周日 hh:mm')}~${TimerUtils.timeFormat(endTime, 'hh:mm')}`;
    // Only the host may move the beginning, and only until it has come.
    ui.btnSetTime.visible = feast.isHost && now < startTime;
    ui.lbHeat.text = `食材 ${heat}份`;
    ui.listFood.array = GuildFeastRefMgr.it.getFoodRefs();
    ui.btnJoin.skin = now >= startTime && status !== Guild_Feast_End ? 'btn-yellow' : 'btn-grey';
    // The end is asked first, because by then the start has passed as well and the label would
    // invite to join.
    ui.btnJoin.label = status === Guild_Feast_End ? '已散席' : now < startTime ? Language.m66 : Language.m48;
  }

  private join() {
    const { startTime, endTime } = GuildFeastProxy.re.getGuildFeastVO()!.info;
    // The time is taken at the click, as the view may have been drawn before the start or the end.
    // The start itself is already in time, the end is too late.
    const now = TimerUtils.serverTime;
    if (now < startTime) return UIHelper.showTips(Language.m49);
    if (now >= endTime) return UIHelper.showTips(Language.m50);
    ViewMgr.it.push(ManorGuildFeastView);
  }
}
