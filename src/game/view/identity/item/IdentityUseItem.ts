/*
 * Draws the lock, name and mark of a wearable, leaving its picture and kind to the subclasses.
 * What is held comes from `ItemProxy`, what is worn from `PlayerProxy`.
 */
import type { net } from '@gen/net';
import { IdentityUseItemUI } from '@gen/ui/Identity/item/IdentityUseItemUI';
import { PlayerProxy } from '@/data/PlayerProxy';
import { ItemProxy } from '@/game/view/item/ItemProxy';

/** Something that the player may wear on his card. */
export interface Wearable {
  refId: number;
  name: string;
  desc: string;
  validDays: number;
  sort: number;
}

/** What the cells of all kinds have in common. */
export abstract class IdentityUseItem extends IdentityUseItemUI {
  protected abstract readonly kind: net.CmdPlayerPersonalityType;

  protected abstract drawPicture(refId: number): void;

  setData(row: Wearable) {
    const isHeld = ItemProxy.re.hasItem(row.refId);
    this.drawPicture(row.refId);
    this.lbName.text = row.name;
    this.imgLock.visible = !isHeld;
    // Something no longer held never shows as worn, so lock and mark cannot appear together.
    this.imgWorn.visible = isHeld && PlayerProxy.re.isWearPersonality(this.kind, row.refId);
  }

  select(chosen: boolean) {
    this.imgSelect.skin = chosen ? 'card-hot' : 'card';
  }
}
