/*
 * Lays the words of a sentence out in one centred row and moves the tiles when something happens.
 * setData builds everything anew and keeps words and tiles in the same order, which drop relies on
 * to find a tile by its word. Both movements are skipped when the player wants stillness, and the
 * board then just stays as it is drawn.
 */
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Box, Ease, Image, Label, Tween, wantsStillness } from '@/qj/engine';
import { WordTile } from './WordTile';

const STEP = 110;
const TILE = 60;
const HOP = 26;
const HOP_MS = 150;
const EVERY_MS = 70;
const DROP = 60;
const DROP_MS = 420;

/** The sentence on its ledge, with how often the player has each word. */
export class WordBoard extends Box {
  private tiles: WordTile[] = [];
  private words: readonly number[] = [];

  setData(words: readonly number[]) {
    // Goes over a copy, because destroying a child changes the list of children. The count plates
    // are children too and go with the tiles.
    for (const child of [...this.children]) child.destroy();
    this.words = words;
    // Tiles stand 110 apart at most and move closer when the row would not fit. On a board 816
    // wide, 5 words keep 110, while 10 words get 800 / 10 = 80.
    const step = Math.min(STEP, (this.width - 16) / words.length);
    const scale = (step * 0.87) / TILE;
    this.tiles = words.map((word, i) => {
      const count = ItemUtils.getResItemNum(word);
      const tile = this.addChild(new WordTile());
      tile.setData(word, count > 0, 'board');
      tile.scale.set(scale);
      // The first part centres the row, the second centres each tile in its step. With width 816,
      // 5 words and step 110, the scaled tile is 95.7 wide, so the first starts at 408 - 275 +
      // 7.15 = 140.15.
      tile.position.set(this.width / 2 + (i - words.length / 2) * step + (step - TILE * scale) / 2, 10);
      if (count) this.note(count, tile.x + TILE * scale, tile.y + TILE * scale);
      return tile;
    });
  }

  /**
   * Places the plate over the lower right corner of the tile, reaching 10 past its right edge and
   * 6 below it.
   */
  private note(count: number, right: number, bottom: number) {
    const plate = this.addChild(new Image());
    Object.assign(plate, { skin: 'plate-dark', width: 46, height: 34, x: right - 36, y: bottom - 28 });
    const label = plate.addChild(new Label());
    Object.assign(label, { style: 'counter', fontSize: 22, text: `${count}`, width: 46, height: 32, align: 'center' });
  }

  /** A word has come: it drops on its place. */
  drop(word: number) {
    // A word that is not in the sentence gives index -1 and so no tile, which ends the call. Of a
    // repeated word only the first tile drops.
    const tile = this.tiles[this.words.indexOf(word)];
    if (!tile || wantsStillness()) return;
    // The resting place is read before the tile is lifted, as the tween needs it for its end.
    const { y } = tile;
    tile.y -= DROP;
    Tween.to(tile, { y }, DROP_MS, Ease.backOut);
  }

  /** The sentence is whole, and glad of it. */
  cheer() {
    if (wantsStillness()) return;
    // The tiles start one after another from the left: the first at once, the third after 140 ms.
    for (const [i, tile] of this.tiles.entries()) tile.timer.once(i * EVERY_MS, () => Tween.hop(tile, HOP, HOP_MS));
  }
}
