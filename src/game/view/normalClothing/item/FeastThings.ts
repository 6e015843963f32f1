/*
 * Puts five things into the scene of the activity, shows as many as have been reached, and tells
 * the story of one on a plate of words. setData makes the images, all hidden, and has to run
 * before show or grow can do anything. A tap on a thing and the entrance in grow both lead to
 * tell, which keeps the current plate in said.
 */
import { Box, Ease, Image, Label, Tween } from '@/qj/engine';
import { Sound } from '@/sound/Sound';
import type { ClothingConfigRef, ClothingStageRef } from '../clothingRules';

/** The middle of each thing: on the edge of the sheet, or in the air. */
const EDGE = [
  [72, 518],
  [166, 518],
  [260, 518],
  [354, 518],
  [448, 518],
] as const;
const AIR = [
  [164, 372],
  [242, 346],
  [318, 370],
  [392, 344],
  [466, 374],
] as const;
const SIZE = 88;
const WORDS = { edge: 412, air: 424, height: 48 };

const POP_MS = 420;
const FADE_MS = 300;
const LOOK_MS = 1800;
const SAID_MS = 4000;

/** What guests have brought about at a feast: lamps that they lit, snowmen that they built. Each has its story. */
export class FeastThings extends Box {
  private things: Image[] = [];
  private stories: string[] = [];
  private isHigh = false;
  private said: Image | null = null;

  setData(feast: string, { isHigh }: ClothingConfigRef, stages: readonly { ref: ClothingStageRef }[]) {
    this.isHigh = isHigh;
    this.stories = stages.map(({ ref }) => ref.text);
    // Five images are made whatever the number of stages; thing i goes with story i.
    this.things = (isHigh ? AIR : EDGE).map(([x, y], i) => {
      const image = Object.assign(new Image(), {
        skin: `normalClothing/${feast}`,
        width: SIZE,
        height: SIZE,
        visible: false,
      });
      // With the pivot in the middle, x and y give the centre, and the thing pops up from there
      // and not from a corner.
      image.pivot.set(SIZE / 2, SIZE / 2);
      image.position.set(x, y);
      image.onClick(() => this.tell(i));
      return this.addChild(image);
    });
  }

  /**
   * A count of 2 shows the first two, 0 hides all, and a count above five shows all five.
   */
  show(count: number) {
    for (const [i, thing] of this.things.entries()) thing.visible = i < count;
  }

  /** The last one of so many comes, and its story with it. */
  grow(count: number) {
    // This runs when the sequence reaches it, not when grow is called. count starts at 1 and must
    // not go above five, as the new thing is at count - 1.
    const pop = () => {
      this.show(count);
      const { scale } = this.things[count - 1]!;
      scale.set(0);
      Tween.to(scale as { x: number; y: number }, { x: 1, y: 1 }, POP_MS, Ease.backOut);
      Sound.play('taskDone');
      this.tell(count - 1);
    };
    // The second step does nothing itself; it is there for its time.
    return [
      [0, pop],
      [LOOK_MS, () => {}],
    ] as const;
  }

  private tell(index: number) {
    // Without this a second story would be laid over the first.
    this.said?.destroy();
    const text = this.stories[index]!;
    const words = Object.assign(new Label(), { style: 'rowTitle', fontSize: 24, text, x: 22, height: 44 });
    // The plate leaves 22 on either side of its words: a text 200 wide gives 244.
    const plate = Object.assign(new Image(), {
      skin: 'plate',
      height: WORDS.height,
      width: words.width + 44,
      alpha: 0,
    });
    plate.addChild(words);
    plate.position.set(24, this.isHigh ? WORDS.air : WORDS.edge);
    this.said = this.addChild(plate);
    Tween.to(plate, { alpha: 1 }, FADE_MS);
    // The faded plate stays in said until the next story replaces it.
    plate.timer.once(SAID_MS, () => Tween.to(plate, { alpha: 0 }, FADE_MS));
  }
}
