import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Entry, Store } from '@server/engine/Store';
import { World } from '@server/engine/World';
import { features } from '@server/features';
import { settle } from '@server/residents';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { numbersOf } from '../numbersOf.ts';

const { SEED = '' } = process.env;

export const diceFor = (deed: string) => numbersOf(`${SEED} ${deed}`);

/**
 * A city whose clock runs as fast as one likes, and whose dice fall the same way every time; `SEED=2` gives others.
 * Nothing of it is on disk until it is saved.
 */
export class Town {
  seconds = 0;
  private readonly folder = mkdtempSync(join(tmpdir(), 'economy-'));
  private readonly records = new Map<string, Entry>();
  private readonly dice = Math.random;
  private readonly start = TimerUtils.zeroPoint(Date.UTC(2027, 0, 4));
  readonly world = new World(
    this.folder,
    () => this.start + this.seconds * 1000,
    Object.assign({}, ...features.map(({ state }) => state)),
  );

  constructor(residents = 0) {
    Math.random = numbersOf(SEED);
    const write: Store['write'] = entries => {
      for (const entry of entries) this.records.set(entry.name, entry);
    };
    Object.assign(this.world, { store: { write, whenSafe: (task: () => void) => task() } });
    settle(this.world, residents);
  }

  /** For a server that goes on from here. */
  save(folder: string) {
    const store = new Store(folder);
    store.write([...this.records.values()]);
    store.close();
  }

  end() {
    Math.random = this.dice;
    rmSync(this.folder, { recursive: true });
  }
}
