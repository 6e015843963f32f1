/*
 * Checks how ModelStage places and scales its model, through SuitGarden and DressRoom.
 * DressModel.wear is replaced by a spy, which also reveals the private model: modelOn takes the
 * object of the latest call, and the tests map its points to global coordinates.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Stage } from '@/qj/engine';
import { DressModel } from '../DressModel';
import { DressRoom } from './DressRoom';
import type { ModelStage } from './ModelStage';
import { SuitGarden } from './SuitGarden';

/**
 * Resolves to true because ModelStage.wear returns early otherwise and the breathing would not
 * start.
 */
const wear = vi.spyOn(DressModel.prototype, 'wear').mockResolvedValue(true);

async function modelOn(stage: ModelStage) {
  await stage.wear([]);
  return wear.mock.contexts.at(-1) as DressModel;
}

test('whoever breathes keeps his shape when the stage gets lower', async () => {
  const garden = Object.assign(new SuitGarden(), { width: 750, height: 1300 });
  const model = await modelOn(garden);
  garden.height = 860;
  await new Promise(done => setTimeout(done, 100));
  // Two points 100 apart on both axes: equal distances after mapping mean an unstretched figure,
  // and the tolerance leaves room for the breath.
  const [from, to] = [0, 100].map(at => model.toGlobal({ x: at, y: at }));
  expect((to!.y - from!.y) / (to!.x - from!.x)).toBeCloseTo(1, 1);
  garden.destroy();
});

test.each([
  ['a short phone', 750, 0],
  ['a phone with a notch', 750, 113],
  ['a tablet', 1000, 31],
])('on %s the highest hat is below the title, and below what an occasion asks for', async (_, width, notch) => {
  // Set before the room gets its size, since the stage reads it while arranging.
  Stage.it.topHeight = notch;
  onTestFinished(() => {
    Stage.it.topHeight = 0;
  });
  const room = Object.assign(new DressRoom(), { width, height: 900 + notch });
  const model = await modelOn(room);
  expect(model.toGlobal({ x: 0, y: 0 }).y).toBeGreaterThan(notch + 102);
  room.ceiling = 164;
  expect(model.toGlobal({ x: 0, y: 0 }).y).toBeGreaterThan(notch + 164);
  room.destroy();
});
