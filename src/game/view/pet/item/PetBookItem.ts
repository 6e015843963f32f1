/*
 * Draws one pet of the book in one of three states that follow from isKnown and isBookOpen: not
 * yet known, known with an entry to open, or open with its bonus showing. A tap on the card leads
 * to the preview in all three.
 */
import type { PetRef } from '@gen/refs';
import { PetBookItemUI } from '@gen/ui/pet/item/PetBookItemUI';
import { Language } from '@/data/Language';
import { PathUtil } from '@/data/PathUtil';
import { GameUtil } from '@/game/view/common/GameUtil';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { openEntry } from '../openEntry';
import { PetPreviewView } from '../PetPreviewView';
import { PetProxy } from '../PetProxy';

/** A pet in the book: a shadow until it has been here once. */
export class PetBookItem extends PetBookItemUI {
  setData({ refId, name, order }: PetRef) {
    const { re } = PetProxy;
    const isKnown = re.isKnown(refId);
    const isOpen = re.isBookOpen(refId);
    this.imgQuality.skin = PathUtil.getItemQualityBg(order);
    PathUtil.getPetPath(refId, this.imgPet);
    // An unknown pet gets a brown tint and 0.45 opacity; both are set back for a known one, as
    // setData may run again on the same card.
    this.imgPet.color = isKnown ? '' : '#5A3220';
    this.imgPet.alpha = isKnown ? 1 : 0.45;
    this.lbName.text = name;
    this.lbName.color = GameUtil.getOrderColor(order);
    this.btnOpen.visible = isKnown && !isOpen;
    this.lbState.visible = !isKnown;
    this.lbState.text = Language.languagePet.petNotGet;
    this.attr.visible = isOpen;
    this.attr.setData(order);
    UIHelper.bindClick(this.btnOpen, event => openEntry(refId, event));
    this.onClick(() => ViewMgr.it.push(PetPreviewView, refId));
  }
}
