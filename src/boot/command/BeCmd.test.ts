/*
 * Sends notifications to BeCmd and checks which click each request and each reported window is put
 * down to. BeMgr is the real one and is shared by the tests, so what one test binds stays until it
 * is removed; only its report and the warning are replaced.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { AppFacade } from '@/qj/facade/AppFacade';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { BeLog } from '@/qj/util/LogMgr';
import { BeCmd } from './BeCmd';

const view = { name: 'BagView' };
const button = { name: 'btnUse', parent: view, $f4: '任务ID:12' };
const picture = { name: 'imgIcon', parent: button };
const raise = (name: string, body: object) => AppFacade.it.sendNotification(name, body);
const request = (cmdCode: number) => {
  const req: { operationId?: number; uiPath?: string } = {};
  raise(QJNotifyName.SEND_BE_NET_ADD_CMD, { cmdCode, req });
  return req;
};
const warn = vi.spyOn(BeLog, 'warn').mockImplementation(() => {});
const report = vi.fn();
/**
 * Reports a window as opened or closed and gives the operationId that went out with it, undefined
 * if no click is bound to the window.
 */
const window = (mediatorName: string, isOpen: boolean) => {
  raise(QJNotifyName.SEND_BE_OPEN_CMD, { mediatorName, isOpen, logGUId: 1, nameList: [], logStayTime: 0 });
  return report.mock.lastCall![0].operationId;
};

beforeAll(() => {
  for (const name of BeCmd.names) AppFacade.it.registerCommand(name, BeCmd);
  BeMgr.it.report = report;
});
beforeEach(() => warn.mockClear());

test('a request carries the click that caused it, until its exchange is over', () => {
  // The picture is passed over, so a click on it counts for the button around it, and imgIcon is
  // missing from the path expected below.
  BeMgr.addBeIgnoreFlag(picture);
  const click = BeMgr.it.onClickStage(picture);
  BeMgr.it.bindCode(button, 602);
  expect(request(602)).toEqual({ operationId: click.operationId, uiPath: 'BagView/btnUse/任务ID:12' });
  raise(QJNotifyName.SEND_BE_NET_REMOVE_CMD, { messageId: 602 });
  expect([request(602), warn.mock.calls]).toEqual([{}, [['602:没有operationId']]]);
  expect(BeMgr.it.onClickStage(picture).operationId).not.toBe(click.operationId);
});

test('what a tap asks at once bears it without being bound; what comes by itself bears none', async () => {
  BeMgr.it.onTap(button);
  const { operationId } = BeMgr.it.getVO(button)!;
  expect(request(603)).toEqual({ operationId, uiPath: 'BagView/btnUse/任务ID:12' });
  // One timer turn ends the reach of the tap; the same request then goes out bare and is warned
  // about.
  await new Promise(resolve => setTimeout(resolve));
  expect([request(603), warn.mock.calls]).toEqual([{}, [['603:没有operationId']]]);
});

test('windows report under their click; a closed one forgets it', () => {
  const { operationId } = BeMgr.it.onClickStage(button);
  raise(QJNotifyName.SEND_BE_NET_BIND_VIEW_CMD, { target: button, views: ['Shop', 'Gift'] });
  expect(BeMgr.it.getOperationId('-1')).toBe(operationId);
  // The closing of Shop still carries the id and then drops it, so the third report has none. Gift
  // was bound by the same click and keeps its own.
  expect([window('Shop', true), window('Shop', false), window('Shop', true), window('Gift', true)]).toEqual([
    operationId,
    operationId,
    undefined,
    operationId,
  ]);
  // Binds Shop anew to the click on the button, although its earlier binding was used up above.
  raise(QJNotifyName.SEND_BE_CLOSE_CMD, { target: button, mediatorName: 'Shop' });
  raise(QJNotifyName.SEND_BE_NET_REWARD_CMD, { operationId: 5 });
  expect([window('Shop', true), window('ItemRewardDialog', true)]).toEqual([operationId, 5]);
  expect(BeTransVO.create(button).operationId).toBe(operationId);
});
