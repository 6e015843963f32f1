import { Script, wantsStillness } from '@/qj/engine';
import { Walker } from '../item/Walker';

const FOLK = ['maid', 'courier', 'host', 'nerd', 'gold', 'violet', 'sport'].map(name => `folk/${name}`);
/** From the top of a shop's place to the middle of its plot. */
const SHOP_MIDDLE = 179;
/** The first shop's column and the next; the shops of one column stand between those of the other. */
const COLUMN = { x: 147, width: 228 };
const SIDES = [-1, 3] as const;
/**
 * A way for each row of shops, from one side of the city to the other. It passes before a shop, behind its name, and below
 * the names of the row before, so that people hide no letter.
 */
const WAYS = { count: 6, apart: 114, beforeShop: 434, belowName: 420 };

/** People who cross the city between the shops. */
export class CityFolkScript extends Script {
  private folk: { walker: Walker; row: number; column: number; turn: number }[] = [];

  override onAwake() {
    // Who walks behind a shop is hidden by its roof.
    for (const shop of this.owner.children) shop.zIndex = shop.y + SHOP_MIDDLE;
    this.folk = FOLK.map((skin, i) => {
      const row = i % WAYS.count;
      const one = { walker: new Walker(skin), row, column: (i * 3) % 4, turn: i % 2 ? 1 : -1 };
      one.walker.zIndex = WAYS.beforeShop + row * WAYS.apart;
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

  private sendOn(one: CityFolkScript['folk'][number], part = 0) {
    if (one.column === SIDES[0]) one.turn = 1;
    if (one.column === SIDES[1]) one.turn = -1;
    const start = placeOf(one);
    one.column += one.turn;
    one.walker.go(start, placeOf(one), part);
  }
}

function placeOf({ row, column }: { row: number; column: number }) {
  const y = (row + column) % 2 ? WAYS.belowName : WAYS.beforeShop;
  return { x: COLUMN.x + column * COLUMN.width, y: y + row * WAYS.apart };
}
