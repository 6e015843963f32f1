/*
 * Shows the two peddlers side by side, each in a box that draws itself. The view asks for the list
 * and joins three sources for each box: the peddler's ref, his visit by the clock, and the
 * activity that GuildBargainProxy holds. A notification redraws both boxes from there.
 */
import { CmdCode } from '@gen/net';
import { GuildBargainViewUI } from '@gen/ui/guildBargain/GuildBargainViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GuildPeddlerRefMgr } from '@/data/ref/GuildPeddlerRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { GuildConst } from '@/game/view/guild/GuildConst';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GuildBargainProxy } from './GuildBargainProxy';
import { visitsAt } from './guildBargainRules';

/** The peddlers at the guild's gate. Whatever a member talks off the price, all have it. */
export class LocalGuildBargainView extends GuildMediator<GuildBargainViewUI> {
  static readonly NAME = 'LocalGuildBargainView';
  static readonly fnId = eOpenRefId.guildBargain;

  init() {
    this._atlasNames = ['folk'];
    this.setViewComponent(new GuildBargainViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GuildBargainList, CmdCode.GuildBargainBc, CmdCode.GuildBargainCut, CmdCode.GuildBargainBuy];
  }

  override handleNotification() {
    // A player who is no longer in a guild has no gate to stand at, so the view closes instead of
    // drawing.
    if (GlobalData.player.guildId) this.draw();
    else this.destroy();
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [eCURRENCY_INITIAL_TYPE.DIAMONDS]);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.guildBargain;
    RPMgr.setNode(ui.boxGuildBargain1.btnBuy, GuildConst.GuildHaggleRPPathImgBuy1);
    RPMgr.setNode(ui.boxGuildBargain2.btnBuy, GuildConst.GuildHaggleRPPathImgBuy2);
  }

  override askServer() {
    GuildBargainProxy.re.sendGuildBargainList();
  }

  override draw() {
    const { boxGuildBargain1, boxGuildBargain2 } = this.ui;
    const visits = visitsAt();
    for (const [i, box] of [boxGuildBargain1, boxGuildBargain2].entries()) {
      // The index ties box, ref, visit and activity together, so all must keep the order of
      // PEDDLERS. The activity is undefined before the first reply and while the peddler is away;
      // the box then shows him on the road.
      box.setData(GuildPeddlerRefMgr.it.getRefs()[i]!, visits[i]!, GuildBargainProxy.re.activity[i]);
    }
  }
}
