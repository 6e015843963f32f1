import { itemTable } from './itemTable.ts';
import goods from './SilkRoadItemRef.json' with { type: 'json' };

const ITEM = 1;
/** The road on which they are traded. */
const WAY = '158';

const rows = goods.rows.map(([refId, name, icon, order, , , , , , , desc]) => ({
  refId,
  name,
  icon,
  type: ITEM,
  order,
  obtain: WAY,
  desc,
}));

export default itemTable(rows);
