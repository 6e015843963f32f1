// Plain JavaScript: worker threads start without the loader that reads TypeScript.
import { parentPort, workerData } from 'node:worker_threads';
import subsetFont from 'subset-font';

const { font, characters } = workerData;
parentPort.postMessage(await subsetFont(Buffer.from(font), characters, { targetFormat: 'woff2' }));
