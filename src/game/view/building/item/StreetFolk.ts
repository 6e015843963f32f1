import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { Box, wantsStillness } from '@/qj/engine';
import { HOUSE_PLACES, middle, STREET_HEIGHT } from '../streetPlaces';
import { Walker } from './Walker';

const FIGURE = { width: 95, height: 124, soles: 117 };
/** Each walks up and down his own piece of the street, in short ways, for it winds. */
const PIECE = 440;
const WAY = 110;
/** From the middle of the street, and from the statue that stands there. */
const ASIDE = 30;
const AROUND = 150;
const SQUARE = 130;

/** The partners, and before them the soulmate who is closest to the player's heart. */
function people() {
  const { favoriteRefId } = SoulmateProxy.re;
  const partners = TalentProxy.re.getTypeTalentInfoVOs1(true);
  const pictures = partners.map(({ talentRefId }) => `ui/talent/small/${talentRefId}.png`);
  return favoriteRefId ? [`ui/soulmate/small/${favoriteRefId}.png`, ...pictures] : pictures;
}
/** Who is seen by somebody who comes from the city. */
const FIRST = 3;

/** The player's people take the air in the street while he is there. */
export class StreetFolk extends Box {
  private walks: { walker: Walker; lower: number; y: number; way: number }[] = [];

  static get firstPictures() {
    return people().slice(0, FIRST);
  }

  /** They go as far up as there are houses. */
  gather(top: number) {
    this.leave();
    const pieces = Math.floor((STREET_HEIGHT - top) / PIECE);
    this.walks = people()
      .slice(0, pieces)
      .map((picture, i) => {
        const walker = this.addChild(new Walker(picture, FIGURE));
        const lower = STREET_HEIGHT - 90 - i * PIECE;
        const walk = { walker, lower, y: lower - WAY * (i % 3), way: i % 2 ? WAY : -WAY };
        this.sendOn(walk);
        walker.walk(0);
        return walk;
      });
    if (!wantsStillness()) this.timer.frameLoop(this.walk);
  }

  leave() {
    this.timer.clear(this.walk);
    for (const { walker } of this.walks) walker.destroy();
    this.walks = [];
  }

  private readonly walk = (elapsed: number) => {
    for (const one of this.walks) if (one.walker.walk(elapsed)) this.sendOn(one);
  };

  private sendOn(one: StreetFolk['walks'][number]) {
    const { lower, y } = one;
    if (y + one.way > lower || y + one.way < lower - PIECE + WAY) one.way = -one.way;
    // Who goes up keeps to the right, so nobody is met head on.
    const side = one.way < 0 ? 1 : -1;
    one.y = y + one.way;
    one.walker.go(spotAt(y, side), spotAt(one.y, side));
  }
}

function spotAt(y: number, side: 1 | -1) {
  const isAtStatue = Math.abs(y - HOUSE_PLACES.spokesman.y) < SQUARE;
  return { x: middle(y) + side * (isAtStatue ? AROUND : ASIDE), y };
}
