/*
 * Produces a large picture and an item icon for every vehicle in each of its colourings, an icon
 * for each piece of horse gear, and the garage. The vehicle and gear lists are built when the
 * module loads, but their drawing waits inside functions.
 */
import { single } from '../lib/picture.ts';
import { fitted, rasterise } from '../lib/raster.ts';
import { garage } from '../scenery/vehicles/garage.ts';
import { type GearOrder, type GearPart, gearSvg, HORSE_GEAR } from '../scenery/vehicles/horseGear.ts';
import type { Livery } from '../scenery/vehicles/parts.ts';
import { vehicleSvg } from '../scenery/vehicles/vehicle.ts';
import { VEHICLES } from '../scenery/vehicles/vehicles.ts';

const LARGE = 620;
const SMALL = 240;
const ICON = 128;
/** The first piece of gear; its part gives the tens, its quality the rest. */
const GEAR = 410000;

/** What the painter offers, after the colours in which it was built. */
const PAINTS: Livery[] = [
  { base: '#ff9fb8', second: '#fff4ee', accent: '#b06ac4' },
  { base: '#7fd0b4', second: '#fffbe8', accent: '#f7924c' },
  { base: '#5c62b4', second: '#ffeec8', accent: '#ffc04a' },
];

const vehicles = Object.entries(VEHICLES).flatMap(([id, look]) =>
  [look.colors, ...PAINTS].flatMap((colors, paint) => {
    // Paint 0 is the vehicle's own look and keeps the bare id; the colours in PAINTS follow as
    // id-1 to id-3.
    const name = paint ? `${id}-${paint}` : id;
    const drawing = () => vehicleSvg({ ...look, colors });
    return [
      single(`ui/vehicle/vehicle/${name}.png`, LARGE, drawing),
      { path: `ui/item/${name}.png`, draw: () => fitted(rasterise(drawing(), SMALL), ICON) },
    ];
  }),
);

/**
 * Key order in HORSE_GEAR fixes the numbers: the third part in its second quality is 410000 + 30 +
 * 2 = 410032. An eleventh quality would run into the next part's numbers.
 */
const gear = (Object.keys(HORSE_GEAR) as GearPart[]).flatMap((part, i) =>
  HORSE_GEAR[part].map((_, order) => ({
    path: `ui/item/${GEAR + 10 * (i + 1) + order + 1}.png`,
    draw: () => fitted(rasterise(gearSvg(part, (order + 1) as GearOrder), SMALL), ICON),
  })),
);

export const pictures = () => [single('ui/vehicle/garage.png', 1250, () => garage()), ...vehicles, ...gear];
