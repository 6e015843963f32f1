/*
 * Queues drawings and spreads them over worker threads, which are hired on demand and kept for
 * reuse. `renderPng` puts a job into `waiting` and wakes or hires a thread; `work` hands over the
 * oldest job and calls itself after each answer, until the queue is empty and the thread goes to
 * `idle`.
 */
import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { ResvgRenderOptions } from '@resvg/resvg-js';
import { filled } from './made.ts';

interface Job {
  svg: string;
  options: ResvgRenderOptions;
  resolve: (png: Uint8Array) => void;
  reject: (fault: unknown) => void;
}

const waiting: Job[] = [];
const idle: Worker[] = [];
let hired = 0;

/** Renders a drawing on one of as many threads as there are cores. */
export async function renderPng(drawing: string, options: ResvgRenderOptions) {
  const svg = await filled(drawing);
  return new Promise<Uint8Array>((resolve, reject) => {
    waiting.push({ svg, options, resolve, reject });
    if (idle.length) work(idle.pop()!);
    else if (hired < availableParallelism()) work(hire());
  });
}

function hire() {
  hired++;
  return new Worker(new URL('rasterWorker.js', import.meta.url), { execArgv: [] });
}

function work(worker: Worker) {
  const job = waiting.shift();
  if (!job) {
    // An idle thread keeps no build from ending.
    worker.unref();
    idle.push(worker);
    return;
  }
  worker.ref();
  // An error of the thread itself costs it its place, and only the job it held; a successor comes
  // only if others wait.
  const lose = (fault: unknown) => {
    job.reject(fault);
    hired--;
    if (waiting.length) work(hire());
  };
  worker.once('error', lose);
  worker.once('message', ({ png, fault }: { png?: Uint8Array; fault?: unknown }) => {
    // Left on, these would pile up on a reused thread, and one crash would lower `hired` once for
    // each.
    worker.off('error', lose);
    if (png) job.resolve(png);
    else job.reject(fault);
    work(worker);
  });
  worker.postMessage({ svg: job.svg, options: job.options });
}
