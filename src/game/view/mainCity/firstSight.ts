import { MainHallViewUI } from '@gen/ui/building/MainHallViewUI';
import { picturesOf } from '@/qj/engine';

/** What the first look at the city shows. It comes with the game: nobody waits for it after the login. */
export const FIRST_ATLASES = ['city', 'folk', 'shop', 'building', 'mainCity'];
export const firstPictures = () => picturesOf(MainHallViewUI.layout!);
