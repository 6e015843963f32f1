import { drawing } from '../lib/paint.ts';
import { single } from '../lib/picture.ts';
import { POOLS, type Pool, ROOM_BOX, roomBox } from '../scenery/luck/roomBox.ts';
import { SHOW_ROOM, showRoom, turntable } from '../scenery/luck/showRoom.ts';

const TABLE = [-400, -200, 800, 500] as const;

/** Each room on its own, the music box on which it turns, and the shop window around them. */
export const pictures = () =>
  (Object.keys(POOLS) as Pool[]).flatMap(pool => [
    single(`ui/furnitureLottery/${pool}.png`, 1000, () => drawing(showRoom(pool), SHOW_ROOM)),
    single(`ui/furnitureLottery/${pool}-table.png`, 800, () => drawing(turntable(POOLS[pool].cloth), TABLE)),
    single(`ui/furnitureLottery/${pool}-room.png`, 900, () => drawing(roomBox(pool), ROOM_BOX)),
    single(`ui/furnitureLottery/${pool}-small.png`, 260, () => drawing(roomBox(pool), ROOM_BOX)),
  ]);
