import type { Player } from '@server/Player';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { openGame } from './game';

type Seller = Player & { bargain: { stars: Record<number, number>; run: { trickRefId: number[]; eventRefId: number } } };

const MAIN = 'BargainMainView';
const SALE = 'BargainBattleView';
const EVENT = 'BargainEventDialog';

let game: Awaited<ReturnType<typeof openGame>>;

beforeAll(async () => {
  game = await openGame();
});
afterAll(() => game?.close());

test('a sale is played to its end, with a break in the middle, and the rich guest is received', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  const { world } = game.server;
  const me = [...world.players.values()].at(-1)! as Seller;
  world.change(me, () => {
    Object.assign(me, { level: 20, guideRefId: GuideRefMgr.it.lastStep, activityNoticeSwitch: false });
    me.grant(Item.BargainNum, 5);
  });
  const enter = async () => {
    await phone.comeBack();
    await phone.tap('MainCityView', 'tab.1');
    await phone.tap('MainCityView', 'boxBargain');
  };
  await enter();
  await phone.tap(MAIN, 'btnStart');
  await phone.sees(SALE);
  await phone.tap(SALE, 'checkSkip');

  for (let tricks = 1; me.bargain.run.trickRefId.length; tricks++) {
    const { trickRefId } = me.bargain.run;
    await phone.tap(SALE, 'listTrick.0');
    await expect.poll(() => me.bargain.run.trickRefId).not.toEqual(trickRefId);
    if (tricks === 3) {
      await enter();
      await phone.sees(SALE);
    }
    if (!me.bargain.run.eventRefId) continue;
    await phone.tap(EVENT, 'btnFirst');
    await phone.tap(EVENT, 'btnOk');
  }
  await phone.tap(SALE, 'guest.btnReceive');
  await phone.sees('FightView');
  await phone.tap('FightView', 'btnSkip');
  await phone.sees(['FightWinView', 'FightLoseView']);
  await phone.tapAside();
  await phone.sees('BargainFinishDialog');
  await phone.tapAside();
  await phone.sees(MAIN);
  expect(me.bargain.stars[1]).toBeGreaterThan(0);
  expect(phone.faults).toEqual([]);
});
