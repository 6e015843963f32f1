import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const POT = { width: 540, height: 470, x: 375 - 270 * 0.94, y: 838 - 430 * 0.94 };
const POT_SCALE = 0.94;
const MOUTH = { x: 351, y: 610 };
/** Neighbours of the night by their ids in the talent table: their soles, and how wide they are. */
const GIVERS = [
  { id: 300011, x: 262, y: 726, width: 184 },
  { id: 300003, x: 492, y: 722, width: 184 },
  { id: 300041, x: 104, y: 826, width: 212 },
  { id: 310005, x: 650, y: 822, width: 212 },
];
const CLIMBER = { id: 300010, x: 372, y: 466, width: 152 };
/** Height for width, and where on it the soles are. */
const TALL = 730 / 560;
const SOLES = 690 / 560;

const FLY_MS = 700;
const NEXT_MS = 1500;
const FROZEN_MS = 800;
const CLOTH_MS = 260;

/** Every night the neighbours fill the pot, and would rather not be seen. */
export class PotYard extends Box {
  private readonly pot = Object.assign(new Image(), POT);
  private readonly people: Image[] = [];
  private turn = 0;
  private isFrozen = false;
  private isCovered = false;

  constructor() {
    super();
    this.people = [...GIVERS, CLIMBER].map(({ id, x, y, width }) => {
      const person = this.addChild(Object.assign(new Image(), { width, height: width * TALL }));
      person.skin = `ui/talent/small/${id}.png`;
      person.pivot.set(width / 2, 0);
      person.position.set(x, y - width * SOLES);
      return person;
    });
    this.pot.scale.set(POT_SCALE);
    this.addChild(this.pot);
    this.mouseEnabled = true;
    this.onClick(() => this.freeze());
    if (!wantsStillness()) this.timer.loop(NEXT_MS, this.give);
  }

  /** Covered once it was emptied: then nobody needs to come before tomorrow. */
  show(fill: number, isCovered: boolean) {
    const drops = isCovered && !this.isCovered;
    this.isCovered = isCovered;
    this.pot.skin = `cornucopia/${isCovered ? 'covered' : 'pot'}-${fill}`;
    for (const person of this.people) person.visible = !isCovered;
    if (!drops || wantsStillness()) return;
    this.pot.y = POT.y - 40;
    Tween.to(this.pot, { y: POT.y }, CLOTH_MS, Ease.backOut);
  }

  private readonly give = () => {
    if (this.isFrozen || this.isCovered) return;
    const person = this.people[this.turn++ % this.people.length]!;
    const coin = this.addChild(Object.assign(new Image(), { skin: 'cornucopia/coin', width: 48, height: 48 }));
    coin.position.set(person.x - 24, person.y + person.height * 0.4);
    const top = Math.min(coin.y, MOUTH.y) - 90;
    Tween.to(coin, { x: MOUTH.x }, FLY_MS, Ease.linear);
    Tween.to(coin, { y: top }, FLY_MS / 2, Ease.quadOut, () =>
      Tween.to(coin, { y: MOUTH.y }, FLY_MS / 2, Ease.quadIn, () => coin.destroy()),
    );
  };

  /** Somebody is looking: nobody was here. */
  private freeze() {
    if (this.isFrozen || this.isCovered) return;
    this.isFrozen = true;
    Sound.play('tap');
    for (const person of this.people) person.scale.x = -1;
    this.timer.once(FROZEN_MS, () => {
      this.isFrozen = false;
      for (const person of this.people) person.scale.x = 1;
    });
  }
}
