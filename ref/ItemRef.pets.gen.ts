/*
 * Makes an item row of each pet, reading PetRef by position, so its column order matters here.
 */
import { itemTable } from './itemTable.ts';
import pets from './PetRef.json' with { type: 'json' };

const PET = 24;
/** The nest in which they hatch. */
const WAY = '159';

const rows = pets.rows.map(([refId, name, order, , , desc]) => ({
  refId,
  name,
  icon: `pet/${refId}`,
  type: PET,
  order,
  obtain: WAY,
  desc,
}));

export default itemTable(rows);
