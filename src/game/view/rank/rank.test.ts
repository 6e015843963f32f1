import { net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { RankProxy } from './RankProxy';

const city = useTestServer({ level: 5 });
const { charmRank } = net.CmdRankType;

test('a ranking that was empty at the login can be cheered once somebody leads it, once a day', async () => {
  AppFacade.it.registerProxy(RankProxy);
  const { re } = RankProxy;
  const star = await city.newPlayer({}, new NetClient());
  await city.newPlayer();
  await re.dealOClock();
  expect(re.getCanReward(charmRank)).toBe(false);
  city.server.world.change(star.saved, () => star.saved.grant(eCURRENCY_INITIAL_TYPE.Charming, 5));
  await re.send2203(charmRank);
  expect(re.getCanReward(charmRank)).toBe(true);
  await re.sendDailyReward(charmRank);
  await re.send2203(charmRank);
  expect(re.getCanReward(charmRank)).toBe(false);
});
