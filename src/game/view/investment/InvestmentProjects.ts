import type { net } from '@gen/net';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { baseOf, InvestmentInfoVO } from './InvestmentInfoVO';
import { eState } from './investmentRules';

/** The player's projects, by what has become of them. */
export abstract class InvestmentProjects extends BaseProxy {
  protected projects: InvestmentInfoVO[] = [];

  protected hold(info: readonly net.CmdInvestmentInfo[]) {
    this.projects = info.map(one => new InvestmentInfoVO(one));
  }

  protected replace(info: net.CmdInvestmentInfo) {
    const next = new InvestmentInfoVO(info);
    const known = this.projects.some(({ baseInfo }) => baseInfo.uniqueId === info.baseInfo.uniqueId);
    this.projects = known
      ? this.projects.map(one => (one.baseInfo.uniqueId === info.baseInfo.uniqueId ? next : one))
      : [...this.projects, next];
  }

  /** Who lists a product invites nobody any more, and what was sold is no longer the player's. */
  protected replaceBase(info: net.CmdInvestmentBaseInfo) {
    const project = this.getInvestmentInfoVO(info.uniqueId);
    if (project) {
      project.baseInfo = baseOf(info);
      if (info.state !== eState.endOfProject) project.endingInfo = undefined;
    }
    this.projects = this.projects.filter(({ baseInfo }) => baseInfo.state !== eState.sold);
  }

  protected setEnding(uniqueId: number, endingInfo?: net.CmdInvestmentEndingInfo | null) {
    const project = this.getInvestmentInfoVO(uniqueId);
    if (project) project.endingInfo = endingInfo ?? undefined;
  }

  getTypeInvestmentInfoVOs1(state: eState) {
    return this.projects.filter(({ baseInfo }) => baseInfo.state === state);
  }

  getInvestmentInfoVO(uniqueId: number) {
    return this.projects.find(({ baseInfo }) => baseInfo.uniqueId === uniqueId);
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
