/*
 * Registers the models as the game does, logs a fresh account in on the test server and expects
 * that no tip was recorded.
 */
import { device, tips, useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { LoginGameProxy } from '@/login/LoginGameProxy';
import { UserType } from '@/login/services';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { BootstrapModels } from './BootstrapModels';

const city = useTestServer();

test('a newcomer is refused nothing that his models ask for', async () => {
  // LoginGameProxy is not in the list of models, so it is put in front by hand.
  for (const model of [LoginGameProxy, ...new BootstrapModels().iProxyCtorList()]) AppFacade.it.registerProxy(model);
  await NetClient.it.connect(city.url);
  await LoginGameProxy.re.login(device(city.server.accounts.ticket('newcomer', UserType.player)));
  expect(tips).toEqual([]);
});
