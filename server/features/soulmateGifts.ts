/*
 * Offers two ways to bring a soulmate closer, gifts that are paid for and a free greeting. Both
 * check first, then hand the gain to addIntimacy, which sees to levels and their rewards. That is
 * why asking for a level's reward ends in a refusal whatever the level.
 */
import { eOpenRefId } from '@/data/constants';
import { intimacyOf, SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { SoulmateIntimacyLevelRefMgr } from '@/data/ref/SoulmateIntimacyLevelRefMgr';
import { TOUCH_INTIMACY } from '@/game/view/soulmate/soulmateRules';
import { type Door, feature } from '../feature';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';
import { addIntimacy, soulmateOf } from './soulmate';

const door: Door = { fnId: eOpenRefId.soulmate, looks: [] };

/** Gifts, and a greeting a day. */
export const soulmateGifts = feature(door, {
  SoulmateSendGift(player, { soulmateRefId, giftRefId, count }) {
    const gift = SoulmateGiftRefMgr.it.getGiftRef(giftRefId) ?? refuse(ResultCode.badRequest);
    // Asked before paying, so that no gift is spent on a stranger.
    soulmateOf(player, soulmateRefId);
    if (count < 1) refuse(ResultCode.badRequest);
    player.pay(giftRefId, count);
    // What a gift is worth depends on who gets it; one worth 10 to him gives 30 for three.
    const intimacyReward = intimacyOf(gift, soulmateRefId) * count;
    tally(player, 'soulmateGifts', count);
    addIntimacy(player, soulmateRefId, intimacyReward);
    return { soulmateRefId, intimacyReward };
  },

  SoulmateDailyTouch(player, { soulmateRefId }) {
    const { refIds } = player.soulmatesGreeted;
    soulmateOf(player, soulmateRefId);
    if (refIds.includes(soulmateRefId)) refuse(ResultCode.soulmateGreeted);
    // This is the player's own list, so the greeting counts from here on.
    refIds.push(soulmateRefId);
    addIntimacy(player, soulmateRefId, TOUCH_INTIMACY);
    return { soulmateRefId, intimacyReward: TOUCH_INTIMACY };
  },

  /** Levels reward as they are reached; this tells why there is nothing more to take. */
  SoulmateIntimacyReward(player, { soulmateRefId, level }) {
    if (!SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level)) refuse(ResultCode.badRequest);
    // At level 3, asking for 5 is told not yet, and asking for 2 already taken.
    return refuse(soulmateOf(player, soulmateRefId).level < level ? ResultCode.notCollected : ResultCode.alreadyTaken);
  },
});
