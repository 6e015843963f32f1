import { toldChapter } from '@/data/ref/mainlineRoad';

/** Where the story takes place, from these chapters on. */
const LANDSCAPES = [
  [1, 'street'],
  [12, 'canal'],
  [19, 'harbour'],
  [25, 'market'],
  [34, 'desert'],
  [41, 'snow'],
  [44, 'street'],
  [48, 'canal'],
  [52, 'market'],
] as const;

/** It rains while these chapters are told. */
const WET = [7];

export const isWet = (chapterId: number) => WET.includes(toldChapter(chapterId));

/** Colours of the light, which is dim under clouds. */
export const lightOf = (chapterId: number) =>
  isWet(chapterId) ? { sky: '#8d9db8', land: '#c2cbe0' } : { sky: '', land: '' };

export const landscapeOf = (chapterId: number) => LANDSCAPES.findLast(([first]) => first <= toldChapter(chapterId))![1];
