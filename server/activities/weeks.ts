import { every, takeTurns } from './turns';

/**
 * What is played in which week, one after another: one such activity runs at a time. A new one has a line of its own, with
 * the day from which on it is played.
 */
const WEEKS = {
  '1970-01-01': [
    'spring',
    'treasure-boats',
    'climbing',
    'lantern',
    'harbour',
    'stars',
    'showroom',
    'flop-vase',
    'puzzle',
    'wish-snow',
    'contest',
    'moon',
    'magpie',
    'pagoda',
    'rose',
    'words-snow',
    'stars',
    'feast',
    'wish-moon',
    'treasure-beach',
    'starry',
    'wish-water',
    'snow',
    'flop-aprons',
    'newyear',
    'stars',
    'playroom',
    'wish-stage',
    'words-moon',
    'wheel',
  ],
};
const DAYS = 7;

const turnOf = takeTurns(WEEKS, every(DAYS));

/** When a plan has its week: six days to play, one to claim. */
export const weekOf = (key: string) => ({
  begins: turnOf(key),
  runs: DAYS - 1,
  claims: 1,
});
