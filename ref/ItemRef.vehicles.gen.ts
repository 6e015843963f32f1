/*
 * Makes item rows of vehicles and their gear, whose tables differ in column order, so each has its
 * own mapping.
 */
import { itemTable } from './itemTable.ts';
import gear from './VehicleEquipmentRef.json' with { type: 'json' };
import vehicles from './VehicleRef.json' with { type: 'json' };

enum Type {
  vehicle = 4,
  gear = 21,
}
/** Selling live, from which partners bring things back. */
const WAY = '27';

const rows = [
  ...vehicles.rows.map(([refId, name, , order, , desc]) => ({ refId, name, order, desc, type: Type.vehicle })),
  ...gear.rows.map(([refId, name, , order, desc]) => ({ refId, name, order, desc, type: Type.gear })),
];

/**
 * What both kinds share is added here; the picture is called by the bare id.
 */
export default itemTable(rows.map(row => ({ ...row, icon: `${row.refId}`, obtain: WAY })));
