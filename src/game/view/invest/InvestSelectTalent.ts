/*
 * Lets the player pick the partners of one team. `chosen` holds the selection until `confirm`
 * sends it; taps and `chooseBest` change it and then call `draw`, which refreshes both the chosen
 * places and the full list. Partners on duty can't be added, and one from another team needs a
 * confirmation first.
 */
import { CmdCode, type net } from '@gen/net';
import { InvestSelectTalentUI } from '@gen/ui/invest/InvestSelectTalentUI';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { TalentInfoVO } from '@/game/view/talent/TalentInfoVO';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { dutyOf } from '@/game/view/talent/talentDuty';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { InvestProxy } from './InvestProxy';
import { InvestUtils } from './InvestUtils';
import { TEAM_SIZE } from './investRules';

/** Puts a team together. */
export class InvestSelectTalent extends BaseMediator<InvestSelectTalentUI, net.ICmdInvestTeam> {
  static readonly NAME = 'InvestSelectTalent';

  private chosen: number[] = [];

  init() {
    this.toDialog();
    this.setViewComponent(new InvestSelectTalentUI());
  }

  private get teamId() {
    return this.getArgs().id!;
  }

  override onInitUI() {
    const { ui } = this;
    // Later changes assign a new array instead of altering this one, so the list that `getTeam`
    // gave stays as it was if the player cancels.
    this.chosen = InvestProxy.re.getTeam(this.teamId);
    this.setTitle(InvestUtils.teamName(this.teamId));
    ui.lbTip.text = StringUtil.format(Language.m143, TEAM_SIZE);
    ui.list.renderHandler = (cell, _, talent: TalentInfoVO) => {
      const { talentRefId } = talent;
      const isChosen = this.chosen.includes(talentRefId);
      cell.show(talent, isChosen, !dutyOf(talentRefId), this.stateOf(talentRefId));
      cell.onClick(() => this.tap(talent));
    };
    ui.btnBest.onClick(() => this.chooseBest());
    ui.btnOk.onClick(event => this.confirm(event));
    // Free partners rank 0 and busy ones 1, so a free one of power 300 stands before a busy one of
    // 900. `chooseBest` relies on this order when it takes the first ones.
    const rank = ({ talentRefId }: TalentInfoVO) => Number(!!dutyOf(talentRefId));
    ui.list.array = TalentProxy.re.talentInfoVOs.sort((a, b) => rank(a) - rank(b) || b.power - a.power);
    // Has to follow the filling of the list, from which `chooseBest` picks.
    if (!this.chosen.length) this.chooseBest();
  }

  override draw() {
    // Empty places become 0: with a size of 3 and two chosen, the list gets both ids and a 0.
    this.ui.listChosen.array = Array.from({ length: TEAM_SIZE }, (_, i) => this.chosen[i] ?? 0);
    this.ui.list.refresh();
  }

  /** The other team in which somebody is. */
  private otherTeam(talentRefId: number) {
    const team = InvestProxy.re.teamOfTalent(talentRefId);
    // The team being edited counts as 0, so its own members are treated as free.
    return team === this.teamId ? 0 : team;
  }

  private stateOf(talentRefId: number) {
    const team = this.otherTeam(talentRefId);
    return (
      dutyOf(talentRefId) ?? (team ? InvestUtils.teamName(team) : `可出战${InvestProxy.re.fightsLeft(talentRefId)}次`)
    );
  }

  private tap({ talentRefId, ref }: TalentInfoVO) {
    // Comes before the check of duty, so a chosen partner can be taken out even if he is busy.
    if (this.chosen.includes(talentRefId)) {
      this.chosen = this.chosen.filter(id => id !== talentRefId);
      return this.draw();
    }
    const duty = dutyOf(talentRefId);
    // Compares the very text that `dutyOf` returns; both have to change together.
    if (duty) return UIHelper.showTips(duty === '投资中' ? Language.m138 : `${ref.name}${duty}`);
    if (this.chosen.length >= TEAM_SIZE) return UIHelper.showTips(Language.m137);
    // Kept as a function because for a member of another team it runs from the confirmation, not
    // at once.
    const choose = () => {
      this.chosen = [...this.chosen, talentRefId];
      this.draw();
    };
    const team = this.otherTeam(talentRefId);
    if (!team) return choose();
    UIHelper.showConfirmView(StringUtil.format(Language.m139, ref.name, InvestUtils.getTeamIndex(team)), choose);
  }

  /** The strongest who are in no other team. */
  private chooseBest() {
    const free = this.ui.list.array.filter(
      ({ talentRefId }: TalentInfoVO) => !dutyOf(talentRefId) && !this.otherTeam(talentRefId),
    );
    // With too few free partners the selection stays short, and `confirm` turns it down.
    this.chosen = free.slice(0, TEAM_SIZE).map(({ talentRefId }: TalentInfoVO) => talentRefId);
    this.draw();
  }

  private async confirm({ target }: ClickEvent) {
    if (!this.chosen.length) return UIHelper.showTips(Language.m187);
    if (this.chosen.length < TEAM_SIZE) return UIHelper.showTips(StringUtil.format(Language.m143, TEAM_SIZE));
    BeMgr.it.bindCode(target, CmdCode.InvestSetTeam);
    // If the request is rejected, the closing below isn't reached and the selection stays open.
    await InvestProxy.re.sendInvestSetTeam(this.teamId, this.chosen);
    this.onBtnClose();
  }
}
