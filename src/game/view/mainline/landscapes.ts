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
  [56, 'street'],
  [61, 'harbour'],
  [62, 'canal'],
  [68, 'street'],
  [72, 'snow'],
  [75, 'harbour'],
  [76, 'street'],
  [81, 'market'],
  [87, 'harbour'],
  [88, 'canal'],
  [95, 'snow'],
  [96, 'street'],
  [101, 'harbour'],
  [102, 'market'],
  [109, 'canal'],
  [116, 'desert'],
  [136, 'canal'],
  [141, 'market'],
  [147, 'canal'],
  [152, 'snow'],
  [155, 'street'],
] as const;

/** It rains while these chapters are told. */
const WET = [7, 62, 82, 139];

export const isWet = (chapterId: number) => WET.includes(toldChapter(chapterId));

/** Colours of the light, which is dim under clouds. */
export const lightOf = (chapterId: number) =>
  isWet(chapterId) ? { sky: '#8d9db8', land: '#c2cbe0' } : { sky: '', land: '' };

export const landscapeOf = (chapterId: number) => LANDSCAPES.findLast(([first]) => first <= toldChapter(chapterId))![1];
