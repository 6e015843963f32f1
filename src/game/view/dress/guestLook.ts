import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';

/** Clothes that are a place to stand in. */
const SCENE = 72;

/** Somebody's clothes without the place that comes with them: here he is a guest. */
export const guestLook = (look: readonly number[]) =>
  look.filter(refId => ClothingRefMgr.it.getClothingRefById(refId)?.typeRefId !== SCENE);
