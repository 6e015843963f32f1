/*
 * Places the camels at their fixed stands and passes the view's calls on to them. `setData` has to
 * come first, because `show`, `unload` and `arrive` work on the camels it made.
 */
import { playMoment } from '@/game/view/draw/moment';
import { Box, Ease, Tween, type UIComponent } from '@/qj/engine';
import type { CaravanRef } from '../caravanRules';
import { Camel } from './Camel';

/** From back to front. */
const STANDS: Record<string, ConstructorParameters<typeof Camel>[1]> = {
  nobody: { x: 172, y: 376, scale: 0.63, keeper: 140 },
  pancake: { x: 520, y: 400, scale: 0.66, keeper: 118 },
  rug: { x: 226, y: 624, scale: 0.75, keeper: 128 },
  blue: { x: 582, y: 650, scale: 0.78, keeper: 126 },
  sand: { x: 196, y: 900, scale: 0.88, keeper: 146 },
  dayAfter: { x: 566, y: 928, scale: 0.98, keeper: 128, sits: true },
};
const OUTSIDE = 900;
const WALK_MS = 1400;
const NEXT_MS = 120;

/** The six camels before the gate. */
export class CaravanYard extends Box {
  private camels: Camel[] = [];

  setData(packs: readonly CaravanRef[], pick: (pack: CaravanRef) => void) {
    // The old camels go first, so new data does not leave them standing behind the new ones.
    for (const camel of this.camels) camel.destroy();
    // The order comes from `STANDS` and not from the packs, so nearer camels are added later and
    // cover those behind. A stand without a pack stays empty.
    this.camels = Object.entries(STANDS).flatMap(([name, stand]) => {
      const pack = packs.find(({ camel }) => camel === name);
      if (!pack) return [];
      const camel = this.addChild(new Camel(pack, stand));
      camel.onPick(() => pick(pack));
      return camel;
    });
  }

  show(chosen: number, isEmpty: (pack: CaravanRef) => boolean) {
    for (const camel of this.camels) camel.show(camel.ref.refId === chosen, isEmpty(camel.ref));
  }

  unload(refId: number) {
    this.camels.find(({ ref }) => ref.refId === refId)?.unload();
  }

  /** They come in from the right, one after another, the slowest last. */
  arrive(ui: UIComponent) {
    const settle = () => {
      // Also stops walks still running, which would otherwise move the camels again after they are
      // placed.
      for (const camel of this.camels) {
        Tween.clear(camel);
        camel.position.set(camel.stand.x, camel.stand.y);
      }
    };
    // All are moved out before the first one walks, so none is seen waiting at its place.
    for (const camel of this.camels) camel.x = camel.stand.x + OUTSIDE;
    const steps = this.camels.map((camel, i) => {
      const walk = () => Tween.to(camel, { x: camel.stand.x }, WALK_MS, Ease.quadOut);
      return [i * NEXT_MS, walk] as const;
    });
    // The empty last step holds the moment open until the walks are over: with six camels the last
    // sets out at 600 ms, arrives at 2000, and the step comes at 2120.
    return playMoment(ui, [...steps, [steps.length * NEXT_MS + WALK_MS, () => {}]], settle);
  }
}
