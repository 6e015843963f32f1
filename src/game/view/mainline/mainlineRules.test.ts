import { beforeAll, expect, test } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { eventAt, STEPS, walkedStages } from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { rivalOf } from './mainlineRules';
import { strangerOf } from './people';

beforeAll(loadTablesFromDisk);

test('a chapter brings new faces, and so does the next one', async () => {
  await StepRefMgr.it.loadStepRef(1);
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
      expect(now.filter((person, i) => person === next[i])).toEqual([]);
    }
  }
});
