/*
 * Sets off the rays and the confetti, then fills in painting, stars and words. It asks for no more
 * than the nodes in `PraiseUI`, so any view that has them can be passed.
 */
import { PathUtil } from '@/data/PathUtil';
import { turnRays } from '@/game/view/building/turnRays';
import type { Confetti } from '@/game/view/common/item/Confetti';
import type { Image, Label } from '@/qj/engine';
import type { TalentStarItem } from './item/TalentStarItem';

/** The nodes of the prefab `TalentPraise`. */
interface PraiseUI {
  imgRays: Image;
  imgTalent: Image;
  stars: TalentStarItem;
  lbTitle1: Label;
  lbLine: Label;
  confetti: Confetti;
}

/** A talent has his moment. */
export function praise(
  ui: PraiseUI,
  { refId, star, title, line }: { refId: number; star: number; title: string; line: string },
) {
  turnRays(ui.imgRays);
  ui.confetti.rain();
  PathUtil.getPaintingLargeBg({ refId }, true, ui.imgTalent);
  // Without a star the row is hidden, not shown empty.
  ui.stars.visible = star > 0;
  ui.stars.show(star);
  ui.lbTitle1.text = title;
  ui.lbLine.text = `“${line}”`;
}
