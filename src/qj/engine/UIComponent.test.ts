/*
 * Builds small node trees and checks what spreads through them. Sizes and ties are set through
 * plain properties, whose setters place the node again and tell the parent, so positions can be
 * read at once without waiting for a frame. The later tests destroy a node and look at what must
 * end with it: scripts, timers and inner nodes.
 */
import { expect, test } from 'vitest';
import { Box, HBox, VBox } from './Box';
import { Label } from './Label';
import { Panel } from './Panel';
import { Script } from './Script';

const box = (props: Partial<Box>) => Object.assign(new Box(), { width: 100, height: 40 }, props);

test('tied nodes keep their place while the parent grows', () => {
  const parent = box({ width: 400, height: 300 });
  // In the parent of 400 by 300, the first gets x = 400 - 10 - 100 = 290, the second (400 - 100) /
  // 2 + 5 = 155. The third is tied on both sides, so its width gives way: 400 - 10 - 30 = 360.
  const ties = [
    { right: 10, bottom: 20 },
    { centerX: 5, centerY: 0 },
    { left: 10, right: 30, top: 0 },
  ];
  const nodes = ties.map(tie => parent.addChild(box(tie)));
  const places = () => nodes.map(({ x, y, width }) => [x, y, width]);
  expect(places()).toEqual([
    [290, 240, 100],
    [155, 130, 100],
    [10, 0, 360],
  ]);
  Object.assign(parent, { width: 500, height: 400 });
  expect(places()).toEqual([
    [390, 340, 100],
    [205, 180, 100],
    [10, 0, 460],
  ]);
});

test('a row closes up when a child is hidden, grows or leaves, and its parent follows', () => {
  const parent = new VBox();
  const row = parent.addChild(new HBox());
  row.space = 10;
  const [first, second, third] = [0, 1, 2].map(() => row.addChild(box({})));
  expect(parent.width).toBe(320);
  // A hidden child takes neither room nor gap: the third then stands at 50 + 10 = 60.
  first!.visible = false;
  second!.width = 50;
  expect(third!.x).toBe(60);
  second!.destroy();
  expect([third!.x, row.width, parent.width]).toEqual([0, 100, 100]);
});

test('a row of aligned children is as high as the highest that is left', () => {
  const row = Object.assign(new HBox(), { align: 'middle' });
  const [high, low] = [box({ height: 100 }), box({})];
  row.addChild(high, low);
  expect(low.y).toBe(30);
  // The row has no set height, so it falls from 100 to 40, and the middle for `low` moves from
  // (100 - 40) / 2 = 30 to 0.
  high.destroy();
  expect([low.y, row.height]).toEqual([0, 40]);
});

test('a text that changes moves what stands beside it', () => {
  const row = new HBox();
  const label = row.addChild(Object.assign(new Label(), { text: '铜钱', fontSize: 20 }));
  const after = row.addChild(box({}));
  label.text = '铜钱不足';
  expect(after.x).toBe(80);
});

test('timers, scripts and inner nodes end with their node', () => {
  const ended: string[] = [];
  class Spy extends Script {
    override onDestroy() {
      ended.push(this.owner.name);
    }
  }
  const outer = box({ name: 'outer' });
  const inner = outer.addChild(box({ name: 'inner' }));
  for (const node of [outer, inner]) node.addComponent(Spy);
  outer.timer.once(0, () => ended.push('late'));
  outer.destroy();
  // `destroy` calls a node's own scripts before it destroys the children, hence outer first.
  expect(ended).toEqual(['outer', 'inner']);
  expect(inner.destroyed).toBe(true);
  return new Promise<void>(resolve => setTimeout(resolve, 5)).then(() => expect(ended).toHaveLength(2));
});

test('a panel takes all that is in it along when it goes', () => {
  const panel = new Panel();
  const nodes = [box({}), box({})];
  panel.addChild(...nodes);
  // Taken before the panel goes, while the nodes still have a parent.
  const content = nodes[0]!.parent!;
  panel.destroy();
  expect([...nodes, content].map(({ destroyed }) => destroyed)).toEqual([true, true, true]);
});
