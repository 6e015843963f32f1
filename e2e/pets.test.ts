/*
 * Plays the way to a first pet: a new level opens the lesson, the lesson leads to an egg, and the
 * pet is raised and given a partner. After the phone has entered again, that partner is found by
 * name, and his pet button must lead back to the same pair.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';
const GARDEN = 'PetDetailView';
const EGGS = 'PetLotteryResultView';
const TALENTS = 'SelectTalentDialog';

test('a lesson leads to the first egg; the pet eats, finds its partner, who can choose another one after a reload', async () => {
  const { phone, world, player } = await game.newPlayer();
  world.change(player, () => {
    Object.assign(player, { level: 59 });
    player.grant(Item.PetExp, 300);
  });
  const toCity = () => phone.tapAsideTo(CITY);
  await phone.comeBack();
  await toCity();
  // The level goes from 59 to 60 only now, with the city open, so that the promotion dialog
  // appears and the lesson after it.
  world.change(player, () => Object.assign(player, { level: 60 }));
  await phone.sees('IdentityPromoteDialog');
  await toCity();
  await phone.follow(CITY, 'tab.1');
  await phone.follow(CITY, 'boxPetHome');
  await phone.follow(GARDEN, 'btnFirst');
  await phone.sees(EGGS);
  await phone.tapAside();
  await phone.sees('PetLotteryDetailDialog');
  await phone.tapAside();

  await phone.tap(GARDEN, 'boxTouch');
  await phone.tap(GARDEN, 'btnGrow');
  await expect.poll(() => phone.reads(GARDEN, 'lbHint')).toContain('等级:2/');
  await phone.tap(GARDEN, 'btnWearer');
  // Kept by name, because the first row of this dialog need not be the first row of the list
  // searched later.
  const partner = await phone.reads(TALENTS, 'list.0.lbName');
  await phone.tap(TALENTS, 'list.0.btnChoose');
  await phone.sees(GARDEN);

  await phone.enterAgain();
  await phone.sees('WelfareSevenDayPushDialog');
  await toCity();
  await phone.tap(CITY, 'boxBar.0');
  let row = 0;
  // Goes down from the top until the name matches, wherever the list has put him.
  while ((await phone.reads('TalentInfoView', `list.${row}.lbName`)) !== partner) row++;
  await phone.tap('TalentInfoView', `list.${row}`);
  await phone.tap('TalentBattleView', 'btnPet');
  expect(await phone.reads(GARDEN, 'lbWearer')).toBe(partner);
  // On the first tap this button offered partners; now that the garden was entered from the
  // partner's side, it opens the list of pets.
  await phone.tap(GARDEN, 'btnWearer');
  await phone.sees('PetListView');
  expect(phone.faults).toEqual([]);
});
