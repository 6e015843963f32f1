/*
 * Builds the bubble of one event on the road. The type in the event's table row chooses the
 * picture, and the place on the road gives the position, which moves up where a city's plate would
 * be covered. Unless stillness is wanted, the bubble hops now and then.
 */
import { SilkRoadRefMgr } from '@/data/ref/SilkRoadRefMgr';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { placeOnRoad, ROAD_MAPS } from '../roadPlaces';

const SIZE = { width: 92, height: 104 };
const ABOVE_ROAD = 8;
/** A city's name with what belongs to it, from its middle. */
const PLATE = { side: 96, half: 24 };
const ICONS: Record<number, string> = {
  1: 'icon/compass',
  2: 'icon/shopping-bags',
  3: 'icon/game-die',
  4: 'icon/handshake',
};
const HOP = 8;
const HOP_MS = 220;
const EVERY_MS = 2600;

/** Somebody waits at the road: the picture tells what for. */
export class RoadEvent extends Box {
  constructor(eventRefId: number, place: number) {
    super();
    Object.assign(this, { ...SIZE, pressedScale: 0.94 });
    // Only this inner box hops, so the position of the whole bubble stays as it was set.
    const body = this.addChild(new Box());
    body.addChild(Object.assign(new Image(), { skin: 'bubble', ...SIZE }));
    const skin = ICONS[SilkRoadRefMgr.it.getWeightRef(eventRefId)!.type]!;
    body.addChild(Object.assign(new Image(), { skin, x: 18, y: 12, width: 56, height: 56 }));
    // Event places come in hundredths: 150 is 1.5, half way from the first city to the second.
    const { map, x, y } = placeOnRoad(place / 100);
    const foot = y - ABOVE_ROAD;
    // No city's name is hidden.
    const hidden = Object.values(ROAD_MAPS[map]!.plates).find(
      ([plateX, plateY]) =>
        Math.abs(plateX - x) < PLATE.side + SIZE.width / 2 &&
        plateY - PLATE.half < foot &&
        plateY + PLATE.half > foot - SIZE.height,
    );
    // With a plate at y 300 and the foot at 310, the bubble would cover the name; its lower edge
    // goes up to 276, its top to 172.
    this.position.set(x - SIZE.width / 2, (hidden ? hidden[1] - PLATE.half : foot) - SIZE.height);
    if (wantsStillness()) return;
    this.timer.loop(EVERY_MS, () =>
      Tween.to(body, { y: -HOP }, HOP_MS, Ease.quadOut, () => Tween.to(body, { y: 0 }, HOP_MS, Ease.quadIn)),
    );
  }
}
