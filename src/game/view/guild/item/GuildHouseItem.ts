import { GuildHouseItemUI } from '@gen/ui/guild/item/GuildHouseItemUI';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { ClickEvent } from '@/qj/engine';

interface GuildHouse {
  skin: string;
  name: string;
  fact: string;
  scale: number;
  /** How far below the middle of its plot the name hangs. */
  plate: number;
  open(event: ClickEvent): unknown;
}

/** Where the middle of the plot lies on the picture, and how far from it a tap still means the house. */
const MIDDLE = { x: 210, y: 270 };
const PICTURE = { width: 420, height: 390 };
const REACH = { x: 140, up: 210, down: 70 };

/** A house in the guild's court. */
export class GuildHouseItem extends GuildHouseItemUI {
  setData({ skin, name, fact, scale, plate, open }: GuildHouse) {
    const { boxHouse, imgHouse, boxPlate } = this;
    const [x, y] = [MIDDLE.x - REACH.x * scale, MIDDLE.y - REACH.up * scale];
    Object.assign(boxHouse, { x, y, width: 2 * REACH.x * scale, height: (REACH.up + REACH.down) * scale });
    Object.assign(imgHouse, {
      skin,
      x: (REACH.x - MIDDLE.x) * scale,
      y: (REACH.up - MIDDLE.y) * scale,
      width: PICTURE.width * scale,
      height: PICTURE.height * scale,
    });
    this.lbName.text = name;
    this.lbFact.text = fact;
    boxPlate.y = MIDDLE.y + plate;
    for (const node of [boxHouse, boxPlate]) UIHelper.bindClick(node, open);
  }
}
