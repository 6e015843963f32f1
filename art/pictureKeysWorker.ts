/*
 * Takes one message with a list of paths, builds all the pictures, and answers with the keys for
 * those paths and the tables used.
 */
import { scan } from './lib/scan.ts';
import { tablesUsed } from './lib/table.ts';
import { type Keys, keysHere } from './pictureKeys.ts';
import { allPictures } from './pictures.ts';

// A process that names its share of the pictures.
process.on('disconnect', () => process.exit());
process.once('message', async (paths: string[]) => {
  const { files } = await allPictures(scan());
  const answer: Keys = { keys: keysHere(files, paths), tables: tablesUsed() };
  // Disconnecting waits until the answer is out, because the `disconnect` handler ends the process
  // at once.
  process.send!(answer, () => process.disconnect!());
});
