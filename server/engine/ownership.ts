import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { join } from 'node:path';

interface Owner {
  pid: number;
  port: number;
}

/** Takes a data folder for the server on this port: two would overwrite each other's players. Gives it back when called. */
export async function takeFolder(dataDir: string, port: number) {
  const file = join(dataDir, 'server.json');
  const owner = read(file);
  if (owner && owner.pid !== process.pid && isAlive(owner.pid) && (await answers(owner.port))) {
    throw new Error(`The game runs already: http://localhost:${owner.port}`);
  }
  writeFileSync(file, JSON.stringify({ pid: process.pid, port }));
  return () => rmSync(file, { force: true });
}

function read(file: string): Owner | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    // Nobody was here, or died while he wrote.
  }
}

function isAlive(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}

/** After a crash another program may have the same number, but hardly the same port too. */
const answers = (port: number) =>
  new Promise<boolean>(resolve => {
    const socket = connect(port, '127.0.0.1');
    socket.once('error', () => resolve(false));
    socket.once('connect', () => {
      socket.destroy();
      resolve(true);
    });
  });
