import { type Tune, toneOf } from './tones.ts';

/** What all voices of a piece sound like; the reply goes through the port that came along. */
addEventListener('message', async ({ data, ports }: MessageEvent<{ tunes: Tune[]; rate: number }>) => {
  const tones: Float32Array<ArrayBuffer>[] = [];
  for (const tune of data.tunes) {
    tones.push(toneOf(tune, data.rate));
    // A tap's short sound does not wait for a whole melody.
    await new Promise(resolve => setTimeout(resolve));
  }
  const buffers = tones.map(({ buffer }) => buffer);
  ports[0]!.postMessage(tones, buffers);
});
