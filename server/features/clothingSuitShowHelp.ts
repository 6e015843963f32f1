/*
 * Lets friends lend each other a suit for their shows. A player offers one suit; a friend takes it
 * directly or asks first, and the owner accepts or declines. Offer, borrower, asked and askers
 * stand in suitShowDay on both sides, so a request changes two players, and a push tells the other
 * one to look again. Residents answer by themselves after a delay.
 */
import { CmdCode } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { exhibitorOf, hasBorrowed, lend, withdraw } from '../clothingSuitShow/help';
import { offerBest } from '../clothingSuitShow/life';
import { type Door, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { isFriend } from './friend';
import { completeSuit } from './suit';

/** For whoever offers his friends a suit, once a day. */
const THANKS = '1_205015_200';
const ANSWER_SECONDS = 20;

const friendOf = (player: Player, playerId: number) =>
  isFriend(player, playerId) ? exhibitorOf(player, playerId) : refuse(ResultCode.friendGone);

/** A resident thinks about it for a while. */
function answer(player: Player, friendId: number) {
  // The answer comes after 4 to 24 seconds.
  player.later(4 + Math.random() * ANSWER_SECONDS, () => {
    const [borrower, lender] = [player.playerId, friendId].map(id => exhibitorOf(player, id)) as [Player, Player];
    // Things may have changed during the wait: the question may be gone or the friendship over,
    // and then nothing is answered.
    if (!lender.suitShowDay.askers.includes(borrower.playerId) || !isFriend(lender, borrower.playerId)) return;
    offerBest(lender);
    // Read after offerBest, which may just have chosen the suit.
    const { offered, borrower: taken } = lender.suitShowDay;
    if (offered && !taken) return lend(lender, borrower);
    // With nothing to lend, or a suit already lent, the question is taken back and the borrower
    // told.
    withdraw(borrower, lender);
    borrower.push(CmdCode.FashionShowBc, {});
  });
}

const door: Door = { fnId: eOpenRefId.fashionShow, looks: ['FashionShowSetOtherHelpSuitList'] };

export const suitShowHelp = feature(door, {
  FashionShowSetMyHelpSuit(player, { suitRefId }) {
    const day = player.suitShowDay;
    completeSuit(player, suitRefId);
    // While somebody has the suit, the offer cannot be exchanged for another.
    if (day.borrower) refuse(ResultCode.showLent);
    // Has to be read before the offer is set; a change of suit later in the day then brings no
    // second reward.
    const isFirst = !day.offered;
    day.offered = suitRefId;
    return { suitRefId, reward: isFirst ? player.grant(THANKS) : [] };
  },

  FashionShowSetOtherHelpSuitList(player) {
    // Ids of friends whom the world does not know drop out here.
    const friends = player.friends.flatMap(id => player.world.players.get(id) ?? []);
    return {
      suitInfo: friends
        .filter(({ suitShowDay }) => suitShowDay.offered)
        .map(({ playerId: suitPlayerId, suitShowDay: { offered: suitRefId, borrower } }) => ({
          suitRefId,
          suitPlayerId,
          lent: !!borrower,
        })),
    };
  },

  FashionShowSetOtherHelpSuit(player, { suitInfo }) {
    const friend = friendOf(player, suitInfo!.suitPlayerId);
    // The friend may have changed his offer since the list was shown, so the suit must still be
    // the same.
    if (friend.suitShowDay.offered !== suitInfo!.suitRefId) refuse(ResultCode.showLent);
    lend(friend, player);
    return { suitInfo };
  },

  FashionShowAskSuit(player, { playerId }) {
    const friend = friendOf(player, playerId);
    if (hasBorrowed(player)) refuse(ResultCode.showBorrowed);
    if (friend.suitShowDay.borrower) refuse(ResultCode.showLent);
    // Asking the same friend again changes nothing and sends no second push, but is answered like
    // the first time.
    if (!player.suitShowDay.asked.includes(playerId)) {
      player.suitShowDay.asked.push(playerId);
      friend.suitShowDay.askers.push(player.playerId);
      friend.push(CmdCode.FashionShowBc, {});
      if (isResident(friend)) answer(player, playerId);
    }
    return { playerId };
  },

  FashionShowAnswer(player, { playerId, accept }) {
    // Without a question from this player there is nothing to accept, so nobody can be made to
    // borrow.
    if (!player.suitShowDay.askers.includes(playerId)) refuse(ResultCode.badRequest);
    const asker = friendOf(player, playerId);
    if (accept) lend(player, asker);
    else {
      withdraw(asker, player);
      asker.push(CmdCode.FashionShowBc, {});
    }
    return { playerId, accept };
  },
});
