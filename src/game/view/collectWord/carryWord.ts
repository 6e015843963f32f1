/*
 * Animates a received word: a figure walks in from the left, the tile rises and fades, then the
 * callback runs, and the figure is removed a little later.
 */
import type { net } from '@gen/net';
import { PathUtil } from '@/data/PathUtil';
import { Box, Ease, Image, Tween, wantsStillness } from '@/qj/engine';
import { WordTile } from './item/WordTile';

const DEFAULT = 1;
const AVATAR = 1;
const WAY = 420;
const WAY_MS = 900;
const UP_MS = 260;

/** Somebody comes up the street with a word on his head. */
export function carryWord(road: Box, swap: net.CmdCollectWordSwap, arrived: () => void) {
  // Without motion the callback must still run, since the caller drops the word onto the board
  // there.
  if (wantsStillness()) return arrived();
  const walker = road.addChild(new Box());
  // A missing avatar entry and a refId of 0 both fall back to DEFAULT.
  const worn = swap.fromPlayerPersonality.find(({ type }) => type === AVATAR)?.refId || DEFAULT;
  const figure = { skin: PathUtil.getFigureUrl(worn), width: 62, height: 153, x: 0, y: 50 };
  walker.addChild(Object.assign(new Image(), figure));
  const tile = walker.addChild(new WordTile());
  tile.setData(swap.itemId);
  walker.x = -80;
  Tween.to(walker, { x: WAY }, WAY_MS, Ease.quadOut, () => {
    Tween.to(tile, { y: -120, alpha: 0 }, UP_MS, Ease.quadIn, () => {
      arrived();
      walker.timer.once(WAY_MS, () => walker.destroy());
    });
  });
}
