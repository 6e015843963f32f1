/*
 * Exchanges an item while the server is down and checks the amount left once it is up again. The
 * order matters: the confirmation is open before the server stops, the tap on it falls into the
 * gap, and the server starts only afterwards.
 */
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { useGame } from './useGame';

const { CYCLICITY_ACTIVITY_ITEM } = eCURRENCY_INITIAL_TYPE;
/** What each cabin says below it. */
const cabin = (n: number) => `wheel.${n + 1}.1`;
/**
 * Paths into the wheel: `cabin(0)` is `wheel.1.1`, `cabin(4)` is `wheel.5.1`.
 */
const [LOGIN, COLLECT] = [cabin(0), cabin(4)];

const game = useGame();

test('the wheel turns to the page that is tapped; what was exchanged when the server fell is there once', async () => {
  const met = { level: 106, activityNoticeSwitch: true, sevenDays: [1, 2, 3, 4, 5, 6, 7] };
  const { phone, world, player: me } = await game.newPlayer(met);
  game.begin('wheel');
  await phone.comeBack();
  world.change(me, () => me.grant(CYCLICITY_ACTIVITY_ITEM, 300));
  await phone.tap('MainCityView', 'boxRolling');
  await phone.tap('ActivityListDialog', 'main');
  await phone.sees('CyclicityMainView');
  await phone.tap('CyclicityMainView', LOGIN);
  await phone.tap('CyclicityMainView', 'login.btnTake');
  await phone.tap('CyclicityMainView', COLLECT);
  await phone.tap('CyclicityMainView', 'collect.btnExchange');
  await phone.sees('CommonBuyConfirmDialog2');
  await game.stopServer();
  await phone.tap('CommonBuyConfirmDialog2', 'btnConfirm');
  await game.startServer();
  // Looks the player up anew on each poll, through the server running by then, since `me` was
  // handed out before the stop. The last entry of the map is taken for this player.
  const count = () => [...game.server.world.players.values()].at(-1)!.count(CYCLICITY_ACTIVITY_ITEM);
  await expect.poll(count, { timeout: 20_000 }).toBe(40);
  expect(phone.faults).toEqual([]);
});
