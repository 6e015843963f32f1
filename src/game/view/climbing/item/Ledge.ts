/*
 * Builds a stop of the mountain from its stage ref and its spot, and redraws it as the climb goes
 * on. The constructor fixes what stays: the plate's text and width, and the chest's side. After
 * that show() and showChest() can be called again and again, each setting all that depends on
 * progress, while stepAside() only animates the keeper towards the place where show() will put
 * him.
 */
import { Box, Image, Label, Tween } from '@/qj/engine';
import type { ClimbingStageRef } from '../climbingRules';

export interface Spot {
  x: number;
  y: number;
  half: number;
  /** From the middle: who lets one by, and who sings. */
  keeper: number;
  frog: number;
}

const PERSON = { width: 128, height: 167, soles: 158 };
const PLATE = { y: 26, height: 44 };
const CHEST = { width: 117, height: 90, soles: 81 };
const TICK = 40;
/** How far a keeper steps aside. */
const ASIDE = 66;
const ASIDE_MS = 300;

/** Somebody small, standing on a spot. */
function standing(skin: string, x: number, y: number) {
  const person = Object.assign(new Image(), { skin, width: PERSON.width, height: PERSON.height, mouseEnabled: false });
  // The soles stand on y, so the picture reaches 167 - 158 = 9 below it.
  person.position.set(x - PERSON.width / 2, y - PERSON.soles);
  return person;
}

/** A stop on the way up: who keeps it, its name, and maybe a chest. */
export class Ledge extends Box {
  private readonly keeper: Image | null;
  private readonly plate = Object.assign(new Image(), { height: PLATE.height });
  private readonly words = Object.assign(new Label(), { style: 'rowTitle', fontSize: 25, x: 24, height: 40 });
  private readonly tick = Object.assign(new Image(), { skin: 'mark-done', width: TICK, height: TICK, y: 2 });
  private readonly chest = Object.assign(new Image(), { width: CHEST.width, height: CHEST.height });

  constructor(
    readonly ref: ClimbingStageRef,
    private readonly spot: Spot,
  ) {
    super();
    const { x, y, half } = spot;
    // Only a numeric look gets a figure here; with a string the keeper is null, and show() and
    // stepAside() pass over him.
    this.keeper = typeof ref.look === 'number' ? standing(`ui/talent/small/${ref.look}.png`, x + spot.keeper, y) : null;
    if (this.keeper) this.addChild(this.keeper);
    this.words.text = `${ref.refId} ${ref.name}`;
    // Measured after the text is set: 24 of margin on either side of the words.
    this.plate.width = this.words.width + 48;
    this.plate.position.set(x - this.plate.width / 2, y + PLATE.y);
    this.tick.x = this.plate.width - TICK / 2;
    this.plate.addChild(this.words, this.tick);
    // Odd stops have their chest on the left, even ones on the right. Stop 1 with x 330 and half
    // 270 puts its middle at 330 - 194.4 = 135.6.
    const side = ref.refId % 2 ? -1 : 1;
    this.chest.position.set(x + half * 0.72 * side - CHEST.width / 2, y + 10 - CHEST.soles);
    this.addChild(this.chest, this.plate);
  }

  /**
   * With 3 passed, stops 1 to 3 are ticked, stop 4 has the light plate and the rest stay dark.
   */
  show(passed: number) {
    const { refId } = this.ref;
    const isNext = refId === passed + 1;
    this.plate.skin = isNext ? 'plate' : 'plate-dark';
    this.words.color = isNext ? '' : '#FFFFFF';
    this.tick.visible = refId <= passed;
    if (this.keeper) this.keeper.x = this.keeperX(refId <= passed);
  }

  private keeperX(isAside: boolean) {
    const { x, keeper } = this.spot;
    // Aside means towards the middle of the spot, against the sign of the offset: x 330 and keeper
    // 128 give 394, and 328 once he has moved.
    return x + keeper - PERSON.width / 2 - (isAside ? Math.sign(keeper) * ASIDE : 0);
  }

  stepAside() {
    if (this.keeper) Tween.to(this.keeper, { x: this.keeperX(true) }, ASIDE_MS);
  }

  /** Without a state nothing lies here. */
  showChest(state: 'none' | 'closed' | 'ready' | 'open', open: () => void) {
    this.chest.visible = state !== 'none';
    this.chest.skin = state === 'open' ? 'climbing/chest-open' : 'climbing/chest';
    this.chest.mouseEnabled = state === 'ready';
    this.chest.onClick(state === 'ready' ? open : null);
    // A hop may still be running from the last call; it is cleared before y is reset, or the chest
    // could come to rest off its place.
    Tween.clear(this.chest);
    this.chest.y = this.spot.y + 10 - CHEST.soles;
    if (state === 'ready') Tween.hop(this.chest, 10, ASIDE_MS);
  }
}
