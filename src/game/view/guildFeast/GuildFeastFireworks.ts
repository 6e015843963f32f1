/*
 * Lists the fireworks of the current feast and leads on to shootFireworks. The dialog keeps no
 * data of its own: each draw reads the proxy, and a notification either redraws or, once the feast
 * is over, closes it.
 */
import { CmdCode } from '@gen/net';
import { GuildFeastFireworksUI } from '@gen/ui/guildFeast/GuildFeastFireworksUI';
import { Language } from '@/data/Language';
import { fitDialog } from '@/game/view/common/fitDialog';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { GuildFeastProxy } from './GuildFeastProxy';
import { shootFireworks } from './shootFireworks';

/** Who has set off fireworks, and the way to more of them. */
export class GuildFeastFireworks extends BaseMediator<GuildFeastFireworksUI> {
  static readonly NAME = 'GuildFeastFireworks';

  init() {
    this.toDialog();
    this.setViewComponent(new GuildFeastFireworksUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildFeastInfo, CmdCode.GuildFeastChangeBc, CmdCode.GuildFeastWatch];
  }

  override handleNotification() {
    // isFeasting goes by the server's clock, so news that comes at endTime or later closes the
    // dialog as well.
    if (GuildFeastProxy.re.isFeasting) this.draw();
    else this.destroy();
  }

  override onInitUI() {
    this.ui.btnShoot.onClick(() => {
      // Nothing may stand before the sky.
      this.onBtnClose();
      shootFireworks();
    });
  }

  override draw() {
    const { list, lbWatched, boxEmpty } = this.ui;
    // toReversed makes a copy, so the proxy's array keeps its order while the last entry is shown
    // first.
    list.array = (GuildFeastProxy.re.getGuildFeastVO()?.info.fireworks ?? []).toReversed();
    boxEmpty.visible = !list.array.length;
    fitDialog(this.ui, list);
    lbWatched.text = StringUtil.format(Language.m55, GuildFeastProxy.re.getPlayerInfo()?.watched ?? 0);
  }
}
