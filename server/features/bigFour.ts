/*
 * Trades the price of a table row for its talent, who joins the player or, if already there, is
 * turned into fragments.
 */
import { eOpenRefId } from '@/data/constants';
import { BigFourRefMgr } from '@/data/ref/BigFourRefMgr';
import { fragmentOf, fragmentsToJoin } from '@/game/view/talent/talentGrowth';
import { FOR_ALL, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { checkOpen } from './funcOpen';
import { joinTalent } from './talent';

export const bigFour = feature(FOR_ALL, {
  /** Who is here already leaves as many fragments as would have called him. */
  BigFourTalentExchange(player, { refId }) {
    const { type, talentRefId, cost } = BigFourRefMgr.it.getBigFourRef(refId) ?? refuse(ResultCode.badRequest);
    // Rows of type 1 depend on another function being open than the rest. This and an unknown row
    // are refused before anything is paid.
    checkOpen(player, type === 1 ? eOpenRefId.bigFour : eOpenRefId.bigFour1);
    player.pay(cost);
    const isHere = !!player.talents[talentRefId];
    const reward = isHere
      ? player.grant(fragmentOf(talentRefId), fragmentsToJoin(talentRefId))
      : joinTalent(player, talentRefId);
    return { refId, reward };
  },
});
