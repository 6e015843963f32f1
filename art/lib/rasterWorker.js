// Plain JavaScript: worker threads start without the loader that reads TypeScript.
import { parentPort } from 'node:worker_threads';
import { Resvg } from '@resvg/resvg-js';

parentPort.on('message', ({ svg, options }) => {
  try {
    const png = new Uint8Array(new Resvg(svg, options).render().asPng());
    parentPort.postMessage({ png }, [png.buffer]);
  } catch (fault) {
    parentPort.postMessage({ fault });
  }
});
