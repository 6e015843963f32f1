import { List } from '@/qj/engine';
import { RoadStop, type StopRow } from './item/RoadStop';
import type { RoadTheme } from './roadRules';
import type { Stop } from './stops';

/** Rows above the player's own one when he comes. */
const AHEAD = 2;

/** A road of rewards that climbs from terrace to terrace, the first level at its foot. */
export class Road extends List<RoadStop, StopRow> {
  private roadId = '';
  private own = -1;

  constructor() {
    super();
    // Awnings and whoever stands on a stone reach into the terrace above.
    this.content.sortableChildren = true;
    this.itemRender = RoadStop;
  }

  /** A tap on a reward that waits, or that only the paid road brings. */
  onTake: (stop: Stop) => void = () => {};
  /** A tap on a stone. */
  onStone: (stop: Stop) => void = () => {};

  /** `id` tells one road from another. */
  setData(id: string, stops: readonly Stop[], theme: RoadTheme) {
    const here = stops.findLastIndex(({ isReached }) => isReached);
    const isNew = id !== this.roadId;
    const hasRisen = !isNew && here > this.own;
    this.roadId = id;
    this.own = here;
    const rows = stops.map((stop, i): StopRow => {
      const place = i < here ? 'past' : i === here ? 'here' : 'ahead';
      return { stop, theme, place, road: this };
    });
    // The road comes from somewhere, and goes on into the clouds.
    const foot: StopRow = { theme, place: here < 0 ? 'ahead' : 'past', road: this };
    this.array = [foot, ...rows, { theme, place: 'ahead', road: this } satisfies StopRow].reverse();
    if (isNew || hasRisen) this.goTo(here);
    if (hasRisen) this.getCell(this.rowOf(here))?.arrive();
  }

  /** Brings a level into the third row. */
  goTo(index: number) {
    this.scrollTo(Math.max(this.rowOf(Math.max(index, 0)) - AHEAD, 0));
  }

  private rowOf(index: number) {
    return this.array.length - 2 - index;
  }
}
