import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import { at, type Spot } from '../roomSpots';
import { GUESTS, praiseOf, SHOP_LIFE } from '../shopLife';

const WIDTH = 65;
const HEIGHT = 101;
const SPEAK_EVERY_MS = 4000;
const SPEAK_MS = 2600;
const WALK_MS = 1800;
/** So far a bubble reaches back over the head below it. */
const BACK = 29;
const MIDDLE = 375;

/** Where guests stand. On the way from each to the next there are no tables. */
const SPOTS: Spot[] = [at(96, 334), at(120, 300), at(194, 332), at(326, 218), at(332, 86), at(248, 20)];

/** Where workers look after the guests, once there are more than the counter needs. */
const WAITERS: Spot[] = [at(38, 266), at(182, 14), at(158, 122)];

/** The guests of a shop. They wander about, and now and then one says something. */
export class RoomFolk extends Box {
  /** With them there is still a free spot. */
  static readonly GUESTS_AT_MOST = SPOTS.length - 1;
  /** Where the staff stands, behind the counter, and clear of what stands on its front end. */
  static readonly STAFF: Spot[] = [at(36, 88), at(36, 142), at(36, 34)];

  private guests: Image[] = [];
  private waiters: Image[] = [];
  /** The spot of each guest. */
  private places: number[] = [];
  private shopId = 0;
  private bubble: Box | null = null;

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
    this.guests = this.places.map(i =>
      this.addChild(RoomFolk.person(GUESTS[(i + shopId) % GUESTS.length]!, SPOTS[i]!)),
    );
    this.sort();
    this.speak();
    this.timer.loop(SPEAK_EVERY_MS, this.live);
  }

  private serve(shopId: number, count: number) {
    const { staff } = SHOP_LIFE[shopId - 1]!;
    for (const waiter of this.waiters) waiter.destroy();
    this.waiters = WAITERS.slice(0, count).map((spot, i) =>
      this.addChild(RoomFolk.person(staff[(i + 1) % staff.length]!, spot)),
    );
  }

  private readonly live = () => {
    if (!this.displayed) return;
    this.wander();
    this.speak();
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
    if (this.bubble) this.addChild(this.bubble);
  }

  private speak() {
    this.hush();
    const guest = pick(this.guests);
    if (!guest) return;
    const text = praiseOf(this.shopId);
    const label = Object.assign(new Label(), { style: 'rowTitle', fontSize: 24, text, x: 20, height: 58 });
    const width = Math.max(label.width + 40, 120);
    const paper = Object.assign(new Image(), { skin: 'bubble', width, height: 76 });
    this.bubble = Object.assign(new Box(), { mouseEnabled: false });
    this.bubble.addChild(paper, label);
    // It reaches towards the middle of the room, where it hides nobody.
    const isLeft = guest.x < MIDDLE;
    if (isLeft) {
      paper.scale.x = -1;
      paper.x = width;
    }
    this.bubble.position.set(guest.x + WIDTH / 2 - (isLeft ? BACK : width - BACK), guest.y - 70);
    this.addChild(this.bubble);
    this.timer.once(SPEAK_MS, this.hush);
  }

  private readonly hush = () => {
    this.bubble?.destroy();
    this.bubble = null;
  };
}
