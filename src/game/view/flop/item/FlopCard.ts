import { ownPrize } from '@/game/view/draw/ownPrize';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';

const WIDTH = 160;
const HEIGHT = 200;
/** Where the pictures of a card begin, which have shadows and light around it. */
const PLAIN = { x: -14, y: -14, width: 188, height: 230 };
const GREAT = { x: -40, y: -40, width: 240, height: 280 };
const ICON = { x: 34, y: 38, width: 92, height: 92 };
const NAME = { x: 10, y: 153, width: 140, height: 32, align: 'center', maxWidth: 140, fontSize: 24 };
const RAYS = 300;
const BACKS = 3;
/** The grade of the one great prize in each deck. */
export const BEST = 5;

const RISE = 16;
const NARROW_MS = 140;
const OPEN_MS = 160;
const SHINE_MS = 600;
/** Whoever taps on and on wants no details of what he has just turned. */
const DEAF_MS = 900;

export interface Face {
  reward: string;
  grade: number;
}

/** A card on the table, whose middle is its place. */
export class FlopCard extends Box {
  private readonly rays = Object.assign(new Image(), { skin: 'rays', width: RAYS, height: RAYS, alpha: 0 });
  private readonly paper = new Image();
  private readonly icon = Object.assign(new Image(), ICON);
  private readonly caption = Object.assign(new Label(), { style: 'rowTitle', ...NAME });

  constructor() {
    super();
    Object.assign(this, { width: WIDTH, height: HEIGHT, mouseEnabled: true });
    this.pivot.set(WIDTH / 2, HEIGHT / 2);
    this.rays.position.set((WIDTH - RAYS) / 2, (HEIGHT - RAYS) / 2);
    this.addChild(this.rays, this.paper, this.icon, this.caption);
  }

  /** Lies on its face; decks have different backs. */
  close(stageId: number) {
    Object.assign(this.paper, { skin: `flop/back-${(stageId - 1) % BACKS}`, ...PLAIN });
    this.icon.visible = this.caption.visible = false;
  }

  open({ reward, grade }: Face) {
    const item = ownPrize(reward);
    Object.assign(this.paper, { skin: `flop/face-${grade}`, ...(grade === BEST ? GREAT : PLAIN) });
    this.icon.skin = item.getItemIcon();
    this.caption.text = item.count > 1 ? `${item.itemName}×${item.count}` : item.itemName;
    this.icon.visible = this.caption.visible = true;
    this.onClick(event => ItemUtils.showCustomItemDetailWithLog(item, event));
  }

  /** It rises, narrows to its edge, and opens. */
  turn(face: Face) {
    const { y } = this;
    Sound.play('cardTurned');
    this.mouseEnabled = false;
    this.timer.once(DEAF_MS, this.hear);
    Tween.to(this, { y: y - RISE }, NARROW_MS);
    Tween.to(this.scale, { x: 0 }, NARROW_MS, Ease.quadIn, () => {
      this.open(face);
      Tween.to(this, { y }, OPEN_MS, Ease.quadIn);
      Tween.to(this.scale, { x: 1 }, OPEN_MS, Ease.backOut);
      if (face.grade === BEST) this.shine();
    });
  }

  private readonly hear = () => {
    this.mouseEnabled = true;
  };

  private shine() {
    const { rays } = this;
    Sound.play('rareCard');
    rays.alpha = 1;
    this.parent?.addChild(this);
    Tween.to(rays, { alpha: 0 }, SHINE_MS * 2, Ease.quadIn);
  }
}
