import { Box, Ease, Tween, type UIComponent, wantsStillness } from '@/qj/engine';

const WALK_MS = 900;
const STEPS = 4;
const HOP = 7;
/** From the guest's place to where nobody sees him. */
const AWAY = 330;
const WAVE_EVERY_MS = 6000;
const WAVE_MS = 900;
const SWAY = 0.07;
/** So long one stays while others wait. */
const TURN_MS = 12_000;

/** Somebody who may come to the city with something for the player, and leaves when that is settled. */
interface CityGuest extends UIComponent {
  readonly waits: boolean;
  /** Stands on the ground at its lower edge. */
  readonly imgPerson: UIComponent;
}

/**
 * Lets in one guest at a time, and all who wait in turn: some of them can't wait for ever. They stand in the layout, the
 * most important first; whoever begins or ceases to wait raises `MAIN_CITY_UPDATE_ICON`.
 */
export class GuestBox extends Box {
  private guest?: CityGuest;
  private next?: CityGuest;
  private waiting: CityGuest[] = [];

  /** Looks who waits: whoever is new there comes first. */
  look() {
    const { next } = this;
    const before = this.waiting;
    this.waiting = (this.children as CityGuest[]).filter(({ waits }) => waits);
    const goesOn = next?.waits ? next : this.waiting[0];
    this.next = this.waiting.find(one => !before.includes(one)) ?? goesOn;
    this.change();
  }

  private readonly turn = () => {
    const { waiting } = this;
    this.next = waiting[(waiting.indexOf(this.next!) + 1) % waiting.length];
    this.change();
  };

  private change() {
    const { guest, next } = this;
    if (next === guest) return;
    if (guest) this.walk(guest, AWAY, () => this.part(guest));
    else if (next) this.welcome(next);
  }

  private welcome(guest: CityGuest) {
    this.guest = guest;
    Object.assign(guest, { visible: true, x: AWAY });
    this.walk(guest, 0);
    this.timer.loop(TURN_MS, this.turn);
    if (!wantsStillness()) this.timer.loop(WAVE_EVERY_MS, this.wave);
  }

  private part(guest: CityGuest) {
    guest.visible = false;
    this.guest = undefined;
    this.timer.clear(this.wave);
    this.timer.clear(this.turn);
    this.change();
  }

  private walk(guest: CityGuest, x: number, arrived?: () => void) {
    const ms = this.displayed && !wantsStillness() ? WALK_MS : 0;
    Tween.to(guest, { x }, ms, Ease.linear, arrived);
    Tween.to(guest.imgPerson, { y: -HOP }, ms, t => Math.abs(Math.sin(t * Math.PI * STEPS)));
  }

  private readonly wave = () => {
    const { imgPerson } = this.guest!;
    if (!imgPerson.displayed) return;
    imgPerson.origin.set(imgPerson.width / 2, imgPerson.height);
    Tween.to(imgPerson, { rotation: SWAY }, WAVE_MS, t => Math.sin(t * Math.PI * 4) * (1 - t));
  };
}
