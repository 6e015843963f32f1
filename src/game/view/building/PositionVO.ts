import { TalentProxy } from '../talent/TalentProxy';

/** A talent who was chosen for a task. */
export class PositionVO {
  constructor(readonly refId: number) {}

  get talentInfoVO() {
    return TalentProxy.re.getTalentInfoVO(this.refId);
  }
}
