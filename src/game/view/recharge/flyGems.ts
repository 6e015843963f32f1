/*
 * Plays a short effect that pays out nothing itself: small pictures scatter around a component,
 * then fly one after the other to the diamond counter on the tips layer.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { counterOf } from '@/game/view/common/flyItems';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Ease, Image, Tween, type UIComponent } from '@/qj/engine';
import { EQJWinType } from '@/qj/window/EQJWinType';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { Sound } from '@/sound/Sound';

const SIZE = 46;
const FLY_MS = 600;
const EVERY_MS = 45;
const SPREAD = 60;

/** Bought diamonds fly from where they stood to their counter. */
export function flyGems(from: UIComponent, count: number) {
  const end = counterOf(new ItemVO(eCURRENCY_INITIAL_TYPE.DIAMONDS));
  // Without a counter there is nowhere to fly to, so the sound is skipped too.
  if (!end) return;
  const start = from.toGlobal({ x: from.width / 2, y: from.height / 2 });
  const layer = ViewMgr.it.layer(EQJWinType.tips);
  for (let i = 0; i < count; i++) {
    const gem = layer.addChild(new Image());
    Object.assign(gem, { skin: 'icon/gem-stone', width: SIZE, height: SIZE, mouseEnabled: false });
    const x = start.x - SIZE / 2 + (Math.random() - 0.5) * SPREAD * 2;
    // The scatter is up to 60 to either side, but just 30 up or down.
    gem.position.set(x, start.y - SIZE / 2 + (Math.random() - 0.5) * SPREAD);
    // Gem i waits i * 45 ms: of 9 gems the last leaves at 360 ms and lands at 960 ms.
    gem.timer.once(i * EVERY_MS, () => {
      // Sideways it is slow first, upwards at once: so it flies in a curve.
      Tween.to(gem, { x: end.x - SIZE / 2 }, FLY_MS, Ease.quadIn);
      // Both tweens last equally long, so this one alone removes the gem.
      Tween.to(gem, { y: end.y - SIZE / 2 }, FLY_MS, Ease.quadOut, () => gem.destroy());
    });
  }
  Sound.play('thanks');
}
