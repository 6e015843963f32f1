import items from './ItemRef.json' with { type: 'json' };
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

const numbers = ['group', 'redDot', 'useType'];

export default {
  columns: items.columns,
  rows: rows.map((row: Record<string, string | number | undefined>) =>
    items.columns.map(column => row[column] ?? (numbers.includes(column) ? 0 : '')),
  ),
};
