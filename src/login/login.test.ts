/*
 * Runs the whole login against a test server and checks what the player ends up with. Each run is
 * boiled down to one string, 'in' or the words of the refusal, which the tests compare. The
 * account manager, platform, storage and configuration are shared by all tests, so before each one
 * the service addresses, the device's login and the chosen server are set afresh, and after it the
 * line is closed.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { CmdCode } from '@gen/net';
import { LoginViewUI } from '@gen/ui/login/LoginViewUI';
import { tips, useTestServer } from '@server/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GameConfig } from '@/data/GameConfig';
import { GlobalData } from '@/data/GlobalData';
import { LocalStorage } from '@/qj/engine/LocalStorage';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseProxy, InitReqFn } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { LoginLog } from '@/qj/util/LogMgr';
import { AccountManager } from './AccountManager';
import { LoadManager } from './LoadManager';
import { LoginGameProxy } from './LoginGameProxy';
import { LoginProcedure } from './LoginProcedure';
import { SdkLoginHelper } from './SdkLoginHelper';
import { SdkPlatform } from './SdkPlatform';

const city = useTestServer();
const manager = AccountManager.ins();

// Vitest lifts this above the imports, so the login code gets the stub and no window waits for an
// answer.
vi.mock('@/game/view/login/ChooseGenderView', () => ({ askGender: async () => 2 }));

/** Where the channel's services are found. */
function useServices(site: string) {
  // Changes the shared object in place, so modules that have already imported it see the new
  // addresses.
  Object.assign(GameConfig, {
    serviceUrl: `${site}/service/`,
    partitionUrl: `${site}/service/servers`,
    checkUserLoginUrl: `${site}/service/login`,
  });
}

/** Another device, or the same one after its page was loaded again. */
function reload(isNew = true) {
  // Dropping the account alone is a page load: what the platform keeps is still there to log in
  // with. A new device loses that too.
  manager.account = undefined;
  if (!isNew) return;
  SdkPlatform.instance.logout();
  SdkPlatform.instance.forgetGuest();
}

/** What the player reads when he cannot get in; the words of the game server itself come as a tip. */
const play = () =>
  new LoginProcedure(() => {}).run().then(
    () => 'in',
    fault => fault.message || tips.at(-1),
  );

/**
 * The cast lets a bare id stand for a whole server record.
 */
const choose = (id: number) => manager.choose({ id } as Parameters<typeof manager.choose>[0]);

beforeAll(() => {
  AppFacade.it.registerProxy(LoginGameProxy);
  // No game files are loaded here; a test that needs another course replaces this for one call.
  vi.spyOn(LoadManager.it, 'loadGame').mockResolvedValue();
});
beforeEach(() => {
  useServices(city.url.replace('ws', 'http'));
  reload();
  choose(1);
});
afterEach(() => NetClient.it.close());

test('a guest comes back as the same player, also after he took a name', async () => {
  expect(await play()).toBe('in');
  const { playerId } = GlobalData.player;
  reload(false);
  // Array elements are evaluated in order, so the id is read after the second login has finished.
  expect([await play(), GlobalData.player.playerId]).toEqual(['in', playerId]);

  // Registering while the guest is logged in gives the name to his account, so his player id must
  // survive.
  await SdkLoginHelper.register('linxiaoman', 'secret-1');
  reload();
  await expect(SdkLoginHelper.loginWith('linxiaoman', 'secret-2')).rejects.toThrow('账号或密码错误');
  // The capital letter is intended: a name must be found whatever its case.
  await SdkLoginHelper.loginWith('Linxiaoman', 'secret-1');
  expect([await play(), GlobalData.player.playerId]).toEqual(['in', playerId]);
  await city.restart();
  // Node does not see at once that its old line is gone.
  await manager.loadServers().catch(() => {});
  reload(false);
  expect([await play(), GlobalData.player.playerId]).toEqual(['in', playerId]);
});

