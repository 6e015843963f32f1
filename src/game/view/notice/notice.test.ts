/*
 * Checks how NoticeProxy and NoticeLoginView treat new and read notices. The first test fetches
 * from the test server, opens a window for one kind and then lets a load fail. The second
 * publishes its own lists through data addresses and looks at the row a window begins with and at
 * the order of rolling.
 */
import { useTestServer } from '@server/testing';
import { expect, test, vi } from 'vitest';
import { eNOTICE_TYPE } from '@/data/constants';
import { GameConfig } from '@/data/GameConfig';
import type { NoticeVO } from '@/data/NoticeVO';
import { NotifyName } from '@/data/NotifyName';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { EventCenter } from '@/qj/facade/EventCenter';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { NoticeLoginView } from './NoticeLoginView';
import { NoticeProxy } from './NoticeProxy';

const city = useTestServer();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();

test('notices are new until their window was open, whatever the service says later', async () => {
  const models: ProxyClass[] = [NoticeProxy, GuideNewProxy];
  for (const model of models) AppFacade.it.registerProxy(model);
  const { re: notices } = NoticeProxy;
  // Counts the new login and game notices, in that order.
  const news = () => [eNOTICE_TYPE.LOGIN, eNOTICE_TYPE.GAME].map(kind => notices.getNew(kind).length);
  GameConfig.noticeUrl = `${city.url.replace('ws', 'http')}/service/notices`;
  await notices.load();
  expect([news(), RPMgr.isShow(NoticeProxy.badge)]).toEqual([[2, 1], true]);
  // Opened for one kind, the window marks that kind alone, so the game notice stays new.
  await ViewMgr.it.push(NoticeLoginView, eNOTICE_TYPE.LOGIN);
  expect(news()).toEqual([0, 1]);
  ViewMgr.it.popAll();
  // The null entry makes load fail. The notices loaded before remain, so openNotices still opens
  // its window, now with all kinds, and the game notice gets read too.
  GameConfig.noticeUrl = 'data:application/json,[null]';
  await notices.openNotices();
  expect([news(), RPMgr.isShow(NoticeProxy.badge)]).toEqual([[0, 0], false]);
  ViewMgr.it.popAll();
});

test('a new notice comes first: its window begins with it, and it rolls before what was heard', async () => {
  const { re: notices } = NoticeProxy;
  const { LOGIN, ROLL_SYSTEM } = eNOTICE_TYPE;
  const publish = (...ids: number[]) => {
    // Odd ids are login notices and even ones roll. The text is the id, so heard can be compared
    // by number.
    const all = ids.map(id => ({ id, kind: id % 2 ? LOGIN : ROLL_SYSTEM, title: '', text: `${id}`, from: 0, to: 0 }));
    GameConfig.noticeUrl = `data:application/json,${JSON.stringify(all)}`;
    return notices.load();
  };
  const open = async () => {
    await ViewMgr.it.push(NoticeLoginView, LOGIN);
    const { list } = (ViewMgr.it.getMediator(NoticeLoginView.NAME) as NoticeLoginView).ui;
    ViewMgr.it.popAll();
    return list.selectedIndex;
  };
  const heard: string[] = [];
  EventCenter.ED.on(NotifyName.NOTICE, null, ({ args }: { args: { notice: NoticeVO } }) =>
    heard.push(args.notice.text),
  );
  await publish(11, 12);
  notices.roll();
  expect(await open()).toBe(0);
  await publish(11, 12, 13, 14);
  notices.roll();
  // The window lists 11 and 13 and begins at index 1, as 11 was read the first time. The first
  // roll gave 12; the second gave 14 before 12, which was known by then.
  expect([await open(), heard]).toEqual([1, ['12', '14', '12']]);
});
