import { MainHallViewUI } from '@gen/ui/building/MainHallViewUI';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { PathUtil } from '@/data/PathUtil';
import { ItemRefMgr } from '@/data/ref/ItemRefMgr';
import { picturesOf } from '@/qj/engine';

/** What the first look at the city shows. It comes with the game: nobody waits for it after the login. */
export const FIRST_ATLASES = ['city', 'folk', 'shop', 'building', 'mainCity'];
export const CURRENCIES = [Item.DOLLAR, Item.DIAMONDS, Item.GOLD];

const iconOf = (refId: number) => PathUtil.getItem(ItemRefMgr.it.getItemRef(refId)!.icon);
export const firstPictures = () => [...picturesOf(MainHallViewUI.layout!), ...CURRENCIES.map(iconOf)];
