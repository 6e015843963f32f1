import { cpSync } from 'node:fs';
import { networkInterfaces } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { PicturesOnDemand } from './lib/PicturesOnDemand.ts';

/** The whole game on one machine: the client and the practice server that it plays against. */
const here = join(import.meta.dirname, '..');
const port = Number(process.env.PORT ?? 8080);
const isOpen = process.env.HOST === '0.0.0.0';
const testers = !!process.env.TESTERS;

const pictures = new PicturesOnDemand();
// Its thousand modules are read while the client is built.
const [{ startServer }, { RESIDENTS }] = await Promise.all([
  import('../server/main.ts'),
  import('../server/residents.ts'),
  build({ root: here, mode: 'testing', logLevel: 'error', build: { copyPublicDir: false } }),
]);
// The server finds pictures where they are drawn. There are thousands.
cpSync(join(here, 'gen/public'), join(here, 'dist'), {
  recursive: true,
  filter: file => !/res.(atlas|ui|letters)$/.test(file),
});
const server = await startServer({
  port,
  isOpen,
  dataDir: join(here, 'data'),
  pages: join(here, 'dist'),
  findLate: address => pictures.find(address),
  residents: RESIDENTS,
  testers,
}).catch(fault => {
  const taken = fault.code === 'EADDRINUSE';
  console.error(taken ? `Port ${port} is taken: choose another with PORT=...` : fault.message);
  process.exit(1);
});
pictures.watch(server.isVisited);
console.log(`\n  星光小城  http://localhost:${server.port}\n`);
const nets = isOpen ? Object.values(networkInterfaces()).flatMap(addresses => addresses ?? []) : [];
for (const { address, family, internal } of nets)
  if (family === 'IPv4' && !internal) console.log(`  On a phone in the same net  http://${address}:${server.port}\n`);
if (!testers) console.log('  TESTERS=1 npm start gives every player the GM commands, in the settings.\n');
