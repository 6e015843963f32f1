/*
 * Collects from his stalls, then fills places with teams, KF_ARENA first and the other markets
 * from the last to the first, and finally raids stalls in the first market. Teams are made up by
 * freeTeam just before they are needed, because each battle may have sent people out. When too few
 * are left, everything after that is skipped.
 */
import { talentsOut } from '@server/duties';
import type { Player } from '@server/Player';
import { talentTeam } from '@server/talents';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { KFStallRefMgr, StallAreaRefMgr } from '@/data/ref/StallRefs';
import { GUARDS, KF_ARENA, pitchOf } from '@/game/view/stall/stallRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

const { STALL_STRENGTH } = eCURRENCY_INITIAL_TYPE;

/**
 * Gives a full team of the strongest who are not out, or undefined rather than a smaller one.
 */
const freeTeam = (me: Player) => {
  const out = talentsOut(me);
  const free = strongestOf(me).filter(id => !out.has(id));
  return free.length < GUARDS ? undefined : free.slice(0, GUARDS);
};

/** Packs up what has closed, sends teams to the best markets, and spends the strength on stalls that others hold. */
export function keepStalls(me: Player, { ask, tries }: Hand) {
  const areas = StallAreaRefMgr.it.getRefs().filter(({ playerLevel }) => playerLevel <= me.level);
  if (!areas.length) return;
  for (const { stallRefId } of ask('StallBattleInfo').info!)
    if (stallRefId > 0) tries('StallReward', { stallRefId, finish: false });
  // Asks the server at each call, since the battles in between change where he stands.
  const isIn = (areaId: number) =>
    ask('StallBattleInfo').info!.some(({ stallRefId }) => pitchOf(stallRefId)?.areaId === areaId);
  if (!isIn(KF_ARENA)) fightForPlace(me, { ask, tries });
  for (const { refId: stallArenaRefId } of areas.toReversed()) {
    const talentRefId = freeTeam(me);
    if (!talentRefId) return;
    if (isIn(stallArenaRefId)) continue;
    const { info } = ask('StallSearch', { stallArenaRefId });
    if (info) tries('StallBattle', { stallRefId: info.stallRefId, talentRefId });
  }
  // Each turn is one accepted battle; loot returns false when no team or no target is left.
  while (me.count(STALL_STRENGTH) && loot(me, { ask, tries }, areas[0]!.refId));
}

/** The best place among the neighbours whose guards are no stronger. */
function fightForPlace(me: Player, { ask, tries }: Hand) {
  const team = freeTeam(me);
  // The request comes last, so it isn't sent without a team or strength; its refusal ends the
  // attempt.
  if (!team || !me.count(STALL_STRENGTH) || !tries('KfStallInfo', { refId: 1 })) return;
  const { powerOf } = talentTeam(me);
  const own = team.reduce((sum, id) => sum + powerOf(id), 0);
  for (const { refId } of KFStallRefMgr.it.getRefs()) {
    // Strictly weaker: with 900 of his own, guards of 900 are passed over and 899 are fought. If
    // the battle is refused, the next refId is tried.
    const point = ask('KfStallInfo', { refId }).points!.find(({ power }) => power < own);
    if (point && tries('KfStallBattle', { refId, index: point.index, talents: team })) return;
  }
}

/** Any stall of a market that may be attacked now. */
function loot(me: Player, { ask, tries }: Hand, stallArenaRefId: number) {
  const talentRefId = freeTeam(me);
  if (!talentRefId) return false;
  return [1, 2, 3, 4].some(stallPage => {
    const { infos } = ask('StallPageInfo', { stallArenaRefId, stallPage });
    // Both searches stop at the first battle the server accepts, so later pages aren't even
    // requested. Stalls without a holder, his own and those whose showTime is still to come are
    // passed over without a request.
    return infos!.some(
      ({ playerId, showTime, stallRefId }) =>
        playerId &&
        playerId !== me.playerId &&
        showTime! <= me.now &&
        tries('StallBattle', { stallRefId, talentRefId }),
    );
  });
}
