import seeds from './FarmSeedRef.json' with { type: 'json' };
import { itemTable } from './itemTable.ts';

const [GOODS, MATERIAL] = [1, 5];
/** The farm, where harvests hold seeds; the shop has carrots only. */
const [FARM, SHOP] = ['81', '83'];
const SOLD = 200050;

const rows = seeds.rows.map(([refId, name, , order, minutes, , , desc]) => ({
  refId,
  name: `${name}种子`,
  icon: `farm/${refId}`,
  type: GOODS,
  group: MATERIAL,
  order,
  sale: '1_100001_100',
  obtain: refId === SOLD ? `${SHOP},${FARM}` : FARM,
  desc: `${desc}${Number(minutes) / 60}小时成熟。`,
}));

export default itemTable(rows);
