import { Script, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { Walker } from '../item/Walker';

const FOLK = ['maid', 'courier', 'host', 'nerd', 'gold', 'violet', 'sport'].map(name => `folk/${name}`);
/** The middle of the first plot, and half a plot: roads run between the plots, and cross where two halves meet. */
const PLOT = { x: 147, y: 393 };
const HALF = { x: 228, y: 114 };
/** From the top of a shop's place to the middle of its plot. */
const SHOP_MIDDLE = 179;
/** They keep to the lower side of the road: the names of the shops stand above it. */
const ASIDE = 12;
const COLUMNS = [-1, 3] as const;
const ROWS = [0, 5] as const;

type Crossing = readonly [column: number, row: number];

const placeOf = ([column, row]: Crossing) => ({ x: PLOT.x + HALF.x * column, y: PLOT.y + HALF.y * row + ASIDE });
const isInside = (value: number, [first, last]: readonly [number, number]) => value >= first && value <= last;

const neighbours = ([column, row]: Crossing): Crossing[] =>
  [-1, 1]
    .flatMap(across => [-1, 1].map(down => [column + across, row + down] as const))
    .filter(([column, row]) => isInside(column, COLUMNS) && isInside(row, ROWS));

/** People who walk the roads between the shops. */
export class CityFolkScript extends Script {
  private folk: { walker: Walker; from: Crossing; to: Crossing }[] = [];

  override onAwake() {
    // Who walks behind a shop is hidden by its roof.
    for (const shop of this.owner.children) shop.zIndex = shop.y + SHOP_MIDDLE;
    this.folk = FOLK.map((skin, i) => {
      const from: Crossing = [1, i % 3 === 0 ? 0 : i % 3 === 1 ? 2 : 4];
      const one = { walker: new Walker(skin), from, to: from };
      this.owner.addChild(one.walker);
      this.sendOn(one, Math.random());
      one.walker.walk(0);
      return one;
    });
    if (!wantsStillness()) this.owner.timer.frameLoop(this.walk);
  }

  private readonly walk = (elapsed: number) => {
    for (const one of this.folk) if (one.walker.walk(elapsed)) this.sendOn(one);
  };

  /** To any crossing but the one he comes from. */
  private sendOn(one: CityFolkScript['folk'][number], part = 0) {
    const { walker, from, to } = one;
    const ways = neighbours(to).filter(([column, row]) => column !== from[0] || row !== from[1]);
    const next = pick(ways) ?? from;
    Object.assign(one, { from: to, to: next });
    const [start, end] = [placeOf(to), placeOf(next)];
    // Shops further up are behind him all the way, those further down in front.
    walker.zIndex = (start.y + end.y) / 2;
    walker.go(start, end, part);
  }
}
