/*
 * Shows a fact about a soulmate once intimacy has reached its level, and until then a hint naming
 * that level.
 */
import type { SoulmateDocumentRef } from '@gen/refs';
import { SoulmateDocumentItemUI } from '@gen/ui/soulmate/item/SoulmateDocumentItemUI';

/** Something that one knows of him, or will. */
export class SoulmateDocumentItem extends SoulmateDocumentItemUI {
  setData({ label, desc, level }: SoulmateDocumentRef, intimacyLevel: number) {
    // The level itself counts: a fact of level 5 is hidden at 4 and shown at 5.
    const isKnown = intimacyLevel >= level;
    this.lbLabel.text = label;
    this.lbText.text = isKnown ? desc : `亲密${level}级时，他会告诉你`;
    this.lbText.color = isKnown ? '#5A3220' : '#94674A';
  }
}
