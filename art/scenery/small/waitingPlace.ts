import { drawing, oval, put } from '../../lib/paint.ts';
import { barrel } from '../city/townThings.ts';
import { post } from '../tale/things.ts';
import { sleepingCat } from './sleepingCat.ts';

// Where somebody stands who has nothing to show yet: a street corner with a lamp, and a cat that has time as well.

export const WAITING_PLACE = [0, 0, 200, 176] as const;

export const waitingPlace = () =>
  drawing(
    oval(100, 162, 98, 12, '#e6bd8c', 0.5) +
      put(142, 160, 1.2, post(0.5)) +
      put(24, 162, 0.9, barrel()) +
      put(160, 154, 0.13, sleepingCat()),
    WAITING_PLACE,
  );
