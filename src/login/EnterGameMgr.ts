import { GlobalData } from '@/data/GlobalData';
import { InputMgr } from '@/game/view/common/InputMgr';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { RollNotice } from '@/game/view/notice/RollNotice';
import { RPMediator } from '@/game/view/redPoint/RPMediator';
import { Stage } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { visit } from '@/qj/util/visit';
import { wish, wished } from '@/qj/util/wish';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { AccountManager } from './AccountManager';
import { LineWatch } from './LineWatch';
import { LoginFault } from './LoginFault';
import { OffLineUtils } from './OffLineUtils';

/** Opens the city for a player who is logged in. */
export class EnterGameMgr {
  /** `lineEnded` is called when only a new login helps. */
  static async enter(lineEnded: () => void) {
    const { during } = visit();
    LineWatch.start(lineEnded);
    const came = wish(wished);
    // The player has read that it did not arrive.
    if (!(await during(ViewMgr.it.replaceAll(MainCityView)))) throw new LoginFault();
    // To check all badges takes a phone as long as to draw the city.
    await during(new Promise(seen => Stage.it.timer.onceSeen(seen)));
    AppFacade.it.registerMediator(new RPMediator());
    GuideNewProxy.re.start();
    InputMgr.openId = AccountManager.ins().getAccountInfo().wxOpenId;
    EnterGameMgr.welcome(came);
  }

  static leave() {
    LineWatch.stop();
    AppFacade.it.removeMediator(RPMediator.NAME);
    OffLineUtils.stop();
  }

  private static async welcome(came: ReturnType<typeof wished>) {
    await visit().during(NoticeProxy.re.load());
    RollNotice.listen();
    // Who has not taken the first step yet has enough to look at.
    if (GuideNewProxy.re.lesson && !GlobalData.player.guideRefId) return;
    NoticeProxy.re.roll();
    OffLineUtils.start(came);
  }
}
