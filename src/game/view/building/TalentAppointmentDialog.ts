/*
 * Lets the player choose a shop and a place, and offers the talents in order of their use there.
 * The selected indexes of the two lists are the state; `shop`, `place` and `talents` are derived
 * from them and the proxies at each access. A selection leads to draw(), which hands the current
 * post to the talent cells. The button instead fills the free places itself, one request after
 * another.
 */
import { CmdCode } from '@gen/net';
import { TalentAppointmentDialogUI } from '@gen/ui/building/TalentAppointmentDialogUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { talentOperate, talentSkill } from '@/game/view/talent/talentIncome';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';
import { TalentOpera } from './operations';
import { SHOP_CHANGES } from './shopChanges';

/** Stations talents in the shops. */
export class TalentAppointmentDialog extends BaseMediator<
  TalentAppointmentDialogUI,
  [buildingRefId: number, place: number]
> {
  static readonly NAME = 'TalentAppointmentDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this._atlasNames = ['shop'];
    this.toDialog();
    this.setViewComponent(new TalentAppointmentDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.TalentActiveBc, ...SHOP_CHANGES];
  }

  override onInitUI() {
    const { ui } = this;
    const shops = BuildingProxy.re.boughtShops;
    ui.listBuildingType.array = shops;
    ui.listBuildingType.renderHandler = (cell, index, row) => {
      const shop = row as (typeof shops)[number];
      // Shows the filled places against the unlocked ones, such as 2/3.
      cell.setData(shop, `${shop.stationed.length}/${shop.talentInfo.filter(({ unlock }) => unlock).length}`);
      cell.selected = index === ui.listBuildingType.selectedIndex;
    };
    ui.listBuildingType.onSelect = () => this.draw();
    // The opener must name a bought shop: another one gives -1, and `shop` would be undefined.
    ui.listBuildingType.selectedIndex = shops.findIndex(({ refId }) => refId === this.getArgs()[0]);
    ui.listCharacter.selectedIndex = this.getArgs()[1];
    ui.listCharacter.onSelect = () => this.draw();
    UIHelper.bindClick(ui.btnDefine, event => this.stationAll(event));
  }

  private get shop() {
    return BuildingProxy.re.boughtShops[this.ui.listBuildingType.selectedIndex]!;
  }

  /** The place that the player chose, or the first free one. */
  private get place() {
    const { talentInfo } = this.shop;
    const chosen = this.ui.listCharacter.selectedIndex;
    // With places 12, -1, -1 and the first chosen, that one is taken, so the search below gives 1.
    // If nothing is free the result is -1, and no frame is highlighted.
    if (talentInfo[chosen]?.unlock && talentInfo[chosen].refId < 0) return chosen;
    return talentInfo.findIndex(({ unlock, refId }) => unlock && refId < 0);
  }

  override draw() {
    const { ui, shop, place } = this;
    const post = { buildingRefId: shop.refId, index: place };
    ui.listBuildingType.array = BuildingProxy.re.boughtShops;
    // The bonus is a difference: the same shop is reckoned with its talents and with none, so 1200
    // against 900 shows +300.
    const without = BuildingUtil.getShopIncome(shop, { talents: [] });
    ui.lbBonus.text = `+${MathUtil.brief(BuildingUtil.getShopIncome(shop) - without)}/分`;
    // Handlers are set before the arrays, so that rows are drawn with this round's shop and place
    // and not with those of the last.
    ui.listCharacter.renderHandler = (cell, index) => {
      const { refId, unlock } = shop.talentInfo[index]!;
      if (refId > 0) cell.setTalent(refId);
      else cell.setEmpty(unlock, unlock ? '空闲' : '未解锁');
      cell.imgFrame.color = index === place ? '#FFE9A8' : '';
    };
    ui.listCharacter.array = shop.talentInfo;
    ui.listTalent.renderHandler = (cell, _, talent: TalentInfoVO) => cell.setTalent(talent, post);
    ui.listTalent.array = this.talents;
  }

  /** Who is here comes first, then who would help most. */
  private get talents() {
    const { refId, stationed } = this.shop;
    // The million lifts those stationed here over the others as long as the sums stay below it:
    // 300 becomes 1,000,300 and precedes an idle 5,000.
    const rank = (talent: TalentInfoVO) =>
      Number(stationed.includes(talent.talentRefId)) * 1e6 + talentOperate(talent) + talentSkill(talent, refId);
    return TalentProxy.re.talentInfoVOs.sort((a, b) => rank(b) - rank(a));
  }

  /** Fills the free places with the best who are idle. */
  private async stationAll({ target }: ClickEvent) {
    const { refId: buildingRefId, talentInfo } = this.shop;
    // Idle means stationed in no shop at all, not just absent from this one. Filtering keeps the
    // order, so the best stay in front.
    const idle = this.talents.filter(({ talentRefId }) => !BuildingProxy.re.getShopOfTalent(talentRefId));
    const free = talentInfo.flatMap(({ unlock, refId }, index) => (unlock && refId < 0 ? [index] : []));
    if (!free.length) return UIHelper.showTips(Language.p267);
    if (!idle.length) return UIHelper.showTips(Language.lb73);
    BeMgr.it.bindCode(target, CmdCode.IndustryTalentOpera);
    // The shorter list sets the number of requests: free places 1, 3, 4 and two idle talents fill
    // 1 and 3. slice() is evaluated once, before shift() shortens `idle`.
    for (const index of free.slice(0, idle.length)) {
      const { talentRefId: refId } = idle.shift()!;
      // Waits for each request before the next; if one is rejected, the remaining places stay
      // empty.
      await BuildingProxy.re.sendIndustryTalentOpera(buildingRefId, { index, refId }, TalentOpera.station);
    }
  }
}
