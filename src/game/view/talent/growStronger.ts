import { eGetWayType } from '@/data/constants';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import type { Button } from '@/qj/engine';
import { substitute } from './lineUpCtrl';

/**
 * Where a team gets stronger: with somebody better who has not fought with the others, or among all partners. The button
 * says so.
 */
export function growStronger(button: Button, fought: readonly { talentRefId: number }[] = []) {
  const better = substitute();
  if (!better || fought.some(({ talentRefId }) => talentRefId === better.talentRefId))
    return () => GetWayMgr.it.pushMediatorOfId(eGetWayType.TALENT);
  button.label = '换人';
  return () => openView(async () => (await import('./TalentBattleView')).TalentBattleView, better.talentRefId);
}
