import type { IncomingMessage, RequestListener } from 'node:http';
import { isIP } from 'node:net';
import { hostname } from 'node:os';
import { serverLog } from '../engine/Connection';
import type { GameServers } from '../engine/GameServers';
import type { Accounts } from './accounts';
import { config, log, notices, servers, words } from './lists';
import { login, register } from './login';
import type { Notices } from './Notices';
import { findPage, sendPage } from './page';
import { adBegin, adEnd, feedback, pay, subscription } from './platform';

/** What the auxiliary services share. */
export interface Site {
  accounts: Accounts;
  servers: GameServers;
  notices: Notices;
  feedbackFile: string;
  /** Whether everybody may send GM commands. */
  testers: boolean;
  /** Folder of the built client, when this server hands it out too. */
  pages?: string;
  /** Finds or makes what that folder lacks. */
  findLate?: (pathname: string) => Promise<string | undefined>;
}

/** Answers a call with JSON; fields come from the query or from a form. */
export type Service = (site: Site, fields: URLSearchParams) => object | Promise<object>;

const SERVICES: { [path: string]: Service | undefined } = {
  '/service/config': config,
  '/service/servers': servers,
  '/service/login': login,
  '/service/register': register,
  '/service/notices': notices,
  '/service/words': words,
  '/service/log': log,
  '/service/pay': pay,
  '/service/adBegin': adBegin,
  '/service/adEnd': adEnd,
  '/service/feedback': feedback,
  '/service/subscribe': subscription,
};

/** All that we have is named in plain letters. */
const ADDRESS = /^\/(?!\/)[\w./-]*(\?|$)/;
const LONGEST_FORM = 64 * 1024;

const nameOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : '');

/** Whoever comes by a number means this machine. A name may be that of a foreign page, made to point here. */
function isOwnName(name: string) {
  const own = hostname().toLowerCase();
  return ['localhost', own, `${own}.local`].includes(name) || isIP(name.replace(/[[\]]/g, '')) > 0;
}

/** A page may call when it comes from this machine's own address, whatever its port. */
export function isOwnPage({ headers: { origin, host } }: IncomingMessage) {
  const name = nameOf(`http://${host}`);
  return isOwnName(name) && (!origin || nameOf(origin) === name);
}

export const serve =
  (site: Site): RequestListener =>
  async (request, response) => {
    try {
      if (!isOwnPage(request))
        return void response.writeHead(403).end('The game is at the address that its start told.');
      if (!ADDRESS.test(request.url!)) return void response.writeHead(400).end();
      const { pathname, searchParams } = new URL(request.url!, 'http://localhost');
      const service = SERVICES[pathname];
      const page =
        service || !site.pages ? undefined : (findPage(site.pages, pathname) ?? (await site.findLate?.(pathname)));
      if (page) return await sendPage(page, response);
      if (!service) return void response.writeHead(404).end();
      const fields = request.method === 'POST' ? await readForm(request) : searchParams;
      const body = JSON.stringify(await service(site, fields));
      const { origin } = request.headers;
      const headers = { 'content-type': 'application/json', ...(origin && { 'access-control-allow-origin': origin }) };
      response.writeHead(200, headers).end(body);
    } catch (fault) {
      serverLog.error(request.url, fault);
      response.writeHead(500).end();
    }
  };

async function readForm(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let length = 0;
  for await (const chunk of request) {
    length += chunk.length;
    if (length > LONGEST_FORM) throw new RangeError('The form is too long');
    chunks.push(chunk);
  }
  return new URLSearchParams(Buffer.concat(chunks).toString());
}
