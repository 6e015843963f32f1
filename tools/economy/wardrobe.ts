/*
 * Turns a player's clothes into rewards: pieces are sewn, complete suits are raised and exhibited,
 * and a fitting look is entered in the fashion competition, the drama and the guild's evening.
 * Sewing comes first because the suits are counted afterwards, and a piece made now may complete
 * one. The looks come from `lookFor`, which differs between occasions just by the styles it is
 * given. A refused order ends its own loop or section, and the next section still runs.
 */
import { completeSuits } from '@server/features/suit';
import type { Player } from '@server/Player';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ClothingSuitShowRefMgr } from '@/data/ref/ClothingSuitShowRefMgr';
import { ClothingSuitShowSeatRefMgr } from '@/data/ref/ClothingSuitShowSeatRefMgr';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { stylesOf } from '@/game/view/buildingNewStar/starRules';
import { byProfit, VISITS_A_DAY } from '@/game/view/clothingSuitShow/suitShowRules';
import { bestLook } from '@/game/view/dress/dressRules';
import { seasonAt } from '@/game/view/fashionCompetition/seasons';
import { eveningOf } from '@/game/view/guild/guildEvenings';
import { occasionOf } from '@/game/view/guildNoctivagant/nightRules';
import { strongestOf } from './raisePartners.ts';
import type { Hand } from './rounds.ts';

const ACTORS = 5;

/** The best of his clothes for these styles. */
export const lookFor = (me: Player, styles: readonly number[]) => {
  const owned = ClothingRefMgr.it.getRefs().filter(({ refId, male }) => !male && me.count(refId));
  return bestLook(owned, { styles });
};

/** Sews, shows and wears what he has. */
export function wearClothes(me: Player, hand: Hand) {
  const { tries } = hand;
  sew(me, hand);
  for (const { refId } of completeSuits(me)) {
    tries('ClothingSuitReward', { suitRefId: refId });
    // Stage up is tried when level up is refused, and after a stage up the levels are tried again.
    // The loop ends when both are refused in one round.
    while (tries('ClothingSuitLevelUp', { refId }) || tries('ClothingSuitStageUp', { refId }));
  }
  exhibit(me, hand);
  compete(me, hand);
  act(me, hand);
  const { styles } = occasionOf(eveningOf('noctivagant', me.now).startTime);
  if (me.guildId) tries('GuildNoctivagantDress', { clothingRefId: lookFor(me, styles) });
}

/** The finest suit first. */
function sew(me: Player, { tries }: Hand) {
  // Goes from the last suit of the table to the first. A piece that can't be made ends the work on
  // its suit, but the next suit still gets its turn.
  for (const { refId } of DesignWorkshopRefMgr.it.getRefs().toReversed())
    for (const piece of ClothingSuitRefMgr.it.getPieces({ refId }))
      if (!me.count(piece) && !tries('DesignWorkshopMake', { clothingRefId: piece })) break;
}

function exhibit(me: Player, { ask, tries }: Hand) {
  // One queue serves all shows, and `shift` takes each suit out once. With five suits and shows of
  // three and four seats, the first show gets three and the second two.
  const suits = byProfit(
    completeSuits(me).map(({ refId }) => ({ suitRefId: refId, playerId: me.playerId })),
    me.now,
  );
  for (const { refId: showRefId } of ClothingSuitShowRefMgr.it.getRefs()) {
    const seats = ClothingSuitShowSeatRefMgr.it.getSeats(showRefId).filter(({ level }) => level <= me.level);
    if (!seats.length) continue;
    // The last show is finished before its seats are given out again.
    tries('FashionShowFinish', { showRefId });
    const battleInfos = seats.flatMap(({ refId: seatRefId }) => {
      const suit = suits.shift();
      return suit
        ? [{ showRefId, seatRefId, suitInfo: { suitRefId: suit.suitRefId, suitPlayerId: suit.playerId, lent: false } }]
        : [];
    });
    if (battleInfos.length) tries('FashionShowTakeSuit', { battleInfos });
    tries('FashionShowStart', { showRefId });
  }
  for (let i = 0; i < VISITS_A_DAY && tries('FashionShowNext'); i++) {
    const { fashionShowWatch: show } = ask('FashionShowNext');
    // Without a show, or when watching is refused, the visits end; a refused like does not stop
    // them.
    if (!show || !tries('FashionShowWatch', show)) return;
    tries('FashionShowLike', show);
  }
}

function compete(me: Player, { ask, tries }: Hand) {
  const { mine } = ask('FashionCompetitionInfo');
  const { styles } = seasonAt(me.now).occasion;
  // A look is sent just when none is entered yet. If joining is refused, likes and reward are left
  // out too.
  if (!mine && !tries('FashionCompetitionJoin', { look: { clothingRefId: lookFor(me, styles) } })) return;
  const { entries } = ask('FashionCompetitionEntries', { friends: false });
  for (const { playerId } of entries!) if (!tries('FashionCompetitionLike', { playerId })) break;
  tries('FashionCompetitionReward');
}

/** Auditions and acts, whichever are on. */
function act(me: Player, { ask, tries }: Hand) {
  if (!tries('BuildingStarNewMain')) return;
  const { main } = ask('BuildingStarNewMain');
  const drama = DramaRefMgr.it.dramas.find(({ refId }) => refId === main!.dramaRefId)!;
  const scheme = { clothingRefId: lookFor(me, stylesOf(drama)), talentRefId: strongestOf(me).slice(0, ACTORS) };
  tries('BuildingStarNewSaveScheme', scheme);
  // The rivals are asked for anew after each contest, and the last one listed is challenged, until
  // the list is empty or a contest is refused.
  for (;;) {
    const { rival } = ask('BuildingStarNewRivals');
    if (!rival?.length || !tries('BuildingStarNewPK', { playerId: rival.at(-1)!.playerId })) break;
  }
  tries('BuildingStarNewRankReward');
  for (const { refId: actRefId } of DramaRefMgr.it.getActs(drama.refId)) tries('BuildingStarNewPlay', { actRefId });
  for (const refId of [1, 2, 3]) tries('BuildingStarNewScoreReward', { refId });
  while (tries('BuildingStarNewLevelUp'));
  // Refused levels don't stop the loop, so rewards already taken are simply passed over. It
  // follows the level ups so that levels gained just now count.
  for (let level = 1; level <= 20; level++) tries('BuildingStarNewLevelReward', { level });
}
