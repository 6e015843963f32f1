import { ClothingStyleRefMgr } from '@/data/ref/ClothingStyleRefMgr';
import { UserLocalStore } from '@/data/UserLocalStore';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { DressProxy } from './DressProxy';
import { isMaleLook, isWearable, type Occasion, putOn, startLook } from './dressRules';

/** Another feature asks for a look. */
export interface DressOccasion extends Occasion {
  title: string;
  /** What a point of the room counts where the look is judged. */
  worth?: number;
  /** What the player has entered already: he goes on from there. */
  entry?: readonly number[];
  /** Sends the look where it is judged. The room closes when that has succeeded. */
  confirm(look: readonly number[]): Promise<unknown>;
}

const keyOf = ({ title }: DressOccasion) => `${UserLocalStore.Dressed_For}_${title}`;
const isSame = (look: readonly number[], other: readonly number[]) =>
  look.length === other.length && look.every(refId => other.includes(refId));

/** What the player keeps for a figure, and at last what it came to the city in. */
function looksFor(male: boolean) {
  const kept = DressProxy.re.outfitList.map(({ look }) => look?.clothingRefId ?? []);
  return [...kept.filter(look => look.length && isMaleLook(look) === male), startLook(male)];
}

/** Before the mirror: which outfit the player changes, and what it was. What he wears by now is `DressProxy.re.look`. */
export class Fitting {
  index = DressProxy.re.favorite;
  saved: readonly number[];
  /** What the other figure has on, once he has turned from it. */
  private other?: readonly number[];
  /** Styles that the next suggestion follows. */
  private suggested = 0;

  constructor(readonly occasion?: DressOccasion) {
    this.saved = this.entry ?? this.lastLook ?? DressProxy.re.shownLook;
  }

  get entry() {
    return this.occasion?.entry?.length ? this.occasion.entry : undefined;
  }

  /** In what he went there the last time. */
  private get lastLook() {
    const look = this.occasion ? UserLocalStore.get(keyOf(this.occasion)).split(',').map(Number) : [];
    return isWearable(look) && look.every(refId => ItemProxy.re.hasItem(refId)) ? look : undefined;
  }

  /** Sends the look to where it was asked for, and begins with it the next time. */
  async enter() {
    const { look } = DressProxy.re;
    await this.occasion!.confirm(look);
    UserLocalStore.set(keyOf(this.occasion!), look.join());
  }

  get isChanged() {
    return !isSame(DressProxy.re.look, this.saved);
  }

  /** Whoever leaves now loses nothing. */
  get isSettled() {
    return !this.isChanged && (!!this.entry || !this.occasion);
  }

  /** From now on changes belong to this outfit of the list. */
  keep(index: number, look: readonly number[]) {
    this.index = index;
    this.saved = look;
  }

  async save() {
    const { look } = DressProxy.re;
    await DressProxy.re.requestSave(this.index, look);
    this.saved = look;
  }

  /** Turns from the figure that wears this look. */
  turnFrom(look: readonly number[]) {
    this.other = look;
  }

  /** No outfit keeps that, or none does any more. */
  get isOtherTried() {
    const { other } = this;
    return !!other && !looksFor(isMaleLook(other)).some(kept => isSame(kept, other));
  }

  /** What the other figure has on, or last wore. */
  get otherFigure() {
    return this.other ?? looksFor(!isMaleLook(DressProxy.re.look))[0]!;
  }

  /**
   * The best of the player's own clothes, in a different style each time unless the occasion wants one. Where none
   * suits it he wears what he came to the city in: nobody goes out barefoot.
   */
  suggest() {
    const all = ClothingStyleRefMgr.it.getRefs();
    const { refId, name } = all[this.suggested++ % all.length]!;
    const { re } = DressProxy;
    const male = isMaleLook(re.look);
    const best = re.getBestList(this.occasion?.styles ?? [refId])[Number(male)]!;
    return { look: best.reduce((look, piece) => putOn(look, piece.refId), startLook(male)), style: name };
  }
}
