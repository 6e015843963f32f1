/*
 * Lists the guild's buildings under its badge, name and total prosperity. `onInitUI` sets up the
 * buttons, while `draw` reads the guild and the building levels anew, so the view keeps no state
 * of its own. It listens for `InvestInfo` and `InvestDonate`.
 */
import { CmdCode } from '@gen/net';
import { InvestBuildingViewUI } from '@gen/ui/invest/InvestBuildingViewUI';
import { eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { InvestProxy } from './InvestProxy';
import { InvestRankDialog } from './InvestRankDialog';

/** What the guild has built on the islands, and what it is good for. */
export class InvestBuildingView extends GuildMediator<InvestBuildingViewUI> {
  static readonly NAME = 'InvestBuildingView';

  init() {
    this.setViewComponent(new InvestBuildingViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.InvestInfo, CmdCode.InvestDonate];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.invest;
    ui.lbTip.text = Language.c87;
    bindView(ui.btnRank, InvestRankDialog);
  }

  override draw() {
    const { ui } = this;
    const rows = InvestBuildingRefMgr.it.getRefs();
    // The guild's data may be absent; the name is then blank and `badgeSkin` gets undefined.
    const { baseInfo } = GuildProxy.re.guildInfoData ?? {};
    ui.imgBadge.skin = badgeSkin(baseInfo?.badgeRefId);
    ui.lbGuild.text = baseInfo?.name ?? '';
    // Prosperity is the sum of the levels of all buildings: levels 2, 0 and 3 would make 5.
    const prosperity = rows.reduce((sum, { refId }) => sum + InvestProxy.re.supplies.levelOf(refId), 0);
    ui.lbProsperity.text = `${Language.c79} ${prosperity}`;
    ui.list.array = rows;
  }
}
