/*
 * Makes the heads that players choose from and three portraits of every talent: head, card and
 * large. Both kinds go through `talentLook`, which turns an id, a sex and a trade into a look, and
 * then through `picture`. Looks are worked out while the list is built, but rasterising waits
 * until `draw` is called.
 */
import { readFileSync } from 'node:fs';
import type { SinglePicture } from './lib/picture.ts';
import { compactPng, rasterise } from './lib/raster.ts';
import type { Talent } from './lib/scan.ts';
import type { Sex } from './people/body.ts';
import { type Box, headBox, type Look, modelSvg, portraitBox } from './people/model.ts';
import { type TradeName, talentLook } from './people/talents.ts';

/** What people wear who know the shops 1 to 8. */
const SHOP_TRADES: TradeName[] = ['cook', 'cook', 'gardener', 'designer', 'student', 'traveller', 'manager', 'actor'];

/**
 * Without a `box`, the framing is left to `rasterise`.
 */
const picture = (path: string, look: Look, width: number, box?: Box, onCard = false): SinglePicture => ({
  path,
  draw: async () => compactPng(await rasterise(modelSvg(look, { onCard }), width, box)),
});

function talentPictures({ refId, sex, trade }: Talent): SinglePicture[] {
  // Shops count from 1 and the list from 0: shop 3 reads index 2, 'gardener'. A shop outside 1 to
  // 8 gives an undefined trade, and a `sex` other than 1 becomes 'f'.
  const look = talentLook(refId, { sex: sex === 1 ? 'm' : 'f', trade: SHOP_TRADES[trade - 1] });
  return [
    picture(`ui/talent/head/${refId}.png`, look, 128, headBox(look)),
    picture(`ui/talent/${refId}.png`, look, 340, portraitBox(look), true),
    picture(`ui/talent/large/${refId}.png`, look, 450),
  ];
}

/** The heads that players choose from: their ids, and how they look. */
function avatars(): SinglePicture[] {
  // The order within a row matters: id, sex, trade. The type is merely asserted, so nothing checks
  // the file's rows here.
  const { rows }: { rows: [number, Sex, TradeName][] } = JSON.parse(
    readFileSync(new URL('avatars.json', import.meta.url), 'utf8'),
  );
  return rows.map(([id, sex, trade]) => {
    const look = talentLook(id, { sex, trade });
    return picture(`ui/head/${id}.png`, look, 128, headBox(look));
  });
}

export const portraits = (talents: Talent[]) => [...avatars(), ...talents.flatMap(talentPictures)];
