import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { at, type Spot } from '../roomSpots';
import { guestsOf, praiseOf, SHOP_LIFE } from '../shopLife';

const WIDTH = 65;
const HEIGHT = 101;
const SPEAK_EVERY_MS = 4000;
const SPEAK_MS = 2000;
const WALK_MS = 1800;
const ROOM_WIDTH = 750;
/** So far a bubble reaches back over the head below it, and so far up from his soles. */
const BACK = 29;
const ABOVE = 163;
/** What shows of a bubble, without its tail, and the head of a person above his soles. */
const PAPER = 60;
const HEAD = { reach: 28, top: 92, height: 52 };

/** Where guests stand. On the way from each to the next there are no tables. */
const SPOTS: Spot[] = [at(96, 334), at(120, 300), at(194, 332), at(326, 218), at(332, 86), at(248, 20)];

/** Where workers look after the guests, once there are more than the counter needs. */
const WAITERS: Spot[] = [at(262, 330), at(182, 14), at(158, 122)];

/** The guests of a shop. They wander about, and now and then one says something. */
export class RoomFolk extends Box {
  /** With them there is still a free spot. */
  static readonly GUESTS_AT_MOST = SPOTS.length - 1;
  /** Where the staff stands, behind the counter, and clear of what stands on its front end. */
  static readonly STAFF: Spot[] = [at(36, 88), at(36, 142), at(36, 34)];

  /** What they say, before all that stands in the room. */
  readonly words = Object.assign(new Box(), { mouseEnabled: false });

  private guests: Image[] = [];
  private waiters: Image[] = [];
  /** The spot of each guest. */
  private places: number[] = [];
  private shopId = 0;

  static person(skin: string, [x, y]: Spot) {
    const props = { skin, x: x - WIDTH / 2, y: y - HEIGHT + 8, width: WIDTH, height: HEIGHT, mouseEnabled: false };
    return Object.assign(new Image(), props);
  }

  invite(shopId: number, count: number, waiters: number) {
    this.serve(shopId, Math.max(waiters, 0));
    if (shopId === this.shopId && count === this.guests.length) return this.sort();
    this.shopId = shopId;
    for (const guest of this.guests) guest.destroy();
    this.places = SPOTS.slice(0, count).map((_, i) => i);
    const guests = guestsOf(shopId);
    this.guests = this.places.map(i => this.addChild(RoomFolk.person(guests[i]!, SPOTS[i]!)));
    this.sort();
    this.speak();
    this.timer.loop(SPEAK_EVERY_MS, this.live);
  }

  private serve(shopId: number, count: number) {
    const { staff } = SHOP_LIFE[shopId - 1]!;
    for (const waiter of this.waiters) waiter.destroy();
    this.waiters = WAITERS.slice(0, count).map((spot, i) =>
      this.addChild(RoomFolk.person(staff[RoomFolk.STAFF.length + i]!, spot)),
    );
  }

  private readonly live = () => {
    if (!this.displayed) return;
    this.wander();
    this.timer.once(WALK_MS, this.speak);
  };

  /** One guest goes on to a free spot. */
  private wander() {
    const isFree = (place: number) => !!SPOTS[place] && !this.places.includes(place);
    const ways = this.places.flatMap((from, who) => [from - 1, from + 1].filter(isFree).map(place => ({ who, place })));
    const { who, place } = pick(ways)!;
    const guest = this.guests[who]!;
    this.places[who] = place;
    const [x, y] = SPOTS[place]!;
    Tween.to(guest, { x: x - WIDTH / 2, y: y - HEIGHT + 8 }, WALK_MS, Ease.quadInOut, () => this.sort());
  }

  /** Who stands nearer covers who stands behind. */
  private sort() {
    for (const guest of [...this.guests, ...this.waiters].sort((a, b) => a.y - b.y)) this.addChild(guest);
  }

  /** One whose bubble hides no face. */
  private readonly speak = () => {
    this.hush();
    const text = praiseOf(this.shopId);
    const label = Object.assign(new Label(), { style: 'rowTitle', fontSize: 24, text, x: 20, height: 58 });
    const width = Math.max(label.width + 40, 120);
    const place = pick(this.placesFor(width));
    if (!place) return label.destroy();
    const paper = Object.assign(new Image(), { skin: 'bubble', width, height: 76 });
    if (place.toRight) {
      paper.scale.x = -1;
      paper.x = width;
    }
    this.words.position.set(place.x, place.y);
    this.words.addChild(paper, label);
    this.timer.once(SPEAK_MS, this.hush);
  };

  private placesFor(width: number) {
    const guests = this.places.map(place => SPOTS[place]!);
    const heads = [...RoomFolk.STAFF, ...WAITERS.slice(0, this.waiters.length), ...guests];
    return guests
      .flatMap(([x, y]) => [
        { toRight: true, x: x - BACK, y: y - ABOVE },
        { toRight: false, x: x + BACK - width, y: y - ABOVE },
      ])
      .filter(({ x, y }) => {
        const hides = ([headX, soles]: Spot) =>
          Math.abs(headX - x - width / 2) < HEAD.reach + width / 2 &&
          soles - HEAD.top < y + PAPER &&
          soles - HEAD.top + HEAD.height > y;
        return x >= 0 && x + width <= ROOM_WIDTH && !heads.some(hides);
      });
  }

  private readonly hush = () => {
    for (const old of this.words.removeChildren()) old.destroy();
  };
}
