/*
 * Sends notifications through the real facade and checks what GameCmd and RenewCmd make of them:
 * which models are reset at which server hour, and which words a refused request shows. The hours
 * are observed through two small proxies that write down their calls.
 */
import { CmdCode } from '@gen/net';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ResultCodeRefMgr } from '@/data/ref/ResultCodeRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseProxy } from '@/qj/facade/BaseProxy';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { GameCmd } from './GameCmd';
import { RenewCmd } from './RenewCmd';

let resets: string[] = [];

class Clocked extends BaseProxy {
  /**
   * Typed as string on purpose: a readonly literal would have the type 'Clocked', and Later could
   * not override it with its own name.
   */
  static readonly NAME: string = 'Clocked';
  override dealOClock() {
    // Goes through the constructor, so Later, which inherits this method, is noted under its own
    // name.
    resets.push(`${(this.constructor as typeof Clocked).NAME} 0`);
  }
  override deal5Clock() {
    resets.push(`${(this.constructor as typeof Clocked).NAME} 5`);
  }
}
class Later extends Clocked {
  static override readonly NAME = 'Later';
}

beforeAll(() => {
  for (const type of [GameCmd, RenewCmd]) for (const name of type.names) AppFacade.it.registerCommand(name, type);
  // The order of registration is the order of resets that the test expects.
  for (const type of [Clocked, Later]) AppFacade.it.registerProxy(type);
});
beforeEach(() => vi.restoreAllMocks());

test('the server hours 0 and 5 reset every model in order, no other hour does', () => {
  const resetsAt = (hour: number) => {
    // A new array for each hour, so the results already returned are not changed by the next one.
    resets = [];
    AppFacade.it.sendNotification(CmdCode.HourRefreshBc, hour);
    return resets;
  };
  expect([0, 1, 5, 23].map(resetsAt)).toEqual([['Clocked 0', 'Later 0'], [], ['Clocked 5', 'Later 5'], []]);
});

test.each([
  ['silence', 1000, 'text', []],
  ['the tip of the code', 1, 'text', ['道具不足']],
  ['the text where the tip needs one', 2, 'text', ['text']],
  ['the code where that text is missing', 2, '', ['未知错误:2']],
  ['the text of an unknown code', 3, 'text', ['text']],
  ['an unknown code', 3, undefined, ['未知错误:3']],
])('a refused request shows %s', (_what, code, text, shown) => {
  // Code 1 has a finished tip, code 2 one with an open place, and code 3 none, which gives the
  // three ways to choose a text.
  const tips: Record<number, { id: number; tip: string }> = {
    1: { id: 1, tip: '道具不足' },
    2: { id: 2, tip: '缺少{0}' },
  };
  const manager = { getResultCodeRefById: (id: number) => tips[id] };
  vi.spyOn(ResultCodeRefMgr, 'it', 'get').mockReturnValue(manager as typeof ResultCodeRefMgr.it);
  const showTips = vi.spyOn(UIHelper, 'showTips').mockImplementation(() => {});
  AppFacade.it.sendNotification(QJNotifyName.NetError, code, text);
  // The empty list in the first row means that showTips was not called at all.
  expect(showTips.mock.calls.flat()).toEqual(shown);
});
