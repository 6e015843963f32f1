export interface GarageEntry {
  icon: string;
  label: string;
  /** From when on it is open, such as 116级开启; empty once it is. */
  closed: () => string;
  /** For the vehicle on the turntable. */
  open: (vehicleUniqueId: number) => unknown;
}

/** What else there is to do in the garage: a line each, left and right of the vehicle, from above. */
export const GARAGE_ENTRIES: GarageEntry[] = [];
