/*
 * Draws a camel, its keeper and a name plate around one point on the ground, the origin of the
 * box, so a stand needs only a position and a scale. The constructor places the parts, `show`
 * switches their looks for chosen and empty, and `unload` plays the load coming off. The measures
 * above the class are in unscaled picture pixels and are multiplied by the stand's scale where the
 * pictures are placed.
 */
import { RechargeProxy } from '@/game/view/recharge/RechargeProxy';
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import type { CaravanRef } from '../caravanRules';

/** Where its feet stand on the picture, whose size this is. */
const FEET = { x: 220, y: 330 };
const SIZE = { width: 370, height: 350 };
/** Where its load lies on it, and lower when it sits. */
const BACK = { x: 2, y: -182 };
const SITTING = 82;
const LOAD = { width: 140, height: 114, soles: 110 };
const KEEPER = { width: 130, height: 170, soles: 160 };
const PLATE = { height: 46, above: 44 };

const UNLOAD_MS = 400;
const SHAKE_MS = 90;

interface Stand {
  x: number;
  y: number;
  scale: number;
  keeper: number;
  sits?: boolean;
}

/** One of the caravan's camels with who leads it, and a plate with what its pack costs. */
export class Camel extends Box {
  private readonly animal = Object.assign(new Image(), SIZE);
  private readonly keeper = Object.assign(new Image(), { width: KEEPER.width, height: KEEPER.height });
  private readonly plate = Object.assign(new Image(), { height: PLATE.height });
  private readonly words = Object.assign(new Label(), { style: 'rowTitle', fontSize: 25, x: 20, height: 40 });
  private readonly price = Object.assign(new Label(), {
    style: 'rowTitle',
    fontSize: 25,
    color: '#D04A2F',
    height: 40,
  });

  constructor(
    readonly ref: CaravanRef,
    readonly stand: Stand,
  ) {
    super();
    const { x, y, scale, keeper } = stand;
    Object.assign(this, { x, y, width: 1, height: 1 });
    this.animal.scale.set(scale);
    // Puts the feet on the origin: at scale 0.78 the picture starts at -171.6, -257.4, and the
    // point 220, 330 in it falls on 0, 0.
    this.animal.position.set(-FEET.x * scale, -FEET.y * scale);
    this.keeper.skin = `ui/talent/small/${ref.keeper}.png`;
    this.keeper.scale.set(scale);
    // `keeper` is the distance to the middle of the figure. With 126 and scale 0.78 its left edge
    // is at 126 - 50.7 = 75.3.
    this.keeper.position.set(keeper - (KEEPER.width / 2) * scale, -KEEPER.soles * scale);
    this.words.text = ref.name;
    this.price.text = RechargeProxy.re.getRechargeVOByProductId(ref.productId!)?.price ?? '';
    // The texts must be set before this, because the price follows the width of the name, and the
    // plate's width and centring follow from the price.
    this.price.x = this.words.x + this.words.width + 14;
    this.plate.width = this.price.x + this.price.width + 20;
    this.plate.position.set(-this.plate.width / 2, -PLATE.above);
    this.plate.addChild(this.words, this.price);
    // Later children lie on top: the camel covers its keeper, and the plate covers both.
    this.addChild(this.keeper, this.animal, this.plate);
  }

  onPick(pick: () => void) {
    // The box itself is only 1 by 1, so the pictures take the clicks.
    for (const node of [this.animal, this.plate, this.keeper]) {
      node.mouseEnabled = true;
      node.onClick(pick);
    }
  }

  show(isChosen: boolean, isEmpty: boolean) {
    const { camel } = this.ref;
    this.animal.skin = `limitCaravan/${camel}${isEmpty ? '-bare' : ''}`;
    // Empty outweighs chosen, so a sold-out camel keeps the dark plate when it is picked.
    this.plate.skin = isEmpty ? 'plate-dark' : isChosen ? 'card-hot' : 'plate';
    this.words.color = isEmpty ? '#FFFFFF' : '';
    this.price.visible = !isEmpty;
  }

  /** The load slides down, and the camel shakes itself. */
  unload() {
    const { scale, sits } = this.stand;
    const load = this.addChild(Object.assign(new Image(), { skin: `limitCaravan/${this.ref.camel}-load`, ...LOAD }));
    load.scale.set(scale);
    // The load's soles rest on the back. At scale 0.98 and sitting, x is (2 - 70) * 0.98 = -66.64
    // and y is (-182 + 82 - 110) * 0.98 = -205.8.
    load.position.set((BACK.x - LOAD.width / 2) * scale, (BACK.y + (sits ? SITTING : 0) - LOAD.soles) * scale);
    Tween.to(load, { y: -LOAD.soles * scale + 20, x: load.x + 60 }, UNLOAD_MS, Ease.quadIn, () => {
      // The load was added for this unloading alone, so it is destroyed once it has faded.
      Tween.to(load, { alpha: 0 }, UNLOAD_MS, Ease.quadIn, () => load.destroy());
      this.shake(4);
    });
  }

  private shake(times: number) {
    // Worked out from the stand and not read from the picture, which may be off its place in the
    // middle of a shake.
    const home = -FEET.x * this.stand.scale;
    // From 4 the offsets run -5, 5, -5, 5 and then 0, so the last step ends at home and starts no
    // other.
    const x = times ? home + (times % 2 ? 5 : -5) : home;
    Tween.to(this.animal, { x }, SHAKE_MS, Ease.quadInOut, () => times && this.shake(times - 1));
  }
}
