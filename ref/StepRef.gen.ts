import {
  eventAt,
  LAST_CHAPTER,
  STEPS,
  StepEvent,
  stageIdOf,
  stepKey,
  walkedStages,
} from '../src/data/ref/mainlineRoad.ts';
import { curve } from './curve.ts';
import { CHAPTERS_A_FILE } from './story/readStory.ts';

/** 势力 of a sensible player when he comes to the end of a chapter: `npm run economy` tells. */
const power = curve(
  [
    [1, 1600],
    [2, 3300],
    [3, 13_000],
    [6, 55_000],
    [11, 165_000],
    [16, 380_000],
    [26, 1_050_000],
    [40, 3_100_000],
    [55, 8_800_000],
    [86, 21_200_000],
    [120, 50_000_000],
    [234, 180_000_000],
    [LAST_CHAPTER, 950_000_000],
  ],
  // Steps of two digits would hold a player up for weeks.
  3,
);

/** What a step costs there, in coins: a few seconds of his income. */
const cost = curve([
  [1, 200],
  [3, 1200],
  [6, 12_000],
  [11, 150_000],
  [16, 1_000_000],
  [26, 25_000_000],
  [55, 300_000_000],
  [LAST_CHAPTER, 3_970_000_000],
]);

/** The first stages of a chapter are a little easier than its end. */
const EASIER = 0.15;
/** Every so many chapters somebody waits whom only a raised partner beats. */
const WALL_EVERY = 10;
/** He belongs so many chapters further on. */
const WALL = 2;
const NOTED_STEPS = [1, 4, STEPS];

function rowsOf(chapterId: number) {
  return walkedStages(chapterId).flatMap(level => {
    const at = Math.max(chapterId - (5 - level) * EASIER, 1);
    const isWall = chapterId % WALL_EVERY === 0 && level === 5;
    const figures = [power(isWall ? at + WALL : at), cost(at)];
    return NOTED_STEPS.map(step => {
      const type = eventAt({ chapterId, level, step })?.type ?? StepEvent.dialogue;
      const enemy = type === StepEvent.boss ? `${100_000 + stageIdOf({ chapterId, level })}` : '';
      return [Number(stepKey({ chapterId, level }, step)), ...figures, type, enemy];
    });
  });
}

/** What the stages ask for and what a step on them costs. */
export default {
  columns: ['stageRefId', 'powerRequire', 'forwardCost', 'lastEventType', 'enemy'],
  rows: Array.from({ length: LAST_CHAPTER }, (_, i) => rowsOf(i + 1)).flat(),
  file: ([key]: (string | number)[]) => `StepRef_${Math.ceil(Math.floor(Number(key) / 1000) / CHAPTERS_A_FILE)}`,
};
