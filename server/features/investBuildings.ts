/*
 * Takes goods for a building of the guild and turns them into score. A donation passes openSea, so
 * it needs a guild and the open function. It is then paid, scored and recorded, in that order, and
 * the answer carries the sums that result.
 */
import { eOpenRefId } from '@/data/constants';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { DONATION_SCORE } from '@/game/view/invest/investRules';
import { type Door, feature } from '../feature';
import { donate, donationsTo } from '../invest/buildings';
import { addScore, standingsOf } from '../invest/sea';
import { ResultCode, refuse } from '../refuse';
import { openSea } from './invest';

const AT_ONCE = 9999;

const door: Door = { fnId: eOpenRefId.Invest, looks: [] };

export const investBuildings = feature(door, {
  InvestDonate(player, { refId, count }) {
    const sea = openSea(player);
    const building = InvestBuildingRefMgr.it.getRef(refId);
    if (!building || count < 1 || count > AT_ONCE) refuse(ResultCode.badRequest);
    // Paying comes first, so whoever lacks the goods gets neither score nor donation. A count of 5
    // takes five times the goods and adds 5 * DONATION_SCORE.
    player.pay(building.goods, count);
    addScore(sea, player, count * DONATION_SCORE);
    return {
      building: donate(player, refId, count),
      score: Math.floor(sea.scores[player.playerId]!),
      guildScore: Math.floor(standingsOf(player, sea).guildScores[player.guildId]!),
    };
  },

  InvestBuildingMsg: (player, { refId }) => ({ refId, donations: donationsTo(player, refId) }),
});
