/*
 * Runs the island trade: collects, donates goods, then mans the teams one after the other. A team
 * that gets no place through InvestStationAll goes on to clearOut, which compares summed power
 * with that of the present holders. Requests change the player object, so investStays and
 * talentsOut are read afresh instead of being kept.
 */
import { talentsOut } from '@server/duties';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { eOpenRefId } from '@/data/constants';
import { FunctionOpenRefMgr } from '@/data/ref/FunctionOpenRefMgr';
import { InvestBuildingRefMgr } from '@/data/ref/InvestRefMgr';
import { longestStay, TEAM_SIZE, TEAMS } from '@/game/view/invest/investRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

/** Unloads the boats, sends whoever is free out again, and gives the goods to the guild's buildings. */
export function sail(me: Player, { ask, tries }: Hand) {
  if (me.level < FunctionOpenRefMgr.it.getFunctionOpenRefById(eOpenRefId.Invest)!.level) return;
  tries('InvestCollect');
  for (const { refId, goods } of InvestBuildingRefMgr.it.getRefs())
    if (me.count(goods)) tries('InvestDonate', { refId, count: me.count(goods) });
  for (let id = 1; id <= TEAMS; id++) {
    if (me.investStays[id]) continue;
    // Computed anew for each team, because partners sent out with the previous one are no longer
    // free.
    const out = talentsOut(me);
    const talentIds = strongestOf(me)
      .filter(talent => !out.has(talent))
      .slice(0, TEAM_SIZE);
    // Too few free partners ends the whole run, since a later team would draw on the same pool.
    if (talentIds.length < TEAM_SIZE || !tries('InvestSetTeam', { id, talentIds })) return;
    if (tries('InvestStationAll') && me.investStays[id]) continue;
    clearOut(me, { ask, tries }, id);
  }
}

/** Takes the place of somebody who is weaker. */
function clearOut(me: Player, { ask, tries }: Hand, teamId: number) {
  const { powerOf } = talentTeam(me);
  const own = me.investTeams[teamId]!.reduce((sum, id) => sum + powerOf(id), 0);
  const hours = longestStay(new Map());
  for (const { pointId, holder } of ask('InvestInfo').points!) {
    if (!holder || holder.guildId === me.guildId) continue;
    const { members } = ask('InvestSpy', { pointId });
    const power = members!.reduce((sum, member) => sum + member.power!, 0);
    // Only a strictly weaker holder will do: own power 900 beats 899 but not 900. The first such
    // holder gets the one request, and the search ends whatever comes of it.
    if (power < own) return tries('InvestClear', { teamId, pointId, holderId: holder.playerId, hours });
  }
}
