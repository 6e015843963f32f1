/*
 * Lists the towns of the shared market with their arms and names, and shows when the week ends. It
 * is all set once on opening, with the week taken from the server's time.
 */
import { KFStallServerViewUI } from '@gen/ui/stall/kfStall/KFStallServerViewUI';
import { Language } from '@/data/Language';
import { TownRefMgr } from '@/data/ref/TownRefMgr';
import { serverArms, serverName } from '@/game/view/common/serverName';
import { AccountManager } from '@/login/AccountManager';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { weekOf } from './stallRules';

/** The towns that share a market this week. */
export class KFStallServerView extends BaseMediator<KFStallServerViewUI> {
  static readonly NAME = 'KFStallServerView';

  init() {
    this.toDialog();
    this.setViewComponent(new KFStallServerViewUI());
  }

  override onInitUI() {
    const { lbTime, lbTowns, list } = this.ui;
    // Without a known login server, town 1 stands in for home.
    const home = AccountManager.ins().getLoginServer()?.id ?? 1;
    lbTowns.text = Language.c102;
    // Only the word is filled in here; {0} has no dollar sign, so it reaches setData as plain
    // text.
    lbTime.setData(weekOf(TimerUtils.serverTime).end, `${Language.c103}{0}`);
    list.renderHandler = ({ imgArms, lbName }, _, id: number) => {
      imgArms.skin = serverArms(id);
      lbName.text = serverName(id);
    };
    list.array = [home, ...TownRefMgr.it.getAllRefs().map(({ refId }) => refId)];
  }
}
