import { availableParallelism } from 'node:os';
import { setTimeout } from 'node:timers/promises';
import { filesOf, isThere, write } from './lib/output.ts';
import type { SinglePicture } from './lib/picture.ts';
import { Progress } from './lib/progress.ts';
import { scan } from './lib/scan.ts';
import { allPictures } from './pictures.ts';
import { byWant } from './wanted.ts';

/** While some are painted, others are written as text or packed. */
const LANES = availableParallelism() * 2;
const PAUSE_MS = 500;

/** The pictures that `genArt` has named and nobody has drawn yet, by their files, the most wanted first. */
export class MissingPictures {
  private constructor(private readonly pictures: Map<string, SinglePicture>) {}

  static async open() {
    const missing = Object.entries(filesOf('art')).filter(([, file]) => !isThere(file));
    if (!missing.length) return new MissingPictures(new Map());
    const { files } = await allPictures(scan());
    return new MissingPictures(new Map(missing.sort(byWant).map(([path, file]) => [file, files.get(path)!])));
  }

  get count() {
    return this.pictures.size;
  }

  /** At once, whatever else waits. */
  async draw(file: string) {
    const picture = this.pictures.get(file);
    if (picture && !isThere(file)) write(file, await picture.draw().bytes());
    // It holds its whole drawing.
    this.pictures.delete(file);
  }

  /** Several at a time, as many as `lanes` allows at the moment. */
  async drawRest({ lanes = () => LANES, failed, drawn = () => {} }: Rest) {
    const waiting = new Set(this.pictures.keys());
    const work = async (lane: number) => {
      for (const file of waiting) {
        while (waiting.has(file) && lane >= lanes()) await setTimeout(PAUSE_MS);
        if (!waiting.delete(file)) continue;
        await this.draw(file).catch(failed);
        drawn();
      }
    };
    await Promise.all(Array.from({ length: LANES }, (_, lane) => work(lane)));
  }
}

interface Rest {
  lanes?: () => number;
  failed: (fault: Error) => void;
  drawn?: () => void;
}

/** Draws all that is left. */
export async function genPictures() {
  const missing = await MissingPictures.open();
  const progress = new Progress('Drawing pictures', missing.count);
  const faults: string[] = [];
  await missing.drawRest({ failed: fault => faults.push(fault.message), drawn: () => progress.step() });
  if (faults.length) throw new Error(faults.join('\n'));
}
