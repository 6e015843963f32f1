import { readFileSync } from 'node:fs';
import { type SinglePicture, single } from '../lib/picture.ts';
import { table } from '../lib/table.ts';
import type { Sex } from './body.ts';
import { headBox, modelSvg, portraitBox } from './model.ts';
import { type TradeName, talentLook } from './talents.ts';

/** What people wear who know the shops 1 to 8. */
const SHOP_TRADES: TradeName[] = ['cook', 'cook', 'gardener', 'designer', 'student', 'traveller', 'manager', 'actor'];

function talentPictures(refId: number, sex: Sex, trade: TradeName): SinglePicture[] {
  const look = talentLook(refId, { sex, trade });
  return [
    single(`ui/talent/head/${refId}.png`, 128, () => modelSvg(look), headBox(look)),
    single(`ui/talent/${refId}.png`, 340, () => modelSvg(look, { onCard: true }), portraitBox(look)),
    single(`ui/talent/large/${refId}.png`, 450, () => modelSvg(look)),
  ];
}

/** The heads that players choose from: their ids, and how they look. */
function avatars(): SinglePicture[] {
  const { rows }: { rows: [number, Sex, TradeName][] } = JSON.parse(
    readFileSync(new URL('avatars.json', import.meta.url), 'utf8'),
  );
  return rows.map(([id, sex, trade]) => {
    const look = talentLook(id, { sex, trade });
    return single(`ui/head/${id}.png`, 128, () => modelSvg(look), headBox(look));
  });
}

export const pictures = () => [
  ...avatars(),
  ...table('TalentRef').flatMap(({ refId, sex, trade }) =>
    talentPictures(Number(refId), sex === 1 ? 'm' : 'f', SHOP_TRADES[Number(trade) - 1]!),
  ),
];
