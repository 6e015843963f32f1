import { single } from '../lib/picture.ts';
import { POOLS, type Pool, ROOM_BOX, roomBox } from '../scenery/luck/roomBox.ts';
import { ROOM_PLACE, SHOW_ROOM, showRoom, turntable } from '../scenery/luck/showRoom.ts';
import { drawing, put } from '../scenery/tale/paint.ts';

const shop = (pool: Pool) =>
  drawing(showRoom(pool) + put(ROOM_PLACE.x, ROOM_PLACE.y - 150, 1, turntable(POOLS[pool].cloth)), SHOW_ROOM);

/** Each room on its own, and the shop window in which it turns. */
export const pictures = () =>
  (Object.keys(POOLS) as Pool[]).flatMap(pool => [
    single(`ui/furnitureLottery/${pool}.png`, 1000, () => shop(pool)),
    single(`ui/furnitureLottery/${pool}-room.png`, 900, () => drawing(roomBox(pool), ROOM_BOX)),
    single(`ui/furnitureLottery/${pool}-small.png`, 260, () => drawing(roomBox(pool), ROOM_BOX)),
  ]);
