/*
 * Tries out the celebration points, the icon row, the guests and the cabinet of drawers. The
 * tables are loaded once for all tests. Item counts, shown entries and the loading of atlases are
 * replaced by mocks, and each test moves its state on step by step, so the order of its lines
 * matters.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { RedpacketBox } from '@/game/view/redpacket/RedpacketBox';
import { Res, Tween, View } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { type CityEntry, DRAWER_ENTRIES } from './cityEntries';
import type { DrawerItem } from './item/DrawerItem';
import { GuestBox } from './item/GuestBox';
import { MainCityIconRow } from './item/MainCityIconRow';
import { MarketingIcon } from './item/MarketingIcon';
import { MainCityIconCustomChecker } from './MainCityIconCustomChecker';
import { MoreView } from './MoreView';

beforeAll(loadTablesFromDisk);

test('celebration points light up from 100 on, and roll from the old count to the new one', () => {
  const held = vi.spyOn(ItemUtils, 'getResItemNum').mockReturnValue(99);
  const icon = new MarketingIcon();
  const look = () => [icon.txtValue.color, icon.imgRedPoint.visible, icon.boxAni.children.length];
  // 99 is one below the cost: no colour, no red point, no sparks.
  expect([look(), icon.txtTotal.text]).toEqual([['#ffffff', false, 0], '/1000']);
  const change = (count: number) => {
    held.mockReturnValue(count);
    icon.update();
  };
  change(100);
  expect(look()).toEqual(['#96ffa2', true, 2]);
  // Two changes before the roll: it has to start from 120, the count just before the last change,
  // and not from 100.
  change(120);
  change(80);
  expect(look()).toEqual(['#ffffff', false, 0]);
  icon.reScroll();
  const move = vi.spyOn(Tween, 'to');
  icon.scroll();
  // The roll has only begun. The old label keeps 120 until the tween ends, while the second one
  // already carries 80.
  expect([icon.txtValue.text, icon.txtValue1.text]).toEqual(['120', '80']);
  move.mockClear();
  // The same count again makes the pair [80, 80], so `scroll` returns before it starts a tween.
  change(80);
  icon.scroll();
  expect(move).not.toHaveBeenCalled();
  icon.destroy();
});

test('icons keep their places while others are missing', () => {
  // The index serves as `from`: the entries appear from levels 0, 1 and 2 on.
  const entries = ['甲', '乙', '丙'].map(
    (label, from): CityEntry => ({
      label,
      icon: 'icon-gold',
      fnId: 0,
      from,
      badge: label,
      exists: true,
      open: vi.fn(),
    }),
  );
  const row = new MainCityIconRow();
  const places = () => row.children.filter(({ visible }) => visible).map(({ x }) => x);
  GlobalData.player.level = 0;
  row.show(entries);
  expect(places()).toEqual([0]);
  GlobalData.player.level = 2;
  row.show(entries);
  // The places are multiples of 152, by index; the icon from the first call is used again.
  expect(places()).toEqual([0, 152, 304]);
  const icon = row.iconOf(entries[2]!)!;
  icon.clickHandler!({ target: icon, x: 0, y: 0 });
  expect(entries[2]!.open).toHaveBeenCalled();
});

test('one guest at a time comes to the city, and the next one when he has left', async () => {
  const box = new GuestBox();
  // Whoever is not on the stage keeps nobody waiting.
  vi.spyOn(box, 'isOnStage', 'get').mockReturnValue(true);
  // Only the cook waits at first, and both begin unseen.
  const [packet, cook] = [false, true].map(waits =>
    box.addChild(Object.assign(new RedpacketBox(), { waits, visible: false })),
  );
  const here = () => [packet!.visible, cook!.visible];
  const look = async () => {
    box.look();
    // Gives one guest time to leave and the next to come in.
    await new Promise(resolve => setTimeout(resolve, 60));
  };
  // Only intervals are faked, so the long turn can be skipped while the `setTimeout` in `look`
  // runs in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  await look();
  expect(here()).toEqual([false, true]);
  // Somebody who newly waits goes before the guest who is there, so the cook has to leave although
  // he still waits.
  packet!.waits = true;
  await look();
  expect(here()).toEqual([true, false]);
  // Both wait: they take turns.
  vi.advanceTimersByTime(13_000);
  // 13 s are more than one turn of 12 s and less than two, so the cook is next. Nobody is new now,
  // and `look` keeps him.
  await look();
  expect(here()).toEqual([false, true]);
  // With nobody waiting the guest leaves and no one follows.
  packet!.waits = cook!.waits = false;
  await look();
  expect(here()).toEqual([false, false]);
  vi.useRealTimers();
});

test('a drawer that has nothing left is shut when the player comes back to the cabinet', async () => {
  class Mailbox extends BaseMediator {
    static readonly NAME = 'Mailbox';
    init() {
      this.toDialog();
      this.setViewComponent(new View());
    }
  }
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  const shown = vi.spyOn(MainCityIconCustomChecker.it, 'shown').mockReturnValue(DRAWER_ENTRIES.slice(0, 2));
  await ViewMgr.it.push(MoreView);
  const { boxDrawers } = ViewMgr.it.getMediator<MoreView>(MoreView.NAME)!.ui;
  // `close` switches the mouse off, so what is left are the filled drawers.
  const open = () => boxDrawers.children.filter(drawer => (drawer as DrawerItem).mouseEnabled !== false).length;
  await ViewMgr.it.push(Mailbox);
  // Changed while the mailbox lies on top: the cabinet does not redraw yet and still has two open
  // drawers.
  shown.mockReturnValue(DRAWER_ENTRIES.slice(0, 1));
  expect(open()).toBe(2);
  // Puts the cabinet on top again, and the closing makes it draw with the one entry left.
  ViewMgr.it.popByName(Mailbox.NAME);
  expect(open()).toBe(1);
  ViewMgr.it.popAll();
});
