/*
 * Checks what a view needs before it is made and how it fits the stage. The first tests walk class
 * and layout trees for atlases and pictures without building a view. The others build screens,
 * change the shared `Stage.it` and then call `stageResized` or add the screen again, since the new
 * size reaches the nodes only through these.
 */
import { expect, test } from 'vitest';
import { Box } from './Box';
import type { LayoutNode } from './layout';
import { Stage } from './Stage';
import type { UIComponent } from './UIComponent';
import { atlasesOf, picturesOf, View } from './View';

test('a screen waits for the pictures of its rows, however deep they lie', () => {
  class Star extends View {
    static override readonly atlases = ['stars'];
  }
  class Card extends View {
    static override readonly atlases = ['cards'];
    /**
     * Card names itself, as a row may hold rows of its own kind; the set of seen classes ends that
     * loop. `Array` below is passed over because it is no View.
     */
    static override runtimes = () => ({ Star, Card });
  }
  class Screen extends View {
    static override readonly atlases = ['screen'];
    static override runtimes = () => ({ Card, Array });
  }
  expect([...atlasesOf(Screen)]).toEqual(['screen', 'cards', 'stars']);
});

test('a screen waits for the scenery that its layout names', () => {
  const scenery = { type: 'Image', props: { skin: 'ui/arena/pond.png' } };
  // `plate` is left out: only skins that start with `ui/` count as single pictures.
  const box = { type: 'Box', child: [{ type: 'Image', props: { skin: 'plate' } }, scenery] };
  expect(picturesOf({ type: 'Scene', child: [box] })).toEqual(['ui/arena/pond.png']);
});

test("what bleeds at a screen's foot goes on under the phone's own bar, and nothing else moves", () => {
  const box = (name: string, props: LayoutNode['props'], ...child: LayoutNode[]): LayoutNode => {
    return { type: 'Box', var: name, props, child };
  };
  class Screen extends View {
    static override readonly controls = { Box };
    static override readonly layout = {
      type: 'Scene',
      child: [
        box('sky', { bleed: true, top: 0, bottom: 900 }),
        box('page', { bleed: true, top: 200, bottom: 0 }),
        box('low', { bottom: 0, height: 400 }, box('sheet', { bleed: true, top: 0, bottom: -40 })),
        box('bar', { bleed: true, bottom: 0, height: 118 }),
      ],
    };
  }
  const screen = new Screen() as Screen & Record<'sky' | 'page' | 'low' | 'sheet' | 'bar', UIComponent>;
  const places = () =>
    (['sky', 'page', 'low', 'sheet', 'bar'] as const).map(name => [screen[name].y, screen[name].height]);
  const free = places();
  // Going down to 0 shows that `runOver` sets the reach and does not add to it: from 65 to 40 the
  // height changes by -25.
  for (const bar of [65, 40, 0]) {
    Stage.it.bottomHeight = bar;
    screen.stageResized();
    // `sky` ends 900 above the foot and `low` does not bleed, so both keep their height. `sheet`
    // is measured against the foot inside `low`: 0 + 440 is beyond 400, so it grows.
    const runsOver = [0, bar, 0, bar, bar];
    expect(places()).toEqual(free.map(([y, height], i) => [y, height! + runsOver[i]!]));
    // A button comes below the page, and goes again.
    screen.page.bottom = 128;
    expect(screen.page.height).toBe(free[1]![1]! - 128);
    screen.page.bottom = 0;
    expect(screen.page.height).toBe(free[1]![1]! + bar);
  }
});

test('a screen that was covered while the phone was folded fits the stage when it is back', () => {
  class Card extends Box {
    room = Stage.it.height;
    override stageResized() {
      this.room = Stage.it.height;
    }
  }
  class Screen extends View {
    static override readonly controls = { Box };
    static override readonly layout = { type: 'Scene', child: [{ type: 'Box' }] };
  }
  const [windows, screen, card] = [new Box(), new Screen(), new Card()];
  // The card lies two levels down, so it hears of the new size only if the screen passes it on
  // through the box.
  (screen.children[0] as Box).addChild(card);
  windows.addChild(screen);
  windows.removeChild(screen);
  const { height } = Stage.it;
  Stage.it.height = height + 200;
  windows.addChild(screen);
  expect([screen.height, card.room]).toEqual([height + 200, height + 200]);
  // The stage is shared, so its height is put back for whatever runs next.
  Stage.it.height = height;
});
