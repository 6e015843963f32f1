import type { net } from '@gen/net';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { ManorProxy } from './ManorProxy';

/** Arranges an area like somewhere else, if the player has all that stands there. True when it was asked for. */
export function useLayout(areaId: number, furniture: net.ICmdManorFurniture[], done: () => void) {
  const { re } = ManorProxy;
  if (!re.areaIds.includes(areaId)) return UIHelper.showTips(Language.m206);
  if (missing(areaId, furniture)) return UIHelper.showTips(Language.m205);
  UIHelper.showConfirmView(Language.m207, async () => {
    await re.sendArrange(areaId, furniture);
    UIHelper.showTips(Language.m208);
    done();
  });
}

/** How many pieces of an arrangement the player lacks; what stands in the area itself can be used. */
export function missing(areaId: number, furniture: net.ICmdManorFurniture[]) {
  const { re } = ManorProxy;
  const count = (pieces: net.ICmdManorFurniture[], refId: number) =>
    pieces.filter(piece => piece.refId === refId).length;
  const here = re.furniture.filter(piece => piece.areaId === areaId);
  return [...new Set(furniture.map(({ refId }) => refId))].reduce(
    (sum, refId) => sum + Math.max(count(furniture, refId) - re.countFree(refId) - count(here, refId), 0),
    0,
  );
}
