/** The line is cut, or a part is gone though it is open: another build of the game has taken the place of this one. */
type Trouble = 'cut' | 'gone';

/** Milliseconds before each attempt; the last one goes on. */
const RETRY_AFTER = [1000, 2000, 5000];
const PATIENCE_MS = 10_000;

/** How the player hears of trouble. Until the game can speak, whatever fails ends its start. */
export const trouble: { tell?: (trouble: Trouble) => void } = {};

/** Loads a part of the game: code, pictures, tables. When the line is cut it waits, and goes on once it is back. */
export async function insist<T>(load: () => Promise<T>): Promise<T> {
  for (let [cuts, misses] = [0, 0]; ; ) {
    try {
      return await load();
    } catch (fault) {
      if (!trouble.tell) throw fault;
      if (!(await isOpen())) {
        misses = 0;
        trouble.tell('cut');
        const pause = RETRY_AFTER[Math.min(cuts++, RETRY_AFTER.length - 1)];
        await new Promise(resolve => setTimeout(resolve, pause));
      } else if (misses++) {
        trouble.tell('gone');
        throw fault;
      }
    }
  }
}

/** Whether the page itself could be loaded now. */
async function isOpen() {
  try {
    const signal = AbortSignal.timeout(PATIENCE_MS);
    return (await fetch(location.pathname, { method: 'HEAD', cache: 'no-store', signal })).ok;
  } catch {
    return false;
  }
}
