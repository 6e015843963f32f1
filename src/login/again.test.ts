/*
 * Plays whole logins against a test server to show that what an earlier visit left unfinished
 * cannot disturb a later one. The first group holds one step of a first login, leads the player
 * back, logs in a second account and lets the held step go on at various moments. The second group
 * leaves the city while a window, battle, scene or claim still has something to follow. All tests
 * share one GameMgr, ViewMgr and server, so the rounds of the first group end on the login screen.
 */
import { CmdCode, net } from '@gen/net';
import { useTestServer } from '@server/testing';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { BootstrapCommands } from '@/boot/BootstrapCommands';
import { BootstrapModels } from '@/boot/BootstrapModels';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { openView } from '@/game/view/common/openView';
import { endFight } from '@/game/view/fight/endFight';
import { FightLoadingView } from '@/game/view/fight/FightLoadingView';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { claimAll } from '@/game/view/item/showReward';
import { LoginView } from '@/game/view/login/LoginView';
import { MainCityView } from '@/game/view/mainCity/MainCityView';
import { NoticeProxy } from '@/game/view/notice/NoticeProxy';
import { NewPlotDialog } from '@/game/view/plot/NewPlotDialog';
import { PlotUtil } from '@/game/view/plot/PlotUtil';
import { Res, Stage, View } from '@/qj/engine';
import { Http } from '@/qj/engine/Http';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Line } from '@/qj/net/Line';
import { NetClient } from '@/qj/net/NetClient';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { AccountManager } from './AccountManager';
import { eGameState, GameMgr } from './GameMgr';
import { LoadManager } from './LoadManager';
import { LoginGameProxy } from './LoginGameProxy';
import { SdkLoginHelper } from './SdkLoginHelper';
import { SdkPlatform } from './SdkPlatform';

const city = useTestServer();
let second: number;

beforeAll(async () => {
  new BootstrapCommands().bootstrap();
  new BootstrapModels().bootstrap();
  AppFacade.it.registerProxy(LoginGameProxy);
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  // The bootstraps above have run by hand, so nothing is left to load. LoginProcedure still waits
  // for this call, which lets a test hold it.
  vi.spyOn(LoadManager.it, 'loadGame').mockResolvedValue();
  ViewMgr.it.home = MainCityView.NAME;
  Stage.it.enableRenderGroup();
  const site = city.url.replace('ws', 'http');
  // Must be set before the first register below. connect resolves a server's address against
  // partitionUrl, so a relative or missing one leads to the test server too.
  Object.assign(GameConfig, {
    serviceUrl: `${site}/service/`,
    partitionUrl: `${site}/service/servers`,
    checkUserLoginUrl: `${site}/service/login`,
  });
  await GameMgr.it.start(LoginView);
  for (const name of ['first', 'second']) {
    await SdkLoginHelper.register(name, 'secret-1');
    // Both accounts get their player here, so PlayerLogin finds one and no login stops to ask for
    // a gender. The variable is overwritten in each turn and ends with the second account's
    // player.
    second = city.server.world.register(AccountManager.ins().account!.openId, net.CmdGenderEnum.FEMALE).playerId;
    // register sends along the token that is kept. Without this logout, the second name would be
    // asked for with the first account's token.
    SdkPlatform.instance.logout();
  }
});
afterAll(async () => {
  await GameMgr.it.toLogin();
  ViewMgr.it.popAll();
});

/** A slow line: the first answer comes when it is told to. */
function hold<Owner extends object>(owner: Owner, name: keyof Owner & string) {
  const call = owner[name] as (...args: unknown[]) => unknown;
  let goOn = () => {};
  const wait = new Promise<void>(resolve => {
    goOn = resolve;
  });
  const spy = vi.spyOn(owner as Record<string, () => unknown>, name);
  // The spy is not restored, so calls of earlier rounds still count; only a call beyond them means
  // that the step is reached.
  const before = spy.mock.calls.length;
  spy.mockImplementationOnce(async function (this: unknown, ...args) {
    // The real call is made at once and only its answer is kept back, so the server has done its
    // part already. A call after this one is not held.
    const answer = await call.apply(this, args);
    await wait;
    return answer;
  });
  return { isReached: () => spy.mock.calls.length > before, goOn };
}

/** Nothing that is sent on the first line arrives. */
function holdRequests() {
  const { send } = Line.prototype;
  let first: Line | undefined;
  const spy = vi.spyOn(Line.prototype, 'send').mockImplementation(function (this: Line, data) {
    // Whichever line sends first from now on is the one that is cut off; the second login opens
    // another, which works. What was dropped is not sent later, even after goOn.
    first ??= this;
    if (this !== first) send.call(this, data);
  });
  return { isReached: () => spy.mock.calls.length > 1, goOn: () => spy.mockRestore() };
}

