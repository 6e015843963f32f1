import { net } from '@gen/net';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { Box, Ease, Image, Label, Panel, Tween } from '@/qj/engine';
import type { ClimbingVO } from '../ClimbingVO';
import { Frog } from './Frog';
import { Ledge, type Spot } from './Ledge';

/** From the foot up. */
const SPOTS: Spot[] = [
  { x: 330, y: 1770, half: 270, keeper: 128, frog: -221 },
  { x: 540, y: 1600, half: 170, keeper: -104, frog: 51 },
  { x: 210, y: 1450, half: 178, keeper: 100, frog: -146 },
  { x: 530, y: 1296, half: 170, keeper: -18, frog: -94 },
  { x: 214, y: 1146, half: 178, keeper: -46, frog: -146 },
  { x: 552, y: 992, half: 178, keeper: -128, frog: 53 },
  { x: 196, y: 846, half: 186, keeper: 118, frog: -153 },
  { x: 546, y: 700, half: 196, keeper: -140, frog: 59 },
  { x: 226, y: 540, half: 168, keeper: 100, frog: -138 },
  { x: 494, y: 384, half: 132, keeper: -104, frog: 40 },
];
const FOOT = { x: 170, y: 1790 };
/** The bench at the top is free. */
const BENCH = { x: 480, y: 360 };
const WIDTH = 1000;
const HEIGHT = 1960;
/** Where the next stop stands on the screen. */
const NEXT_Y = 640;
const YOU = { width: 96, height: 128 };
const ECHO = 6;

const ASIDE_MS = 300;
const WALK_MS = 900;
const ECHO_MS = 600;
const SAID_MS = 3200;
/** The chorus: when it begins, and how soon the next one falls in. */
const FIRST_MS = 700;
const NEXT_MS = 230;

/** The mountain with its ten stops. It can be scrolled, and opens at the next one. */
export class Mountain extends Panel {
  private readonly scene = Object.assign(new Box(), { width: WIDTH, height: HEIGHT });
  /** The part of the way that is bright: from its upper edge down. */
  private readonly lit = Object.assign(new Box(), { width: WIDTH, clips: true });
  private readonly bright = new Image();
  private readonly people = Object.assign(new Box(), { x: 125, width: 750, height: HEIGHT });
  private readonly you = Object.assign(new Box(), YOU);
  private ledges: Ledge[] = [];
  private frogs: Frog[] = [];
  /** What was said last; nobody talks into it. */
  private said: Image[] = [];

  setData({ stages }: ClimbingVO) {
    const size = { width: WIDTH, height: HEIGHT };
    Object.assign(this.bright, { skin: 'ui/climbing/bright.png', ...size });
    this.lit.addChild(this.bright);
    this.ledges = stages.map((ref, i) => new Ledge(ref, SPOTS[i]!));
    this.frogs = SPOTS.map((spot, i) => new Frog(i, spot));
    this.people.addChild(...this.ledges, ...this.frogs, this.you);
    this.scene.addChild(Object.assign(new Image(), { skin: 'ui/climbing/dark.png', ...size }), this.lit, this.people);
    this.addChild(this.scene);
    DressHelper.putModelWithClothes(this.you, DressProxy.re.shownLook);
  }

  show(climb: ClimbingVO, openChests: () => void) {
    const { passed, chests } = climb;
    const { Achieved, Finished } = net.TaskState;
    for (const ledge of this.ledges) {
      const chest = chests.find(({ ref }) => ref.targetValue === ledge.ref.refId);
      const state = chest?.state === Finished ? 'open' : chest?.state === Achieved ? 'ready' : 'closed';
      ledge.show(passed);
      ledge.showChest(chest ? state : 'none', openChests);
    }
    this.light(litFrom(passed));
    const { x, y } = spotOfYou(passed);
    this.you.position.set(x - YOU.width / 2, y - YOU.height);
  }

  /** One frog after another, from the foot up to the player: the higher he is, the fuller it sounds. */
  sing(passed: number) {
    for (const [i, frog] of this.frogs.slice(0, passed + 1).entries())
      this.timer.once(FIRST_MS + i * NEXT_MS, () => frog.sing());
  }

  lookAt(passed: number) {
    this.scrollPosition = this.positionFor(passed);
  }

  private positionFor(passed: number) {
    const { y } = SPOTS[Math.min(passed, SPOTS.length - 1)]!;
    return Math.min(Math.max(y - NEXT_Y, 0), HEIGHT - this.height);
  }

  private light(from: number) {
    this.lit.y = from;
    this.lit.height = HEIGHT - from;
    this.bright.y = -from;
  }

  /** The keeper steps aside, the player walks up, and the steps turn bright behind him. */
  climb(passed: number) {
    const to = spotOfYou(passed);
    const way = { part: 0 };
    const [from, until] = [litFrom(passed - 1), litFrom(passed)];
    const [start, end] = [this.scrollPosition, this.positionFor(passed)];
    this.ledges[passed - 1]?.stepAside();
    return [
      [
        ASIDE_MS,
        () => {
          const steps = this.timer;
          const follow = () => {
            this.light(Math.round(from + (until - from) * way.part));
            this.scrollPosition = start + (end - start) * way.part;
          };
          Tween.to(way, { part: 1 }, WALK_MS, Ease.quadInOut, () => steps.clear(follow));
          Tween.to(this.you, { x: to.x - YOU.width / 2, y: to.y - YOU.height }, WALK_MS, Ease.quadInOut);
          steps.loop(16, follow);
        },
      ],
      [ASIDE_MS + WALK_MS, () => {}],
    ] as const;
  }

  /** What a keeper says over his head. At the cliff one hears it twice. */
  say(refId: number, text: string) {
    const { x, y, keeper } = SPOTS[refId - 1]!;
    for (const plate of this.said.splice(0)) plate.destroy();
    this.bubble(text, x + keeper, y - 190, 25);
    if (refId === ECHO) this.timer.once(ECHO_MS, () => this.bubble(text, x + 50, y - 70, 20));
  }

  private bubble(text: string, x: number, y: number, fontSize: number) {
    const words = Object.assign(new Label(), { style: 'rowTitle', fontSize, text, x: 22, height: 44 });
    const plate = Object.assign(new Image(), { skin: 'plate', height: 48, width: words.width + 44, alpha: 0 });
    plate.addChild(words);
    plate.position.set(Math.min(Math.max(x - plate.width / 2, 12), 738 - plate.width), y);
    this.said.push(this.people.addChild(plate));
    Tween.to(plate, { alpha: 1 }, ASIDE_MS);
    plate.timer.once(SAID_MS, () => Tween.to(plate, { alpha: 0 }, ASIDE_MS));
  }
}

const litFrom = (passed: number) => SPOTS[Math.min(passed, SPOTS.length - 1)]!.y;

function spotOfYou(passed: number) {
  if (!passed) return FOOT;
  if (passed === SPOTS.length) return BENCH;
  const { x, y, keeper } = SPOTS[passed - 1]!;
  return { x: x + keeper, y: y + 8 };
}
