/*
 * Hangs a balloon for each town at the spot of its rank, puts plates below the best three and lets
 * one town speak at a time. Each setData compares the new ranks with the towns kept from the call
 * before. Balloons are kept by `serverId`, so a town glides from its old spot to the new one,
 * while the plates are built anew. Ranks have to lie between 1 and 9, the number of spots.
 */
import { Confetti } from '@/game/view/common/item/Confetti';
import { serverArms } from '@/game/view/common/serverName';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { pick } from '@/qj/util/chance';
import type { KfRankEntryVO } from '../KfRankInfoVO';

/** Where the balloons hang, best first: the middle of the arms, and scale. */
const SPOTS = [
  [218, 300, 0.76],
  [424, 322, 0.88],
  [612, 364, 0.68],
  [70, 462, 0.5],
  [290, 588, 0.43],
  [522, 600, 0.4],
  [694, 594, 0.42],
  [138, 564, 0.44],
  [408, 606, 0.37],
] as const;
const WIDTH = 208;
const HEIGHT = 330;
/** From the middle of the arms to the upper left corner of the picture. */
const LEFT = 104;
const UP = 96;
const PLATE = { width: 156, height: 44, up: 178 };
const RAIN = 260;
const GLIDE_MS = 900;
const SWAY = 6;
const SWAY_MS = 4000;
const LETTER = 21;
const SPEAKS_MS = 5000;
const BELOW_TITLE = 196;

interface Balloon {
  box: Box;
  rank: number;
  phase: number;
  image: Image;
}

/** The towns in the sky: the better, the higher. Whoever is overtaken sees how, and hears about it. */
export class TownBalloons extends Box {
  private readonly balloons = new Map<number, Balloon>();
  private readonly plates = new Box();
  private readonly speech = new Box();
  private readonly bubble = Object.assign(new Image(), { skin: 'bubble', height: 96 });
  private readonly words = new Label();
  private towns: readonly KfRankEntryVO[] = [];
  private time = 0;
  private hasCelebrated = false;

  setData(towns: readonly KfRankEntryVO[], own: number, nameOf: (serverId: number) => string) {
    const isFirst = !this.balloons.size;
    if (isFirst) this.prepare();
    // Has to be read before `towns` is replaced. It is empty on the first call, so nobody counts
    // as passed then.
    const before = new Map(this.towns.map(({ serverId, rank }) => [serverId, rank]));
    this.towns = towns;
    // The small ones hang behind.
    for (const { serverId, rank } of [...towns].sort((a, b) => SPOTS[a.rank - 1]![2] - SPOTS[b.rank - 1]![2])) {
      const balloon = this.balloons.get(serverId) ?? this.add(serverId);
      // Boxes that hang already are added again too, so that their order follows the new sizes;
      // plates and speech come after them for the same reason.
      this.addChild(balloon.box);
      this.hang(balloon, rank, isFirst);
    }
    this.addChild(this.plates);
    this.addChild(this.speech);
    this.drawPlates(own, nameOf);
    const ours = towns.find(({ serverId }) => serverId === own);
    const oldRank = before.get(own) ?? 0;
    // Finds the first town that changed sides with the player's own, in either direction. If ours
    // goes from 3 to 2 and another from 2 to 3, that one was not behind before and is now, so the
    // two comparisons differ.
    const passed = towns.find(({ serverId, rank }) => {
      const old = before.get(serverId) ?? 0;
      return !!ours && old > 0 && old > oldRank !== rank > ours.rank;
    });
    if (passed) this.speak(passed);
    else if (isFirst) this.speak(pick(towns.filter(({ rank }) => rank <= 3 && rank !== ours?.rank)));
  }

  /** It is over: the winner lets paper rain on the city, once. */
  celebrate() {
    if (this.hasCelebrated) return;
    this.hasCelebrated = true;
    const [x, y] = SPOTS[0];
    const rain = this.addChild(new Confetti());
    // A square of 260 centred below the first spot: x is 218 - 130 = 88 and y is 300 + 130 = 430.
    Object.assign(rain, { x: x - RAIN / 2, y: y + RAIN / 2, width: RAIN, height: RAIN, clips: true });
    rain.burst();
  }

  private prepare() {
    const style = { style: 'body', fontSize: LETTER, lineHeight: 28, wrap: true, align: 'center', valign: 'middle' };
    Object.assign(this.words, style, { x: 16, y: 6, height: 66 });
    this.speech.addChild(this.bubble);
    this.speech.addChild(this.words);
    this.speech.visible = false;
    if (!wantsStillness()) this.timer.frameLoop(this.sway);
  }

