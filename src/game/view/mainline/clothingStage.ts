import { MainlineRewardRefMgr } from '@/data/ref/MainlineRewardRefMgr';
import type { Place } from '@/data/ref/mainlineRoad';
import { timesCell } from '@/data/timesCell';
import { mostFor, type Occasion } from '@/game/view/dress/dressRules';

const OCCASIONS = [
  '去茶会做客',
  '替街坊走一场秀',
  '给新招牌剪彩',
  '陪客人看戏',
  '赶早市的头一班船',
  '灯会上领头的一队',
];
const STYLES = 6;

/** Of what a full wardrobe is worth there: nobody needs all of it for a full success. */
const FIRST_SHARE = 0.45;
const MORE_A_CHAPTER = 0.0075;
const SHARE_AT_MOST = 0.9;

export const occasionName = ({ chapterId }: Place) => OCCASIONS[chapterId % OCCASIONS.length]!;

/** What somebody has to look like there: two styles, and the score of a full success. */
export function occasionAt({ chapterId }: Place): Occasion {
  const first = chapterId % STYLES;
  const second = (first + 1 + (Math.floor(chapterId / STYLES) % (STYLES - 1))) % STYLES;
  const styles = [first + 1, second + 1];
  const share = Math.min(FIRST_SHARE + chapterId * MORE_A_CHAPTER, SHARE_AT_MOST);
  return { styles, target: Math.floor(mostFor(styles) * share) };
}

/** Each star is worth the same, and who tried has earned something. */
export const clothingReward = (place: Place, star: number) =>
  timesCell(MainlineRewardRefMgr.it.getReward('clothing', place), star + 1);
