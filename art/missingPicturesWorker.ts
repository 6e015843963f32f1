import { availableParallelism } from 'node:os';
import { MissingPictures } from './MissingPictures.ts';

// A process that draws what a page waits for, or with the argument `rest` all that nobody has drawn yet.

/** What it hears: the file of a picture, or whether somebody plays. */
export type Word = string | boolean;

/** So that whoever plays on this machine has most of it. */
const WHILE_PLAYED = Math.max(Math.floor(availableParallelism() / 4), 1);

let isPlayed = false;
const opened = MissingPictures.open();
const tell = (fault: Error) => console.error(fault.message);

process.on('message', async (word: Word) => {
  if (typeof word === 'boolean') isPlayed = word;
  else {
    const missing = await opened;
    await missing.draw(word).catch(tell);
    process.send?.(word);
  }
});
process.on('disconnect', () => process.exit());
// The game may have ended while all drawings were read.
if (!process.connected) process.exit();

if (process.argv.includes('rest')) {
  const missing = await opened;
  await missing.drawRest({ lanes: () => (isPlayed ? WHILE_PLAYED : Infinity), failed: tell });
  process.exit();
}
