/*
 * Lets the player pick a team and a number of hours for one point, and shows the terms that
 * offerFor gives. The owner calls setData first and reads teamId, hours and coins when the player
 * confirms. A change of hours redraws only the terms, a tap on another team only the list, as the
 * terms don't depend on who goes.
 */
import type { net } from '@gen/net';
import { InvestMyTeamListUI } from '@gen/ui/invest/InvestMyTeamListUI';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemVO } from '@/game/view/item/ItemVO';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { InvestProxy } from './InvestProxy';
import { InvestSelectTalent } from './InvestSelectTalent';
import { InvestUtils } from './InvestUtils';
import { hoursLeft, offerFor } from './investOffer';
import { isShort } from './investReady';
import { longestStay } from './investRules';

/** Chooses who goes to a point, and for how long; tells what it brings. */
export class InvestMyTeamList extends InvestMyTeamListUI {
  /**
   * 0 until the first setData. drawTerms does nothing until then, since the picker can report a
   * change before there is a point.
   */
  private pointId = 0;
  /**
   * Slots count from 1, which leaves 0 free to mean nobody.
   */
  private chosen = 0;
  /** Why a team can't be sent; nothing for who can. */
  private reasonOf: (team: net.ICmdInvestTeam) => string = () => '';
  onChange?: () => void;

  constructor() {
    super();
    this.picker.onChange = () => this.drawTerms();
    this.listTeam.renderHandler = (cell, _, team) => {
      cell.setData(team, team.id === this.chosen, this.reasonOf(team));
      cell.onClick(() => this.tap(team));
    };
  }

  /** 0 while nobody is chosen. */
  get teamId() {
    return this.chosen;
  }

  get hours() {
    return this.picker.count;
  }

  get coins() {
    return offerFor(this.pointId, this.hours).coins;
  }

  /** The first one that can go is chosen, if nobody is yet. */
  setData(pointId: number, reasonOf: (team: net.ICmdInvestTeam) => string) {
    // Has to be read before the assignment below, which sets pointId.
    const isFirst = !this.pointId;
    Object.assign(this, { pointId, reasonOf });
    const teams = InvestProxy.re.teamSlots;
    const canGo = (team?: net.ICmdInvestTeam) => !!team?.talents?.length && !reasonOf(team);
    // A choice that can still go survives a redraw. Otherwise the first fitting team takes its
    // place: with slot 1 empty and slots 2 and 3 able to go, that is 2; with none able, it is 0.
    if (!canGo(teams.find(({ id }) => id === this.chosen))) this.chosen = teams.find(canGo)?.id ?? 0;
    // The shorter of two limits, the second rounded up: with a longest stay of 8 and 2.3 hours
    // left, the picker goes up to 3.
    const most = Math.min(longestStay(InvestProxy.re.supplies.donated), Math.ceil(hoursLeft()));
    // The first call starts at the most; later ones hand back the hours already picked.
    this.picker.setRange(most, isFirst ? most : this.hours);
    this.listTeam.array = teams;
    this.drawTerms();
    this.onChange?.();
  }

  private tap(team: net.ICmdInvestTeam) {
    // Asked before the reason, so that a tap on a short team opens the choice of talents and not
    // just a tip.
    if (isShort(team)) return ViewMgr.it.push(InvestSelectTalent, team);
    const reason = this.reasonOf(team);
    if (reason) return UIHelper.showTips(InvestUtils.teamName(team.id!) + reason);
    this.chosen = team.id!;
    this.listTeam.refresh();
    this.onChange?.();
  }

  private drawTerms() {
    if (!this.pointId) return;
    const { cost, output, goods, score, coins } = offerFor(this.pointId, this.hours);
    const item = new ItemVO(InvestCityRefMgr.it.getRef(InvestPointRefMgr.it.getRef(this.pointId)!.cityId)!.goods);
    const { makeMoneySpeed, bestMoneySpeed } = GlobalData.player;
    // Output is priced at the present speed, cost at the best one, so the result can be below
    // zero. Output 7200 and cost 3600 at speeds of 100 and 120 make 720000 - 432000 = 288000.
    this.lbProfit.text = MathUtil.brief(output * makeMoneySpeed - cost * bestMoneySpeed);
    this.imgGoods.skin = item.getItemIcon();
    this.lbGoodsName.text = item.itemName;
    this.lbGoods.text = `${goods}`;
    this.lbScore.text = `${Math.round(score)}`;
    this.lbCoins.text = MathUtil.brief(coins);
  }
}
