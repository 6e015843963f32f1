/*
 * Spends the road's coins on automatic trades, then answers the events found there.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { helpRate, MOST_STAKES, RoadEventType } from '@/game/view/silkRoad/silkRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

/** Trades as well as can be planned while the camels have strength, and answers whoever waits at the road. */
export function tradeFar(me: Player, { ask, tries }: Hand) {
  if (!tries('SilkRoadInfo')) return;
  // Stops when the coins are gone or a trade is refused, whichever is first.
  while (me.count(eCURRENCY_INITIAL_TYPE.SILK_ROAD_COIN2) && tries('SilkRoadAuto'));
  // Asked only after the trades, so that events they brought are answered too.
  for (const { eventUniqueId, eventRefId } of ask('SilkRoadInfo').info.events ?? []) {
    const { type, trade } = SilkRoadRefMgr.it.getWeightRef(eventRefId)!;
    const rate = (id: number) => helpRate(TalentRefMgr.it.getTalentRefById(id)!, trade);
    // Partners of equal rate keep their earlier order. Other events need no helper and get one try
    // with 0.
    const helpers = type === RoadEventType.help ? strongestOf(me).sort((a, b) => rate(b) - rate(a)) : [0];
    // Ends at the first helper who is accepted.
    helpers.some(talentRefId => tries('SilkRoadDealEvent', { eventUniqueId, talentRefId, count: MOST_STAKES }));
  }
}
