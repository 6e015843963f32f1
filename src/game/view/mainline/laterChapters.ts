/*
 * Makes up titles, stage names and battle words for the chapters after the told ones. Each text is
 * picked by the chapter's distance from TOLD_CHAPTERS, so nothing is stored and a chapter has the
 * same texts whenever it is asked for. Only the name in a title comes from the chapter table.
 */
import { MainlineChapterRefMgr } from '@/data/ref/MainlineChapterRefMgr';
import { levelOf, TOLD_CHAPTERS, toldChapter } from '@/data/ref/mainlineRoad';

// When the story is told, its people come back one after another. Lists of different length keep their texts from
// coming together twice.

const TITLES = [
  (name: string) => `又见${name}`,
  (name: string) => `${name}来串门`,
  (name: string) => `${name}不服气`,
  (name: string) => `路上碰见${name}`,
  (name: string) => `${name}有个新主意`,
  (name: string) => `${name}说话算话`,
  (name: string) => `给${name}留个座`,
];

/**
 * One row for each level from 1 to 5, with 7, 8, 9, 11 and 13 names; a row repeats after as many
 * chapters as it has names.
 */
const STAGES = [
  ['早起开门', '街口拐弯', '多出一双鞋', '今天风大', '谁在敲窗', '汤还没开', '隔壁换了招牌'],
  ['顺路捎把葱', '绕了一座桥', '跟着猫走', '走错一条巷', '船还没到', '借了把伞', '前头在排队', '桥上有人钓鱼'],
  [
    '坐下说',
    '茶续三回',
    '算不清的账',
    '谁先开口',
    '半块饼的工夫',
    '话说一半',
    '再坐一会儿',
    '凳子不够了',
    '猫占了位子',
  ],
  [
    '替人看摊',
    '捡到一把钥匙',
    '帮人推车',
    '有人抄近路',
    '铃铛响了两下',
    '落了一只手套',
    '谁动了凳子',
    '前面冒着烟',
    '雨说来就来',
    '鸽子不让路',
    '歇脚的石头',
  ],
  [
    '这回不让',
    '老规矩',
    '输的请汤',
    '练了一冬',
    '围了一圈人',
    '手别抖',
    '一言为定',
    '三局两胜',
    '谁也没眨眼',
    '收摊以前',
    '赢了也得洗碗',
    '先吃饱再说',
    '明年再来',
  ],
] as const;

const WORDS = [
  ['好久不见，手痒了。老规矩，输的请汤。', '汤我请。……你少放点葱。'],
  ['我练了一冬。这回不算你赢，先说好。', '……算你赢。'],
  ['路过，顺便比一场。真的是顺便。', '下回我还顺便。'],
  ['你店里那张凳子，我惦记很久了。', '凳子留着吧。我站着也能喝。'],
  ['别让我。让了，我看得出来。', '没让。……我看出来了。'],
  ['我带了人来，一个专门替我叹气。', '叹吧，轮到你了。'],
  ['昨晚做梦赢了你。今天来补上。', '梦里那个，不是你。'],
  ['新学了一招，还没学完。', '后半招，明年给你看。'],
  ['天气这么好，不比一场可惜了。', '天气还是好的。'],
  ['先比，后吃饭。赢的先挑位子。', '挑吧。给我留个靠窗的。'],
  ['上回那一场，我越想越不对。', '这回对了。是你厉害。'],
  ['街坊都说你又长本事了。我不信。', '我信了。回去也跟他们说。'],
  ['咱俩比过多少回了？再来一回。', '记上，我又欠一回。'],
] as const;

/**
 * Needs a chapterId of at least TOLD_CHAPTERS, since a negative remainder would find no entry.
 * Nine chapters later, a list of 7 gives 9 % 7 = 2, its third entry.
 */
const turn = <One>(list: readonly One[], chapterId: number) => list[(chapterId - TOLD_CHAPTERS) % list.length]!;

export function laterTitle(chapterId: number) {
  const { bossName } = MainlineChapterRefMgr.it.getChapterRefById(toldChapter(chapterId))!;
  return turn(TITLES, chapterId)(bossName);
}

/**
 * The level picks the row and the chapter the name in it; stage 16003 belongs to chapter 160,
 * because the last two digits are cut off.
 */
export const laterStage = (stageId: number) => turn(STAGES[levelOf(stageId) - 1]!, Math.floor(stageId / 100));

/** What an old friend says before the battle, and when he has lost it. */
export function laterWords(chapterId: number) {
  // Both lines come from one entry, so the answer after the battle fits what was said before it.
  const [before, after] = turn(WORDS, chapterId);
  return { before, after };
}
