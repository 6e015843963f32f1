import type { FeastBossRef } from '@gen/refs';
import { isEvening } from '@/data/isEvening';
import { MathUtil } from '@/data/MathUtil';
import { Above } from '@/game/view/common/item/Above';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const GARDEN = { x: -125, width: 1000, height: 960 };
/** The boss stands on 375, 668; its drawing reaches this far. */
const BOSS = { x: 91, y: 178, width: 568, height: 520 };
/** Where those who stand up to it have their feet. */
const FIGHTERS = [
  [92, 800],
  [226, 826],
  [375, 836],
  [524, 826],
  [658, 800],
] as const;
const FIGHTER = { width: 218, height: 284 };
/** Where their feet are in the picture. */
const FEET = 264;
/** What those who clear up have in hand. */
const HANDY = ['icon/broom', 'icon/bucket', 'icon/flashlight', 'icon/basket', 'icon/teapot'];
const IN_HAND = { x: 126, y: 134, width: 66, height: 66 };
/** One of them looks for these, the other way. */
const CHOPSTICKS = { x: 288, y: 766, width: 50, height: 50 };
const HOP = 12;
const HOP_MS = 150;
const HOP_EVERY_MS = 1100;
const LEAP = 60;
const LEAP_MS = 150;
const AFTER_MS = 90;
const PRESSED = 0.94;
const SWELL_MS = 260;
const RISE = 60;
const RISE_MS = 900;
const SINK_MS = 500;
const DROP = 420;
const DROP_MS = 380;

const MOODS = ['fresh', 'half', 'beaten'] as const;
type TroubleMood = (typeof MOODS)[number];

/** The garden of the feast: trouble at its head, and before it those who stand up to it. */
export class FeastGarden extends Box {
  private readonly boss: Image;
  private readonly people: Image[];
  private readonly bubble: Box;
  private readonly words: Label;
  private isOver = false;

  static get garden() {
    return `ui/feast/garden-${isEvening() ? 'evening' : 'noon'}.png`;
  }

  static bossPictures({ art }: FeastBossRef) {
    return MOODS.map(mood => `ui/feast/boss/${art}-${mood}.png`);
  }

  constructor() {
    super();
    this.put(FeastGarden.garden, GARDEN);
    this.addChild(Object.assign(new Above(), { skin: `ui/above/${isEvening() ? 'lanterns' : 'kites'}.png` }));
    this.boss = this.put('', BOSS);
    this.people = FIGHTERS.map(([x, y]) => this.put('', { ...FIGHTER, x: x - FIGHTER.width / 2, y: y - FEET }));
    this.put('ui/feast/table.png', GARDEN);
    this.bubble = this.addChild(Object.assign(new Box(), { x: 170, y: 296, visible: false, mouseEnabled: false }));
    this.bubble.addChild(Object.assign(new Image(), { skin: 'card', width: 410, height: 76 }));
    const text = { style: 'body', fontSize: 24, lineHeight: 31, wrap: true, align: 'center', valign: 'middle' };
    this.words = this.bubble.addChild(Object.assign(new Label(), text, { x: 16, y: 4, width: 378, height: 66 }));
  }

  private put(skin: string, place: Partial<Image>) {
    return this.addChild(Object.assign(new Image(), place, { skin, mouseEnabled: false }));
  }

  /** Who stands there; without trouble they are simply guests. */
  show(people: readonly number[], trouble?: FeastBossRef, mood: TroubleMood = 'fresh') {
    for (const [i, person] of this.people.entries()) person.skin = people[i] ? `ui/talent/small/${people[i]}.png` : '';
    this.boss.visible = !!trouble;
    if (!trouble) this.bubble.visible = false;
    else this.boss.skin = `ui/feast/boss/${trouble.art}-${mood}.png`;
  }

  /** The feast is over, and some are still there. */
  clearUp(people: readonly number[]) {
    this.show(people);
    if (this.isOver) return;
    this.isOver = true;
    for (const [i, person] of this.people.slice(0, people.length).entries())
      person.addChild(Object.assign(new Image(), IN_HAND, { skin: HANDY[i] }));
    this.put('icon/chopsticks', CHOPSTICKS);
    let next = 0;
    const hop = () => Tween.hop(this.people[next++ % this.people.length]!, HOP, HOP_MS);
    if (!wantsStillness()) this.timer.loop(HOP_EVERY_MS, hop);
  }

  say(text: string) {
    this.words.text = text;
    this.bubble.visible = true;
    this.bubble.timer.once(5000, this.hush);
  }

  private readonly hush = () => {
    this.bubble.visible = false;
  };

  /** They leap one after another, and the trouble gives way for a moment. */
  async fight(damage: number) {
    if (!wantsStillness()) {
      const leaps = this.people.map((person, i) => this.leap(person, i));
      await Promise.all(leaps);
      this.press();
    }
    Sound.play('bossHit');
    this.tell(`-${MathUtil.brief(damage)}`);
  }

  private leap(person: Image, i: number) {
    const y = FIGHTERS[i]![1] - FEET;
    return new Promise<void>(done =>
      person.timer.once(i * AFTER_MS + 1, () =>
        Tween.to(person, { y: y - LEAP }, LEAP_MS, Ease.quadOut, () =>
          Tween.to(person, { y }, LEAP_MS, Ease.quadIn, done),
        ),
      ),
    );
  }

  private press() {
    const { boss } = this;
    const flat = { height: BOSS.height * PRESSED, y: BOSS.y + BOSS.height * (1 - PRESSED) };
    Tween.to(boss, flat, SWELL_MS / 2, Ease.quadOut, () =>
      Tween.to(boss, { height: BOSS.height, y: BOSS.y }, SWELL_MS, Ease.backOut),
    );
  }

  /** A figure, or who did it, rises before the trouble. */
  tell(text: string) {
    const look = { style: 'btnLarge btn-yellow', width: 750, height: 60, align: 'center', mouseEnabled: false };
    const label = this.addChild(Object.assign(new Label(), look, { y: 560, text }));
    Tween.to(label, { y: 560 - RISE }, RISE_MS, Ease.quadOut);
    Tween.to(label, { alpha: 0 }, RISE_MS, Ease.quadIn, () => label.destroy());
  }

  /** Trouble comes down on the table. */
  arrive() {
    if (wantsStillness()) return;
    const { boss } = this;
    boss.y = BOSS.y - DROP;
    Tween.to(boss, { y: BOSS.y }, DROP_MS, Ease.quadIn, () => this.press());
  }

  /** It is over: the trouble goes down. */
  async sink() {
    if (wantsStillness()) return;
    const { boss } = this;
    await new Promise<void>(done => Tween.to(boss, { y: BOSS.y + 120, alpha: 0 }, SINK_MS, Ease.quadIn, done));
    boss.y = BOSS.y;
    boss.alpha = 1;
  }
}
