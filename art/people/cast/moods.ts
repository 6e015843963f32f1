/*
 * Turns a person into the same person with another expression. `inMood` hands the face to the
 * chosen entry of `MOODS` and lays the few fields it returns over that face.
 */
import type { CastFace } from './face.ts';
import type { Person } from './figure.ts';

/**
 * Mouths that `calm` leaves alone; another one, such as 'laugh', becomes 'soft'.
 */
const QUIET: CastFace['mouth'][] = ['smile', 'soft', 'calm', 'smirk', 'stern'];

/** How a face changes with what is said. */
const MOODS = {
  /** As ever, with the mouth shut. */
  calm: ({ mouth, eyes }) => ({ mouth: QUIET.includes(mouth) ? mouth : 'soft', eyes: eyes === 'wink' ? 'open' : eyes }),
  smile: () => ({ mouth: 'smile', eyes: 'open' }),
  laugh: () => ({ mouth: 'laugh', eyes: 'shut' }),
  // Adds to the person's own frown: -3 becomes 4, where `stern` sets 15 for everybody.
  proud: ({ frown = 0 }) => ({ mouth: 'smirk', eyes: 'open', frown: frown + 7 }),
  stern: () => ({ mouth: 'stern', eyes: 'open', frown: 15 }),
  hurt: () => ({ mouth: 'sad', eyes: 'open', frown: -18 }),
  amazed: ({ size: [wide, high] = [1, 1] }) => ({
    mouth: 'round',
    eyes: 'open',
    frown: -8,
    size: [wide * 1.06, high * 1.16],
  }),
  wink: () => ({ mouth: 'smile', eyes: 'wink' }),
  shut: () => ({ mouth: 'soft', eyes: 'shut' }),
} satisfies Record<string, (face: CastFace) => Partial<CastFace>>;

export type Mood = keyof typeof MOODS;
export const MOOD_NAMES = Object.keys(MOODS) as Mood[];

/**
 * The mood comes last so that its fields win; the person passed in stays unchanged.
 */
export const inMood = (person: Person, mood: Mood): Person => ({
  ...person,
  face: { ...person.face, ...MOODS[mood](person.face) },
});
