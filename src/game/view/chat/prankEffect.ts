/*
 * Lets the picture of a prank fall over the tips layer, a big one in the middle and small ones
 * across the width. Each image destroys itself once it has faded, so callers have nothing to clean
 * up.
 */
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { Ease, Image, Stage, Tween } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';

const SIZE = 220;
const COUNT = 9;

/** What was played on somebody drops from above, and the small ones with it scatter. */
export function playPrankEffect(prankOptId: number) {
  const option = InteractionOptionRefMgr.it.getInteractionOptionRefById(prankOptId);
  if (!option) return;
  const { width, height } = Stage.it;
  const layer = ViewMgr.it.layer(EQJWinType.tips);
  const drop = (size: number, x: number, delay: number) => {
    const image = Object.assign(new Image(), { skin: `ui/item/${option.icon}.png`, width: size, height: size });
    layer.addChild(Object.assign(image, { x: x - size / 2, y: -size, mouseEnabled: false }));
    return image.timer.once(delay, () =>
      Tween.to(image, { y: height * 0.38 - size / 2 }, 420, Ease.backOut, () =>
        Tween.to(image, { alpha: 0, y: height * 0.5 }, 700, Ease.quadIn, () => image.destroy()),
      ),
    );
  };
  // The factor 5 shuffles the starts: i * 5 % 9 runs 0, 5, 1, 6, 2, 7, 3, 8, 4, so the delays
  // differ, from 160 to 560 ms, and neighbours do not fall in a row.
  for (let i = 0; i < COUNT; i++) drop(SIZE / 3, (width * (i + 0.5)) / COUNT, 160 + ((i * 5) % COUNT) * 50);
  // Added last, so it lies over the small ones, though it starts first.
  drop(SIZE, width / 2, 0);
}
