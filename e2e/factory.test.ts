/*
 * Follows the tutorial from level to level: a promotion on the running page brings a lesson, and
 * `follow` taps where it points. The trip to the factory is then checked against a reload. Steps
 * with `tap` are those taken without waiting for the pointer.
 */
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const FACTORY = 'SuperFactoryNewView';
const TRIP = 'SuperFactoryProductionDialog';
const GUARDS = 'ZodiacMainMediator';

test('lessons lead to the factory, whose people are still out after a reload, and to the first star', async () => {
  const { phone, world, player } = await game.newPlayer();
  const rise = (level: number) => world.change(player, () => Object.assign(player, { level }));
  const toCity = () => phone.tapAsideTo(CITY);
  const grow = async (level: number) => {
    rise(level);
    await phone.sees('IdentityPromoteDialog');
    await toCity();
  };
  // Level 109 is given before the page opens, so the rise to 110 happens in front of the player
  // and brings up the promotion dialog.
  rise(109);
  await phone.comeBack();
  await toCity();
  await grow(110);
  await phone.follow(CITY, 'tab.1');
  await phone.follow(CITY, 'boxBuy');
  await phone.follow(FACTORY, 'btnMain');
  await phone.tap(TRIP, 'btnBest');
  await phone.tap(TRIP, 'btnStart');
  await phone.shows(FACTORY, 'room1.boxTime');
  expect(await phone.reads(FACTORY, 'room1.btnDo')).toBe('立即完成');

  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toCity();
  // Has to come after `enterAgain`, which empties `waitingLessons` and would take the lessons of
  // this level away.
  await grow(112);
  await phone.follow(CITY, 'boxBar.0');
  await phone.follow('TalentInfoView', 'btnZodiac');
  // The button comes up under his finger: a tap at once would not be meant for it.
  await phone.shows(GUARDS, 'btnUp');
  await phone.page.waitForTimeout(600);
  await phone.follow(GUARDS, 'btnUp');
  await expect.poll(() => phone.reads(GUARDS, 'lbGuard')).toContain('1/8');
  expect(phone.faults).toEqual([]);
});
