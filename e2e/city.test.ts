/*
 * Walks a newcomer through the guide, from the consent and the choice of gender to a first shop
 * that earns money. Steps taken with phone.follow depend on the guide pointing at that target, so
 * their order is the guide's own and can't be changed here. At the end the player on the server
 * must have reached the same point as the screens.
 */
import { expect, test } from 'vitest';
import type { Phone } from './game';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';

async function enterCity(phone: Phone) {
  await phone.tap('UserRightsDialog', 'btnAgree');
  await phone.tap('ChooseGenderView', 'btnConfirm');
  await phone.sees(CITY);
}

/** The guide lets only its own target be tapped, so whoever gets through was led. */
test('a newcomer is led to his first shop, its workers and the rewards, and earns his first money', async () => {
  const phone = await game.newPhone();
  await enterCity(phone);
  // Adds to phone.follow the wait for the view that the tap opens, so the next step does not start
  // too early.
  const follow = async (view: string, path: string, opens: string) => {
    await phone.follow(view, path);
    await phone.sees(opens);
  };
  await follow(CITY, 'name1.btnBuy', 'BuildingBuildlDialog');
  await follow('BuildingBuildlDialog', 'btnBuild', 'BuildingBuySucDialog');
  await phone.tapAside();
  await phone.sees(CITY);
  await phone.follow(CITY, 'boxTask.btnGo');
  await follow(CITY, 'p1', 'IndustryMain');
  await phone.follow('IndustryMain', 'btnRecruit');
  await phone.follow('IndustryMain', 'btnRecruit');
  await follow('IndustryMain', 'btnClose', CITY);
  await phone.follow(CITY, 'boxTask.btnGo');
  await phone.follow(CITY, 'imgFountain');
  // Players are kept in the order they came, so the last is the one just made. It is the live
  // object, and the poll sees it change.
  const player = [...game.server.world.players.values()].at(-1);
  await expect.poll(() => player).toMatchObject({ guideRefId: 501 });
  expect(player!.makeMoneySpeed).toBeGreaterThan(0);
  expect(phone.faults).toEqual([]);
});
