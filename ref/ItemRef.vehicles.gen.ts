import { itemTable } from './itemTable.ts';
import gear from './VehicleEquipmentRef.json' with { type: 'json' };
import vehicles from './VehicleRef.json' with { type: 'json' };

enum Type {
  vehicle = 4,
  gear = 21,
}
/** The garage, and selling live, from which partners bring things back. */
const WAYS = '13,27';

const rows = [
  ...vehicles.rows.map(([refId, name, , order, , desc]) => ({ refId, name, order, desc, type: Type.vehicle })),
  ...gear.rows.map(([refId, name, , order, desc]) => ({ refId, name, order, desc, type: Type.gear })),
];

export default itemTable(rows.map(row => ({ ...row, icon: `${row.refId}`, obtain: WAYS })));
