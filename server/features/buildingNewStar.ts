/*
 * Answers the requests of the star building: saving a scheme, finding rivals, duels, roles,
 * rewards and past dramas. Most handlers first call enter, which returns the present season, and
 * read the field of competitors with entrantsOf and the roles with castOf. The player's own part
 * lies in `player.theatre`: his scheme, his reports, the place he last saw and whether he took his
 * reward. describe turns this into the main view that many answers carry.
 */
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { judgeScheme, TEAM } from '@/game/view/buildingNewStar/starRules';
import { castOf, entrantsOf, heatOf, pastCasts, placeIn, rowOf, seasonState } from '../buildingNewStar/casting';
import { duel } from '../buildingNewStar/duels';
import { note, Records } from '../buildingNewStar/fame';
import { isAudition, seasonOf } from '../buildingNewStar/season';
import { checkScheme, describe, enter } from '../buildingNewStar/visit';
import { type Door, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { checkLook } from './dress';

/** How far above and below himself a player finds rivals, in places. */
const RIVALS = [-24, -10, -3, 2, 6];
/** Who has looked back on so many dramas knows every punch line. */
const REGULAR = 5;

const door: Door = {
  fnId: eOpenRefId.BuildingStar,
  looks: ['BuildingStarNewScheme', 'BuildingStarNewRank', 'BuildingStarNewReports', 'BuildingStarNewPast'],
};

/** The star building up to the evening on which the curtain rises: schemes, duels, roles. */
export const buildingNewStar = feature(door, seasonState, {
  BuildingStarNewMain(player) {
    enter(player);
    return { main: describe(player) };
  },

  BuildingStarNewSaveScheme(player, { clothingRefId, talentRefId }) {
    const season = enter(player);
    // Saving ends at `showEnd`, while a duel asks isAudition.
    if (player.now >= season.showEnd) refuse(ResultCode.auditionOver);
    checkLook(player, clothingRefId);
    const team = new Set(talentRefId);
    // The set finds duplicates: [4, 4] has length 2 but size 1. An empty team is accepted.
    if (team.size !== talentRefId.length || team.size > TEAM || talentRefId.some(id => !player.talents[id])) {
      refuse(ResultCode.badRequest);
    }
    Object.assign(player.theatre, { clothing: clothingRefId, talents: talentRefId });
    return { main: describe(player) };
  },

  BuildingStarNewScheme(player, { playerId }) {
    const entrants = entrantsOf(player, enter(player));
    const { playerName, scheme } = entrants.find(other => other.playerId === playerId) ?? refuse(ResultCode.rivalGone);
    return { playerName, scheme };
  },

  BuildingStarNewRank(player, { last }) {
    const { id } = enter(player);
    const season = seasonOf(player, last ? id - 1 : id);
    // The first season has none before it. Its predecessor has id 0, and the list is then empty.
    const cast = season.id ? castOf(player, season) : [];
    const myRank = placeIn(cast, player.playerId);
    // Only a look at the present season counts as having seen one's place.
    if (!last) player.theatre.seenRank = myRank;
    // Places start at 1. Without a role, -1 leads to an index that does not exist, and the score
    // is 0.
    const myScore = last ? (cast[myRank - 1]?.score ?? 0) : heatOf(player);
    return { last, rank: cast, dramaRefId: season.drama?.refId ?? 0, myRank, myScore };
  },

  /** Others of his heat; a new choice after each duel. */
  BuildingStarNewRivals(player) {
    const season = enter(player);
    const cast = castOf(player, season);
    const others = entrantsOf(player, season).filter(({ playerId }) => playerId !== player.playerId);
    // The number of others with more heat serves as the player's index among them, which needs
    // `others` sorted from the hottest down.
    const place = others.filter(({ heat }) => heat > heatOf(player)).length;
    // Goes through 0, 1 and 2 as reports are added, which moves the whole choice by up to two
    // places.
    const shift = player.theatre.reports.length % 3;
    // Keeps the choice inside the list. With 60 others, place 5 and shift 0, `first` becomes 24
    // and the rivals are 0, 14, 21, 26 and 30. At place 60 it becomes 53.
    const first = Math.min(Math.max(place, -RIVALS[0]!), others.length - 1 - RIVALS.at(-1)! - shift);
    // In a short list some places do not exist and drop out: ten others with shift 0 leave the
    // places 0, 5 and 9.
    const chosen = RIVALS.flatMap(away => others[first + away + shift] ?? []);
    const rival = chosen.map(one => ({
      ...rowOf(one, placeIn(cast, one.playerId)),
      totalScore: judgeScheme(one.scheme, season.drama).totalScore,
    }));
    return { rival };
  },

  BuildingStarNewPK(player, { playerId }) {
    const season = enter(player);
    if (!isAudition(player, season)) refuse(ResultCode.auditionOver);
    checkScheme(player);
    const rival = entrantsOf(player, season).find(other => other.playerId === playerId);
    // The player is among the entrants himself, so his own id has to be excluded here.
    if (!rival || playerId === player.playerId) refuse(ResultCode.rivalGone);
    // Paid after all the checks, so a refused duel costs nothing.
    player.pay(eCURRENCY_INITIAL_TYPE.AUDITION_NUM, 1);
    const result = duel(player, season, rival);
    const main = describe(player);
    // The answer shows him his new place, so it counts as seen.
    player.theatre.seenRank = main.rank!;
    return { ...result, main };
  },

  BuildingStarNewReports: player => ({ report: player.theatre.reports }),

  BuildingStarNewRankReward(player) {
    enter(player);
    const { canTakeRankReward, rank } = describe(player);
    if (!canTakeRankReward) refuse(ResultCode.notCollected);
    // Makes a second request fail, and the description sent back is made after it.
    player.theatre.rankRewardTaken = true;
    const reward = player.grant(BuildingStarNewRankRefMgr.it.getRef(rank!)!.reward);
    return { reward, main: describe(player) };
  },

  BuildingStarNewPast(player) {
    enter(player);
    const drama = pastCasts(player).map(({ id, cast }) => ({
      season: id,
      dramaRefId: seasonOf(player, id).drama.refId,
      star: cast.filter(({ clothingRefId }) => clothingRefId?.length),
    }));
    // Noted when the player looks back, so the fifth drama counts from his next visit here.
    note(player, Records.regular, drama.length >= REGULAR);
    return { drama };
  },
});
