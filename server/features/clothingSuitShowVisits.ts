/*
 * Lets a player look in on other people's suit shows and like them, each against tallies kept in
 * player.suitShowDay. A visit settles which show to display, notes the host in watched, and only
 * then decides on a reward from the length of that list. Liking is left to like(), after which the
 * tally is read and the reward granted.
 */
import { eOpenRefId } from '@/data/constants';
import { VISITS_A_DAY } from '@/game/view/clothingSuitShow/suitShowRules';
import { exhibitorOf } from '../clothingSuitShow/help';
import { describeVisit, findShow, like, runningShow } from '../clothingSuitShow/visits';
import { type Door, feature } from '../feature';
import { isFriend } from './friend';

/** For looking in on somebody, and for liking what is there. */
const VISIT = '1_205015_100';
const LIKE = '1_205015_60';

const door: Door = { fnId: eOpenRefId.fashionShow, looks: [] };

export const suitShowVisits = feature(door, {
  FashionShowNext(player) {
    const owner = findShow(player);
    return {
      fashionShowWatch: owner && describeVisit(player, owner, runningShow(owner)!),
      watchCount: player.suitShowDay.watched.length,
    };
  },

  /** The named show, or another one that runs there. */
  FashionShowWatch(player, { playerId, showRefId }) {
    const owner = exhibitorOf(player, playerId);
    const { watched } = player.suitShowDay;
    // The strict test against false sends both a finished show and one that was never there on to
    // the host's running show.
    const shown = owner.suitShows[showRefId]?.finish === false ? showRefId : runningShow(owner);
    const isNew = !!shown && owner !== player && !watched.includes(playerId);
    // Noted before the count is compared: with VISITS_A_DAY at 5, the fifth new host still brings
    // a reward, while the sixth is only counted.
    if (isNew) watched.push(playerId);
    return {
      fashionShowWatch: shown ? describeVisit(player, owner, shown) : undefined,
      watchCount: watched.length,
      reward: isNew && watched.length <= VISITS_A_DAY ? player.grant(VISIT) : [],
      isFriend: isFriend(player, playerId),
    };
  },

  FashionShowLike(player, { playerId, showRefId }) {
    like(player, exhibitorOf(player, playerId), showRefId);
    return { likeCount: player.suitShowDay.liked.length, reward: player.grant(LIKE) };
  },
});
