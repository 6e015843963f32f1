/*
 * Compares a shop's current level with the next one and extends it by one step, or by as many
 * steps as the player can afford. The getters work out shop, cost and renown anew at each access,
 * and both draw and the click handlers rely on them, so label and check follow the same figures. A
 * run of several steps may ask for confirmation first, then takes the same path as a single step:
 * check, request through BuildingProxy, success dialog.
 */
import { CmdCode } from '@gen/net';
import { BuildingExtensionDialogUI } from '@gen/ui/building/BuildingExtensionDialogUI';
import { CGuideUid, ColorConsts, eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { PathUtil } from '@/data/PathUtil';
import { BuildingLevelRefMgr } from '@/data/ref/BuildingLevelRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ItemVO } from '@/game/view/item/ItemVO';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingExtensionSucDialog } from './BuildingExtensionSucDialog';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { SHOP_CHANGES } from './shopChanges';
import { extensionCost, extensionRenown } from './shopIncome';

const { DOLLAR, RENOWN } = eCURRENCY_INITIAL_TYPE;
/**
 * Whoever gives away such a share of his coins reads what is left, and is asked before, unless they are back within so
 * many minutes.
 */
const NEARLY_ALL = 0.75;
const SOON_BACK = 10;

/** Makes a shop larger. */
export class BuildingExtensionDialog extends BaseMediator<BuildingExtensionDialogUI, number> {
  static readonly NAME = 'BuildingExtensionDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new BuildingExtensionDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.ItemBc, ...SHOP_CHANGES];
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid19, () => this.ui.btnExtend);
  }

  /**
   * Do not keep the result across a request: BuildingProxy puts another object in its map when a
   * shop changes, and a kept one would still show the old level.
   */
  private get shop() {
    return BuildingProxy.re.getIndustryInfoVO(this.getArgs())!;
  }

  private get isFinished() {
    return this.shop.level >= BuildingLevelRefMgr.it.topLevel;
  }

  private get cost() {
    return new ItemVO(DOLLAR, extensionCost(this.shop.refId, this.shop.level));
  }

  /** What must be reached first. */
  private get renown() {
    // At the top level there is no further step to look up, so the need is 0.
    return new ItemVO(RENOWN, this.isFinished ? 0 : extensionRenown(this.shop.refId, this.shop.level));
  }

  override onInitUI() {
    UIHelper.bindClick(this.ui.btnExtend, event => this.extend(event));
    UIHelper.bindClick(this.ui.btnMany, event => this.extendMany(event));
  }

  override draw() {
    const { ui, shop, cost, renown } = this;
    const levels = BuildingLevelRefMgr.it;
    const now = levels.getBuildingLevelRef(shop.level)!;
    // At the top level no further row exists and the current one stands in: the area mark stays
    // hidden, both multiples are equal, and the gain is worked out for 0 steps.
    const next = levels.getBuildingLevelRef(shop.level + 1) ?? now;
    const income = BuildingUtil.getShopIncome(shop);
    const gainOf = (steps: number) =>
      `+${MathUtil.brief(BuildingUtil.getShopIncome(shop, { level: shop.level + steps }) - income)}/分`;
    ui.imgBuilding.skin = PathUtil.getBuildingIcon(BuildingUtil.getLook(shop));
    ui.lbLevel.text = `${shop.level}级`;
    ui.lbNextLevel.text = this.isFinished ? '已满级' : `${next.level}级`;
    ui.imgArea.visible = next.places > now.places;
    ui.lbIncome.text = `${MathUtil.brief(income)}/分`;
    // The table holds hundredths: 150 is shown as x1.5倍.
    ui.lbMultiple.text = `x${now.multiple / 100}倍`;
    ui.lbNextMultiple.text = `x${next.multiple / 100}倍`;
    ui.lbGain.text = gainOf(next.level - shop.level);
    ui.lbCost.text = cost.heldOfCount;
    ui.lbCost.color = cost.isEnough ? '' : ColorConsts.RED;
    ui.lbRenown.text = renown.isEnough ? '' : `声望${renown.heldOfCount}`;
    ui.btnExtend.skin = this.isFinished || !renown.isEnough ? 'btn-grey' : 'btn-yellow';
    const { steps, total, rest, isNearlyAll } = this.many;
    // A single step is what btnExtend already does, so the second button appears from two steps
    // on.
    ui.btnMany.visible = ui.lbMany.visible = steps > 1;
    ui.btnMany.label = `连扩${steps}级`;
    ui.lbMany.text = `${gainOf(steps)}，${isNearlyAll ? `只剩${MathUtil.brief(rest)}` : `要花${MathUtil.brief(total)}`}`;
  }

  /** As many steps as he can pay now, and what they cost together. */
  private get many() {
    const { refId, level } = this.shop;
    const steps = BuildingUtil.getExtensions(this.shop);
    let total = 0;
    // Each step is priced by the level it starts from: at level 5 with 3 steps, the costs for
    // levels 5, 6 and 7 are added.
    for (let i = 0; i < steps; i++) total += extensionCost(refId, level + i);
    const held = ItemUtils.getResItemNum(DOLLAR);
    // With 1000 coins held, a total of 750 just reaches the share and leaves 250, while 749 stays
    // below it.
    return { steps, total, rest: held - total, isNearlyAll: total >= held * NEARLY_ALL };
  }

  private extendMany(event: ClickEvent) {
    const { steps, total, rest, isNearlyAll } = this.many;
    const extend = () => this.extend(event, steps);
    // Both conditions must hold before he is asked. If the city earns 100 a minute, ten minutes
    // bring 1000: a total of 900 goes through at once, 1000 asks even though it equals the limit.
    if (!isNearlyAll || total < SOON_BACK * BuildingUtil.getCityIncome()) return extend();
    const [cost, left] = [total, rest].map(MathUtil.brief);
    UIHelper.showConfirmView(`连扩${steps}级要花${cost}铜钱，只剩${left}。扩建吗？`, extend);
  }

  private async extend(event: ClickEvent, times = 1) {
    if (this.isFinished) return UIHelper.showTips(Language.p275);
    // Renown stands before the coins, so a player who is short of both is told about renown and
    // shown how to get that.
    const short = [this.renown, this.cost].find(item => !item.isEnough);
    if (short) {
      UIHelper.showTips(short.itemRefId === DOLLAR ? Language.p584 : `声望${short.heldOfCount}，攒够后可继续扩建`);
      BeMgr.it.bindView('ItemInfoDialog', BeTransVO.create(event.target));
      return UIHelper.showItemGetWay(short, BuildingExtensionDialog.NAME);
    }
    // The level is taken before the request, because the reply raises it in BuildingProxy and the
    // success dialog needs the old one for its comparison.
    const { refId, level } = this.shop;
    BeMgr.it.bindCode(event.target, CmdCode.BuildingLevelUp);
    const { reward } = await BuildingProxy.re.sendBuildingLevelUp(refId, times);
    // A reward without renown counts as 0, so the success dialog still gets a number.
    const renown = reward.find(({ itemRefId }) => itemRefId === RENOWN)?.count ?? 0;
    ViewMgr.it.push(BuildingExtensionSucDialog, [refId, renown, level]);
  }
}
