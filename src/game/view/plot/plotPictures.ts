import type { DialogueRef } from '@/data/ref/DialogueRefMgr';
import { Res } from '@/qj/engine';

export const placePicture = (bg: string) => `ui/plot/${bg}.png`;
export const thingPicture = (goods: string) => `ui/plot/${goods}.png`;
/** Soulmates have the first ids. */
export const figurePicture = (icon: string) => `ui/${Number(icon) < 100 ? 'soulmate' : 'talent'}/plot/${icon}.png`;
export const facePicture = (icon: string, mood: string) => `ui/plot/${icon}-${mood}.png`;

/** What these lines show. Who only passes by has no picture. */
export function picturesOf(rows: readonly DialogueRef[]) {
  const pictures = rows.flatMap(({ bg, icon, iconFace, goods }) => [
    placePicture(bg),
    thingPicture(goods),
    figurePicture(icon),
    facePicture(icon, iconFace),
  ]);
  return [...new Set(pictures)].filter(picture => Res.has(picture));
}
