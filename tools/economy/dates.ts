/*
 * Spends the dating currency stage by stage, collects the rewards, and then turns to the cards.
 * Lists are asked for again after requests that may change them, so each decision rests on the
 * present state.
 */
import type { Player } from '@server/Player';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ShopItemRefMgr } from '@/data/ref/ShopItemRefMgr';
import { ShopRefMgr } from '@/data/ref/ShopRefMgr';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { occasionOf, STARS } from '@/game/view/soulmateHoney/honeyRules';
import { CARD_SHOPS } from '@/game/view/soulmateMeet/cardShops';
import type { Hand } from './rounds.ts';
import { lookFor } from './wardrobe.ts';

const { SOULMATE_HONEY_CLUB } = eCURRENCY_INITIAL_TYPE;

/** Goes where he has not been or can still do better, then where most is to be had; what it brings makes cards. */
export function goOnDates(me: Player, hand: Hand) {
  const { ask, tries } = hand;
  for (const { soulmateRefId } of ask('SoulmateList').soulmate ?? []) {
    const { chapter } = ask('SoulmateChapterList', { soulmateRefId });
    for (const { chapterRefId } of chapter!.toReversed()) {
      for (const stage of SoulmateStageRefMgr.it.getStagesOf(chapterRefId!)) {
        // Leaves only this chapter's stages; its reward, and those of the other chapters, are
        // still asked for.
        if (!me.count(SOULMATE_HONEY_CLUB)) break;
        const known = ask('SoulmateStageList', { soulmateRefId, chapterRefId }).stage!;
        const { refId: stageRefId } = stage;
        // A stage not yet visited is missing from the list and so counts as not perfect. Only
        // perfect ones are fought quickly and without chosen clothes.
        const isPerfect = known.find(one => one.stageRefId === stageRefId)?.starCount === STARS;
        const clothingRefId = isPerfect ? [] : lookFor(me, occasionOf(stage).styles);
        // Repeats until refused, with the clothes and mode chosen before the first battle.
        while (tries('SoulmateStageBattle', { stageRefId, clothingRefId, quickBattle: isPerfect }));
        tries('SoulmateStageReward', { stageRefId });
      }
      tries('SoulmateChapterReward', { soulmateRefId, chapterRefId });
    }
  }
  collectCards(hand);
}

/** Reads what he has before he buys another one. */
function collectCards({ ask, tries }: Hand) {
  for (const { cardRefId } of ask('SoulmateCardList').card ?? []) {
    while (tries('SoulmateCardLevelUnlock', { cardRefId })) tries('SoulmateCardLevelUp', { cardRefId });
    for (let level = 1; level <= 4; level++) tries('SoulmateCardLevelReward', { cardRefId, level });
  }
  // Read anew after the levelling above. An empty list counts as all read, so somebody without
  // cards may buy his first.
  const isAllRead = (ask('SoulmateCardList').card ?? []).every(({ level }) => level === 4);
  if (!isAllRead) return;
  for (const { id: shopId } of ShopRefMgr.it.getShopRefsByMall(CARD_SHOPS))
    for (const { refId: shopItemRefId } of ShopItemRefMgr.it.getShopItemRefs(shopId))
      if (tries('ShopPurchaseItem', { shopId, shopItemRefId, count: 1 })) return;
}
