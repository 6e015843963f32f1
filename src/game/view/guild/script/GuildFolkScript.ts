/*
 * Puts walkers into the court and sends them to and fro between two points, with a rest at each
 * end. start makes one record for each line of STROLLS and hooks walk into the owner's frame loop;
 * walk moves the records on and has sendOn turn them round.
 */
import { Walker } from '@/game/view/building/item/Walker';
import { Script } from '@/qj/engine';

type Point = readonly [x: number, y: number];

/** Who strolls where: behind the houses and their names, and never before one. */
const STROLLS: [skin: string, from: Point, to: Point][] = [
  ['maid', [330, 595], [272, 624]],
  ['courier', [420, 595], [510, 641]],
  ['violet', [172, 749], [270, 798]],
  ['pink', [578, 749], [480, 798]],
  ['host', [330, 882], [272, 911]],
  ['gold', [420, 882], [476, 910]],
  ['nerd', [560, 1005], [480, 1045]],
];
const SCALE = 1.5;
const REST_MS = 2000;

const place = ([x, y]: Point) => ({ x, y });

/** Members who stroll through the court, and stop now and then. */
export class GuildFolkScript extends Script {
  private folk: { walker: Walker; from: Point; to: Point; rest: number }[] = [];

  start() {
    this.folk = STROLLS.map(([name, from, to]) => {
      const one = { walker: new Walker(`folk/${name}`), from, to, rest: 0 };
      // On the ground, below all else.
      this.owner.addChildAt(one.walker, 1);
      // Starts each at a random part of his way, so they don't all set out from their first points
      // together.
      this.sendOn(one, Math.random());
      return one;
    });
    this.owner.timer.frameLoop(this.walk);
  }

  /**
   * An arrow kept in a field, so that “this” is still the script when the timer calls it.
   */
  private readonly walk = (elapsed: number) => {
    for (const one of this.folk) {
      if (one.rest > 0) one.rest -= elapsed;
      else if (one.walker.walk(elapsed)) {
        // Swaps the ends in the record only; STROLLS keeps its order.
        [one.from, one.to] = [one.to, one.from];
        // Gives a rest from 2000 up to just under 5000 ms: a random 0.5 makes 2000 * 1.75 = 3500.
        one.rest = REST_MS * (1 + 1.5 * Math.random());
        this.sendOn(one);
      }
    }
  };

  private sendOn({ walker, from, to }: GuildFolkScript['folk'][number], part = 0) {
    walker.go(place(from), place(to), part);
    // Sets the size but keeps the sign of x, so a mirrored walker stays mirrored.
    walker.scale.set(Math.sign(walker.scale.x) * SCALE, SCALE);
    walker.walk(0);
  }
}
