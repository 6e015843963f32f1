import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { Box, Image } from '@/qj/engine';
import { at, type Spot } from '../roomSpots';
import { SHOP_LIFE } from '../shopLife';
import { RoomFolk } from './RoomFolk';

/** The places of furniture from the back of the room to the front; the lamps hang over everybody. */
const ORDER = [7, 4, 2, 1, 3, 6];
const CUPBOARD = 2;
const COUNTER = 1;
const TABLES = 3;
const LAMPS = 5;

const GOODS = 46;
const ON_COUNTER = [60, 112, 164, 216].map((v): Spot => at(95, v, 66));
const ON_TABLES: Spot[] = [at(186, 241, 44), at(210, 249, 40), at(241, 96, 44), at(266, 104, 40)];
const WORKERS_A_HEAD = 20;

const BELL = 46;
/** In front, where nobody walks. */
const BELL_SPOT = at(305, 285);

export interface Interior {
  shopId: number;
  level: number;
  workerNum: number;
  /** What stands in the places of the shop. */
  furniture: number[];
}

/** The inside of a shop: furniture, goods, staff and guests. */
export class Room extends Box {
  private folk: RoomFolk | null = null;

  /** Walls and floor. */
  static picture(shopId: number) {
    return `ui/industry/room/${shopId - 1}.png`;
  }

  show({ shopId, level, workerNum, furniture }: Interior) {
    for (const child of [...this.children]) if (child !== this.folk) child.destroy();
    const { goods, staff } = SHOP_LIFE[shopId - 1]!;
    const pieces = new Map(
      furniture.map(id => {
        const { slotId, resUrl } = BuildingFurnitureRefMgr.it.getFurnitureRefById(id)!;
        return [slotId % 10, resUrl];
      }),
    );
    const putPiece = (place: number) => pieces.has(place) && this.put(`furniture/${pieces.get(place)}`);

    this.put(Room.picture(shopId), { width: this.width, height: this.height });
    for (const place of ORDER) {
      putPiece(place);
      if (place === COUNTER && pieces.has(COUNTER)) this.putGoods(goods.slice(0, ON_COUNTER.length), ON_COUNTER);
      if (place === TABLES && pieces.has(TABLES)) this.putGoods(goods.slice(ON_COUNTER.length), ON_TABLES);
      // Who works stands behind the counter.
      if (place === CUPBOARD) this.putStaff(staff, Math.ceil(workerNum / WORKERS_A_HEAD));
    }
    this.folk ??= new RoomFolk();
    this.addChild(this.folk);
    this.folk.invite(shopId, 2 + Math.min(Math.floor(level / 5), 3));
    putPiece(LAMPS);
  }

  /** Something to pick up. */
  putBell(pickUp: () => void) {
    const [x, y] = BELL_SPOT;
    const bell = this.put('icon/bell', {
      name: 'bell',
      x: x - BELL / 2,
      y: y - BELL,
      width: BELL,
      height: BELL,
      mouseEnabled: true,
    });
    bell.onClick(pickUp);
  }

  private putStaff(staff: string[], count: number) {
    for (const [i, spot] of RoomFolk.STAFF.slice(0, count).entries()) {
      this.addChild(RoomFolk.person(staff[i % staff.length]!, spot));
    }
  }

  private putGoods(goods: string[], spots: Spot[]) {
    for (const [i, skin] of goods.entries()) {
      const [x, y] = spots[i]!;
      this.put(skin, { x: x - GOODS / 2, y: y - GOODS + 10, width: GOODS, height: GOODS });
    }
  }

  private put(skin: string, props: Partial<Image> = {}) {
    return this.addChild(Object.assign(new Image(), { skin, mouseEnabled: false }, props));
  }
}
