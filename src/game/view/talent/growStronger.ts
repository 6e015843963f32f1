import { eGetWayType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { isPossible } from '@/game/view/task/isPossible';
import type { Button } from '@/qj/engine';
import { substitute } from './lineUpCtrl';
import { TalentProxy } from './TalentProxy';
import { topLevelOf } from './talentGrowth';

/** What raises the line-up next. Partners reach no higher level before their employer does, and he rises with his shops. */
export enum Growth {
  levels,
  shops,
  skills,
}

export function nextGrowth() {
  const topLevel = topLevelOf(GlobalData.player.level);
  if (TalentProxy.re.getTypeTalentInfoVOs1(true).some(({ level }) => level < topLevel)) return Growth.levels;
  return isPossible('shopExtensions', 1) ? Growth.shops : Growth.skills;
}

/**
 * Where a team gets stronger: with somebody better who has not fought with the others, in the shops, or among all
 * partners. The button says so.
 */
export function growStronger(button: Button, fought: readonly { talentRefId: number }[] = []) {
  const better = substitute();
  if (better && !fought.some(({ talentRefId }) => talentRefId === better.talentRefId)) {
    button.label = '换人';
    return () => openView(async () => (await import('./TalentBattleView')).TalentBattleView, better.talentRefId);
  }
  if (nextGrowth() !== Growth.shops) return () => GetWayMgr.it.pushMediatorOfId(eGetWayType.TALENT);
  button.label = '店铺扩建';
  return () => GetWayMgr.it.pushMediatorOfId(eGetWayType.BUILDING_EXTENSION);
}
