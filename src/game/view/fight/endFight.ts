import { NotifyName } from '@/data/NotifyName';
import { EventCenter } from '@/qj/facade/EventCenter';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightProxy } from './FightProxy';
import type { ResultType } from './ResultType';

/** The result has been seen: the battle goes away, and everybody hears how it ended. */
export function endFight(outcome: ResultType) {
  ViewMgr.it.popByName('FightView');
  EventCenter.eventAll(NotifyName.FIGHT_OVER, outcome);
  FightProxy.re.fightReward = undefined;
}
