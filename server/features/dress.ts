/*
 * Keeps a player's saved outfits, favourite, background and the pieces he has looked at, and
 * answers the calls that change them. Outfits are filled in on first use by outfits(), which most
 * calls reach through outfitAt; shownOutfit reads the saved state as it is and falls back on a
 * starting look. Clients count outfits from 1, the list from 0. Gained pieces are announced at
 * once and stay new until clicked.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { ClothingBmgRefMgr } from '@/data/ref/ClothingBmgRefMgr';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { decomposed } from '@/game/view/dress/decomposed';
import {
  FIRST_OUTFITS,
  isWearable,
  OUTFITS_AT_MOST,
  outfitCost,
  shownLook,
  startLook,
} from '@/game/view/dress/dressRules';
import { onGain } from '../changes';
import { postAs } from '../chat/channels';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { checkChannel, checkPace } from './chat';
import { checkOpen } from './funcOpen';
import { checkWords } from './player';

const FIRST_BACKGROUND = 509001;

const state = {
  dress: {
    /** Saved outfits; the place in the list is the index less one. An empty one shows what newcomers wear. */
    outfits: [] as { name: string; look: number[] }[],
    favorite: 1,
    background: FIRST_BACKGROUND,
    /** Pieces that the player has looked at. */
    seen: [] as number[],
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

const isMale = ({ gender }: Player) => gender === net.CmdGenderEnum.MALE;

/**
 * Gives the player's own list, not a copy, so pushing to it or changing an entry changes what is
 * saved. Missing first outfits are added on the way.
 */
function outfits(player: Player) {
  const { dress } = player;
  for (let at = dress.outfits.length; at < FIRST_OUTFITS; at++) {
    // Only the first outfit gets the starting look; the others begin empty. Places already filled
    // are left alone because the loop starts at the present length.
    dress.outfits.push({ name: `搭配${at + 1}`, look: at ? [] : startLook(isMale(player)) });
  }
  return dress.outfits;
}

const infoOf = ({ name, look }: { name: string; look: number[] }, index: number): net.ICmdCustomizeInfo => ({
  index,
  name,
  look: { clothingRefId: look },
});

/**
 * Index 1 is place 0. Index 0 or one past the end finds nothing and is refused.
 */
const outfitAt = (player: Player, index: number) => outfits(player)[index - 1] ?? refuse(ResultCode.outfitLocked);

/** What a player shows to others, and before which background. */
export function shownOutfit(player: Player) {
  const { favorite, background, outfits } = player.dress;
  // May be undefined for somebody whose outfits were never filled in, hence the fallbacks for look
  // and name below. The local outfits hides the function of that name.
  const outfit = outfits[favorite - 1];
  const look = shownLook(outfit?.look ?? [], isMale(player));
  return { outfit: infoOf({ name: outfit?.name ?? '', look }, favorite), background };
}

/** Refuses a look that is not the player's, or in which nobody goes out. */
export function checkLook(player: Player, look: number[]) {
  // An empty look passes this test, so it is left to isWearable to judge it.
  if (!look.every(refId => player.count(refId) > 0)) refuse(ResultCode.itemShort);
  if (!isWearable(look)) refuse(ResultCode.badRequest);
}

const isClothing = (refId: number) => !!ClothingRefMgr.it.getClothingRefById(refId);
/** What a newcomer wears already is not new to him. */
const isNews = (refId: number) => isClothing(refId) && ClothingRefMgr.it.getClothingRefById(refId)!.level !== 1;

const newPieces = ({ items, dress }: Player) => {
  const seen = new Set(dress.seen);
  // Keys of items are strings and may stand at zero, so they are turned into numbers and checked
  // for a count.
  return Object.keys(items)
    .map(Number)
    .filter(refId => items[refId]! > 0 && !seen.has(refId) && isNews(refId));
};

/** Tells of pieces that a change has brought. */
onGain((player, itemIds) => {
  const newClothing = itemIds.filter(isNews);
  if (newClothing.length) player.push(CmdCode.NewClothingBc, { newClothing });
});

