import type { net } from '@gen/net';
import { baseOf, InvestmentInfoVO } from './InvestmentInfoVO';
import { eState } from './investmentRules';

/** The player's projects, by what has become of them. */
export class InvestmentProjects {
  private all: InvestmentInfoVO[] = [];

  hold(info: readonly net.CmdInvestmentInfo[]) {
    this.all = info.map(one => new InvestmentInfoVO(one));
  }

  /** Others take the place of those on offer. */
  offer(info: readonly net.CmdInvestmentInfo[]) {
    const kept = this.all.filter(({ baseInfo }) => baseInfo.state !== eState.notAccepted);
    this.all = [...kept, ...info.map(one => new InvestmentInfoVO(one))];
  }

  replace(info: net.CmdInvestmentInfo) {
    const next = new InvestmentInfoVO(info);
    const known = this.all.some(({ baseInfo }) => baseInfo.uniqueId === info.baseInfo.uniqueId);
    this.all = known
      ? this.all.map(one => (one.baseInfo.uniqueId === info.baseInfo.uniqueId ? next : one))
      : [...this.all, next];
  }

  /** Who lists a product invites nobody any more, and what was sold is no longer the player's. */
  replaceBase(info: net.CmdInvestmentBaseInfo) {
    const project = this.getInvestmentInfoVO(info.uniqueId);
    if (project) {
      project.baseInfo = baseOf(info);
      if (info.state !== eState.endOfProject) project.endingInfo = undefined;
    }
    this.all = this.all.filter(({ baseInfo }) => baseInfo.state !== eState.sold);
  }

  setEnding(uniqueId: number, endingInfo?: net.CmdInvestmentEndingInfo | null) {
    const project = this.getInvestmentInfoVO(uniqueId);
    if (project) project.endingInfo = endingInfo ?? undefined;
  }

  getTypeInvestmentInfoVOs1(state: eState) {
    return this.all.filter(({ baseInfo }) => baseInfo.state === state);
  }

  getInvestmentInfoVO(uniqueId: number) {
    return this.all.find(({ baseInfo }) => baseInfo.uniqueId === uniqueId);
  }

  /** Whether there is one of that order, or a better one. */
  isInvestmentInfoVO(state: eState, order: number) {
    return this.getTypeInvestmentInfoVOs1(state).some(({ baseInfo }) => baseInfo.investmentOrder >= order);
  }

  /** What is on sale, then what is finished. */
  get products() {
    return [...this.getTypeInvestmentInfoVOs1(eState.listing), ...this.getTypeInvestmentInfoVOs1(eState.endOfProject)];
  }

  get current() {
    return this.getTypeInvestmentInfoVOs1(eState.developing)[0];
  }
}
