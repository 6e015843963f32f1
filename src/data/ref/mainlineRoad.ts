// Where things are on the way of the mainline, the same for the server, the screens and the tables.

/** What can wait at a step. */
export enum StepEvent {
  dialogue = 1,
  decision,
  dispatch,
  clothing,
  boss,
}

/** A place on the way. */
export interface Place {
  chapterId: number;
  /** The number of the stage in its chapter. */
  level: number;
  step: number;
}

export const LAST_CHAPTER = 500;
/** The chapters after these have no scenes of their own: old friends and rivals come back. */
export const TOLD_CHAPTERS = 155;
/** From here on a chapter has three scenes: in the morning, before the battle and in the evening. */
const SHORT_SINCE = 56;
const SCENES = [1, 2, 3, 4, 5, 6, 7];
const SHORT_SCENES = [1, 5, 7];
const STAGES = 5;
export const STEPS = 7;
/** A chest stands there. */
export const TREASURE_STEP = 5;

const { decision, dispatch, clothing, boss } = StepEvent;
/** The stages that are walked, and the events on them; the boss waits at the end of each. In the others people talk. */
type Road = Record<number, Record<number, [type: StepEvent, index: number]>>;
const FIRST_ROADS: Road[] = [
  { 5: { 2: [decision, 1], 4: [decision, 2], 6: [dispatch, 3] } },
  { 2: { 4: [decision, 1] }, 4: { 3: [decision, 2], 4: [dispatch, 3] } },
];
const ROAD: Road = {
  1: { 4: [decision, 1] },
  2: { 4: [decision, 2] },
  4: { 4: [dispatch, 3] },
  5: { 4: [clothing, 4] },
};
const roadOf = (chapterId: number) => FIRST_ROADS[chapterId - 1] ?? ROAD;

export const stageIdOf = ({ chapterId, level }: Omit<Place, 'step'>) => chapterId * 100 + level;
export const levelOf = (stageId: number) => stageId % 100;
/** The key of the step table: it has rows for the first, the middle and the last step. */
export const stepKey = ({ chapterId, level }: Omit<Place, 'step'>, step = 1) =>
  `${chapterId * 1000 + level * 10 + step}`;

export const walkedStages = (chapterId: number) => Object.keys(roadOf(chapterId)).map(Number);
export const isWalked = ({ chapterId, level }: Omit<Place, 'step'>) => level in roadOf(chapterId);
/** The stage at whose end the chapter's own rival waits. */
export const isRivalStage = ({ chapterId, level }: Omit<Place, 'step'>) => walkedStages(chapterId).at(-1) === level;

/** The chapter whose people and events the player meets. */
export const toldChapter = (chapterId: number) => ((chapterId - 1) % TOLD_CHAPTERS) + 1;

export function eventAt({ chapterId, level, step }: Place) {
  if (!isWalked({ chapterId, level })) return;
  if (step === STEPS) return { type: boss, id: stageIdOf({ chapterId, level }) };
  const found = roadOf(chapterId)[level]![step];
  return found && { type: found[0], id: toldChapter(chapterId) * 100 + found[1] };
}

/** What a chapter tells, by chapter x 100 + scene: four scenes open stages, two follow the battle. */
export const scenesOf = (chapterId: number) =>
  chapterId > TOLD_CHAPTERS
    ? []
    : (chapterId < SHORT_SINCE ? SCENES : SHORT_SCENES).map(scene => chapterId * 100 + scene);

/** Those of the given scenes that the chapter has. */
const told = (chapterId: number, ...scenes: number[]) =>
  scenesOf(chapterId).filter(groupId => scenes.includes(groupId % 100));

/** The scenes that are told when somebody comes to a place: one opens each stage, the rival makes his offer at the end. */
export function scenesAt({ chapterId, level, step }: Place) {
  if (step === STEPS && isRivalStage({ chapterId, level })) return told(chapterId, 5);
  if (step > 1) return [];
  if (level < STAGES) return told(chapterId, level);
  return isWalked({ chapterId, level }) ? [] : told(chapterId, 7);
}

/** What is told when the rival is beaten. */
export function scenesAfter(place: Place) {
  if (!isRivalStage(place)) return [];
  return place.level === STAGES ? told(place.chapterId, 6, 7) : told(place.chapterId, 6);
}

/** The first scene that is told only beyond this place. */
export function nextScene({ chapterId, level, step }: Place) {
  const rivalLevel = walkedStages(chapterId).at(-1)!;
  if (level > rivalLevel) return (chapterId + 1) * 100 + 1;
  if (level < rivalLevel) return chapterId * 100 + level + 1;
  return chapterId * 100 + (step < STEPS ? 5 : 6);
}

/** Whether a scene has been told to somebody who stands here, before the one that waits for him if there is one. */
export const isTold = (groupId: number, place: Place, waiting?: number) => groupId < (waiting || nextScene(place));

/** The beginning of the next stage; nothing after the last one. */
export function nextStage({ chapterId, level }: Place): Place | undefined {
  if (level < STAGES) return { chapterId, level: level + 1, step: 1 };
  return chapterId < LAST_CHAPTER ? { chapterId: chapterId + 1, level: 1, step: 1 } : undefined;
}
