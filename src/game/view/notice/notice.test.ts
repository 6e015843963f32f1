import { useTestServer } from '@server/testing';
import { expect, test, vi } from 'vitest';
import { eNOTICE_TYPE } from '@/data/constants';
import { GameConfig } from '@/data/GameConfig';
import { GuideNewProxy } from '@/game/view/guide/GuideNewProxy';
import { Res } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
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
  const news = () => [eNOTICE_TYPE.LOGIN, eNOTICE_TYPE.GAME].map(kind => notices.getNew(kind).length);
  GameConfig.noticeUrl = `${city.url.replace('ws', 'http')}/service/notices`;
  await notices.load();
  expect([news(), RPMgr.isShow(NoticeProxy.badge)]).toEqual([[2, 1], true]);
  await ViewMgr.it.push(NoticeLoginView, eNOTICE_TYPE.LOGIN);
  expect(news()).toEqual([0, 1]);
  ViewMgr.it.popAll();
  GameConfig.noticeUrl = 'data:application/json,[null]';
  await notices.openNotices();
  expect([news(), RPMgr.isShow(NoticeProxy.badge)]).toEqual([[0, 0], false]);
  ViewMgr.it.popAll();
});
