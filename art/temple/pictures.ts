import { single, skin } from '../lib/picture.ts';
import { type Mood, type Spirit, spiritSvg, templeCoinSvg } from '../scenery/gifts/houseSpirits.ts';
import { spiritRoomSvg, spiritThingsSvg } from '../scenery/gifts/spiritHome.ts';

const SPIRITS: Spirit[] = ['stove', 'ledger', 'door', 'cupboard', 'stool'];
/** The wall as it goes on above the room. */
const LOFT = [-125, 0, 1000, 60] as const;
const MOODS: Mood[] = ['calm', 'happy', 'asleep'];

/** The old kitchen by day and in the evening, the spirits in their moods, and their heads. */
export const pictures = () => [
  ...(['morning', 'evening'] as const).flatMap(hour => [
    single(`ui/temple/room-${hour}.png`, 1250, () => spiritRoomSvg(hour)),
    single(`ui/temple/loft-${hour}.png`, 1250, () => spiritRoomSvg(hour), LOFT),
  ]),
  single('ui/temple/things.png', 1250, spiritThingsSvg),
  single('ui/temple/chimney.png', 1250, spiritThingsSvg, LOFT),
  ...SPIRITS.flatMap(who => [
    ...MOODS.map(mood => single(`ui/temple/${who}-${mood}.png`, 360, () => spiritSvg(who, mood))),
    skin(`temple/${who}`, [110, 95], () => spiritSvg(who)),
  ]),
  single('ui/item/temple/coin.png', 128, templeCoinSvg),
];