export const dress = feature(FOR_ALL, state, {
  ClothingCustomizeInfoList: player => ({ info: outfits(player).map((outfit, i) => infoOf(outfit, i + 1)) }),

  ClothingSaveCustomizeInfo(player, { index, clothingRefId }) {
    const outfit = outfitAt(player, index);
    // Checked before saving, so a refused look leaves the old one in place.
    checkLook(player, clothingRefId);
    outfit.look = clothingRefId;
    return { index, look: { clothingRefId } };
  },

  ClothingChooseFavorite(player, { index }) {
    // An empty outfit cannot be the favourite, which is the one others see.
    if (!outfitAt(player, index).look.length) refuse(ResultCode.outfitEmpty);
    player.dress.favorite = index;
    return { index };
  },

  ClothingChangeCustomizeName(player, { index, name }) {
    checkWords(name);
    outfitAt(player, index).name = name;
    return { index, name };
  },

  ClothingShare(player, { index, channel }) {
    const { name, look } = outfitAt(player, index);
    checkOpen(player, eOpenRefId.dressShare);
    if (!look.length) refuse(ResultCode.outfitEmpty);
    if (channel !== net.ChatChannel.World && channel !== net.ChatChannel.Guild) refuse(ResultCode.badRequest);
    checkChannel(player, channel);
    checkPace(player);
    // The look travels as text: pieces 11 and 12 become "11_12".
    postAs(player, channel, 'outfit', name, look.join('_'));
    player.lastShareSoulmateOrClothingTime = player.now;
    return { index, channel };
  },

  ClothingUnlockIndex(player) {
    const all = outfits(player);
    if (all.length >= OUTFITS_AT_MOST) refuse(ResultCode.badRequest);
    // Priced by the number he has before the new one is added, and paid before the list grows.
    player.pay(outfitCost(all.length));
    const outfit = { name: `搭配${all.length + 1}`, look: [] };
    all.push(outfit);
    // After the push the length is just the new outfit's index, counted from 1.
    return { info: infoOf(outfit, all.length) };
  },

  ClothingInfo(player) {
    // Called for its effect: it fills in the first outfits that shownOutfit would otherwise miss.
    outfits(player);
    const { outfit, background } = shownOutfit(player);
    return { favorite: outfit, clothingBmgRefId: background };
  },

  /** A background is bought when it is first chosen. */
  ClothingChangeBmg(player, { clothingBmgRefId }) {
    const ref = ClothingBmgRefMgr.it.getRef(clothingBmgRefId) ?? refuse(ResultCode.badRequest);
    // Owning the background is the record of having paid, so choosing it again costs nothing.
    if (!player.count(clothingBmgRefId)) {
      player.pay(ref.cost);
      player.grant(clothingBmgRefId, 1);
    }
    player.dress.background = clothingBmgRefId;
    return { clothingBmgRefId };
  },

  NewClothing: player => ({ newClothing: newPieces(player) }),

  ClickNewClothing(player, { clothing }) {
    // Only clothing he holds is noted, so seen does not fill up with ids that are not his.
    const seen = clothing.filter(refId => isClothing(refId) && player.count(refId) > 0);
    player.dress.seen = [...new Set([...player.dress.seen, ...seen])];
    return { newClothing: newPieces(player) };
  },

  GetPlayerClothing(player, { playerId }) {
    const other = player.world.players.get(playerId) ?? refuse(ResultCode.badRequest);
    return { clothingInfo: shownOutfit(other).outfit };
  },

  /** One copy of each piece stays with the player. */
  ClothingDecompose(player, { clothing }) {
    if (!clothing.length) refuse(ResultCode.badRequest);
    const reward = clothing.flatMap(({ refId, count }) => {
      if (!isClothing(refId) || count < 1) refuse(ResultCode.badRequest);
      // Holding 3, he may give up 2 but not 3. A piece listed twice is checked anew after the
      // first payment, so the last copy stays then too.
      if (player.count(refId) <= count) refuse(ResultCode.itemShort);
      player.pay(refId, count);
      return player.grant(decomposed(ItemRefMgr.it.getItemRef(refId)!, count));
    });
    return { reward };
  },
});
