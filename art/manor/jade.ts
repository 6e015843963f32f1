/*
 * Draws the jade disc as one SVG, its layers going from the cord at the back to the gold bead in
 * front.
 */
import { ball, drawing, line, lit, oval, shade, shape } from '../lib/paint.ts';

const GREEN = '#6fcf9c';
/**
 * The outer circle and the inner one run in opposite directions, which keeps the hole open under
 * the default fill rule.
 */
const RING = 'M-44 10A44 44 0 1 1 44 10A44 44 0 1 1 -44 10ZM-15 10A15 15 0 1 0 15 10A15 15 0 1 0 -15 10Z';

/** A disc of jade on a red cord. */
export const jadeSvg = () =>
  drawing(
    [
      line('M-8 -30Q-16 -50 0 -54Q16 -50 8 -30', '#e2503f', 6),
      shape(RING, shade(GREEN, 0.35)).replace('<path', '<path transform="translate(0 4)"'),
      shape(RING, ball(lit(GREEN, 0.75), GREEN, shade(GREEN, 0.16))),
      line('M-33 10A33 33 0 0 1 0 -23', '#ffffff', 6, 0.65),
      line('M29 22A31 31 0 0 1 8 40', shade(GREEN, 0.2), 4, 0.6),
      oval(0, -30, 7, 6, '#ffd05a'),
    ].join(''),
    [-60, -62, 120, 120],
  );
