import type { Page } from 'playwright-core';
import type { openGame } from '../../e2e/game.ts';

export type Game = Awaited<ReturnType<typeof openGame>>;

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1]!;

/** Calls `measure` so many times, and gives the median. */
export async function medianOf(rounds: number, measure: () => Promise<number>) {
  const values: number[] = [];
  while (values.length < rounds) values.push(await measure());
  return median(values);
}

export const urlOf = ({ server }: Game, path: string) => `http://localhost:${server.port}/${path}`;

/** A page of its own, with nothing in its cache. `script` runs in it before its own. */
export async function openPage({ browser }: Game, url: string, script = '') {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 2, hasTouch: true });
  await page.addInitScript(script);
  await page.goto(url);
  return page;
}

/** Counters of the browser: `ScriptDuration` in seconds of its processor, `JSHeapUsedSize` in bytes. */
export async function countersOf(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return Object.fromEntries(metrics.map(({ name, value }) => [name, value])) as Record<string, number>;
  };
}

interface TraceEvent {
  name: string;
  /** When it began, in microseconds; `dur` is how long it took. */
  ts: number;
  dur?: number;
  /** The part of it in which the processor was at work here, not for other programs. */
  tdur?: number;
}

const FRAME = 'FireAnimationFrame';
const SCRIPT = [FRAME, 'EventDispatch', 'TimerFire', 'FunctionCall', 'RunMicrotasks'];

/** Milliseconds of script in each frame that the page has while `act` runs. */
export async function scriptOfFrames(page: Page, act: () => Promise<unknown>) {
  const browser = page.context().browser()!;
  await browser.startTracing(page, { categories: ['devtools.timeline'] });
  await act();
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] };
  const frames: number[] = [];
  let [sum, end] = [0, 0];
  for (const { name, ts, dur = 0, tdur = dur } of traceEvents
    .filter(({ name }) => SCRIPT.includes(name))
    .sort((a, b) => a.ts - b.ts)) {
    // Calls inside a call are counted with it.
    if (ts < end) continue;
    end = ts + dur;
    sum += tdur / 1000;
    if (name !== FRAME) continue;
    frames.push(sum);
    sum = 0;
  }
  return frames;
}
