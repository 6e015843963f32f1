/*
 * Spends a visit on the soulmates, beginning with their list: an empty one ends it at once. Talk,
 * touches and gifts come first, then cards, and at last letters, clothes and skills for one
 * soulmate after another. The list is fetched only once, so the reward times that decide on the
 * card games are those from the start of the visit.
 */
import { net } from '@gen/net';
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { SoulmateClothingRefMgr } from '@/data/ref/SoulmateClothingRefMgr';
import { intimacyOf, SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { SoulmateSkillRefMgr } from '@/data/ref/SoulmateSkillRefMgr';
import { nextLines } from '@/game/view/soulmate/letterLines';
import { isForReward } from '@/game/view/soulmateGame/gameReward';
import type { Hand } from './rounds.ts';

const { PHYSICAL } = eCURRENCY_INITIAL_TYPE;
/** Hands of cards that somebody has the patience to lose. */
const HANDS = 3;

/** Greets everybody, gives away what he has, goes out, plays cards, reads his letters, and lets the soulmates learn and dress. */
export function seeSoulmates(me: Player, { ask, tries }: Hand) {
  const friends = ask('SoulmateList').soulmate ?? [];
  if (!friends.length) return;
  const ids = friends.map(({ soulmateRefId }) => soulmateRefId);
  if (me.count(PHYSICAL)) tries('SoulmateRandomDialog', { oneClick: true });
  for (const soulmateRefId of ids) tries('SoulmateDailyTouch', { soulmateRefId });
  for (const gift of SoulmateGiftRefMgr.it.getRefs()) {
    const count = me.count(gift.refId);
    // The whole stack goes to whoever gains most intimacy by it; on a tie the earlier in the list
    // wins, so 5, 20 and 20 choose the second. Sorting a copy keeps ids in order for the loops
    // below.
    const [soulmateRefId] = ids.toSorted((a, b) => intimacyOf(gift, b) - intimacyOf(gift, a));
    if (count) tries('SoulmateSendGift', { soulmateRefId, giftRefId: gift.refId, count });
  }
  for (const { soulmateRefId, receivedGameRewardTime } of friends)
    if (isForReward(receivedGameRewardTime ?? 0, me.now)) playCards(soulmateRefId, { ask, tries });
  for (const soulmateRefId of ids) {
    readLetters(soulmateRefId, { ask, tries });
    // The last piece he owns in table order is put on, so he must own at least one for each
    // soulmate.
    const clothes = SoulmateClothingRefMgr.it.getClothesOf(soulmateRefId).filter(({ refId }) => me.count(refId));
    tries('SoulmateChangeClothing', { soulmateRefId, clothingRefId: clothes.at(-1)!.refId });
    for (const { refId: skillRefId } of SoulmateSkillRefMgr.it.getSkillsOf(soulmateRefId))
      while (tries('SoulmateSkillLevelUp', { soulmateRefId, skillRefId }));
  }
}

function readLetters(soulmateRefId: number, { ask, tries }: Hand) {
  for (const { letterRefId, completed } of ask('SoulmateLetterList', { soulmateRefId }).letter ?? []) {
    if (completed) continue;
    const { letter } = ask('SoulmateLetterInfo', { letterRefId });
    let dialogRefId = letter!.progressDialogRefId ?? 0;
    // The next line has to be looked up before the check, since a letter not yet begun starts at 0
    // and would otherwise end at once. From 0 it may go to 11, then 12, and back to 0 when no line
    // follows; a refusal ends it too.
    do [dialogRefId = 0] = nextLines(letterRefId, dialogRefId).lines;
    while (dialogRefId && tries('SoulmateLetterRead', { soulmateRefId, letterRefId, dialogRefId }));
  }
}

/** Until he has won. */
function playCards(soulMateRefId: number, { ask }: Hand) {
  // He stands on the cards he is dealt, and a reward in the reply counts as a win. After three
  // hands without one he gives up.
  for (let hand = 0; hand < HANDS; hand++) {
    ask('SoulMateGameStart', { soulMateRefId, gameType: net.CmdSoulMateGameType.blackJack });
    if (ask('BlackJackAction', { actionType: net.BlackJackActionType.stand }).reward?.length) return;
  }
}
