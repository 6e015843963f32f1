import { LoginView } from '@/game/view/login/LoginView';
import { ViewMgr } from '@/qj/window/ViewMgr';

/** Knows which phase the client is in, and leads from one to the next. */
export class GameMgr {
  static readonly it = new GameMgr();

  toLogin() {
    return ViewMgr.it.push(LoginView);
  }

  async toCity() {
    const { MainCityView } = await import('@/game/view/mainCity/MainCityView');
    ViewMgr.it.popAll();
    await ViewMgr.it.push(MainCityView);
  }
}