test('passwords cannot be tried for ever, tokens not be made up', async () => {
  await SdkLoginHelper.register('wang1', 'secret-1');
  // All six are started before any is awaited, so the limit must also hold for tries that overlap.
  const guesses = Array.from({ length: 6 }, (_, i) => SdkLoginHelper.loginWith('wang1', `guess-${i}`));
  // The cast relies on every guess failing; a fulfilled one has no reason to read a message from.
  const words = (await Promise.allSettled(guesses)).map(guess => (guess as PromiseRejectedResult).reason.message);
  // One refusal of this kind among six means that five wrong passwords are still answered as such.
  expect(words.filter(text => text === '密码错误次数过多，请稍后再试')).toHaveLength(1);
  await expect(SdkLoginHelper.loginWith('wang1', 'secret-1')).rejects.toThrow('密码错误次数过多');

  // Who tried them on another device is no hindrance to the owner on his.
  const { device } = SdkPlatform.instance;
  SdkPlatform.instance.device = '';
  await SdkLoginHelper.register('wang2', 'secret-2');
  // The device that registered the account; it is put back below to play the owner.
  const own = SdkPlatform.instance.device;
  SdkPlatform.instance.device = device;
  await Promise.allSettled(Array.from({ length: 6 }, (_, i) => SdkLoginHelper.loginWith('wang2', `guess-${i}`)));
  await expect(SdkLoginHelper.loginWith('wang2', 'secret-2')).rejects.toThrow('密码错误次数过多');
  SdkPlatform.instance.device = own;
  // The same password was refused a moment ago from the other device, so the lock depends on the
  // device too.
  await SdkLoginHelper.loginWith('wang2', 'secret-2');

  for (const name of ['wang1', '__proto__', 'ab'])
    await expect(SdkLoginHelper.register(name, 'secret-1')).rejects.toThrow();
  reload();
  SdkPlatform.instance.keepLogin(`${manager.account}.00`, true);
  // The first run is refused for the kept token, and the second must not stumble over it again.
  expect([await play(), await play()]).toEqual(['登录验签失败', 'in']);
});

test.each([
  [3, '服务器爆满，请选择其它服务器'],
  [4, '服务器维护中'],
  [5, '01-08 10:00 开服'],
  [6, '服务器维护中'],
])('server %i does not let anybody in, and says why', async (id, words) => {
  choose(id);
  expect(await play()).toBe(words);
  // An old list does not open the door.
  const [first] = manager.servers;
  // Keeps the run from fetching a true list over the forged one below.
  vi.spyOn(manager, 'loadServers').mockResolvedValueOnce();
  // An open server's record under the closed one's id: the client sees no obstacle, so the refusal
  // must come from the game server.
  manager.servers = [{ ...first!, id }];
  expect(await play()).toBe(words);
});

test('each city has players of its own, and one that is to come opens in time', async () => {
  await play();
  const { world } = city.server;
  // A Map keeps insertion order, so the last value is the player added last.
  const mine = [...world.players.values()].at(-1)!;
  // Names are drawn, so two cities may draw the same one.
  world.change(mine, () => {
    mine.nickname = '第一城的人';
  });
  choose(2);
  await play();
  expect(GlobalData.player.nickname).not.toBe('第一城的人');
  // The latest played city comes first here, while the server list below keeps its own order.
  expect(manager.playedServers.map(({ id }) => id)).toEqual([2, 1]);
  await manager.loadServers();
  expect(manager.servers.filter(({ role }) => role).map(({ id }) => id)).toEqual([1, 2]);
  choose(5);
  // Three days, or 259,200,000 ms, carry the city's clock past the opening time that server 5
  // announces.
  city.clock.now += 3 * 24 * 3600_000;
  expect(await play()).toBe('in');
});

test('a feature whose first request fails is missing; the player gets in, and the others have what they asked for', async () => {
  const told = vi.fn();
  class Broken extends BaseProxy {
    static readonly NAME = 'Broken';
    override getInitReqFns() {
      const fault = () => {
        throw new Error('broken');
      };
      return [
        new InitReqFn(CmdCode.DollarRewardTake, told),
        new InitReqFn(CmdCode.ItemList, fault),
        new InitReqFn(CmdCode.ItemList, told),
      ];
    }
  }
  AppFacade.it.registerProxy(Broken);
  LoginLog.setLevel('silent');
  // Tips and calls are read after the login has ended. Two entries hold told, yet one call and one
  // tip are expected.
  expect([await play(), tips, told.mock.calls.length]).toEqual(['in', ['未达到领取条件'], 1]);
});

test('who pressed start without choosing comes back to the same city, whatever is recommended by then', async () => {
  LocalStorage.removeItem(AccountManager.strKeyServerId);
  await play();
  manager.servers = manager.servers.map(server => ({ ...server, commend: server.id === 2 ? 1 : 0 }));
  expect(manager.getLoginServer()?.id).toBe(1);
  // Another device knows it from the account.
  LocalStorage.removeItem(AccountManager.strKeyServerId);
  // A fresh manager with no stored id has only the roles in the list to go by.
  const other = new AccountManager();
  other.servers = manager.servers.map(server => ({
    ...server,
    role: server.id === 1 ? { nickname: '', level: 1 } : undefined,
  }));
  expect(other.getLoginServer()?.id).toBe(1);
});

