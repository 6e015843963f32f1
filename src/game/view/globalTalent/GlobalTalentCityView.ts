/*
 * Shows one city, whose refId is the view's argument. onInitUI() sets what stays: name, picture, a
 * soulmate who lives here, and the buttons. draw() reads level and exp from the proxy again and
 * lists the city's talents from the ref table. A walk goes through the proxy, which stores the
 * city that comes back with the reply.
 */
import { CmdCode } from '@gen/net';
import { GlobalTalentCityViewUI } from '@gen/ui/globalTalent/GlobalTalentCityViewUI';
import { eOpenRefId, eSystemType, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GlobalTalentCityRefMgr, GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { showReward } from '@/game/view/item/showReward';
import { headOf } from '@/game/view/soulmate/item/SoulmateRowItem';
import { SoulmatePlayerMainDialog } from '@/game/view/soulmate/SoulmatePlayerMainDialog';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { GlobalTalentFollowDialog } from './GlobalTalentFollowDialog';
import { GlobalTalentProxy } from './GlobalTalentProxy';
import { cityExp } from './globalTalentRules';
import { hasPostcard } from './visit';

/** One city: who lives there, and a walk through its streets. */
export class GlobalTalentCityView extends BaseMediator<GlobalTalentCityViewUI, number> {
  static readonly NAME = 'GlobalTalentCityView';
  static readonly fnId = eOpenRefId.globalTalent;

  init() {
    this.setViewComponent(new GlobalTalentCityViewUI());
  }

  /**
   * Visits and walks are both here, since the reply to either can bring the city back with new
   * exp; a rise in level comes by broadcast.
   */
  override listNotificationInterests() {
    return [
      CmdCode.GlobalTalentList,
      CmdCode.GlobalTalentGift,
      CmdCode.GlobalTalentBuyGiftStrength,
      CmdCode.GlobalTalentLevelReward,
      CmdCode.GlobalTalentOpera,
      CmdCode.GlobalTalentCityLevelUpBc,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    const { name, desc } = GlobalTalentCityRefMgr.it.getCityRefById(this.getArgs())!;
    this.setTitle(name);
    showCurrencies(ui, [Item.POSTCARD]);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.globalTalent;
    ui.imgCity.skin = `ui/globalTalent/city/${this.getArgs()}.png`;
    ui.lbDesc.text = desc;
    this.showSoulmate();
    UIHelper.bindClick(ui.btnWalk, event => this.walk(event));
    UIHelper.bindClick(ui.btnFollow, () => ViewMgr.it.push(GlobalTalentFollowDialog));
  }

  /** Who is at home here and the player's soulmate receives him, too. */
  private showSoulmate() {
    const { boxSoulmate, imgSoulmate, lbSoulmate } = this.ui;
    // A soulmate counts only with info, and the first whose city matches is taken; if there is
    // none, the box is hidden.
    const one = SoulmateProxy.re.getSoulmateInfos().find(({ ref, info }) => info && ref.city === this.getArgs());
    boxSoulmate.visible = !!one;
    if (!one) return;
    const { refId, name } = one.ref;
    imgSoulmate.skin = headOf(refId);
    lbSoulmate.text = name;
    bindView(boxSoulmate, SoulmatePlayerMainDialog, () => refId);
  }

  override draw() {
    const { lbLevel, barExp, list } = this.ui;
    // The city must be open to the player, since getCity() gives nothing for a closed one.
    const { level, exp } = GlobalTalentProxy.re.getCity(this.getArgs())!;
    // No exp needed means the top level: the bar is full then, and nothing is divided by 0. With
    // 30 of 120 the bar stands at 0.25.
    const needed = cityExp(level);
    lbLevel.text = `繁华${level}级`;
    barExp.value = needed ? exp / needed : 1;
    barExp.label = needed ? `${exp}/${needed}` : '已满级';
    list.array = GlobalTalentRefMgr.it.getGlobalTalentRefByCity(this.getArgs());
  }

  private async walk(event: ClickEvent) {
    // Without a postcard the walk ends here, before the button is bound or anything is sent.
    if (!hasPostcard(event)) return;
    BeMgr.it.bindCode(event.target, CmdCode.GlobalTalentOpera);
    showReward((await GlobalTalentProxy.re.sendOpera(this.getArgs())).reward);
  }
}
