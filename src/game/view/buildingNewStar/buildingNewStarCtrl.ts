/*
 * Decides which badges of the star building are lit. Init asks for the main data; the replies and
 * item changes named in `causes` are the occasions for a new check, which reads the proxy and the
 * item counts and toggles one path per condition. The shop has a check of its own, run through the
 * shared list of shop rechecks. Views and tests name the badges by RPStarPath.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId, eShopId, eCURRENCY_INITIAL_TYPE as Item, RPPath } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { rechecks } from '@/game/view/redPoint/rechecks';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { STAMINA, TEAM } from './starRules';

const root = RPPathMgr.prePath(eOpenRefId.BuildingStar);
/**
 * A path is built from its parent, so parents come first: clothing lies under scheme, scheme under
 * drama and drama under root. The checks below toggle only the ends of this tree, not drama,
 * scheme or status themselves.
 */
const drama = RPPathMgr.p2(root, RPPath.BuildingStarNew_Drama);
const scheme = RPPathMgr.p2(drama, RPPath.BuildingStarNew_Audition_Battle);
const status = RPPathMgr.p2(root, RPPath.BuildingStarNew_Coffee_Table);

export const RPStarPath = {
  drama,
  show: RPPathMgr.p2(drama, RPPath.BuildingStarNew_Drama_Show),
  gifts: RPPathMgr.p2(drama, 'gifts'),
  scheme,
  clothing: RPPathMgr.p2(scheme, RPPath.BuildingStarNew_Audition_Battle_Clothing),
  talent: RPPathMgr.p2(scheme, RPPath.BuildingStarNew_Audition_Battle_Talent),
  pk: RPPathMgr.p2(drama, RPPath.BuildingStarNew_Audition_PK),
  rank: RPPathMgr.p2(drama, RPPath.BuildingStarNew_Rank),
  status,
  promotion: RPPathMgr.p2(status, 'promotion'),
  rewards: RPPathMgr.p2(status, RPPath.BuildingStarNew_Table),
  shop: RPPathMgr.p2(root, RPPath.BuildingStarNew_Shop),
};

class BuildingNewStarFn extends RPBaseFn {
  protected onCheck() {
    const { re } = BuildingStarNewProxy;
    const main = re.getBuildingNewStarMainVO();
    // Until the main data has come nothing is toggled, and the badges stay as they were.
    if (!this.isUse() || !main) return false;
    const { isAudition, isShow, hasGift } = re;
    const { partner, clothingRefId } = main.scheme;
    // Having exactly STAMINA is enough to play. Once isPerfect is true the badge stays off,
    // however much is left.
    const canPlay =
      isShow && re.hasScheme && !re.isPerfect && ItemUtils.getResItemNum(Item.BUILDING_STAR_TI_LI) >= STAMINA;
    this.toggle(canPlay, RPStarPath.show);
    this.toggle(hasGift, RPStarPath.gifts);
    this.toggle(isAudition && !clothingRefId.length, RPStarPath.clothing);
    // The badge asks only for places the player can fill: with a single talent, already sent, it
    // is off even if the TEAM has room for more.
    const canHelp = Math.min(TalentProxy.re.getTalentRefIds().length, TEAM);
    this.toggle(isAudition && partner.length < canHelp, RPStarPath.talent);
    this.toggle(isAudition && re.hasScheme && ItemUtils.getResItemNum(Item.AUDITION_NUM) > 0, RPStarPath.pk);
    this.toggle(main.canTakeRankReward, RPStarPath.rank);

    const { popularityLevel: level, levelRewardRefIds } = main;
    // Where there is no row for level + 1, next is undefined and the promotion badge goes out.
    const next = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level + 1);
    this.toggle(!!next && ItemUtils.getResItemNum(Item.ZI_MING) >= next.needCount, RPStarPath.promotion);
    // Compares counts, not ids, and so relies on one reward per level from 1 up. At level 3 with
    // only reward 1 taken, 1 < 3 lights the badge; with 1, 2 and 3 taken it goes out.
    this.toggle(levelRewardRefIds.length < level, RPStarPath.rewards);
    return true;
  }

  /** Something that is sold only once can be afforded. */
  checkShop() {
    if (!this.isUse()) return;
    // Without data for the shop the goods count as none, which turns the badge off.
    const goods = ShopProxy.re.getShopExchangeVO(eShopId.BuildingStarShop)?.getGoods() ?? [];
    this.toggle(
      goods.some(({ ref, isBuyable }) => ref.amount === 1 && isBuyable),
      RPStarPath.shop,
    );
  }
}

/** Badges of the star building. */
class BuildingNewStarCtrl extends RPBaseCtrl {
  protected readonly fn = new BuildingNewStarFn(this, eOpenRefId.BuildingStar);
  /**
   * ItemBc belongs here because onCheck counts BUILDING_STAR_TI_LI, AUDITION_NUM and ZI_MING. A
   * new condition in onCheck needs the command that can change it in this list.
   */
  protected readonly causes = [
    CmdCode.ItemBc,
    CmdCode.BuildingStarNewMain,
    CmdCode.BuildingStarNewSaveScheme,
    CmdCode.BuildingStarNewPK,
    CmdCode.BuildingStarNewPlay,
    CmdCode.BuildingStarNewRankReward,
    CmdCode.BuildingStarNewScoreReward,
    CmdCode.BuildingStarNewLevelUp,
    CmdCode.BuildingStarNewLevelReward,
  ];

  override init() {
    // The badges follow the reply.
    if (this.fn.isUse()) BuildingStarNewProxy.re.sendMain();
  }

  throttleShop() {
    this.fn.checkShop();
  }
}

export const buildingNewStarCtrl = new BuildingNewStarCtrl();

// No shop command is among the causes, so the shop badge depends on this entry to be checked
// again.
rechecks.shops.push(() => buildingNewStarCtrl.throttleShop());
