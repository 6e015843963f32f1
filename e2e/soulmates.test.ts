/*
 * Goes on two dates, then uses the films to get a card and reads its first scene. The player
 * starts one film below the number checked after the dates, so the second half rests on what the
 * first one brings. The views are passed in a fixed order: club, wardrobe and date, then album,
 * shop and card, and the album at the end must know what was read.
 */
import { befriend } from '@server/features/soulmate';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const [CLUB, DATE, ROOM] = ['SoulmateHoneyClubDialog', 'SoulmateFlowerDialog', 'DressMainView'];
const [ALBUM, SHOP, CARD, INFO, PLOT] = [
  'SoulmateMeetCardDialog',
  'SoulmateMeetCardShopDialog',
  'SoulmateCardPreViewDialog',
  'SoulmateMeetCardInfoDialog',
  'NewPlotDialog',
];
const SHEN_YAN = 1;

const game = useGame();

test('a date is dressed up for, and what it brings becomes a card whose scenes are read', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 104 });
    befriend(me, SHEN_YAN, 0);
    me.grant(Item.SOULMATE_HONEY_CLUB, 4);
    // One short of the 120 expected later, so the two dates together must bring at least one.
    me.grant(Item.MEET_FILM, 119);
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'tab.2');
  await phone.tap('MainCityView', 'boxHoney');

  await phone.tap(CLUB, 'btnDate');
  await phone.tap(ROOM, 'select.btnAuto');
  await phone.tap(ROOM, 'select.btnSave');
  await phone.tap(DATE, 'btnNext');
  await phone.sees(CLUB);
  // The first date is counted once the club is back, and the next one is offered as the second.
  expect(await phone.reads(CLUB, 'lbNumber')).toBe('第2场');
  await phone.tap(CLUB, 'btnDate');
  await phone.tap(ROOM, 'select.btnSave');
  await phone.tap(DATE, 'btnHome');
  expect(me.count(Item.MEET_FILM)).toBeGreaterThanOrEqual(120);

  await phone.tap('MainCityView', 'boxSoulmates');
  await phone.tap('SoulmateDialog', 'list.0');
  await phone.tap('SoulmatePlayerMainDialog', 'listRight.1');
  await phone.tap(ALBUM, 'btnShop');
  await phone.tap(SHOP, 'btnExchange');
  await phone.tap('SoulmateMeetCardExchangeDialog', 'btnConfirm');
  await phone.tap(CARD, 'btnGet');
  // What is sold goes to the end of the shelf.
  await phone.tap(SHOP, 'listShop.6');
  await phone.tap(SHOP, 'imgPreview');
  // After the exchange this button led back to the shop; for the card he now has, it leads on to
  // the scenes.
  await phone.tap(CARD, 'btnGet');
  await phone.tap(INFO, 'btnGoOn');
  await phone.tap('SoulmateMeetConfirmDialog', 'btnConfirm');
  // One button first opens the scene and then reads it. Without waiting for its new text, the next
  // tap could come before the scene is open.
  await expect.poll(() => phone.reads(INFO, 'btnGoOn')).toBe('阅读第1幕');
  await phone.tap(INFO, 'btnGoOn');
  await phone.tap(PLOT, 'btnSkip');
  await phone.tap(INFO, 'btnClose');
  await phone.tap(SHOP, 'btnClose');
  // Skipping the scene counts as reading it, so the album goes on with the second.
  expect(await phone.reads(ALBUM, 'btnGoOn')).toBe('翻开第2幕');
  expect(phone.faults).toEqual([]);
}, 180_000);
