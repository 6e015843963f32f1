import { GlobalData } from '@/data/GlobalData';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentProxy } from './TalentProxy';

/** Whether the line-up has room for somebody who stands about. */
export function hasIdleTalents() {
  const { maxTalentNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level) ?? {};
  const { re } = TalentProxy;
  return (
    !!maxTalentNum && re.getTypeTalentInfoVOs1(true).length < maxTalentNum && re.getTypeTalentInfoVOs1(false).length > 0
  );
}
