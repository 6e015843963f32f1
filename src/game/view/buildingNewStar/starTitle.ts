/*
 * Holds what the title items share: painting a level on a plate, and opening the status view. The
 * caller's look function picks which columns of the level's row are used, so differently sized
 * plates can share drawTitle.
 */
import type { BuildingStarLevelRef } from '@gen/refs';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { openView } from '@/game/view/common/openView';
import type { Image, Label } from '@/qj/engine';

interface Plate {
  imgBG: Image;
  imgItem: Image;
  lbLevel: Label;
  lbName: Label;
}

const picture = (name: string) => (name ? `ui/buildingStar/${name}.png` : '');

/** Writes a 咖位 on its plate. One without a row leaves it plain. */
export function drawTitle(plate: Plate, level: number, look: (ref: BuildingStarLevelRef) => string[]) {
  const ref = BuildingStarLevelRefMgr.it.getBuildingStarLevelRefDictRefById(level);
  plate.lbLevel.text = `LV${level}`;
  plate.lbName.text = ref?.name ?? '还没登台';
  // The level and the substitute name are already written; pictures and outline colours stay as
  // they were.
  if (!ref) return;
  // look must return background, emblem and outline colour in just this order.
  const [background, emblem, outline] = look(ref);
  plate.imgBG.skin = picture(background!);
  plate.imgItem.skin = picture(emblem!);
  plate.lbLevel.strokeColor = plate.lbName.strokeColor = outline!;
}

export const openStarStatus = () =>
  openView(async () => (await import('./BuildingNewStarCoffeeTableMainView')).BuildingNewStarCoffeeTableMainView);