  private add(serverId: number) {
    const box = new Box();
    const image = box.addChild(new Image());
    const skin = serverArms(serverId).replace('ui/town/', 'ui/race/balloon-');
    // The shift puts the box's origin on the middle of the arms, the point that both the spots and
    // the scaling refer to.
    Object.assign(image, { skin, x: -LEFT, y: -UP, width: WIDTH, height: HEIGHT });
    // Rank 0 is no real rank, so the first `hang` doesn't return early. The phases 0, 1.7, 3.4 and
    // so on keep the balloons from swaying in step.
    const balloon = { box, image, rank: 0, phase: this.balloons.size * 1.7 };
    this.balloons.set(serverId, balloon);
    return balloon;
  }

  private hang(balloon: Balloon, rank: number, isFirst: boolean) {
    if (balloon.rank === rank) return;
    balloon.rank = rank;
    const [x, y, size] = SPOTS[rank - 1]!;
    const { box } = balloon;
    const ms = isFirst || wantsStillness() ? 0 : GLIDE_MS;
    Tween.to(box.position, { x, y }, ms, Ease.quadInOut);
    Tween.to(box.scale, { x: size, y: size }, ms, Ease.quadInOut);
  }

  private drawPlates(own: number, nameOf: (serverId: number) => string) {
    // Walks a copy, so that children leaving the list can't make the loop skip others.
    for (const child of [...this.plates.children]) child.destroy();
    for (const { serverId, rank } of this.towns.slice(0, 3)) {
      const [x, y, size] = SPOTS[rank - 1]!;
      const plate = this.plates.addChild(new Box());
      // The drop grows with the balloon's scale: for rank 1, x is 218 - 78 = 140 and y is 300 +
      // 178 * 0.76 + 28, about 463.
      plate.position.set(x - PLATE.width / 2, y + PLATE.up * size + 28);
      const isOwn = serverId === own;
      const ground = { skin: isOwn ? 'plate-dark' : 'plate', width: PLATE.width, height: PLATE.height };
      plate.addChild(Object.assign(new Image(), ground));
      const medal = { skin: `activity/medal-${rank}`, x: -18, y: -8, width: 48, height: 53 };
      plate.addChild(Object.assign(new Image(), medal));
      const place = { style: 'itemCount', text: String(rank), x: -18, y: -4, width: 48, height: 38, align: 'center' };
      plate.addChild(Object.assign(new Label(), place));
      const color = isOwn ? '#FFE08A' : '#5A3220';
      const name = { style: 'caption', text: nameOf(serverId), color, x: 32, width: 114, height: 40, align: 'center' };
      plate.addChild(Object.assign(new Label(), name));
    }
  }

  private speak(town?: KfRankEntryVO) {
    if (!town?.data.tease) return;
    const [x, y, size] = SPOTS[town.rank - 1]!;
    const { tease } = town.data;
    // Two lines of the same length.
    const width = Math.max(Math.ceil(tease.length / 2) + 1, 6) * LETTER;
    // A tease of 20 characters gives 11 letters a line, so 231 for the words and 263 for the
    // bubble; short ones get at least 6 letters, 126.
    this.words.width = width;
    this.words.text = tease;
    this.bubble.width = width + 32;
    // Keeps the right edge within 640, and the left edge at 112 or more while the bubble is no
    // wider than 528. For rank 1 and a bubble of 263, x would be 4 and becomes 112, and y would be
    // about 143 and becomes 196.
    this.speech.position.set(
      Math.min(Math.max(x + 49 - this.bubble.width, 112), 640 - this.bubble.width),
      Math.max(y - UP * size - 84, BELOW_TITLE),
    );
    this.speech.visible = true;
    this.timer.once(SPEAKS_MS, this.hush);
  }

  /**
   * An arrow function, as is `sway`, because the timer gets it without its object.
   */
  private readonly hush = () => {
    this.speech.visible = false;
  };

  private readonly sway = (elapsed: number) => {
    this.time += elapsed;
    for (const { image, phase } of this.balloons.values()) {
      // Moves the picture and not the box, whose position belongs to the glide. With phase 0 and a
      // time of 1000, y is -96 + 6 = -90.
      image.y = -UP + Math.sin((this.time / SWAY_MS) * Math.PI * 2 + phase) * SWAY;
    }
  };
}
