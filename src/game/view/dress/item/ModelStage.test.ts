import { expect, test, vi } from 'vitest';
import { DressModel } from '../DressModel';
import { SuitGarden } from './SuitGarden';

test('whoever breathes keeps his shape when the stage gets lower', async () => {
  const wear = vi.spyOn(DressModel.prototype, 'wear').mockResolvedValue(true);
  const garden = Object.assign(new SuitGarden(), { width: 750, height: 1300 });
  await garden.wear([]);
  garden.height = 860;
  await new Promise(done => setTimeout(done, 100));
  const [model] = wear.mock.contexts as DressModel[];
  const [from, to] = [0, 100].map(at => model!.toGlobal({ x: at, y: at }));
  expect((to!.y - from!.y) / (to!.x - from!.x)).toBeCloseTo(1, 1);
  garden.destroy();
});
