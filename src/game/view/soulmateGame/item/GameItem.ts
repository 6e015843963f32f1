/*
 * Fills one entry of the list of games with the sign, name and brief of its ref.
 */
import type { SoulmateGameRef } from '@gen/refs';
import { GameItemUI } from '@gen/ui/soulmateGame/item/GameItemUI';

/** A game to choose. */
export class GameItem extends GameItemUI {
  setData({ sign, name, brief }: SoulmateGameRef) {
    this.imgSign.skin = sign;
    this.lbName.text = name;
    this.lbBrief.text = brief;
  }
}
