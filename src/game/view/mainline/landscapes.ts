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

export const landscapeOf = (chapterId: number) => LANDSCAPES.findLast(([first]) => first <= toldChapter(chapterId))![1];
