/*
 * Takes a held card up through its levels in two steps: a paid unlock puts the unlocked count one
 * above the level, and a level-up then brings the level up to that count. Rewards and the colour
 * flag look at the level alone, so the calls must come as unlock, level up, reward. Progress is
 * kept per card in meetCards, which the handlers change in place. On loading, the code also ties
 * cards to gains, team attributes and the card shops.
 */
import { CmdCode, type net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { cardAttrs, isWholeCard } from '@/game/view/soulmateMeet/cardRules';
import { CARD_SHOPS, soulmateOfShop } from '@/game/view/soulmateMeet/cardShops';
import { onGain } from '../changes';
import { feature } from '../feature';
import { recordOf } from '../grow';
import { heldAmong } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { onTeamAttrs } from '../talents';
import { onMall } from './shop';
import { soulmateOf } from './soulmate';

/**
 * Serves as the default for cards without a record. It must stay unchanged, because all such cards
 * read the same object.
 */
const newCard = { unlocked: 0, level: 0, rewarded: [] as number[], colorEgg: false };
const state = {
  /** By their ids, as soon as the player has done something with one. */
  meetCards: recordOf(newCard),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isCard = (refId: number) => !!SoulmateCardRefMgr.it.getCardRefById(refId);
const held = heldAmong(() => SoulmateCardRefMgr.it.getRefs().map(({ refId }) => refId));
const cardsOf = (player: Player) => held(player).map(refId => describe(player, refId));

/**
 * Falls back to the default without storing it, so listing cards creates no records.
 */
function describe(player: Player, cardRefId: number): net.ICmdSoulmateCardInfo {
  const { unlocked, level, rewarded, colorEgg } = player.meetCards[cardRefId] ?? newCard;
  return { cardRefId, unlockedLevel: unlocked, level, rewardedLevel: rewarded, colorEggFlag: colorEgg };
}

/**
 * Refuses ids that are no card or that the player does not hold, then makes the record on first
 * use. The clone matters: rewarded is an array, and without a copy of its own each card would push
 * into the same list.
 */
function cardOf(player: Player, cardRefId: number) {
  if (!isCard(cardRefId) || !player.count(cardRefId)) refuse(ResultCode.meetCardMissing);
  player.meetCards[cardRefId] ??= structuredClone(newCard);
  return player.meetCards[cardRefId];
}

/**
 * A level of 0 or below, or one without a row, ends in the refusal. That is also how an unlock
 * beyond the last level is stopped.
 */
const sceneAt = (cardRefId: number, level: number) =>
  (level > 0 && SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(cardRefId, level)) ||
  refuse(ResultCode.badRequest);

onTeamAttrs(Language.w48, player => cardAttrs(cardsOf(player)));

onGain((player, itemIds) => {
  for (const refId of itemIds.filter(isCard))
    player.push(CmdCode.SoulmateCardUnlockBc, { card: describe(player, refId) });
});

// Nobody reads what he will live through with somebody whom he hardly knows.
onMall(CARD_SHOPS, (player, { id }) => soulmateOf(player, soulmateOfShop(id)));

export const soulmateMeet = feature({ fnId: eOpenRefId.soulmateCard, looks: ['SoulmateCardList'] }, state, {
  SoulmateCardList: player => ({ card: cardsOf(player) }),

  SoulmateCardLevelUnlock(player, { cardRefId }) {
    const card = cardOf(player, cardRefId);
    // With level 2 and unlocked 3, the third level is paid for but not yet read, so no further
    // unlock is possible. With both at 2, the cost of level 3 is paid and unlocked becomes 3.
    if (card.unlocked > card.level) refuse(ResultCode.meetCardUnread);
    player.pay(sceneAt(cardRefId, card.level + 1).cost);
    card.unlocked = card.level + 1;
    return { cardRefId, unlockedLevel: card.unlocked };
  },

  SoulmateCardLevelUp(player, { cardRefId }) {
    const card = cardOf(player, cardRefId);
    if (card.unlocked === card.level) refuse(ResultCode.badRequest);
    card.level = card.unlocked;
    return { cardRefId, level: card.level };
  },

  SoulmateCardLevelReward(player, { cardRefId, level }) {
    const card = cardOf(player, cardRefId);
    const { reward } = sceneAt(cardRefId, level);
    // Any level up to the current one may be claimed, in any order, but each only once.
    if (level > card.level) refuse(ResultCode.meetCardUnread);
    if (card.rewarded.includes(level)) refuse(ResultCode.alreadyTaken);
    card.rewarded.push(level);
    return { cardRefId, level, reward: player.grant(reward) };
  },

  SoulmateCardColorEgg(player, { cardRefId, colorEggFlag }) {
    const card = cardOf(player, cardRefId);
    if (!isWholeCard(cardRefId, card.level)) refuse(ResultCode.meetCardUnread);
    card.colorEgg = colorEggFlag;
    return { cardRefId, colorEggFlag };
  },
});
