/*
 * Runs the window of one shop: its income, the talents at their places, its workers and the ways
 * to other dialogs. The arguments name the shop and a part to open at once. onInitUI wires the
 * controls and ends in enter, which prepares the scene and the rolling income; draw writes what
 * can change and also runs after a recruit. Worker limit, batch size and price come from getters
 * that read the present state, with workers on their way counted in, so quick taps build on each
 * other.
 */
import { CmdCode } from '@gen/net';
import { IndustryMainUI } from '@gen/ui/industry/IndustryMainUI';
import { CGuideUid, ColorConsts, eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { BuildingExtensionDialog } from '@/game/view/building/BuildingExtensionDialog';
import { BuildingProfitDetailsDialog } from '@/game/view/building/BuildingProfitDetailsDialog';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { BuildingUtil } from '@/game/view/building/BuildingUtil';
import { hire, workersSoon } from '@/game/view/building/hire';
import { HIRED_AT_ONCE } from '@/game/view/building/operations';
import { SHOP_CHANGES } from '@/game/view/building/shopChanges';
import { workerCost } from '@/game/view/building/shopIncome';
import { TalentAppointmentDialog } from '@/game/view/building/TalentAppointmentDialog';
import { cityBadge } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { leadTo } from '@/game/view/common/leadTo';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import type { ItemTalentBox } from '@/game/view/talent/item/ItemTalentBox';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { IndustryGiveFlower } from './IndustryGiveFlower';
import { IndustryPart } from './IndustryPart';
import { IndustryRankDialog } from './IndustryRankDialog';
import { IndustryUnlockTips } from './IndustryUnlockTips';
import { RPIndustryPath } from './industryCtrl';
import { IndustryDecorateScript } from './script/IndustryDecorateScript';
import { IndustrySceneScript } from './script/IndustrySceneScript';

const { DIAMONDS, DOLLAR, GOLD } = eCURRENCY_INITIAL_TYPE;

/** A shop from inside: its people, what it earns, and how it grows. */
export class IndustryMain extends BaseMediator<IndustryMainUI, [buildingRefId: number, part: string]> {
  static readonly NAME = 'IndustryMain';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this._atlasNames = ['folk', 'industry'];
    this.setViewComponent(new IndustryMainUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid3, () => this.ui.btnRecruit);
    this.setGuideUI(CGuideUid.uid4, () => this.ui.btnClose);
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, ...SHOP_CHANGES, CmdCode.LuckyCatBell, CmdCode.LuckyCatUnlockBc];
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [DIAMONDS, DOLLAR, GOLD]);
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.income;
    bindView(ui.btnRank, IndustryRankDialog, () => this.shop.refId);
    bindView(ui.btnFlower, IndustryGiveFlower);
    bindView(ui.btnDetails, BuildingProfitDetailsDialog, () => this.shop.refId);
    bindView(ui.btnExtend, BuildingExtensionDialog, () => this.shop.refId);
    leadTo(ui.btnVehicle, eGetWayType.VEHICLE_GARAGE);
    UIHelper.bindClick(ui.btnCelebrate, event =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.MARKETING_VIEW, event),
    );
    UIHelper.bindClick(ui.btnDecorate, () => this.decorate());
    UIHelper.bindClick(ui.btnRecruit, event => this.recruit(event));
    // Only sends the choice; draw takes the box's state from the player data, which also decides
    // how many a tap hires.
    ui.cbTen.onChange = ten => BuildingProxy.re.sendWorkerTenCount(ten);
    ui.listTalent.renderHandler = (cell, index) => this.drawPlace(cell, index);
    // Comes last, since the part in the arguments may open a dialog or the decoration at once, and
    // the controls should be wired by then.
    this.enter();
  }

  private get shop() {
    // Looked up on each read and asserted to exist, so the window may only be opened for a shop
    // BuildingProxy knows.
    return BuildingProxy.re.getIndustryInfoVO(this.getArgs()[0])!;
  }

  private enter() {
    const { ui, shop } = this;
    const [, part] = this.getArgs();
    RPMgr.setNode(ui.btnExtend, RPIndustryPath.extension(shop.refId));
    RPMgr.setNode(ui.boxChat, cityBadge(eOpenRefId.chat));
    ui.lbIncome.getComponent(NumberRollScript)!.format = value => `${MathUtil.brief(value)}/分`;
    // Set directly on entry, so that the rollTo in draw starts from the present income. The format
    // is given before the number it applies to.
    ui.lbIncome.getComponent(NumberRollScript)!.shown = BuildingUtil.getShopIncome(shop);
    ui.boxScene.getComponent(IndustrySceneScript)!.flush(shop.refId);
    if (part === IndustryPart.extension) ViewMgr.it.push(BuildingExtensionDialog, shop.refId);
    // The second value is the index of the place, so this opens on the first one.
    if (part === IndustryPart.appointment) ViewMgr.it.push(TalentAppointmentDialog, [shop.refId, 0]);
    if (part === IndustryPart.decorate) this.decorate();
  }

  override draw() {
    const { ui, shop } = this;
    const { talentInfo, stationed } = shop;
    // Counts the workers on their way too, so bar, price and full state move with the tap.
    const workers = workersSoon(shop);
    this.setTitle(`${shop.ref.name} ${shop.level}级`);
    ui.lbIncome.getComponent(NumberRollScript)!.rollTo(BuildingUtil.getShopIncome(shop));
    ui.lbPlaces.text = `${stationed.length}/${talentInfo.length}`;
    ui.listTalent.array = talentInfo;
    // 45 workers of 60 give 0.75 for the bar and "45/60" for its label.
    ui.barWorkers.value = workers / this.mostWorkers;
    ui.barWorkers.label = `${workers}/${this.mostWorkers}`;
    ui.cbTen.selected = GlobalData.player.buildingTenCount;
    // The price of the next batch alone, starting from the workers expected. What the player must
    // have in hand is this.cost, which covers those on their way as well.
    ui.lbWorkerCost.text = MathUtil.brief(workerCost(shop.refId, workers, this.hired));
    showLock(ui.btnCelebrate, eOpenRefId.marketing, 'btn-blue');
    const isFull = workers >= this.mostWorkers;
    const skin = isFull ? 'btn-grey' : 'btn-green';
    ui.btnRecruit.skin = skin;
    ui.lbRecruit.style = ui.lbWorkerCost.style = `btnSmall ${skin}`;
    // Red appears only when there is room but too little money; otherwise the colour is set back
    // to an empty string, so an earlier red does not stay.
    ui.lbWorkerCost.color = isFull || this.cost.isEnough ? '' : ColorConsts.RED;
  }

  private get mostWorkers() {
    // The limit follows the player's level, not the shop's.
    return PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!.maxWorkerNum;
  }

  /** How many one tap hires: ten if the player wants so, fewer when there is no more room. */
  private get hired() {
    const wanted = GlobalData.player.buildingTenCount ? HIRED_AT_ONCE : 1;
    // Cut to the room left, but at least 1: with room for 3 a batch of ten becomes 3, and in a
    // full shop 0 becomes 1, so there is still a price to show. For that reason recruit has to
    // test for a full shop itself.
    return Math.max(Math.min(wanted, this.mostWorkers - workersSoon(this.shop)), 1);
  }

  /** Also of those who are on their way and not paid yet. */
  private get cost() {
    const { shop, hired } = this;
    const { refId, workerNum } = shop;
    // Starts at the shop's own number and adds those on their way: with 40 there, 43 expected and
    // 10 wanted, it prices 13 workers from 40 on.
    return new ItemVO(DOLLAR, workerCost(refId, workerNum, workersSoon(shop) - workerNum + hired));
  }

  private recruit({ target }: ClickEvent) {
    const { shop, hired } = this;
    // Tested before the money, so a full shop gives its own tip whatever the player can pay.
    if (workersSoon(shop) >= this.mostWorkers) return UIHelper.showTips(Language.p272);
    if (!ItemUtils.checkAndShowConsumeEnough([this.cost])) return;
    BeMgr.it.bindCode(target, CmdCode.IndustryRecruitment);
    // Uses the batch size read at the top, since the getter may give less once these workers count
    // as expected. The draw that follows shows them without waiting for a notification.
    hire(shop, hired);
    this.draw();
  }

  private drawPlace(cell: ItemTalentBox, index: number) {
    const { refId: shopId, talentInfo } = this.shop;
    const { refId, unlock } = talentInfo[index]!;
    // Places count from one, the array from zero: index 2 asks for the level of place 3.
    const level = BuildingLevelRefMgr.it.getLevelOfPlace(index + 1);
    if (refId > 0) cell.setTalent(refId);
    else cell.setEmpty(unlock, unlock ? '可进驻' : `${level}级解锁`);
    // Only an open place whose id is below 0 carries the badge. The other branch takes it off, as
    // the same cell may be drawn again after a talent has moved in.
    if (unlock && refId < 0) RPMgr.setNode(cell, RPIndustryPath.appointment(shopId));
    else RPMgr.setIcon(false, cell);
    // The handler keeps the values of this drawing, so it is bound anew each time; otherwise a
    // place unlocked since would still open the unlock tips.
    UIHelper.bindClick(cell, ({ target }) => {
      // Names the window that the lines below push, so both choices must hang on the same
      // condition.
      BeMgr.it.bindView((unlock ? TalentAppointmentDialog : IndustryUnlockTips).NAME, BeTransVO.create(target));
      if (unlock) ViewMgr.it.push(TalentAppointmentDialog, [shopId, index]);
      else ViewMgr.it.push(IndustryUnlockTips, [shopId, level]);
    });
  }

  private decorate() {
    // Reached from the button and from enter alike; the script gets the id of the shop and nothing
    // else.
    this.ui.boxDecorate.getComponent(IndustryDecorateScript)!.flush(this.shop.refId);
  }
}
