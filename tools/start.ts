import { fork } from 'node:child_process';
import { once } from 'node:events';
import { cp } from 'node:fs/promises';
import { createServer, isIP, isIPv6 } from 'node:net';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { holdFolder } from './lib/holdFolder.ts';
import { PicturesOnDemand } from './lib/PicturesOnDemand.ts';

/** The whole game on one machine: the client and the practice server that it plays against. */
const here = join(import.meta.dirname, '..');
const dataDir = join(here, 'data');
/** Other builds leave alone what players load. */
const pages = join(here, '.cache/game');
const port = Number(process.env.PORT || 8080);
const wished = process.env.HOST ?? '';
/** Some shells set HOST to a name, which nobody has asked for. */
const host = isIP(wished) ? wished : '127.0.0.1';
const isOpen = ['0.0.0.0', '::'].includes(host);
const testers = !!process.env.TESTERS;

if (here.includes('#')) giveUp(new Error(`Vite builds nothing in a folder with # in its path: ${here}`));
// Nothing is made before it is sure that the game will open: if it runs already, its players need what lies here.
// Phones that come before the game is built try again.
const place = createServer(phone => phone.destroy());
await holdFolder(dataDir, port)
  .then(() => once(place.listen(port, host), 'listening'))
  .catch(giveUp);
const [code] = await once(fork('tools/gen.ts', ['--no-pictures']), 'exit');
if (code !== 0) process.exit(1);
const pictures = new PicturesOnDemand();
// Its thousand modules are read while the client is built.
const [{ startServer }, { RESIDENTS }] = await Promise.all([
  import('../server/main.ts'),
  import('../server/residents.ts'),
  build({ root: here, mode: 'testing', logLevel: 'error', build: { outDir: pages, copyPublicDir: false } }),
]);
// The server finds pictures where they are drawn. There are thousands. `cpSync` fails on Windows in a folder such as 小城.
await cp(join(here, 'gen/public'), pages, {
  recursive: true,
  filter: file => !/res.(atlas|ui|letters)$/.test(file),
});
place.close();
const server = await startServer({
  port,
  host,
  dataDir,
  pages,
  findLate: address => pictures.find(address),
  residents: RESIDENTS,
  testers,
}).catch(giveUp);
pictures.watch(server.isVisited);

const name = isOpen || host === '127.0.0.1' ? 'localhost' : isIPv6(host) ? `[${host}]` : host;
console.log(`\n  星光小城  http://${name}:${server.port}\n`);
const nets = isOpen ? Object.values(networkInterfaces()).flatMap(addresses => addresses ?? []) : [];
for (const { address, family, internal } of nets)
  if (family === 'IPv4' && !internal) console.log(`  On a phone in the same net  http://${address}:${server.port}\n`);
if (!testers) console.log('  TESTERS=1 npm start gives every player the GM commands, in the settings.\n');

function giveUp({ code, message }: NodeJS.ErrnoException): never {
  console.error(code === 'EADDRINUSE' ? `Port ${port} is taken: choose another with PORT=...` : message);
  process.exit(1);
}
