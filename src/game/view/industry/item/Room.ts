import { BuildingFurnitureRefMgr } from '@/data/ref/BuildingFurnitureRefMgr';
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { type CatMood, LuckyCat } from '../../luckyCat/item/LuckyCat';
import { at, type Spot } from '../roomSpots';
import { SHOP_LIFE } from '../shopLife';
import { RoomFolk } from './RoomFolk';

/** The places of furniture from the back of the room to the front. */
const ORDER = [7, 4, 2, 1, 3];
const CUPBOARD = 2;
const COUNTER = 1;
const TABLES = 3;
/** One stands in the front corner; lamps hang over everybody. */
const PLANTS = 6;
const LAMPS = 5;

/** It reaches past the room on all sides. */
const STREET = { x: -125, y: -230, width: 1000, height: 1100 };

const GOODS = 46;
const ON_COUNTER = [60, 108, 156, 204].map((v): Spot => at(100, v, 66));
const ON_TABLES: Spot[] = [at(186, 241, 44), at(210, 249, 40), at(241, 96, 44), at(266, 104, 40)];
/** From so many workers on, one more is seen. */
const SEEN_FROM = [1, 5, 10, 25, 60, 120];

/** Where new workers come from, and where they go. */
const DOOR = at(260, 340);
const COUNTER_END = at(60, 270);
const RUNNERS_AT_MOST = 5;
const RUNNER_AFTER_RUNNER_MS = 130;
const RUN_MS = 1000;

/** So many levels bring another guest. */
const GUEST_AFTER = 5;

const BELL = 46;
const KEEPER = { width: 76, height: 65 };
/** On the right, both where nobody stands. */
const BELL_SPOT = at(342, 184);
const KEEPER_SPOT = at(332, 134);

/** In the front corner of the room. */
const CAT_SPOT = [375, 556] as const;
const CAT_SCALE = 0.4;

function pieceOf(id: number) {
  const { slotId, resUrl } = BuildingFurnitureRefMgr.it.getFurnitureRefById(id)!;
  return { place: slotId % 10, skin: `furniture/${resUrl}` };
}

interface Interior {
  shopId: number;
  level: number;
  workerNum: number;
  /** What stands in the places of the shop. */
  furniture: number[];
}

/** The inside of a shop: furniture, goods, staff and guests. */
export class Room extends Box {
  private readonly folk = new RoomFolk();

  show({ shopId, level, workerNum, furniture }: Interior) {
    const { folk } = this;
    for (const child of [...this.children]) if (child !== folk && child !== folk.words) child.destroy();
    const { goods, staff } = SHOP_LIFE[shopId - 1]!;
    const staffSeen = SEEN_FROM.filter(count => workerNum >= count).length;
    const pieces = new Map(furniture.map(pieceOf).map(({ place, skin }) => [place, skin]));
    const putPiece = (place: number) => pieces.has(place) && this.put(pieces.get(place)!);

    this.put(`ui/industry/street/${shopId - 1}.png`, STREET);
    this.put(`ui/industry/room/${shopId - 1}.png`, { width: this.width, height: this.height });
    for (const place of ORDER) {
      putPiece(place);
      if (place === COUNTER && pieces.has(COUNTER)) this.putGoods(goods.slice(0, ON_COUNTER.length), ON_COUNTER);
      if (place === TABLES && pieces.has(TABLES)) this.putGoods(goods.slice(ON_COUNTER.length), ON_TABLES);
      // Who works stands behind the counter.
      if (place === CUPBOARD) this.putStaff(staff, staffSeen);
    }
    this.addChild(folk);
    folk.invite(
      shopId,
      Math.min(2 + Math.floor(level / GUEST_AFTER), RoomFolk.GUESTS_AT_MOST),
      staffSeen - RoomFolk.STAFF.length,
    );
    putPiece(PLANTS);
    putPiece(LAMPS);
    this.addChild(folk.words);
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

  /** The lucky cat sits in front, above a plate. */
  putCat(level: number, mood: CatMood, words: string, tap: () => void) {
    const cat = this.addChild(new LuckyCat());
    cat.setData(level, mood);
    cat.scale.set(CAT_SCALE);
    cat.position.set(...CAT_SPOT);
    cat.onShake(tap);
    const label = Object.assign(new Label(), { style: 'rowTitle', fontSize: 22, text: words, x: 20, height: 38 });
    const [x, y] = CAT_SPOT;
    const plate = this.put('plate', { height: 42, width: label.width + 40, mouseEnabled: true });
    plate.position.set(x - plate.width - 60, y - 34);
    plate.addChild(label);
    plate.onClick(tap);
    return cat;
  }

  /** The spirit that looks after the shop. */
  putKeeper(art: string, greet: () => void) {
    const [x, y] = KEEPER_SPOT;
    const { width, height } = KEEPER;
    const keeper = this.put(`ui/temple/${art}-calm.png`, {
      ...KEEPER,
      x: x - width / 2,
      y: y - height,
      mouseEnabled: true,
    });
    keeper.onClick(greet);
  }

  /** New workers run in from the street and get behind the counter. */
  arrive(shopId: number, count: number) {
    const { staff } = SHOP_LIFE[shopId - 1]!;
    for (let i = 0; i < Math.min(count, RUNNERS_AT_MOST); i++) {
      const runner = RoomFolk.person(staff[i % staff.length]!, DOOR);
      const { x, y } = RoomFolk.person('', COUNTER_END);
      runner.visible = false;
      this.addChild(runner);
      const run = () => {
        runner.visible = true;
        Tween.to(runner, { x, y }, RUN_MS, Ease.quadInOut, () => runner.destroy());
      };
      runner.timer.once(i * RUNNER_AFTER_RUNNER_MS, run);
    }
    const props = { style: 'btnMedium btn-green', text: `员工 +${count}`, width: this.width, y: 380, align: 'center' };
    const label = this.addChild(Object.assign(new Label(), props, { mouseEnabled: false }));
    Tween.to(label, { y: props.y - 120 }, RUN_MS * 1.5, Ease.quadOut);
    Tween.to(label, { alpha: 0 }, RUN_MS * 1.5, Ease.quadIn, () => label.destroy());
  }

  private putStaff(staff: string[], count: number) {
    for (const [i, spot] of RoomFolk.STAFF.slice(0, count).entries()) {
      this.addChild(RoomFolk.person(staff[i]!, spot));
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
