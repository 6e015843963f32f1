/*
 * Checks the rules for people, names and scenes against the tables read from disk, without windows
 * or a server. The tests go through many chapters, so a change in a table or in the length of a
 * list can break them as well as a change in the code.
 */
import { beforeAll, expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import {
  eventAt,
  isWalked,
  LAST_CHAPTER,
  nextScene,
  nextStage,
  type Place,
  STEPS,
  scenesAfter,
  scenesAt,
  stageIdOf,
  TOLD_CHAPTERS,
  walkedStages,
} from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { rivalOf } from './mainlineRules';
import { strangerOf } from './people';
import { chapterTitle, stageName } from './stageTexts';

beforeAll(loadTablesFromDisk);

test('a chapter brings new faces, and so does the next one', async () => {
  // Chapters 3 to 10 are looked up below, and rivalOf takes powerRequire out of the row it finds,
  // so this load has to bring their rows too.
  await StepRefMgr.it.loadStepRef(1);
  // Steps 1 to STEPS - 1 only, as the rival has the last one; a step without an event adds nobody.
  const metIn = (chapterId: number) =>
    walkedStages(chapterId).flatMap(level =>
      Array.from({ length: STEPS - 1 }, (_, i) => ({ chapterId, level, step: i + 1 })).flatMap(place => {
        const event = eventAt(place);
        return event ? [strangerOf(place, event.id)] : [];
      }),
    );
  const fought = (chapterId: number) =>
    walkedStages(chapterId).map(level => rivalOf({ chapterId, level, step: 1 }).figure);
  for (const people of [metIn, fought]) {
    for (let chapterId = 3; chapterId < 10; chapterId++) {
      const [now, next] = [people(chapterId), people(chapterId + 1)];
      expect(new Set(now).size, `chapter ${chapterId}`).toBe(now.length);
      // Compared place by place: somebody may come again in the next chapter, but not at the same
      // position.
      expect(now.filter((person, i) => person === next[i])).toEqual([]);
    }
  }
});

test('whoever keeps a rival waiting finds him weaker every day, but never helpless', async () => {
  await StepRefMgr.it.loadStepRef(5);
  const powers = [0, 1, 2, 30].map(days => rivalOf({ chapterId: 5, level: 5, step: 1 }, days).power);
  // Shares of the first day's power: two days leave 1 - 2 * 0.12 = 0.76, and thirty would fall
  // below zero, so the least of 0.4 holds.
  expect(powers.map(power => Number((power / powers[0]!).toFixed(2)))).toEqual([1, 0.88, 0.76, 0.4]);
});

test('after the story chapters bear other names than their neighbours, and so do their stages', () => {
  for (let chapterId = TOLD_CHAPTERS; chapterId < LAST_CHAPTER; chapterId++) {
    const namesOf = (chapterId: number) => [
      chapterTitle(chapterId).split(' ')[1],
      ...[1, 2, 3, 4, 5].map(level => stageName(stageIdOf({ chapterId, level }))),
    ];
    const next = namesOf(chapterId + 1);
    // A name may not return at any position, not even as the name of another level.
    expect(namesOf(chapterId).filter(name => next.includes(name))).toEqual([]);
  }
});

test('wherever somebody rests, he remembers what he was told and nothing else', () => {
  let told: number[] = [];
  const visit = (place: Place, scenes: number[]) => {
    told = [...told, ...scenes];
    // The place is compared with itself only so that a failure shows where it happened. With
    // nothing told yet the comparison is false, so the first place must already have a scene.
    expect([place, told.at(-1)! < nextScene(place)]).toEqual([place, true]);
  };
  let place: Place | undefined = { chapterId: 1, level: 1, step: 1 };
  // Scenes that follow the end of a stage are carried over and told at the start of the next one.
  let later: number[] = [];
  for (; place && place.chapterId < 60; place = nextStage(place)) {
    const first = [...later, ...scenesAt(place)];
    // Without new scenes 9999 stands in, and the check passes.
    expect(Math.min(...first, 9999)).toBeGreaterThan(told.at(-1) ?? 0);
    visit(place, first);
    later = [];
    if (!isWalked(place)) continue;
    const end = { ...place, step: STEPS };
    const offer = scenesAt(end);
    if (offer.length) expect(offer[0]).toBeGreaterThanOrEqual(nextScene(place));
    visit(end, offer);
    later = scenesAfter(end);
    if (later.length) expect(later[0]).toBeGreaterThanOrEqual(nextScene(end));
  }
  // Sorted and without doubles it is still the same list: no scene was told twice or out of order.
  expect(told).toEqual([...new Set(told)].sort((a, b) => a - b));
});
