import { beforeEach, expect, test, vi } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import type { ViewClass } from '@/qj/window/ViewMgr';
import { eLoginPopup, OffLineUtils } from './OffLineUtils';

const opened: string[] = [];
vi.mock('@/game/view/common/openView', () => ({
  async openView(load: () => Promise<ViewClass>) {
    const { NAME: mediatorName } = await load();
    opened.push(mediatorName);
    if (mediatorName === 'Cut') return;
    AppFacade.it.sendNotification(QJNotifyName.SEND_BE_OPEN_CMD, { isOpen: true, mediatorName });
  },
}));

const join = (place: eLoginPopup, name: string, isDue = true, closeSignal?: string) =>
  OffLineUtils.join(place, { isDue: () => isDue, load: async () => ({ NAME: name }) as ViewClass, closeSignal });
const settled = () => new Promise(resolve => setTimeout(resolve));

async function close(mediatorName: string) {
  AppFacade.it.sendNotification(QJNotifyName.SEND_BE_OPEN_CMD, { isOpen: false, mediatorName });
  await settled();
}

beforeEach(async () => {
  opened.length = 0;
  join(eLoginPopup.offlineReward, 'Income');
  join(eLoginPopup.rechargeEgg, 'Egg', true, 'EGG_CLOSE');
  join(eLoginPopup.sevenDay, 'Seen', false);
  join(eLoginPopup.notice, 'Notice');
  OffLineUtils.start();
  await settled();
});

test('pop-ups that are due come in their order, each after the one before', async () => {
  await close('Other');
  expect(opened).toEqual(['Notice']);
  await close('Notice');
  // From the egg one may go on to its activity: then nothing follows.
  await close('Egg');
  expect(opened).toEqual(['Notice', 'Egg']);
  AppFacade.it.sendNotification('EGG_CLOSE');
  await settled();
  expect(opened).toEqual(['Notice', 'Egg', 'Income']);
});

test('one that does not arrive does not keep the others back', async () => {
  join(eLoginPopup.notice, 'Cut');
  opened.length = 0;
  OffLineUtils.start();
  await settled();
  expect(opened).toEqual(['Cut', 'Egg']);
});

test('who leaves the city is offered nothing more', async () => {
  OffLineUtils.stop();
  await close('Notice');
  expect(opened).toEqual(['Notice']);
});
