import type { net } from '@gen/net';
import { InvestCityRefMgr, InvestPointRefMgr } from '@/data/ref/InvestRefMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { harvestOf, progressOf } from './investRules';

/** The point at which one of the player's teams works, or has worked until it is unloaded. */
export class InvestPointInfoVO {
  constructor(readonly stay: net.CmdInvestStay) {}

  getPointRef() {
    return InvestPointRefMgr.it.getRef(this.stay.pointId)!;
  }

  getCityRef() {
    return InvestCityRefMgr.it.getRef(this.getCityId())!;
  }

  getCityId() {
    return this.getPointRef().cityId;
  }

  outputEndTime() {
    return this.stay.outputEndTime;
  }

  /** A team that was called or driven away is back, whatever the phone's clock says. */
  get isWorking() {
    const { outputEndTime, plannedEndTime } = this.stay;
    return outputEndTime === plannedEndTime && outputEndTime > TimerUtils.serverTime;
  }

  get fullName() {
    return this.getCityRef().name + this.getPointRef().name;
  }

  /** What it has brought by now. */
  get harvest() {
    return harvestOf(this.stay, TimerUtils.serverTime);
  }

  get progress() {
    return progressOf(this.stay, TimerUtils.serverTime).part;
  }
}
