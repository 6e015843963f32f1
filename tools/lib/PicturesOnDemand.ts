import { type ChildProcess, fork } from 'node:child_process';
import { on } from 'node:events';
import { constants, setPriority } from 'node:os';
import { findPage } from '@server/http/page';
import { filesOf, isThere } from '../../art/lib/output.ts';
import type { Word } from '../../art/missingPicturesWorker.ts';

const PUBLIC = 'gen/public';
const LOOK_MS = 1000;

/** Its many threads would each keep what they have used: a small machine has not so much. */
const env = { ...process.env, MALLOC_ARENA_MAX: '2' };

/** A machine that is short of memory may end it at any time: the game goes on. */
const hire = (...args: string[]) =>
  fork('art/missingPicturesWorker.ts', args, { execArgv: ['--import', 'tsx'], env })
    .setMaxListeners(0)
    .on('error', fault => console.error(fault.message));
const tell = (worker: ChildProcess, word: Word) => worker.connected && worker.send(word);

/** Draws behind the game what it does not have yet, and at once what a page asks for. */
export class PicturesOnDemand {
  private atOnce?: ChildProcess;
  private readonly behind?: ChildProcess;

  constructor() {
    if (Object.values(filesOf('art')).every(isThere)) return;
    this.atOnce = hire();
    // Unless all is drawn, pictures are still asked for.
    this.behind = hire('rest').once('exit', fault => fault === 0 && this.atOnce!.kill());
    setPriority(this.behind.pid!, constants.priority.PRIORITY_LOW);
  }

  /** Whoever plays on this machine has most of it. */
  watch(isPlayed: () => Promise<boolean>) {
    const look = setInterval(async () => {
      if (!this.behind || !tell(this.behind, await isPlayed())) clearInterval(look);
    }, LOOK_MS);
  }

  /** The file of a picture that came after the build, or has yet to come. */
  async find(address: string) {
    const found = findPage(PUBLIC, address);
    if (found) return found;
    // A page of an earlier build gets the picture as it is now.
    const untagged = (file: string) => file.replace(/\.\w{8}\./, '.');
    const file = Object.values(filesOf('art')).find(file => untagged(`/${file}`) === untagged(address));
    if (!file) return;
    if (!isThere(file)) await this.draw(file);
    return findPage(PUBLIC, `/${file}`);
  }

  private async draw(file: string) {
    // Right after it was ended it still seems connected.
    if (!this.atOnce?.connected || this.atOnce.signalCode) this.atOnce = hire();
    tell(this.atOnce, file);
    for await (const [drawn] of on(this.atOnce, 'message', { close: ['exit'] })) if (drawn === file) return;
  }
}
