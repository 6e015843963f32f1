/*
 * Announces last week's winner and his town, and leads on to last week's list or to the market
 * itself. The winner is taken from weekTips, so last week's ranking must be loaded, with at least
 * one player in it, before this view opens.
 */
import { KFStallPushViewUI } from '@gen/ui/stall/kfStall/KFStallPushViewUI';
import { CommonName, eGetWayType, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { serverName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';

/** On Monday the market of all towns begins anew, and everybody hears who was best. */
export class KFStallPushView extends BaseMediator<KFStallPushViewUI> {
  static readonly NAME = 'KFStallPushView';
  static readonly fnId = eOpenRefId.kfStall;

  init() {
    this.toDialog();
    this.setViewComponent(new KFStallPushViewUI());
  }

  override onInitUI() {
    const { btnGo, btnLast, lbTease, lbTown } = this.ui;
    const best = KFStallMgr.it.weekTips!.players[0]!;
    lbTown.text = `上周最旺：${best.playerName}`;
    lbTease.text = `${serverName(best.serverId)}的人笑了一整天。\n新的一周，地段重新占过。`;
    UIHelper.bindClick(btnLast, () => KFStallProxy.re.showWeekTips());
    UIHelper.bindClick(btnGo, event => {
      // This dialog goes before the market is opened, while the button for last week's list leaves
      // it open.
      this.onBtnClose();
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.kfStall, event);
    });
    PlayerAppendInfoProxy.re.sendDayFirst(CommonName.KFStallWeek);
  }
}
