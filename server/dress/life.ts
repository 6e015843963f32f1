import { net } from '@gen/net';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { wear } from '../features/personality';
import type { Player } from '../Player';
import { characterOf, onLife } from '../residents';

export type Draw = (from: number, to: number) => number;

/** Who buys something new on so many days of a hundred; a dandy does every other day. */
const SELDOM = 12;
const OFTEN = 50;
/** The finest suits take so many levels for each of their stars. */
const LEVELS_A_STAR = 8;

/** Somebody buys a suit for his own figure that he can afford, and rather one in which nobody else goes out. */
export function buySuit(player: Player, draw: Draw) {
  const isMale = player.gender === net.CmdGenderEnum.MALE;
  const affordable = ClothingSuitRefMgr.it
    .getRefs()
    .filter(({ male, star }) => !!male === isMale && star * LEVELS_A_STAR <= player.level + 24);
  const seen = player.everybody.map(one => one.dress.outfits[0]?.name);
  const wearers = affordable.map(({ name }) => seen.filter(worn => worn === name).length);
  const rare = affordable.filter((_, i) => wearers[i] === Math.min(...wearers));
  const suit = rare[draw(0, rare.length - 1)];
  if (!suit) return undefined;
  const look = ClothingSuitRefMgr.it.getPieces(suit);
  for (const refId of look) if (!player.count(refId)) player.grant(refId, 1);
  return { name: suit.name, look };
}

/** Residents buy suits that they can afford, and go out in them. Everybody knows them by what they wear. */
onLife((player, draw, days) => {
  shop(player, draw, days);
  const piece = ClothingRefMgr.it.getClothingRefById(player.dress.outfits[0]?.look[0] ?? 0);
  if (piece) wear(player, net.CmdPlayerPersonalityType.avatar, piece.suitRefId);
});

function shop(player: Player, draw: Draw, days: number) {
  const { dress } = player;
  const isDandy = characterOf(player)?.temper === 'dandy';
  const isInTheMood = draw(1, 100) <= (isDandy ? OFTEN : SELDOM) * Math.max(days, 1);
  if (dress.outfits[0]?.look.length && !isInTheMood) return;
  const outfit = buySuit(player, draw);
  if (!outfit) return;
  dress.outfits[0] = outfit;
  dress.favorite = 1;
}
