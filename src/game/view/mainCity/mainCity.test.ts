import { beforeAll, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { Tween } from '@/qj/engine';
import type { CityEntry } from './cityEntries';
import { MainCityIconRow } from './item/MainCityIconRow';
import type { MainCitySmallIconItem } from './item/MainCitySmallIconItem';
import { MarketingIcon } from './item/MarketingIcon';

beforeAll(loadTablesFromDisk);

test('celebration points light up from 100 on, and roll from the old count to the new one', () => {
  const held = vi.spyOn(ItemUtils, 'getResItemNum').mockReturnValue(99);
  const icon = new MarketingIcon();
  const look = () => [icon.txtValue.color, icon.imgRedPoint.visible, icon.boxAni.children.length];
  expect([look(), icon.txtTotal.text]).toEqual([['#ffffff', false, 0], '/1000']);
  const change = (count: number) => {
    held.mockReturnValue(count);
    icon.update();
  };
  change(100);
  expect(look()).toEqual(['#96ffa2', true, 2]);
  change(120);
  change(80);
  expect(look()).toEqual(['#ffffff', false, 0]);
  icon.reScroll();
  const move = vi.spyOn(Tween, 'to');
  icon.scroll();
  expect([icon.txtValue.text, icon.txtValue1.text]).toEqual(['120', '80']);
  move.mockClear();
  change(80);
  icon.scroll();
  expect(move).not.toHaveBeenCalled();
  icon.destroy();
});

test('icons that find no room wait in a drawer', () => {
  const opened: string[] = [];
  const entries = ['甲', '乙', '丙', '丁'].map(
    (label): CityEntry => ({
      label,
      icon: 'icon-gold',
      fnId: 0,
      badge: 0,
      exists: true,
      open: () => opened.push(label),
    }),
  );
  const row = Object.assign(new MainCityIconRow(), { room: 3 });
  const names = (icons = row.children) => icons.map(icon => (icon as MainCitySmallIconItem).lbName?.text);
  row.show(entries.slice(0, 3));
  expect(names()).toEqual(['甲', '乙', '丙']);
  row.show(entries);
  expect(names()).toEqual(['甲', '乙', '更多']);
  expect(row.iconOf(entries[3]!)).toBe(row.children[2]);
  const tap = (icon: unknown) => {
    const node = icon as MainCitySmallIconItem;
    node.clickHandler!({ target: node, x: 0, y: 0 });
  };
  tap(row.children[2]);
  const drawer = row.children[3]!;
  expect(names(drawer.children)).toEqual(['丙', '丁']);
  tap(drawer.children[1]);
  expect([opened, row.children.length]).toEqual([['丁'], 3]);
});
