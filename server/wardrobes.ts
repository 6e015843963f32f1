import { net } from '@gen/net';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { wear } from './features/personality';
import type { Player } from './Player';
import { characterOf, onLife } from './residents';

type Dressed = Player & { dress: { outfits: { name: string; look: number[] }[]; favorite: number } };

/** Who buys something new on so many days of a hundred; a dandy does every other day. */
const SELDOM = 12;
const OFTEN = 50;
/** The finest suits take so many levels for each of their stars. */
const LEVELS_A_STAR = 8;

/** Residents buy suits that they can afford, and go out in them. Everybody knows them by what they wear. */
onLife((one, draw, days) => {
  const player = one as Dressed;
  shop(player, draw, days);
  const piece = ClothingRefMgr.it.getClothingRefById(player.dress.outfits[0]?.look[0] ?? 0);
  if (piece) wear(player, net.CmdPlayerPersonalityType.avatar, piece.suitRefId);
});

function shop(player: Dressed, draw: (from: number, to: number) => number, days: number) {
  const { dress, gender, level } = player;
  const isDandy = characterOf(player)?.temper === 'dandy';
  const isInTheMood = draw(1, 100) <= (isDandy ? OFTEN : SELDOM) * Math.max(days, 1);
  if (dress.outfits[0]?.look.length && !isInTheMood) return;
  const affordable = ClothingSuitRefMgr.it
    .getRefs()
    .filter(({ male, star }) => !!male === (gender === net.CmdGenderEnum.MALE) && star * LEVELS_A_STAR <= level + 24);
  const suit = affordable[draw(0, affordable.length - 1)];
  if (!suit) return;
  const look = ClothingSuitRefMgr.it.getPieces(suit);
  for (const refId of look) if (!player.count(refId)) player.grant(refId, 1);
  dress.outfits[0] = { name: suit.name, look };
  dress.favorite = 1;
}
