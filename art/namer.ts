import { scan } from './lib/scan.ts';
import { tablesUsed } from './lib/table.ts';
import { keysOf, type Names } from './names.ts';
import { allPictures } from './pictures.ts';

// A process that names its share of the large pictures.
process.once('message', async (paths: string[]) => {
  const { singles } = await allPictures(scan());
  const names: Names = { keys: keysOf(singles, paths), tables: tablesUsed() };
  process.send!(names, () => process.disconnect!());
});
