/*
 * Lists the factory house, its rooms in three states, the road, and the loose parts that lie on
 * top of them, such as gears, goods and carts. Rooms and goods are crossed with STATES and COLORS,
 * so one more entry there adds a picture for every room or kind of goods.
 */
import { drawing } from '../lib/paint.ts';
import { single, skin } from '../lib/picture.ts';
import { ambush, cartSvg, purchaseRoad } from '../scenery/collect/purchaseRoad.ts';
import {
  factory,
  GOODS,
  gearSvg,
  parcelSvg,
  puff,
  ROOMS,
  type WorkshopState,
  workshopRoom,
} from '../scenery/collect/workshops.ts';
import { sleepingCat } from '../scenery/small/sleepingCat.ts';

/**
 * The state is part of the file name, as in room-1-done.
 */
const STATES: WorkshopState[] = ['producing', 'done', 'free'];
const CARTS = [0, 1, 2, 3];
/**
 * Goods count kinds from 1 but colours from 0: the second kind in the last colour is goods-2-3.
 * New colours belong at the end, or existing numbers change their look.
 */
const COLORS = ['#f7839a', '#8f7fe0', '#5fb8d8', '#ffb84a'];

/** The factory with its three workshops in all states, what moves in them, and the road with its carts. */
export const pictures = () => [
  single('ui/superFactory/house.png', 1250, factory),
  ...ROOMS.flatMap((_, i) =>
    STATES.map(state => single(`ui/superFactory/room-${i + 1}-${state}.png`, 927, () => workshopRoom(i, state))),
  ),
  single('ui/superFactory/road.png', 1250, purchaseRoad),
  skin('superFactory/gear', [80, 80], () => gearSvg('#f0b04c', 10)),
  skin('superFactory/gear-small', [80, 80], () => gearSvg('#e8806c', 8)),
  skin('superFactory/puff', [60, 80], puff),
  skin('superFactory/cat', [88, 66], () => drawing(sleepingCat(), [-176, -132, 352, 262])),
  skin('superFactory/ambush', [340, 130], () => ambush()),
  ...GOODS.flatMap((kind, i) =>
    COLORS.map((color, k) => skin(`superFactory/goods-${i + 1}-${k}`, [64, 66], () => parcelSvg(color, kind))),
  ),
  ...CARTS.map(i => skin(`superFactory/cart-${i}`, [320, 220], () => cartSvg(i))),
];
