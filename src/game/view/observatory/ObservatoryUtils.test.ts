/*
 * Checks how ObservatoryUtils picks folders, maps and label styles, including skins without an
 * entry.
 */
import { expect, test } from 'vitest';
import type { Image, Label } from '@/qj/engine';
import { ObservatoryUtils } from './ObservatoryUtils';

test('an edition takes its pictures from its own folder, and its map from the list', () => {
  const image = { skin: 'ui/observatory/x.png' } as Image;
  ObservatoryUtils.setViewSkin(3, image);
  // The second call starts from observatory3, so it shows that the folder is replaced, not
  // extended.
  ObservatoryUtils.setViewSkin(5, image);
  expect(image.skin).toBe('ui/observatory5/x.png');
  const { getLevelCoordinate } = ObservatoryUtils;
  expect([0, 7].map(getLevelCoordinate)).toEqual([getLevelCoordinate(4), getLevelCoordinate(4)]);
});

test('words of a skin that is not known keep their colours', () => {
  const label = () => ({ color: '', strokeColor: '', stroke: 1 }) as Label;
  const styled = (skin: number, set: 'setLabelColor1' | 'setLabelColor4' | 'setLabelColor11') => {
    const one = label();
    ObservatoryUtils[set](skin, one);
    return [one.color !== '', one.stroke];
  };
  expect(styled(7, 'setLabelColor1')).toEqual([false, 1]);
  // The outline's width is set even when the colours are not.
  expect(styled(7, 'setLabelColor4')).toEqual([false, 4]);
  // Skins 1 and 3 are on that label's flat list and get 0; skin 2 gets 4.
  expect([1, 2, 3].map(skin => styled(skin, 'setLabelColor11')[1])).toEqual([0, 4, 0]);
});
