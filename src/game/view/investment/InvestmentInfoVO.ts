import { net } from '@gen/net';
import { GlobalData } from '@/data/GlobalData';
import { InvestmentRefMgr } from '@/data/ref/InvestmentRefMgr';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { eState } from './investmentRules';

/** A project with the rows of the tables that belong to it. */
export class InvestmentBaseVO extends net.CmdInvestmentBaseInfo {
  get ref() {
    return InvestmentRefMgr.it.getRef(this.investmentRefId)!;
  }

  /** Each kind has one order, and one look. */
  get investmentOrderRef() {
    return { ...InvestmentRefMgr.it.getOrderRef(this.investmentOrder)!, imgIcon: this.ref.imgIcon };
  }

  get investmentRewardRef() {
    return InvestmentRefMgr.it.getRewardRef(GlobalData.player.level);
  }

  /** What this one brings besides the reward of its order. */
  get characteristicReward() {
    return ItemUtils.design2itemList(this.ref.characteristicReward);
  }
}

export const baseOf = (info: net.CmdInvestmentBaseInfo) => Object.assign(new InvestmentBaseVO(), info);

/** A project of the player: on offer, in progress, finished or on sale. */
export class InvestmentInfoVO {
  baseInfo = new InvestmentBaseVO();
  injectionInfo?: net.CmdInvestmentInjectionInfo;
  endingInfo?: net.CmdInvestmentEndingInfo;
  isReciveReward = false;

  constructor({ baseInfo, injectionInfo, endingInfo, isReciveReward }: net.CmdInvestmentInfo) {
    this.baseInfo = baseOf(baseInfo);
    this.injectionInfo = injectionInfo ?? undefined;
    this.endingInfo = endingInfo ?? undefined;
    this.isReciveReward = isReciveReward;
  }

  get progress() {
    return this.injectionInfo?.injectionProcess.count ?? 0;
  }

  get hasReward() {
    return this.baseInfo.state === eState.listing && !this.isReciveReward;
  }

  /** For so long an invitation of that player still stands; 0 or less when there is none. */
  invitedFor(playerId: number) {
    const entry = this.endingInfo?.Infos.find(one => one.playerId === playerId);
    return entry ? entry.nextSendToPlayerTime - TimerUtils.serverTime : 0;
  }
}

export class InvestmentHistoryInfoVO extends net.CmdInvestmentHistoryInfo {}
export class InvestmentInvitedVO extends net.CmdInvestmentWorldInfo {}
export class InvestmentQuickConfigVO extends net.CmdInvestmentQuickConfigVO {}
export class InvestmentQuickResultVO extends net.CmdInvestmentQuickResultVO {}
