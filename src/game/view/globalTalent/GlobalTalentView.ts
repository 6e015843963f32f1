/*
 * Shows the list of cities and leads from it to the view of one city. On creation the currency
 * bar, the tips button, the follow dialog and the selection of the list are wired up; draw then
 * fills the list. Whether a city can be entered is settled at the tap, by looking for its record
 * in GlobalTalentProxy.
 */
import { CmdCode } from '@gen/net';
import type { GlobalTalentCityRef } from '@gen/refs';
import { GlobalTalentViewUI } from '@gen/ui/globalTalent/GlobalTalentViewUI';
import { eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalTalentCityRefMgr } from '@/data/ref/GlobalTalentRefs';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GlobalTalentCityView } from './GlobalTalentCityView';
import { GlobalTalentFollowDialog } from './GlobalTalentFollowDialog';
import { GlobalTalentProxy } from './GlobalTalentProxy';

/** The cities where people of renown live. */
export class GlobalTalentView extends BaseMediator<GlobalTalentViewUI> {
  static readonly NAME = 'GlobalTalentView';
  static readonly fnId = eOpenRefId.globalTalent;

  init() {
    this.setViewComponent(new GlobalTalentViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.GlobalTalentCityUnlockBc, CmdCode.GlobalTalentCityLevelUpBc, CmdCode.GlobalTalentOpera];
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [Item.POSTCARD]);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.globalTalent;
    UIHelper.bindClick(ui.btnFollow, () => ViewMgr.it.push(GlobalTalentFollowDialog));
    ui.list.onSelect = (_, city) => this.enter(city);
  }

  /**
   * The rows come from the tables and not from the proxy, so closed cities are listed too.
   */
  override draw() {
    this.ui.list.array = GlobalTalentCityRefMgr.it.getRefs();
  }

  /**
   * Without a record only a tip appears: a playerLevel of 40 gives "角色等级达到40级开启". The player's own
   * level is not compared here, the record alone decides.
   */
  private enter({ refId, playerLevel }: GlobalTalentCityRef) {
    if (GlobalTalentProxy.re.getCity(refId)) return ViewMgr.it.push(GlobalTalentCityView, refId);
    UIHelper.showTips(`角色等级达到${playerLevel}级开启`);
  }
}
