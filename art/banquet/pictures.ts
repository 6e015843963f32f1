/*
 * Draws the banquet hall and its floor with round corners, and table, dais and seat without.
 */
import { single } from '../lib/picture.ts';
import { rasterise, rounded } from '../lib/raster.ts';
import {
  BANQUET,
  banquetFloorSvg,
  banquetHallSvg,
  banquetTableSvg,
  DAIS,
  daisSvg,
  emptySeatSvg,
} from '../scenery/races/banquetHall.ts';

/**
 * In whole pixels: a hall 375 wide would give 487.5, hence 488. Floor and table share it, to match
 * the hall.
 */
const WIDTH = Math.round(BANQUET.width * 1.3);
const CORNER = 30;

/** The hall in which the winners dine. */
export const pictures = () => [
  { path: 'ui/banquet/hall.png', draw: () => rounded(rasterise(banquetHallSvg(), WIDTH), CORNER) },
  { path: 'ui/banquet/floor.png', draw: () => rounded(rasterise(banquetFloorSvg(), WIDTH), CORNER) },
  single('ui/banquet/table.png', WIDTH, () => banquetTableSvg()),
  single('ui/banquet/dais.png', DAIS.width, daisSvg),
  single('ui/banquet/seat.png', 200, () => emptySeatSvg()),
];
