import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { CmdCode } from '@gen/net';
import { WebSocketServer } from 'ws';
import { MAX_REQUEST } from '@/qj/net/envelope';
import { Connection, type Handler } from './engine/Connection';
import { GameServers } from './engine/GameServers';
import { features } from './features';
import { isOwnPage, serve } from './http';
import { Accounts } from './http/accounts';
import { Notices } from './http/Notices';
import { ResultCode, refuse } from './refuse';
import { loadTables } from './tables';

/** Who looks at the login screen for a minute should not have to call anew: on a slow line that takes as long as an answer. */
const RESTING_LINE_MS = 120_000;
/** So often due errands are done: a few at a time, for meanwhile everybody waits. */
const STRIKE_MS = 250;

interface Options {
  /** 0 for any free one. */
  port: number;
  dataDir: string;
  /** The address of this machine that is listened on: `0.0.0.0` for all, so that other devices in the net may come, too. */
  host?: string;
  /** Milliseconds since 1970. */
  clock?: () => number;
  /** Folder of the built client. */
  pages?: string;
  /** Finds or makes a file of the client that the folder lacks. */
  findLate?: (pathname: string) => Promise<string | undefined>;
  /** How many neighbours a new city has. */
  residents?: number;
  /** Whether everybody may send GM commands, which move the clock for all. */
  testers?: boolean;
}

/** The practice server: the game over a socket and the auxiliary services over HTTP, on one port. */
export async function startServer(options: Options) {
  const { port, dataDir, clock = Date.now, pages, findLate, residents = 0, testers = false } = options;
  await loadTables();
  const { state, handlers } = collectFeatures();
  // A ticket or a running login from a day with testers opens nothing today.
  if (!testers) handlers.set(CmdCode.GMCommand, () => refuse(ResultCode.gmOnly));
  const http = createServer({ keepAliveTimeout: RESTING_LINE_MS });
  http.listen(port, options.host ?? '127.0.0.1');
  // A port that is taken may mean that the game runs already: its data are touched by nobody else.
  await once(http, 'listening');

  const servers = new GameServers(dataDir, clock, state, residents);
  const accounts = new Accounts(join(dataDir, 'accounts.json'));
  const notices = new Notices(join(dataDir, 'notices.json'), servers.first.opened);
  const feedbackFile = join(dataDir, 'feedback.txt');
  http.on('request', serve({ accounts, servers, notices, feedbackFile, testers, pages, findLate }));
  const sockets = new WebSocketServer({
    server: http,
    maxPayload: MAX_REQUEST,
    // Who sends thousands of requests at once waits for them; the others get their turns in between.
    allowSynchronousEvents: false,
    verifyClient: ({ req }: { req: Parameters<typeof isOwnPage>[0] }) => isOwnPage(req),
  });
  sockets.on(
    'connection',
    (socket, { socket: line }) => new Connection(servers, accounts, handlers, Object.assign(socket, { line })),
  );
  const strikes = setInterval(() => {
    servers.strike();
    if (notices.hasNews()) servers.tellAll(CmdCode.NoticeNewBc, {});
  }, STRIKE_MS);

  return {
    port: (http.address() as AddressInfo).port,
    world: servers.first,
    accounts,
    /** Whether a page is open. */
    isVisited: () => new Promise<boolean>(tell => http.getConnections((_fault, count) => tell(count > 0))),
    async close() {
      clearInterval(strikes);
      http.close();
      sockets.close();
      // Who leaves is saved, so nobody may still be leaving afterwards.
      const left = [...sockets.clients].map(socket => once(socket, 'close'));
      for (const socket of sockets.clients) socket.terminate();
      http.closeAllConnections();
      await Promise.all([once(http, 'close'), ...left]);
      servers.close();
    },
  };
}

function collectFeatures() {
  const state: Record<string, unknown> = {};
  const handlers = new Map<number, Handler>();
  for (const feature of features) {
    for (const [name, value] of Object.entries(feature.state)) {
      if (name in state) throw new Error(`Two features keep ${name} of a player`);
      state[name] = value;
    }
    for (const [name, handler] of Object.entries(feature.handlers)) {
      const code = CmdCode[name as keyof typeof CmdCode];
      if (handlers.has(code)) throw new Error(`Two features answer ${name}`);
      handlers.set(code, handler as Handler);
    }
  }
  return { state, handlers };
}
