/*
 * Draws partners three times, once singly and twice by ten, and checks that the tickets are used
 * up. The cards of the first draw are touched to skip them, those of the last are left to run.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const FAIR = 'TalentRecruitView';
const CARDS = 'TalentRecruitEffectView';

test('partners are found for free and for tickets; the cards can be skipped or watched', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 10 });
    player.grant(Item.ZhaoMuQuan, 20);
  });
  await phone.comeBack();
  // The level gifts and whatever else the city tells.
  await phone.tapAsideTo('MainCityView');
  const tickets = () => game.server.world.players.get(player.playerId)!.count(Item.ZhaoMuQuan);

  await phone.tap('MainCityView', 'boxBar.0');
  await phone.tap('TalentInfoView', 'btnRecruit');
  await phone.tap(FAIR, 'btnOnce');
  await phone.sees(CARDS);
  await phone.touchAside();
  await phone.tap(CARDS, 'btnClose');
  await phone.tap(FAIR, 'btnTen');
  await phone.tap(CARDS, 'btnAgain');
  // The single draw is free, so 20 tickets pay for exactly two draws of ten: 20 - 10 - 10 = 0. Had
  // it cost one, the second ten would lack a ticket.
  await expect.poll(tickets).toBe(0);
  await phone.shows(CARDS, 'lbSkip');
  await phone.tap(CARDS, 'btnClose');
  await phone.sees(FAIR);
  expect(phone.faults).toEqual([]);
});
