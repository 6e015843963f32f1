import type { PieceName } from '@/sound/music';

/** The numbers by which dialogue tables and their players name music; 0 is none. See `eBackgroundMusic`. */
export const BACKGROUND_MUSIC: readonly (PieceName | '')[] = [
  '',
  'soulmates',
  'cityDay',
  'cityEvening',
  'shop',
  'storyCalm',
  'storySad',
  'storyMerry',
  'battle',
  'fashion',
  'feast',
  'shenYan',
  'guNanfeng',
  'xieYunzhi',
  'jiangZhaoye',
];
