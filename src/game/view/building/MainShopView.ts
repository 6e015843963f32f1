import { CmdCode } from '@gen/net';
import { MainShopViewUI } from '@gen/ui/building/MainShopViewUI';
import { CGuideUid, eGetWayType, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { GetAwayRefMgr } from '@/data/ref/GetAwayRefMgr';
import { playingText } from '@/game/view/buildingNewStar/seasonText';
import { streetBadge } from '@/game/view/common/badgePath';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { whenSeen } from '@/game/view/common/whenSeen';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { ShopPromoteDialog } from '@/game/view/shop/ShopPromoteDialog';
import { SpokesmanProxy } from '@/game/view/spokesman/SpokesmanProxy';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { HOUSE_PLACES, type HouseName, STREET_HEIGHT } from './streetPlaces';

/** Which feature lives in which house. It stands there as soon as the feature has registered its jump. */
const TENANTS = [
  ['boxTalentShop', 'talentShop', eGetWayType.TalentRecruit],
  ['boxTalkHall', 'talkHall', eGetWayType.PLAYER_INFO_VIEW],
  ['boxGuild', 'guild', eGetWayType.SHANG_HUI],
  ['boxClothesShop', 'clothesShop', eGetWayType.Fu_Zhuan_Dian],
  ['boxBargain', 'bargain', eGetWayType.Bargain],
  ['boxArena', 'arena', eGetWayType.arena],
  ['boxFamous', 'famous', eGetWayType.BigFour2],
  ['boxGlobalTalent', 'globalTalent', eGetWayType.Global_Talent],
  ['boxWishTree', 'wishTree', eGetWayType.DIAMOND_WISH],
  ['boxPetHome', 'petHome', eGetWayType.PetBag],
  ['boxPetCall', 'petCall', eGetWayType.PET_LOTTERY],
  ['boxClothesShow', 'clothesShow', eGetWayType.FASHION_SHOW],
  ['boxVehicle', 'vehicle', eGetWayType.VEHICLE_GARAGE],
  ['boxInvestment', 'investment', eGetWayType.investor],
  ['boxBanquet', 'banquet', eGetWayType.BuildingStar],
  ['boxSpokesman', 'spokesman', eGetWayType.spokesman],
  ['boxStall', 'stallRow', eGetWayType.STALL],
  ['boxBlessLottery', 'blessLottery', undefined],
  ['boxTemple', 'temple', eGetWayType.Temple],
  ['boxBuy', 'buy', eGetWayType.SUPER_FACTORY_Production],
  ['boxSilkWay', 'silkWay', eGetWayType.SilkRoad],
] as const satisfies [string, HouseName, eGetWayType | undefined][];

/** What is seen of the street beyond its last house. */
const BEYOND = 560;

const fnOf = (way: eGetWayType) => GetAwayRefMgr.it.getGetAwayRefById(way)!.jumpClass;
const isLet = (way?: eGetWayType): way is eGetWayType => !!way && GetWayMgr.it.has(way);

/** The shopping street: a house for every great feature, in the order in which they open. */
export class MainShopView extends BaseSubMediator<MainShopViewUI> {
  static readonly NAME = 'MainShopView';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.setViewComponent(new MainShopViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid102, () => this.ui.boxArena);
  }

  override listNotificationInterests() {
    return [
      CmdCode.FuncOpenBc,
      CmdCode.ShopInfo,
      CmdCode.ShopPurchaseItem,
      CmdCode.ShopRefresh,
      CmdCode.BuildingStarNewMain,
      CmdCode.SpokesmanInfo,
      CmdCode.SpokesmanWorship,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    this.build();
    bindView(ui.boxSalesman, ShopPromoteDialog);
    ui.imgTipInvestment.visible = false;
    ui.panel.scrollPosition = STREET_HEIGHT;
    whenSeen(this, isSeen => {
      ui.panel.isWatched = isSeen;
    });
  }

  private build() {
    const { ui } = this;
    for (const [name, house, way] of TENANTS) {
      const { x, y, size } = HOUSE_PLACES[house];
      const box = Object.assign(ui[name], { size, picture: `ui/street/${isLet(way) ? house : 'plot'}.png` });
      box.stand(x, y);
      if (!isLet(way)) continue;
      box.lead(fnOf(way), streetBadge(fnOf(way)), event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(way, event));
    }
    const last = Math.min(...TENANTS.map(([, house, way]) => (isLet(way) ? HOUSE_PLACES[house].y : STREET_HEIGHT)));
    ui.boxStreet.y = Math.min(BEYOND - last, 0);
    ui.panel.furnish(
      ui.boxStreet,
      TENANTS.map(([name]) => ui[name]),
    );
  }

  override draw() {
    const { ui } = this;
    for (const [name] of TENANTS) ui[name].draw();
    this.drawSpokesman();
    ui.viewTheatre.setData();
    ui.lblBuildingStarTime.text = playingText();
    ui.boxSalesman.visible = !!ShopPromoteDialog.bargain;
  }

  private drawSpokesman() {
    const { ui } = this;
    const { current, worshipped } = SpokesmanProxy.re.infoVO;
    ui.roleBox.visible = !!current;
    if (current) DressHelper.putModelWithClothes(ui.roleBox, current.clothingRefId);
    ui.lbDyrName.text = current?.nickname ?? '虚位以待';
    ui.lbDyrState.visible = !!current && !worshipped && OpenMgr.it.checkOpenId(eOpenRefId.spokesman);
    ui.lbDyrState.text = Language.zz81;
  }
}
