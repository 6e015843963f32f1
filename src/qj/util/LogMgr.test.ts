/*
 * Checks the levels after each switch. The steps build on one another, as the loggers are shared
 * constants of the module.
 */
import { expect, test } from 'vitest';
import { AssetsLog, BeLog, bbLog, LOG_MGR_TYPE, LoginLog, LogMgr, NetLog, rpLog, SysLog } from './LogMgr';

const { TRACE, DEBUG, WARN, ERROR, SILENT } = SysLog.levels;
const levels = () => [SysLog, NetLog, BeLog, AssetsLog, LoginLog, bbLog, rpLog].map(log => log.getLevel());

test('one area can be singled out; login, rules and red points keep their levels', () => {
  expect(levels()).toEqual([TRACE, TRACE, ERROR, WARN, TRACE, ERROR, WARN]);
  LogMgr.updateLocalLevel();
  expect([AssetsLog.getLevel(), rpLog.getLevel()]).toEqual([WARN, WARN]);
  LogMgr.updateLocalLevel(true);
  expect([AssetsLog.getLevel(), rpLog.getLevel()]).toEqual([DEBUG, DEBUG]);
  LogMgr.enableOneLog(LOG_MGR_TYPE.BE);
  // Login, bbLog and rpLog are not among the silenced areas, so rpLog keeps DEBUG from the step
  // before.
  expect(levels()).toEqual([SILENT, SILENT, TRACE, SILENT, TRACE, ERROR, DEBUG]);
  // No area has the number 7: all are silenced and none is enabled again.
  LogMgr.enableOneLog(7 as LOG_MGR_TYPE);
  expect(levels().slice(0, 4)).toEqual([SILENT, SILENT, SILENT, SILENT]);
});