// The rows hold functions because the table is built before beforeAll runs, and because each round
// needs a fresh hold.
test.each<[string, () => ReturnType<typeof hold>]>([
  ['before the ticket', () => hold(Http, 'post')],
  ['while the game loads', () => hold(LoadManager.it, 'loadGame')],
  ['while the line opens', () => hold(NetClient.it, 'connect')],
  ['in the queue', holdRequests],
  ['while pictures load', () => hold(MainCityView.prototype, 'load')],
  ['during the greeting', () => hold(NoticeProxy.re, 'load')],
])('who logs in again %s is in his city', async (_moment, begin) => {
  // What the first login waits for comes at one of these stages of the second, or after it.
  for (const late of [Language.p6, Language.p9b, Language.p054, '']) {
    // Comes before begin(): loginWith posts as well, and a hold on Http.post would catch it
    // instead of the login in play.
    await SdkLoginHelper.loginWith('first', 'secret-1');
    const { isReached, goOn } = begin();
    // Not awaited, since it hangs at the held step. Once its visit is over, play swallows the
    // fault, so no rejection is left unhandled.
    GameMgr.it.play(() => {});
    await vi.waitFor(() => expect(isReached()).toBe(true));
    await GameMgr.it.toLogin();
    await SdkLoginHelper.loginWith('second', 'secret-1');
    // With p9b, for example, the first login's answer is released just as the second one turns to
    // the game server.
    await GameMgr.it.play(stage => stage === late && goOn());
    // For rounds in which no stage matched; releasing a second time changes nothing.
    goOn();
    // Gives the released first login time to do harm, such as replacing the player or opening a
    // view.
    await new Promise(done => setTimeout(done, 100));
    const views = ViewMgr.it.views.map(view => view.getMediatorName());
    expect([GlobalData.player.playerId, views, GameMgr.it.state]).toEqual([
      second,
      [MainCityView.NAME],
      eGameState.playing,
    ]);
    // The line is his as well.
    await NetClient.it.send(CmdCode.ItemList);
    await GameMgr.it.toLogin();
  }
});

/** What the player closes before he goes on. */
class Before extends BaseMediator<View, () => void> {
  /**
   * Typed as string, since the literal type 'Before' would not let After have a name of its own.
   */
  static readonly NAME: string = 'Before';
  init() {
    this.toDialog();
    this.setViewComponent(new View());
  }
  override onClose() {
    this.getArgs()();
  }
}
class After extends Before {
  static override readonly NAME = 'After';
  override onClose() {}
}

/**
 * What must not be seen: if this gets through, After stands among the views at the end.
 */
const open = () =>
  openView(
    async () => After,
    () => {},
  );
const claim = () => NetClient.it.send(CmdCode.PlayerUseCDKey, { code: '' });

test.each<[string, () => unknown]>([
  ['a window closes', () => ViewMgr.it.push(Before, open)],
  [
    'a battle is over',
    () => {
      FightProxy.re.play({} as net.CmdBattleResultInfo, { follow: open });
      return ViewMgr.it.push(Before, () => endFight(ResultType.win));
    },
  ],
  ['a scene is over', () => PlotUtil.play(1).then(open)],
  [
    'one of many rewards has come',
    () => {
      // Holds the city's own line, as that is the one in use now. The first claim is answered on
      // the spot; a further one goes through claim, and its request does not arrive.
      holdRequests();
      return claimAll(
        () => [1],
        vi
          .fn(claim)
          .mockResolvedValueOnce({ reward: [{ itemRefId: 200115, itemType: 1, count: 5, lock: false, attr: [] }] }),
      );
    },
  ],
])('what follows when %s is not seen by who was led back to the login', async (_what, begin) => {
  // These loads never finish, so a battle or scene cannot come to its end before the player is led
  // back.
  for (const one of [FightLoadingView, NewPlotDialog])
    vi.spyOn(one.prototype, 'load').mockReturnValue(new Promise(() => {}));
  await SdkLoginHelper.loginWith('first', 'secret-1');
  await GameMgr.it.play(() => {});
  // Not awaited, because it may never settle; the pause below lets it get under way.
  begin();
  await new Promise(done => setTimeout(done, 50));
  await GameMgr.it.toLogin();
  // Time for a late window to appear, so that its absence means something.
  await new Promise(done => setTimeout(done, 100));
  expect(ViewMgr.it.views.map(view => view.getMediatorName())).toEqual([LoginView.NAME]);
});
