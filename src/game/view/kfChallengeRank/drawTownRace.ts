/*
 * Gathers what a race's card shows and does, and hands it to drawRaceCard. Guild races take rank
 * and value from the guild proxy, the others from the player's own entry in the standings. Without
 * such an entry both show the text for unranked and a value of 0.
 */
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import type { DynamicActivityVO } from '@/game/view/dynamicActivity/DynamicActivityVO';
import { takePlaces } from '@/game/view/race/drawRaceButton';
import { drawRaceCard, type RaceNodes } from '@/game/view/race/drawRaceCard';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { KFChallengeGuildRankProxy } from './KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from './KFChallengeRankProxy';
import { openRace } from './openRace';

/** A race between towns, of guilds, or by what is spent, in the list of races. */
export function drawTownRace(nodes: RaceNodes, info: DynamicActivityVO, skin = 'btn-blue') {
  const race = new RaceVO(info);
  const { activityId } = info;
  const { placeRewards, isOfGuilds } = race;
  // `every` is true for an empty list, so `isTaken` means something only together with `isWon`. No
  // rewards give neither state, one taken and one open give won, and all taken give taken.
  const [isWon, isTaken] = [placeRewards.length > 0, placeRewards.every(({ isTaken }) => isTaken)];
  // The reward shown is the last one won; before any is won it is the first row of the places, by
  // guild or for people.
  drawRaceCard(nodes, info, {
    ...(isOfGuilds ? ofGuild(race) : ofPerson(race)),
    reward: placeRewards.at(-1)?.row ?? race.placesOf(isOfGuilds ? 'guild' : undefined)[0],
    isWon: isWon && !isTaken,
    isTaken: isWon && isTaken,
    toEarn: { skin, label: Language.Lang.l9 },
    go: event => openRace(info, event),
    take: event => takePlaces(activityId, event),
    badge: (isOfGuilds ? KFChallengeGuildRankProxy : KFChallengeRankProxy).re.getRPPathListItem(activityId),
  });
}

function ofGuild({ caption, info }: RaceVO) {
  const own = KFChallengeGuildRankProxy.re.getCommonKfRankVO(info.activityId);
  return {
    rank: `${Language.p599}:${own?.getRankDesc() ?? Language.p174}`,
    value: `${caption}:${MathUtil.activityBrief(own?.myScore() ?? 0)}`,
  };
}

function ofPerson({ caption, info }: RaceVO) {
  const me = RaceProxy.re.getStandings(info.activityId)?.me;
  return {
    rank: `${Language.p599}:${me?.rank ?? Language.p174}`,
    value: `${caption}:${MathUtil.activityBrief(me?.score ?? 0)}`,
  };
}
