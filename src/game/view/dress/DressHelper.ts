import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { beginSeen, Image, type UIComponent } from '@/qj/engine';
import { DressModel } from './DressModel';

/** A node as large as it fits into the box, standing on its lower edge. */
function fill(box: UIComponent, node: UIComponent) {
  for (const child of [...box.children]) child.destroy();
  const scale = Math.min(box.width / node.width, box.height / node.height);
  node.scale.set(scale);
  node.x = (box.width - node.width * scale) / 2;
  node.y = box.height - node.height * scale;
  box.addChild(node);
}

/** Draws dressed people into the box of any screen. */
export class DressHelper {
  /** Somebody who wears these pieces, in place of what the box held; `done` is called once he stands there. */
  static putModelWithClothes(box: UIComponent, clothes: readonly number[], done?: () => void) {
    const old = box.children[0];
    const model = old instanceof DressModel ? old : new DressModel();
    if (model !== old) fill(box, model);
    DressHelper.setModelClothes(model, clothes, done);
    return model;
  }

  static putModelWithSuit(box: UIComponent, suitId: number, done?: () => void) {
    return DressHelper.putModelWithClothes(box, ClothingSuitRefMgr.it.getPieces({ refId: suitId }), done);
  }

  /** A bare model, to be dressed with `setModelClothes`. */
  static putModelCallback(box: UIComponent, done: (model: DressModel) => void) {
    const model = DressHelper.putModelWithClothes(box, [], () => done(model));
  }

  static setModelClothes(model: DressModel, clothes: readonly number[], done?: () => void) {
    const isSeen = new Promise<void>(beginSeen);
    model.wear(clothes).then(async isThere => {
      await isSeen;
      if (isThere) done?.();
    });
  }

  /** A soulmate in one of his clothes. */
  static putMaleModel(clothingRefId: number, box: UIComponent) {
    const image = Object.assign(new Image(), { width: 600, height: 1000 });
    image.skin = `ui/soulmate/clothes/${clothingRefId}.png`;
    fill(box, image);
  }

  /** One piece alone. */
  static putClothes(clothes: number, box: UIComponent) {
    const image = new Image();
    image.width = image.height = 140;
    image.skin = `ui/item/dress/${clothes}.png`;
    fill(box, image);
  }
}
