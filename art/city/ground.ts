import { tint } from './tint.ts';

const pool = (x: number, y: number, rx: number, ry: number, color: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"/>`;

/** The fountain of the square; its basin stands around 0, 0. */
export const fountain = () =>
  `${pool(0, 0, 62, 31, '#E9DCC0')}${pool(0, -3, 50, 25, '#7FD0F0')}${pool(-8, -7, 26, 10, '#B9ECFF')}
  <path d="M-7-34h14v25a7 7 0 0 1-14 0Z" fill="#F3E6CC"/>
  ${pool(0, -36, 22, 9, tint('#E9DCC0', -0.04))}${pool(0, -39, 17, 6, '#8FDCF7')}
  <path d="M0-57v17M0-40c-2-16-16-18-18-4M0-40c2-16 16-18 18-4" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>`;

/** What lies under whoever stands on the ground. */
export const shadow = () => '<ellipse cx="0" cy="0" rx="16" ry="6" fill="#5A3220" opacity=".22"/>';
