/*
 * Draws one prize field as a slab, an icon and a count, all placed around the field's own origin.
 * The parts are built once in the constructor, and show then fills them from a Field and ties the
 * icon's click to the details of the same item.
 */
import { MathUtil } from '@/data/MathUtil';
import { WhenKnownScript } from '@/game/view/common/script/WhenKnownScript';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Image, Label } from '@/qj/engine';

export interface Field {
  reward: string;
  grade: number;
  count: number;
}

/**
 * Offsets count from the middle of the field: the slab runs from -60 to 60 across and from -46 to
 * 54 down, so a parent can set the field's position to its place without correcting for its size.
 */
const SLAB = { x: -60, y: -46, width: 120, height: 100 };
const ICON = { x: -30, y: -50, width: 60, height: 60 };
const COUNT = { x: -14, y: 2, width: 56, height: 34, align: 'right', style: 'itemCount' };

/** A field of the island, whose middle is its place, with the prize that lies there. */
export class TreasureField extends Box {
  private readonly slab = Object.assign(new Image(), SLAB);
  private readonly icon = Object.assign(new Image(), ICON);
  private readonly count = Object.assign(new Label(), COUNT);

  constructor() {
    super();
    this.addChild(this.slab, this.icon, this.count);
    this.count.addComponent(WhenKnownScript);
    this.icon.mouseEnabled = true;
  }

  show({ reward, grade, count }: Field) {
    const item = ownPrize(reward);
    this.slab.skin = `treasure/field-${grade}`;
    this.icon.skin = item.getItemIcon();
    this.count.text = MathUtil.brief(count);
    this.icon.onClick(event => ItemUtils.showCustomItemDetailWithLog(item, event));
  }
}
