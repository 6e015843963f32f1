/*
 * Fills the framework's open hooks with this game's functions, then ties events of the game, the
 * stage and the browser to the managers that answer them. Listeners are added and not taken away
 * here, so a second run could double them; start() in game.ts sees to it that it runs once.
 */
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { loadFaces } from '@/game/view/chat/loadFaces';
import { OpenMgr } from '@/game/view/common/OpenMgr';
// Here from the start: it also has to say that the network is gone.
import '@/game/view/common/Tips';
import { LogEvent } from '@/data/LogEvent';
import { LogEventConst } from '@/data/LogEventConst';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { Glyphs, Stage, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { EventCenter } from '@/qj/facade/EventCenter';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPFactory } from '@/qj/redpoint/RPFactory';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { listenToBackKey } from '@/qj/window/backKey';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoundMediator } from '@/sound/SoundMediator';
import { signLateReplies } from './signLateReplies';

/** Tells the framework what it needs of this game. */
export function joinFramework() {
  ViewMgr.it.home = LogEventConst.MAIN_CITY_VIEW;
  ViewMgr.it.onFault = () => UIHelper.showTips(Language.p1);
  RPMgr.createIcon = () => RPFactory.createIcon();
  // Badges ask through this hook whether a feature is open. Tests that skip this function have to
  // supply it themselves.
  RPBaseCtrl.isOpen = fnId => OpenMgr.it.checkOpenId(fnId);
  BeMgr.it.report = result => LogEvent.send(LogEventConst.VIEW, result);
  Glyphs.loadPictures = loadFaces;
  Stage.it.on('tapped', (node: UIComponent) => BeMgr.it.onTap(node));
  AppFacade.it.registerMediator(new SoundMediator());
  // The method is handed over without its object, so the object goes along as the second argument.
  EventCenter.ED.on(NotifyName.CLOSE_TARGET, ViewMgr.it, ViewMgr.it.popByName);
  // RenewCmd sends this after the models have settled, so the screens draw from renewed data.
  EventCenter.ED.on(QJNotifyName.RENEW, ViewMgr.it, ViewMgr.it.renew);
  addEventListener('online', () => NetClient.it.hurry());
  // Hurries only when the page comes into sight, not when it is hidden.
  document.addEventListener('visibilitychange', () => document.hidden || NetClient.it.hurry());
  listenToBackKey();
  signLateReplies();
}
