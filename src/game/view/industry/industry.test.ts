/*
 * Checks against a test server that IndustryProxy keeps several visited players apart, while the
 * number of gifts left is shared between them.
 */
import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { IndustryProxy } from './IndustryProxy';

const city = useTestServer();

beforeAll(() => AppFacade.it.registerProxy(IndustryProxy));

async function shopkeeper() {
  // Each host gets a NetClient of his own, because the proxy sends through NetClient.it and that
  // one is to speak for the visitor.
  const host = await city.newPlayer({}, new NetClient());
  // One unlocked shop makes the flowers of a host a list with a single count.
  await host.client.send(CmdCode.UnlockIndustry, { buildingRefId: 1 });
  return host;
}

test('who visits one neighbour after another finds the shops of both as he left them', async () => {
  const [first, second] = [await shopkeeper(), await shopkeeper()];
  await city.newPlayer();
  const { re } = IndustryProxy;
  await re.sendIndustryOthers(first.id);
  await re.sendIndustryOthers(second.id);
  expect(re.getOthers(first.id)).toMatchObject({ playerName: first.saved.nickname, flowers: [0] });
  // Read as a number before the gift, since the reply changes the cached object itself.
  const { giftsLeft } = re.getOthers(first.id)!;
  await re.sendIndustryGiveFlower(second.id, 1);
  expect(re.getOthers(second.id)).toMatchObject({ flowers: [1], giftsLeft: giftsLeft - 1 });
  // The first host got no basket, so his flowers stay at 0, yet his entry shows one gift less too.
  expect(re.getOthers(first.id)).toMatchObject({ flowers: [0], giftsLeft: giftsLeft - 1 });
});
