import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from 'vitest';
import { WebSocket } from 'ws';
import { GlobalData, Player as OwnPlayer } from '@/data/GlobalData';
import { UserType } from '@/login/services';
import { AppFacade } from '@/qj/facade/AppFacade';
import { BaseCommand } from '@/qj/facade/BaseCommand';
import type { Notification } from '@/qj/facade/Notification';
import { QJNotifyName } from '@/qj/facade/QJNotifyName';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { RESULT_CODES } from '../ref/ResultCodeRef.gen.ts';
import { forReading } from './engine/Remembered';
import type { World } from './engine/World';
import type { Ticket } from './http/accounts';
import { startServer } from './main';
import type { Player } from './Player';

/** Hands on one message at a time and never throws an error event, as in browsers. */
class BrowserSocket extends WebSocket {
  constructor(url: string) {
    super(url, { allowSynchronousEvents: false });
    this.on('error', () => {});
  }
}

export const useBrowserSocket = () => Object.assign(globalThis, { WebSocket: BrowserSocket });

export const device = (ticket: Ticket): net.ICmdClientVO => ({
  ...ticket,
  serverId: 1,
  curVersion: 'test',
  mac: '',
  bigChannel: '',
  smallChannel: '',
  smallChannelPack: '',
});

/** The refusals that a player read since the test began. */
export const tips: string[] = [];

class TipCommand extends BaseCommand {
  execute(notification: Notification) {
    const code = notification.getBody<number>();
    const tip = Object.values(RESULT_CODES).find(([id]) => id === code)?.[1] ?? String(code);
    // Like the game: it fills no places itself.
    tips.push(tip.includes('{0}') ? notification.getType()! : tip);
  }
}

/** Test files share modules: what this one has set up is gone before the next. */
function cleanUp() {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
  AppFacade.it.endProxies();
  Object.assign(AppFacade.it, new AppFacade());
  Object.assign(NetClient.it, new NetClient());
  GlobalData.player = new OwnPlayer();
  TimerUtils.serverTime = Date.now();
}

/** What the next start of the server would not know, by name: it was changed while no change was going on. */
function unsaved({ players, shelves }: World) {
  const fields = [...players.values()].flatMap(player => {
    const { player: saved }: { player: Partial<Player> } = JSON.parse(player.entry.text!());
    const isLost = (key: keyof Player) => JSON.stringify(player[key]) !== JSON.stringify(saved[key]);
    return (Object.keys(saved) as (keyof Player)[]).filter(isLost).map(key => `${key} of ${player.nickname}`);
  });
  const records = [...shelves.values()].flatMap(shelf => [...shelf.values()]).filter(({ exists }) => exists);
  const lost = records.filter(record => JSON.stringify(record.state) !== record.stampOf());
  return [...fields, ...lost.map(({ file }) => file)];
}

/** What moves the clock, gives items and levels: see `features/gm.ts`. */
const gmOf =
  (client: NetClient) =>
  (command: string, ...arg: unknown[]) =>
    client.send(CmdCode.GMCommand, { command, arg: arg.map(String) });

/**
 * The server of a test file. Its clock stands until `clock.now` or a GM command moves it. Whoever needs functions that
 * are not there from the start begins with a higher level.
 *
 *     const { newPlayer } = useTestServer();
 */
export function useTestServer({ level = 1 } = {}) {
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  const clock = { now: Date.UTC(2026, 0, 5, 2) };
  const clients: NetClient[] = [];
  let server: Awaited<ReturnType<typeof startServer>>;
  let accounts = 0;

  const url = () => `ws://127.0.0.1:${server.port}`;
  const start = async (port = 0) => {
    server = await startServer({ port, dataDir, clock: () => clock.now, testers: true });
  };

  beforeAll(async () => {
    useBrowserSocket();
    AppFacade.it.registerCommand(QJNotifyName.NetError, TipCommand);
    await start();
  });
  beforeEach(() => {
    tips.length = 0;
  });
  afterEach(() => {
    expect(forReading(() => unsaved(server.world))).toEqual([]);
  });
  afterAll(async () => {
    ViewMgr.it.popAll();
    ViewMgr.it.home = '';
    for (const client of clients) client.close();
    await server.close();
    rmSync(dataDir, { recursive: true });
    cleanUp();
  });

  return {
    clock,
    dataDir,
    /** As the player to whom the proxies belong. */
    gm: gmOf(NetClient.it),
    get server() {
      return server;
    },
    get url() {
      return url();
    },

    async restart() {
      const { port } = server;
      await server.close();
      await start(port);
    },

    /** Somebody new who is logged in and holds the items. Proxies talk to `NetClient.it`; others need their own client. */
    async newPlayer(items: Record<number, number> = {}, client = NetClient.it, at = url()) {
      const clientVO = device(server.accounts.ticket(`test-${++accounts}`, UserType.tester));
      clients.push(client);
      // A machine that is busy may keep somebody waiting for longer than a player would.
      while (!(await client.connect(at)));
      const reply = await client.send(CmdCode.PlayerReg, { clientVO, gender: net.CmdGenderEnum.FEMALE });
      const id = reply.player!.playerId;
      const gm = gmOf(client);
      if (level > 1) await gm('level', level);
      for (const item in items) await gm('item', item, items[item]);
      return {
        id,
        client,
        clientVO,
        gm,
        /** As the server has it. */
        get saved() {
          return server.world.players.get(id)!;
        },
        count: (itemId: number) => server.world.players.get(id)!.count(itemId),
      };
    },
  };
}
