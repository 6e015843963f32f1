/*
 * Finds the one resting talent who would improve the line-up and puts a badge on him. `substitute`
 * makes the choice from power, player level and progress in the main line; `LineUpFn` turns it
 * into toggles, and `LineUpCtrl` names the events that can change it.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { isIntroduced } from './debut';
import { TalentProxy } from './TalentProxy';
import { RPTalentPath } from './talentCtrlFn';

/** The strongest of those who rest, if the line-up has a place for him or he is stronger than its weakest. */
export function substitute() {
  const { re } = TalentProxy;
  const lineUp = re.getTypeTalentInfoVOs1(true);
  const { level } = GlobalData.player;
  const { maxTalentNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(level)!;
  // Only those already introduced at this level and stage are candidates.
  const [best] = re
    .getTypeTalentInfoVOs1(false)
    .filter(({ talentRefId }) => isIntroduced(talentRefId, level, group => MainlineProxy.re.knows(group)))
    .sort((a, b) => b.power - a.power);
  // A free place is enough, whatever his power. Otherwise he must beat somebody: against 500 and
  // 300, a power of 350 will do and 300 will not.
  return lineUp.length < maxTalentNum || lineUp.some(({ power }) => power < (best?.power ?? 0)) ? best : undefined;
}

class LineUpFn extends RPBaseFn {
  protected onCheck() {
    if (!this.isUse()) return false;
    const chosen = substitute();
    // Everybody is toggled, so that the badge goes off for whoever was chosen before.
    for (const talent of TalentProxy.re.talentInfoVOs)
      this.toggle(talent === chosen, RPTalentPath.lineUp(talent.talentRefId));
    return true;
  }
}

/** The badge of whoever should fight instead of somebody else. */
class LineUpCtrl extends RPBaseCtrl {
  protected readonly fn = new LineUpFn(this, eOpenRefId.talentFormation);
  protected readonly causes = [CmdCode.LevelUpBc, CmdCode.MainGetCurrentStage, NotifyName.FIGHT_ATTR_CHANGE];
}

export const lineUpCtrl = new LineUpCtrl();
