/*
 * Looks up the drawer for a kind and wraps its markup in an SVG, using one pen for both steps.
 */
import { Pen } from '../../people/pen.ts';
import * as air from './air.ts';
import type { DrawVehicle, Livery } from './parts.ts';
import * as road from './road.ts';

/**
 * If road and air shared a name, air would win silently, as it is spread last.
 */
const KINDS = { ...road, ...air } satisfies Record<string, DrawVehicle>;
export type VehicleKind = keyof typeof KINDS;

export interface VehicleLook {
  kind: VehicleKind;
  colors: Livery;
}

/** A vehicle stands on 0, 0. */
export const VEHICLE_CANVAS = [-220, -345, 440, 370] as const;

export const drawVehicle = (pen: Pen, { kind, colors }: VehicleLook) => KINDS[kind](pen, colors);

export function vehicleSvg(look: VehicleLook, prefix = 'v') {
  const pen = new Pen(prefix);
  return pen.svg(drawVehicle(pen, look), VEHICLE_CANVAS);
}
