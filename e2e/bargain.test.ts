/*
 * Plays one sale by answering whatever view lies on top until no tricks are left in the player's
 * run on the server. In the third round the player enters again and must find himself back in the
 * sale. The guest is then received with a fight that may end either way, and the finished sale
 * must be counted in the stars.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { useGame } from './useGame';

const MAIN = 'BargainMainView';
const SALE = 'BargainBattleView';

const game = useGame();

test('a sale is played to its end, with a break in the middle, and the rich guest is received', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 45 });
    me.grant(Item.BargainNum, 5);
  });
  const enter = async () => {
    await phone.tap('MainCityView', 'tab.1');
    await phone.tap('MainCityView', 'boxBargain');
  };
  await phone.comeBack();
  await enter();
  await phone.tap(MAIN, 'btnStart');
  await phone.sees(SALE);
  await phone.tap(SALE, 'checkSkip');

  /** Deals with whatever is in front. */
  const answer: Record<string, () => Promise<void>> = {
    // One of them may cost more than he has left.
    [SALE]: () => phone.tap(SALE, `listTrick.${Date.now() % 3}`),
    // The event needs a choice before btnOk can close it, so the two taps stay in this order.
    async BargainEventDialog() {
      await phone.tap('BargainEventDialog', 'btnFirst');
      await phone.tap('BargainEventDialog', 'btnOk');
    },
    BargainEffectDialog: () => phone.tap('BargainEffectDialog', 'btnOk'),
  };
  // The loop reads the run on the server, not the screen, to learn whether the sale is over.
  for (let steps = 1; me.bargain.run.trickRefId.length; steps++) {
    // The name of the top view picks the answer; a view without one is left alone and looked at
    // again after half a second. In the sale the clock picks row 0, 1 or 2.
    await answer[(await phone.views()).at(-1)!]?.();
    await phone.page.waitForTimeout(500);
    // Counting starts at 1, so the break comes once, after the third answer.
    if (steps !== 3) continue;
    world.change(me, () => {
      // Set while he is still in the sale, so that what he comes back to is nearly finished.
      me.bargain.run.leftCount = 1;
    });
    await phone.enterAgain();
    await phone.dismiss('WelfareSevenDayPushDialog', 'btnClose');
    await enter();
    await phone.sees(SALE);
  }
  await phone.tap(SALE, 'guest.btnReceive');
  await phone.sees('FightView');
  await phone.tap('FightView', 'btnSkip');
  await expect.poll(async () => (await phone.views()).at(-1)).toMatch(/Fight(Win|Lose)View/);
  await phone.tapAside();
  await phone.sees('BargainFinishDialog');
  await phone.tapAside();
  await phone.sees(MAIN);
  // So short a sale may win no star; it counts as played.
  expect(me.bargain.stars).toHaveProperty('1');
  expect(phone.faults).toEqual([]);
});
