import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { RollNotice } from '@/game/view/notice/RollNotice';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { LoadManager } from './LoadManager';
import { OffLineUtils } from './OffLineUtils';

/** Opens the city for a player who is logged in. */
export class EnterGameMgr {
  static async enter() {
    ViewMgr.it.popAll();
    await ViewMgr.it.push(MainCityView);
    EnterGameMgr.welcome();
    LoadManager.it.loadAllCharacters();
  }

  static leave() {
    OffLineUtils.stop();
    RollNotice.clear();
  }

  private static async welcome() {
    await NoticeProxy.re.load();
    RollNotice.listen();
    NoticeProxy.re.roll();
    OffLineUtils.start();
  }
}