test('a page that has been open since yesterday lets the same player in, whoever plays in another tab', async () => {
  await play();
  const { playerId } = GlobalData.player;
  // What another tab does to the shared storage. The account in this page's memory stays, which is
  // why reload is not used.
  SdkPlatform.instance.logout();
  SdkPlatform.instance.forgetGuest();
  LocalStorage.setItem(AccountManager.strKeyServerId, '2');
  const now = Date.now();
  vi.spyOn(Date, 'now').mockReturnValue(now + 25 * 3600_000);
  // The page's own choice outweighs the 2 that the other tab has stored.
  expect(manager.getLoginServer()?.id).toBe(1);
  expect([await play(), GlobalData.player.playerId]).toEqual(['in', playerId]);
  expect(tips).not.toContain('登录验签失败');
  vi.mocked(Date.now).mockRestore();
});

test('a line that breaks while the game still loads keeps nobody out', async () => {
  await play();
  // Returns only after the client has noticed the break, so the login goes on with a dead line.
  vi.spyOn(LoadManager.it, 'loadGame').mockImplementationOnce(async () => {
    await vi.waitFor(() => expect(NetClient.it.isOnline).toBe(true));
    await city.restart();
    await vi.waitFor(() => expect(NetClient.it.isOnline).toBe(false));
  });
  expect(await play()).toBe('in');
});

test('a banned player reads until when and why, and does not slip in on his old line', async () => {
  await play();
  await city.gm('ban', 60, '刷屏');
  // Set up before the lines are cut, so that the state cannot be missed.
  const ended = new Promise(resolve => {
    NetClient.it.onLink = state => state === 'ended' && resolve(state);
  });
  for (const { session } of city.server.world.players.values()) session?.socket?.terminate();
  expect(await ended).toBe('ended');
  expect(await play()).toMatch(/^封号到2026-\d\d-\d\d \d\d:\d\d<br>原因：刷屏$/);
  // The ban of 60 is in minutes: 3,600,000 ms later it is over.
  city.clock.now += 3600_000;
  expect(await play()).toBe('in');
  // Zero bans for ever, and without a reason the stock words appear.
  await city.gm('ban', 0);
  expect(await play()).toBe('封号到永久<br>原因：违反用户协议');
});

test.each([
  ['nothing', ''],
  ['a page', '<html></html>'],
  ['null', 'null'],
  ['an empty object', '{}'],
  ['an account without a signature', '{"openId":5}'],
  ['a word', '"x"'],
  ['a refusal without words', '{"fault":5}'],
])('a login service that answers %s leads to a word', async (_what, body) => {
  const broken = createServer((_request, response) => response.end(body));
  // Port 0 lets the system pick a free one, which is read back below.
  await new Promise<void>(resolve => broken.listen(0, '127.0.0.1', resolve));
  useServices(`http://127.0.0.1:${(broken.address() as AddressInfo).port}`);
  expect(await play()).toBe('网络异常');
  await SdkLoginHelper.login().catch(() => {});
  expect(manager.account).toBeUndefined();
  broken.close();
});

test('services or the game server that cannot be reached lead to a word', async () => {
  await play();
  const { partitionUrl } = GameConfig;
  GameConfig.partitionUrl = 'http://127.0.0.1:1/servers';
  expect(await play()).toBe('拉取服务器状态失败，请重试');
  // All three are valid JSON, but no list, a list with an empty entry, and a record without its
  // other fields.
  for (const list of ['{}', '[null]', '[{"id":1}]']) {
    // Fetch answers a data: address from its own text, so no server is needed.
    GameConfig.partitionUrl = `data:application/json,${list}`;
    expect(await play()).toBe('拉取服务器状态失败，请重试');
  }
  GameConfig.partitionUrl = partitionUrl;
  await manager.loadServers();
  manager.servers = manager.servers.map(server => ({ ...server, address: 'http://127.0.0.1:1' }));
  // Without this the run would fetch the list again and lose the dead addresses.
  vi.spyOn(manager, 'loadServers').mockResolvedValueOnce();
  expect(await play()).toBe('服务器连接失败，请检查网络连接是否正常');
});

test('the first screen loads no pictures of other features: an icon that others use too lies in the common atlas', () => {
  // The start of the client loads exactly these before the login screen, so one more would delay
  // it.
  expect(LoginViewUI.atlases).toEqual(['login', 'sky']);
});
