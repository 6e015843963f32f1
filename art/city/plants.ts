/*
 * Returns plants and street furniture as SVG fragments without an outer `svg` element, for a
 * caller to join into a drawing. Since y grows downwards, what stands has negative y. Shapes are
 * painted in the order of the string, so the faint shadow under `tree`, `bush` and `lamp` has to
 * come first. `pot` moves itself to the point it is given; the others stay at the origin and need
 * a transform around them.
 */
import { tint } from './tint.ts';

// Each stands on the point 0, 0.

export const tree = (color = '#5DBB5A') =>
  `<ellipse cx="4" cy="2" rx="26" ry="9" fill="#3E7A35" opacity=".3"/>
  <rect x="-5" y="-22" width="10" height="24" rx="4" fill="#A8683E"/>
  <circle cx="0" cy="-48" r="27" fill="${tint(color, -0.14)}"/>
  <circle cx="-13" cy="-36" r="17" fill="${tint(color, -0.08)}"/>
  <circle cx="13" cy="-36" r="17" fill="${tint(color, -0.18)}"/>
  <circle cx="-5" cy="-54" r="20" fill="${color}"/>
  <circle cx="-10" cy="-61" r="9" fill="${tint(color, 0.25)}"/>`;

/**
 * `blossoms` goes into `fill` unchanged, while the colour of `tree` has to be `#rrggbb` because
 * `tint` parses it.
 */
export const bush = (blossoms: string) =>
  `<ellipse cx="0" cy="2" rx="24" ry="7" fill="#3E7A35" opacity=".28"/>
  <circle cx="-12" cy="-8" r="11" fill="#56B458"/><circle cx="12" cy="-8" r="11" fill="#49A350"/>
  <circle cx="0" cy="-14" r="13" fill="#6CC765"/>
  <circle cx="-8" cy="-11" r="3" fill="${blossoms}"/><circle cx="4" cy="-17" r="3" fill="${blossoms}"/>
  <circle cx="13" cy="-8" r="3" fill="${blossoms}"/>`;

/**
 * The pole ends at -50, inside the globe that reaches from -65 to -47, so no gap shows between
 * them.
 */
export const lamp = () =>
  `<ellipse cx="0" cy="0" rx="9" ry="4" fill="#3E5A35" opacity=".3"/>
  <path d="M0 0v-50" stroke="#7A5A4A" stroke-width="4.5" stroke-linecap="round"/>
  <circle cx="0" cy="-56" r="9" fill="#FFE9A0"/><circle cx="-2" cy="-59" r="4" fill="#fff"/>
  <path d="M-8-62h16l-4-6h-8Z" fill="#7A5A4A"/>`;

/** A flower pot at a shop's door. */
export const pot = ([x, y]: [number, number]) =>
  `<g transform="translate(${x} ${y})"><ellipse cx="0" cy="1" rx="9" ry="4" fill="#B9683A"/>
  <rect x="-8" y="-9" width="16" height="10" rx="3" fill="#D98C52"/>
  <circle cx="-5" cy="-14" r="7" fill="#58B85C"/><circle cx="5" cy="-14" r="7" fill="#4CA953"/>
  <circle cx="0" cy="-19" r="7" fill="#74CF6A"/>
  <circle cx="-3" cy="-17" r="2.5" fill="#FF8FA3"/><circle cx="5" cy="-14" r="2.5" fill="#FFE066"/></g>`;
