import { net } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ItemProxy } from './ItemProxy';
import { ownsAll } from './owned';

const { clothing, clothingBmg, clothingSuit, soulmateClothing } = net.CmdItemType;
const CLOTHES = [clothing, clothingBmg, clothingSuit, soulmateClothing];

/** Clothes that the player has already, piece by piece: shelves mark them. */
export const isInWardrobe = (cell: string) =>
  cell.split(',').every(part => CLOTHES.includes(Number(part.split('_')[0]))) &&
  ownsAll(cell, id => ItemProxy.re.getCount(id));

/** Asks before somebody pays for clothes that he has already. */
export function askForSecond(cell: string, then: () => void) {
  if (isInWardrobe(cell)) UIHelper.showConfirmView(Language.languageDress.dressHasClothes, then);
  else then();
}
