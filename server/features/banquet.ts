/*
 * Shows the last winner of each ranking title at a banquet and lets a player ask one of them for
 * advice, once a week, for a fixed reward. `winners` is worked out anew for each request, and the
 * only thing stored is the index of the title that was asked.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { ofThisWeek } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { lastWinner } from '../race/results';
import { ResultCode, refuse } from '../refuse';
import { isResident } from '../residents';
import { neighbourOf } from '../towns';
import { shownOutfit } from './dress';

/**
 * Index 0 means that nobody has been asked this week, so a title needs another index than 0.
 */
const state = {
  /** The title of the winner whom the player has asked for advice. */
  banquet: ofThisWeek({ index: 0 }),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/** What people of a level have made of their name. */
const prestigeAt = (level: number) => PlayerLevelRefMgr.it.getPlayerLevelRefById(level)?.targetRenown ?? 0;

/**
 * Looks among the people of this world first, then among the neighbours. Only real players show
 * the renown they own; residents and neighbours show what `prestigeAt` gives for their level.
 */
function winnerOf(player: Player, id: number) {
  const one = player.world.players.get(id);
  if (one) {
    const prestige = isResident(one) ? prestigeAt(one.level) : one.count(eCURRENCY_INITIAL_TYPE.RENOWN);
    return { playerName: one.nickname, clothingRefId: shownOutfit(one).outfit.look.clothingRefId ?? [], prestige };
  }
  const guest = neighbourOf(player, id);
  return guest && { playerName: guest.playerName, clothingRefId: guest.look, prestige: prestigeAt(guest.level) };
}

const winners = (player: Player) =>
  RankActivityTitleRefMgr.it.getRefs().flatMap(({ index, rankActivityRefId }) => {
    // A title for which no winner can be found drops out of the list, and so cannot be asked
    // either.
    const winner = winnerOf(player, lastWinner(player, rankActivityRefId) ?? 0);
    return winner ? [{ index, rankActivityRefId, ...winner }] : [];
  });

export const banquet = feature(FOR_ALL, state, {
  BanquetInfo: player => ({ info: winners(player), index: player.banquet.index }),

  BanquetTakeReward(player, { index }) {
    if (player.banquet.index) refuse(ResultCode.alreadyTaken);
    // Checked against the present winners before the index is stored, so a wrong choice does not
    // use up the week.
    if (!winners(player).some(winner => winner.index === index)) refuse(ResultCode.badRequest);
    player.banquet.index = index;
    return { index, reward: player.grant(ConstantRefMgr.it.getConstantRefById('banquetReward')!.value) };
  },

  BanquetNews: player => ({
    news: winners(player).map(({ playerName, clothingRefId: clothing, rankActivityRefId }) => ({
      playerName,
      clothing,
      rankActivityRefId,
    })),
  }),
});
