import { svg } from '../lib/svg.ts';

/** From wood to starlight, for every four levels of 咖位. */
export const METALS = [
  ['#ffe9cc', '#e9b98a', '#a8683c'],
  ['#e6f4ff', '#9fcdf2', '#4a86c0'],
  ['#f6e4ff', '#cfa0ee', '#8a4fc0'],
  ['#fff2c0', '#ffc85a', '#c97a1e'],
  ['#ffe0e6', '#ff9db4', '#d8465e'],
] as const;

/** A ribbon with a round place for the emblem at its left end. */
export function titlePlate(grade: number, width: number, height: number) {
  const [light, color, edge] = METALS[grade]!;
  const half = height / 2;
  const body = `M${half} 5H${width - 26}L${width - 6} ${half}L${width - 26} ${height - 5}H${half}Z`;
  return svg(
    [0, 0, width, height],
    `<defs><linearGradient id="a" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${color}"/></linearGradient></defs>
    <path d="${body}" fill="url(#a)" stroke="${edge}" stroke-width="4" stroke-linejoin="round"/>
    <path d="M${height} 12H${width - 32}" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".6"/>
    <circle cx="${half}" cy="${half}" r="${half - 3}" fill="${light}" stroke="${edge}" stroke-width="4"/>`,
  );
}
