/*
 * Plays the hatching of one pet: the egg rocks, its skin changes to a cracked one, and the pet
 * with its name takes its place. hatch runs these steps through chained callbacks, while settle
 * jumps to the final state at once; both share isHatched, which tells late callbacks to stop.
 */
import { PetRefMgr } from '@/data/ref/PetRefMgr';
import { GameUtil } from '@/game/view/common/GameUtil';
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { makeEgg, rock } from './eggs';

const PET = { width: 340, height: 370, ground: 350 };
/**
 * Six swings and the return to upright make seven tweens of 130 ms: the shell cracks after about
 * 910 ms, and the pet appears 260 ms later.
 */
const ROCKS = 6;
const ROCK_MS = 130;
const CRACK_MS = 260;
const POP_MS = 320;
/** By quality: what an egg looks like tells a little. */
const SHELLS = [0, 0, 0, 2, 3, 1, 1];

/** An egg that rocks, cracks, and lets somebody out. 0, 0 is where it stands. */
export class Hatchling extends Box {
  private readonly egg: Image;
  private readonly pet = Object.assign(new Image(), { width: PET.width, height: PET.height });
  private readonly title = Object.assign(new Label(), { style: 'rewardName', fontSize: 34, align: 'center' });
  isHatched = false;

  constructor(private readonly petRefId: number) {
    super();
    const { name, order } = PetRefMgr.it.getPetRefById(petRefId)!;
    this.egg = makeEgg({ x: 0, y: 0, skin: `pet/egg-${SHELLS[order]}`, scale: 1.3 });
    this.pet.skin = `ui/pet/${petRefId}.png`;
    this.pet.pivot.set(PET.width / 2, PET.ground);
    this.pet.visible = this.title.visible = false;
    const place = { x: -130, y: 16, width: 260, height: 48 };
    Object.assign(this.title, { ...place, text: name, strokeColor: GameUtil.getOrderColor(order) });
    this.addChild(this.egg, this.pet, this.title);
  }

  get order() {
    return PetRefMgr.it.getPetRefById(this.petRefId)!.order;
  }

  hatch(onCrack: () => void, done?: () => void) {
    rock(this.egg, ROCKS, ROCK_MS, () => {
      // settle may have been called while the egg rocked; then neither onCrack nor done is called.
      if (this.isHatched) return;
      this.egg.skin = `pet/cracked-${SHELLS[this.order]}`;
      onCrack();
      this.timer.once(CRACK_MS, () => {
        if (this.isHatched) return;
        this.settle();
        // settle has just set the full scale, so the small start must come after it.
        this.pet.scale.set(0.3);
        Tween.to(this.pet.scale, { x: 1, y: 1 }, POP_MS, Ease.backOut);
        done?.();
      });
    });
  }

  /** As it is in the end. */
  settle() {
    this.isHatched = true;
    this.egg.visible = false;
    this.pet.visible = this.title.visible = true;
    this.pet.scale.set(1);
  }
}
