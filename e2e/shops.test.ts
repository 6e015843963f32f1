/*
 * Plays the shops of the city in three tests: building, staffing and extending them, the question
 * before a costly step, and celebrations held together. The first player begins with nothing
 * special and gains by play and by a moved clock, while the other two are given a level and items
 * at once. Taps go through the phone; levels, workers and sums are read from the player's record.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const { DOLLAR, MARKETING_POINT, RENOWN } = eCURRENCY_INITIAL_TYPE;
const CITY = 'MainCityView';
const SHOP = 'IndustryMain';

test('a new player opens a shop, makes it grow, and buys a second one', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  await phone.comeBack();

  await phone.tap(CITY, 'p1');
  await phone.tap('BuildingBuildlDialog', 'btnBuild');
  await phone.sees('BuildingBuySucDialog');
  await phone.tapAside();
  await phone.tap(CITY, 'p1');
  await phone.tap(SHOP, 'btnRecruit');
  await phone.tap(SHOP, 'listTalent.0');
  await phone.tap('TalentAppointmentDialog', 'btnDefine');
  await phone.tap('TalentAppointmentDialog', 'btnClose');
  // The partner has to be booked in the first seat before the clock moves, so that the five
  // minutes are worked with him in the shop.
  await expect.poll(() => me.industries[1]!.talents[0]).toBeGreaterThan(0);

  world.moveClock(5 * 60_000);
  // The takings must have arrived before the extension is tapped, as it is paid from them.
  await expect.poll(() => me.count(eCURRENCY_INITIAL_TYPE.DOLLAR), { timeout: 10_000 }).toBeGreaterThan(2500);
  await phone.tap(SHOP, 'btnExtend');
  await phone.tap('BuildingExtensionDialog', 'btnExtend');
  await phone.sees('BuildingExtensionSucDialog');
  await phone.tapAside();
  await phone.tap('BuildingExtensionDialog', 'btnClose');
  await phone.tap(SHOP, 'btnClose');

  // The city celebrates his new level, and tells of the shop that it has opened.
  await phone.sees('IdentityPromoteDialog');
  await phone.tapAside();
  await phone.tap('BuildingPopupView', 'btnGo');
  // The popup leads straight to the dialog for building, so no plot is tapped for the second shop.
  await phone.tap('BuildingBuildlDialog', 'btnBuild');
  await phone.sees('BuildingBuySucDialog');
  await phone.tapAside();
  // His new level brings a lesson along, which waits no longer when he comes back.
  await phone.enterAgain();
  await phone.tap(CITY, 'p2');
  expect(await phone.reads(SHOP, 'titleName')).toBe('甜心饼屋 1级');
  // Compares the named fields alone: the first shop has grown by one level and has one worker, the
  // second is new.
  expect(me.industries).toMatchObject({ 1: { level: 2, workers: 1 }, 2: { level: 1 } });

  // The level is raised while the shop covers the city; the dialog that tells of it is expected
  // after the shop is closed.
  world.change(me, () => Object.assign(me, { level: 60 }));
  await phone.tap(SHOP, 'btnClose');
  await phone.sees('IdentityPromoteDialog');
  await phone.tapAside();
  await phone.enterAgain();
  await phone.dismiss('WelfareSevenDayPushDialog', 'btnClose');
  await phone.tap(CITY, 'p2');
  await phone.tap(SHOP, 'luckyCat');
  await phone.sees('LuckyCatUnlock');
  expect(phone.faults).toEqual([]);
});

test('nobody spends nearly all that he has on one shop without being asked', async () => {
  const coins = 5_000_000;
  // Names in brackets make the values of the constants the keys, so the items are given by id.
  const { phone, player: me } = await game.newPlayer({ level: 21, items: { [DOLLAR]: coins, [RENOWN]: 3000 } });
  await phone.comeBack();
  await phone.tap(CITY, 'p1');
  await phone.tap('BuildingBuildlDialog', 'btnBuild');
  await phone.sees('BuildingBuySucDialog');
  await phone.tapAside();
  await phone.tap(CITY, 'p1');
  await phone.tap(SHOP, 'btnExtend');
  await phone.tap('BuildingExtensionDialog', 'btnMany');
  // Saying no must leave the shop at level 1. The same tap is then made again and confirmed, which
  // shows that the question is asked each time.
  await phone.tap('CommonAlertDialog', 'btnCancel');
  expect(me.industries[1]!.level).toBe(1);
  await phone.tap('BuildingExtensionDialog', 'btnMany');
  await phone.tap('CommonAlertDialog', 'btnConfirm');
  await phone.sees('BuildingExtensionSucDialog');
  // Fewer than 5,000,000 / 4 = 1,250,000 coins remain, so more than three quarters are gone, and
  // the question was due.
  expect(me.count(DOLLAR)).toBeLessThan(coins / 4);
  expect(phone.faults).toEqual([]);
});

test('all celebrations that the points are enough for are held at one go', async () => {
  const { phone, player: me } = await game.newPlayer({ level: 60, items: { [MARKETING_POINT]: 350 } });
  await phone.comeBack();
  await phone.tap(CITY, 'marketing');
  await phone.tap('ActivityDialog', 'btnAll');
  await phone.sees('CelebrationView');
  await phone.tapAside();
  // The text must begin with a number of one digit, the count of celebrations, followed by its
  // counting word and a comma.
  expect(await phone.reads('IndustrySettle', 'lbRating')).toMatch(/^\d场，/);
  // Of 350 points fewer than 100 may be left, so more than 250 were spent by the one tap.
  expect(me.count(MARKETING_POINT)).toBeLessThan(100);
});
