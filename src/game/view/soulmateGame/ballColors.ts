/*
 * Gives a ball's colour its picture and its colour code, and lists the colours in a fixed order.
 * The Record type demands a code for each colour.
 */
import { net } from '@gen/net';
import { colorImageMap } from '@/data/constants';

const { blue, red, green, yellow, pink, white } = net.ColorType;
export const COLORS = [blue, red, green, yellow, pink, white];

/** For lines and boxes. */
export const COLOR_CODES: Record<net.ColorType, string> = {
  [blue]: '#4FA8EC',
  [red]: '#F0525A',
  [green]: '#5CC274',
  [yellow]: '#FFC43C',
  [pink]: '#FF92B8',
  [white]: '#F3F0F8',
};

export const ballOf = (color: net.ColorType) => `ui/soulmateGame/${colorImageMap[color]}`;
