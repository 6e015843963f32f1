/*
 * Draws the standing of guild and player from the info that InvestProxy holds, and keeps the parts
 * that depend on time fresh. draw sets the whole and ends in tick; tick also runs each second by
 * itself and sets the countdown, the collect button and the harvest panel. Other elements are
 * bound to the views they open.
 */
import { CmdCode, net } from '@gen/net';
import { InvestMainUI } from '@gen/ui/invest/InvestMainUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { GuildMediator } from '@/game/view/guild/GuildMediator';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { InvestCityMain } from './InvestCityMain';
import { InvestProxy } from './InvestProxy';
import { InvestRankDialog } from './InvestRankDialog';
import { InvestShop } from './InvestShop';
import { RPInvestPath } from './investCtrl';
import { drawNextStep, stationTeams } from './stationTeams';

/** The guild's pier: how the season stands, and what the player's teams have earned by now. */
export class InvestMain extends GuildMediator<InvestMainUI> {
  static readonly NAME = 'InvestMain';
  static readonly fnId = eOpenRefId.Invest;

  init() {
    this.setViewComponent(new InvestMainUI());
  }

  override listNotificationInterests() {
    // A raid push belongs here because it can replace one of the player's own stays, and with it
    // what the harvest panel shows.
    return [
      CmdCode.InvestInfo,
      CmdCode.InvestRaidBc,
      CmdCode.InvestSetTeam,
      CmdCode.InvestStation,
      CmdCode.InvestStationAll,
      CmdCode.InvestClear,
      CmdCode.InvestEnd,
      CmdCode.InvestCollect,
      CmdCode.InvestDonate,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.invest;
    bindView(ui.boxGuild, InvestRankDialog);
    // Index 1 is the players' tab of the ranking; the guild's box above passes no index.
    bindView(ui.boxOwn, InvestRankDialog, () => ({ tabIndex: 1 }));
    bindView(ui.btnSail, InvestCityMain);
    bindView(ui.btnGift, InvestShop);
    ui.btnCollect.onClick(stationTeams);
    RPMgr.setNode(ui.btnCollect, RPInvestPath.teams);
    // The same path marks the tab of own battles in InvestLog, so the badge here leads the player
    // towards it.
    RPMgr.setNode(ui.btnSail, RPInvestPath.log);
    ui.timer.loop(1000, () => this.tick());
  }

  override askServer() {
    InvestProxy.re.sendInvestInfo();
  }

  override draw() {
    const { ui } = this;
    const { re } = InvestProxy;
    const { state, score, guildScore, guildRank } = re.getInvestInfoVO();
    const { playerPersonality, vipLevel } = GlobalData.player;
    ui.lbSeason.text = state === net.InvestState.show ? '上赛季结果公示中' : '本周赛季';
    // The guild's data may not be there yet, in which case badgeSkin gets undefined.
    ui.imgBadge.skin = badgeSkin(GuildProxy.re.guildInfoData?.baseInfo?.badgeRefId);
    // A rank of 0 means that the guild isn't listed.
    ui.lbGuildRank.text = guildRank ? `第${guildRank}名` : '未上榜';
    ui.lbGuildScore.text = `${Language.c76} ${MathUtil.brief(guildScore)}`;
    ui.head.setData(playerPersonality, vipLevel);
    ui.lbScore.text = MathUtil.brief(score);
    this.tick();
  }

  /** The harvest grows while one looks. */
  private tick() {
    const { ui } = this;
    const { endTime, state } = InvestProxy.re.getInvestInfoVO();
    // endTime closes the present phase, so one number is read in two ways: while results are shown
    // it is the wait for the next season, otherwise what is left of this one.
    const left = TimerUtils.countDown(endTime - TimerUtils.serverTime);
    drawNextStep(ui.btnCollect, 'btn-green');
    ui.lbLeft.text = state === net.InvestState.show ? `${left}后开船` : `剩余${left}`;
    // The panel works out its sums by server time at each call, so they climb without any reply
    // from the server.
    ui.invest.show();
  }
}
