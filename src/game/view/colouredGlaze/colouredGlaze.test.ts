/*
 * Follows the mark at the glaze shop through a visit, a new login and midnight, against a test
 * server.
 */
import { CmdCode } from '@gen/net';
import { useTestServer } from '@server/testing';
import { expect, onTestFinished, test, vi } from 'vitest';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { AppFacade } from '@/qj/facade/AppFacade';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { colouredGlazeCtrl } from './colouredGlazeCtrl';

const city = useTestServer();

test('the mark at the shop goes when the player looks in, also for his next login, and comes back at midnight', async () => {
  // The client takes its time from the server's world, so moveClock shifts both together.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
  onTestFinished(() => colouredGlazeCtrl.stop());
  const marked = (isMarked: boolean) =>
    vi.waitFor(() => expect(RPMgr.isShow(RPPathMgr.prePath(eOpenRefId.colouredGlaze))).toBe(isMarked));

  GlobalData.player.playerId = (await city.newPlayer()).id;
  colouredGlazeCtrl.start();
  await marked(true);
  colouredGlazeCtrl.see();
  await marked(false);
  // Replaces the local record only. The init below can therefore clear the mark only with the day
  // that see has saved on the server.
  colouredGlazeCtrl.setColouredGlazeNewState({ data: '' });
  await marked(true);
  colouredGlazeCtrl.init();
  await marked(false);
  // The moved clock triggers no check by itself; the notification after it does.
  city.server.world.moveClock(TimerUtils.oneDayMilliseconds);
  AppFacade.it.sendNotification(CmdCode.HourRefreshBc, 0);
  await marked(true);
});
