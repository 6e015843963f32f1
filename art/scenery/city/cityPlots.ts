/*
 * Composes what fills a plot without a shop and wraps it into drawings of one common size. A plot
 * shows either a garden, a little fair or a building site, and the two exported functions choose
 * between them. Since both use `PLOT_BOX`, their pictures can replace each other in the same
 * place.
 */
import { ball, dice, drawing, glow, line, mix, oval, put, round, shape, times } from '../../lib/paint.ts';
import { stall, tree } from '../tale/things.ts';
import { buildingSite } from './buildingSites.ts';
import { cherry, seat, streetLamp } from './townThings.ts';

// What stands on the plots of the city that have no shop.

const flowerRing = (rx: number, colors: string[], seed = 1) => {
  const next = dice(seed);
  // Spaces 34 bushes around an ellipse half as high as wide, which reads as a circle lying on the
  // ground. The flower moves by up to 4 to either side so the ring looks less regular.
  return times(34, i => {
    const angle = (i / 34) * Math.PI * 2;
    const [x, y] = [Math.cos(angle) * rx, Math.sin(angle) * rx * 0.5];
    return (
      oval(x, y, 13, 9, ball('#c8eca0', '#84cc7c', '#5aa878')) +
      oval(x + next() * 8 - 4, y - 5, 5, 4.4, colors[i % colors.length]!)
    );
  });
};

/** What the free plot wears: flowers on most days, a small fair in the colours of the feast while an activity runs. */
export const PLOT_BOX = [-180, -190, 360, 290] as const;
function feastPlot(accent?: string, petal = '#fff0f4') {
  // An empty string counts as no accent too, and gives the garden.
  if (!accent)
    return [
      flowerRing(104, ['#ff9db0', '#ffffff', '#ffe27a']),
      put(0, 4, 1.16, cherry()),
      put(-62, 8, 0.76, seat()) + put(62, 8, 0.76, seat()),
      put(-22, 30, 0.9, streetLamp()),
    ].join('');
  const flags = (from: [number, number], to: [number, number]) =>
    line(`M${from}Q${(from[0] + to[0]) / 2} ${(from[1] + to[1]) / 2 + 18} ${to}`, '#b8744c', 2.4) +
    times(9, i => {
      const k = (i + 0.5) / 9;
      // Matches the string drawn above. Its control point hangs 18 below the middle, which makes
      // the sag 36k(1 - k): 9 at the centre and 0 at the ends. Change both together, or the flags
      // leave the string.
      const [x, y] = [from[0] + (to[0] - from[0]) * k, from[1] + (to[1] - from[1]) * k + 36 * k * (1 - k)];
      return shape(`M${round(x - 7)} ${round(y)}h12l-6 12Z`, [accent, '#fff6dc', '#ffc53a'][i % 3]!);
    });
  return [
    flowerRing(108, [accent, petal, '#ffe27a'], 4),
    oval(0, -4, 100, 46, glow('#fff0b8')),
    put(-78, 8, 0.5, tree(mix(accent, '#ffffff', 0.2), petal)) +
      put(80, 8, 0.5, tree(mix(accent, '#ffffff', 0.2), petal)),
    put(0, 30, 0.44, stall(accent, [petal, accent, '#ffe27a'])),

    flags([-64, -22], [64, -22]),
  ].join('');
}
/**
 * Passes the accent alone, so the petals keep their default colour.
 */
export const feastPlotSvg = (accent?: string) => drawing(feastPlot(accent), PLOT_BOX);

/**
 * Without a `kind` the default of `buildingSite` applies, which is site 0.
 */
export const freePlotSvg = (kind?: number) => drawing(buildingSite(kind), PLOT_BOX);
