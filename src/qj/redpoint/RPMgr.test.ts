/*
 * Checks the badge tree with simple buttons and badges that record what the tree does to them. The
 * tree is static and shared by the tests, so each one starts with a fresh badge maker and ends by
 * switching its paths off and unbinding the nodes on them. The paths form one branch: fn1,
 * fn1/items and two items below that.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { ERPIconType, eRpSkinType, type RPIcon } from './badges';
import { RPMgr, type RPNode } from './RPMgr';
import { RPPathMgr } from './RPPathMgr';

class Badge {
  visible = true;
  destroyed = false;
  skinType?: eRpSkinType;
  top = 0;
  destroy() {
    this.destroyed = true;
  }
}

/** A button with the badges it got. */
class Button implements RPNode {
  badges: Badge[] = [];
  /**
   * Holds the listener that the tree registers when it first binds the node.
   */
  private gone = () => {};
  addChild(badge: RPIcon) {
    this.badges.push(badge as unknown as Badge);
  }
  once(_event: 'destroyed', gone: () => void) {
    this.gone = gone;
  }
  destroy() {
    this.gone();
  }
  get lit() {
    return this.badges.some(badge => badge.visible && !badge.destroyed);
  }
}

const bag = RPPathMgr.prePath(1);
const items = RPPathMgr.p2(bag, 'items');
const item = (id: number) => RPPathMgr.p2(items, id);

beforeEach(() => {
  RPMgr.createIcon = () => new Badge() as unknown as RPIcon;
});
afterEach(() => {
  for (const path of [bag, items, item(1), item(2)]) {
    // Switching off without options also resets a look that a test has given to the path.
    RPMgr.toggle(false, path);
    RPMgr.removeNode(path);
  }
});

test('a button shows while its path or any path below it is on', () => {
  const [entry, tab] = [new Button(), new Button()];
  RPMgr.setNode(entry, bag);
  RPMgr.setNode(tab, items);
  const state = () => [entry.lit, tab.lit, RPMgr.isShow(bag)];
  RPMgr.toggle(true, item(1));
  RPMgr.toggle(true, item(2));
  // The repeat must not count twice, or items would stay lit after item 2 is switched off once.
  RPMgr.toggle(true, item(2));
  expect(state()).toEqual([true, true, true]);
  RPMgr.toggle(false, item(1));
  expect(state()).toEqual([true, true, true]);
  RPMgr.toggle(true, bag);
  // With both items off the count of items is 0, so tab goes dark; entry stays lit by the bag's
  // own switch.
  RPMgr.toggle(false, item(2));
  expect(state()).toEqual([true, false, true]);
  RPMgr.toggle(false, bag);
  expect(state()).toEqual([false, false, false]);
  // The text fn10 begins with fn1 but is no part of its tree, and an unknown path counts as off.
  expect(RPMgr.isShow('fn10')).toBe(false);
});

test('a button hangs on one path; unbound or destroyed it shows nothing', () => {
  const [row, other] = [new Button(), new Button()];
  RPMgr.toggle(true, item(1));
  RPMgr.setNode(row, item(1));
  RPMgr.setNode(row, item(2));
  expect(row.lit).toBe(false);
  RPMgr.setNode(row, item(1));
  RPMgr.setNode(other, item(1));
  RPMgr.removeNode(item(1), false, row);
  expect([row.lit, other.lit]).toEqual([false, true]);
  RPMgr.setNode(row, item(1));
  // One badge serves all four bindings of row, as removing with dispose false only hid it.
  expect([row.lit, row.badges.length]).toEqual([true, 1]);
  RPMgr.removeAllChildNode(bag);
  expect([row.lit, other.lit]).toEqual([false, false]);
  RPMgr.setNode(row, item(2));
  // The listener from the first binding still works here, since unbinding keeps the node's record.
  row.destroy();
  RPMgr.toggle(true, item(2));
  expect(row.lit).toBe(false);
});

test('the look comes from the binding, else from the path; the screen places the badge', () => {
  const [plain, fresh, own] = [new Button(), new Button(), new Button()];
  RPMgr.toggle(true, items, { skinType: eRpSkinType.upType });
  RPMgr.setNode(plain, items);
  RPMgr.setNode(fresh, items, ERPIconType.NewIcon);
  // Without a path there is no look to inherit, so it stays undefined.
  RPMgr.setIcon(true, own, null, { callback: badge => Object.assign(badge, { top: 12 }) });
  expect([plain, fresh, own].map(({ badges }) => badges[0]!.skinType)).toEqual([
    eRpSkinType.upType,
    eRpSkinType.newType,
    undefined,
  ]);
  expect(own.badges[0]!.top).toBe(12);
});

test('models run without pictures', () => {
  RPMgr.createIcon = null;
  const node = new Button();
  RPMgr.setNode(node, items);
  RPMgr.toggle(true, items);
  // The count still goes up to the bag although nothing is drawn.
  expect([RPMgr.isShow(bag), node.badges.length]).toEqual([true, 0]);
});
