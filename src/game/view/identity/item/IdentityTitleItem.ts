/*
 * Draws a designation by the state that `stateOf` finds, read anew at each `setData`.
 */
import type { DesignationRef } from '@gen/refs';
import { IdentityTitleItemUI } from '@gen/ui/Identity/item/IdentityTitleItemUI';
import { stateOf, TitleState } from '../titles';

const { missing, held, worn, active } = TitleState;
const WORDS = { [missing]: '', [held]: '点击激活', [worn]: '佩戴中', [active]: '已激活' };

/** A designation with what earns it. */
export class IdentityTitleItem extends IdentityTitleItemUI {
  setData({ designationRefId, desc }: DesignationRef) {
    const state = stateOf(designationRefId);
    this.title.setData(designationRefId);
    this.title.gray = state === missing;
    // Held and worn ones stand out. An active one that is not worn keeps the plain card, though
    // its words are green like theirs.
    this.imgCard.skin = state === held || state === worn ? 'card-hot' : 'card';
    this.lbState.text = WORDS[state] || desc;
    this.lbState.color = state === missing ? '#94674A' : '#1EA009';
  }
}
