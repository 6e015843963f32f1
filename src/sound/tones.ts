/*
 * Computes the samples of a single note or noise from a voice, a pitch and a length. A voice is a
 * function that either adds up damped vibrations through ring, or filters random numbers through
 * noise, or mixes both; some then lay a loudness curve over it with shape. toneOf turns the pitch
 * into a frequency, picks the voice and softens both ends of what it returns. Times are in seconds
 * throughout, and the sample rate travels along in the tone.
 */
import { dice } from './dice.ts';

interface Tone {
  frequency: number;
  length: number;
  rate: number;
}

/** One vibration of a body: its frequency as a multiple of the tone's, and the seconds it takes to fall to a third. */
interface Mode {
  ratio: number;
  gain: number;
  decay: number;
  /**
   * The angle at which the vibration starts; at 0 its first sample is 0.
   */
  phase?: number;
}

/**
 * A factor on the frequency at a given time; 1 leaves the tone as it is.
 */
type Bend = (seconds: number) => number;

/**
 * The bend is asked once for so many samples, which saves a sine and a cosine for each sample. At
 * 48000 samples a second a step lasts 1.3 milliseconds.
 */
const BLOCK = 64;
const NOTE_RISE_SECONDS = 0.0015;
const NOTE_FADE_SECONDS = 0.03;

const VOICES = {
  guzheng,
  pipa,
  flute,
  bass,
  marimba,
  bell,
  drum,
  gong,
  block,
  coin,
  croak,
  shaker: tone => noise(tone, 0, 0.012),
  // The window travels from 0.6 octaves below the pitch to 0.6 above, and the noise swells for
  // half its length. The fall takes the same way down.
  rise: tone => noise(tone, 1.2, 0.5 * tone.length),
  fall: tone => noise(tone, -1.2, 0.15 * tone.length),
} satisfies Record<string, (tone: Tone) => Float32Array<ArrayBuffer>>;

export type Voice = keyof typeof VOICES;

export interface Tune {
  voice: Voice;
  /** MIDI number; 60 is middle C. For noises the middle of their band. */
  pitch: number;
  /** How long it sounds, in seconds. */
  length: number;
}

/** What an instrument sounds like, computed sample by sample. */
export function toneOf({ voice, pitch, length }: Tune, rate: number) {
  // Pitch 69 gives 440 Hz and each 12 steps double it, so 60 gives about 261.6 Hz.
  const samples = VOICES[voice]({ frequency: 440 * 2 ** ((pitch - 69) / 12), length, rate });
  softenEnds(samples, rate);
  return samples;
}

function softenEnds(samples: Float32Array, rate: number) {
  const rise = Math.round(rate * NOTE_RISE_SECONDS);
  // Limited to the sound's own length, so that the fade does not reach back before its first
  // sample.
  const fade = Math.min(samples.length, Math.round(rate * NOTE_FADE_SECONDS));
  for (let i = 0; i < rise; i++) samples[i]! *= i / rise;
  // The last sample is multiplied by 0, so the sound ends without a click.
  for (let i = 1; i <= fade; i++) samples[samples.length - i]! *= (i - 1) / fade;
}

function ring(tone: Tone, seconds: number, modes: Mode[], bend?: Bend) {
  const samples = new Float32Array(Math.ceil(seconds * tone.rate));
  for (const mode of modes) addMode(samples, tone, mode, bend);
  return samples;
}

/** A damped vibration as a turning, shrinking pointer. */
function addMode(samples: Float32Array, { frequency, rate }: Tone, mode: Mode, bend?: Bend) {
  const { ratio, gain, decay, phase = 0 } = mode;
  // Above half the sample rate a vibration would fold back as a wrong, lower tone, so those near
  // it are left out: at 48000 the limit is 21600 Hz.
  if (frequency * ratio > rate * 0.45) return;
  // The shrinking for one sample. After decay * rate samples it has multiplied up to 1/e, about
  // 0.37.
  const damping = Math.exp(-1 / (decay * rate));
  let x = gain * Math.cos(phase);
  let y = gain * Math.sin(phase);
  // The sum of squares is the squared loudness, so the work stops once that is below about 0.0003.
  for (let from = 0; from < samples.length && x * x + y * y > 1e-7; from += BLOCK) {
    const angle = (2 * Math.PI * frequency * ratio * (bend?.(from / rate) ?? 1)) / rate;
    const cos = damping * Math.cos(angle);
    const sin = damping * Math.sin(angle);
    const to = Math.min(from + BLOCK, samples.length);
    for (let i = from; i < to; i++) {
      samples[i]! += y;
      // Kept aside because the next line still needs the old x.
      const turned = cos * x - sin * y;
      y = sin * x + cos * y;
      x = turned;
    }
  }
}

/** A string's harmonics: none where the finger plucks, and the high ones die first. Scattered phases keep peaks low. */
function stringModes(count: number, pluckedAt: number, dullness: number, decay: number): Mode[] {
  return Array.from({ length: count }, (_, i) => ({
    ratio: (i + 1) * Math.sqrt(1 + 0.00006 * (i + 1) ** 2),
    gain: Math.sin(Math.PI * (i + 1) * pluckedAt) / (i + 1) ** dullness,
    decay: decay / (1 + 0.32 * i),
    phase: 2.4 * i * i,
  }));
}

/**
 * At 330 Hz the seconds stay as they are; an octave higher they shrink to 0.73 of that, an octave
 * lower they grow to 1.37.
 */
const lowRingsLonger = (seconds: number, frequency: number) => seconds * (330 / frequency) ** 0.45;

/** Falls quickly, so that runs stay clear, and then sings on quietly. */
function guzheng(tone: Tone) {
  const decay = lowRingsLonger(0.34, tone.frequency);
  const modes = stringModes(16, 0.14, 0.8, decay);
  // A quieter copy of the four lowest modes that lasts longer. At 440 Hz it lies 0.35 Hz higher,
  // so the two drift slowly against each other.
  const song = modes.slice(0, 4).map(({ ratio, gain, ...mode }) => {
    return { ...mode, ratio: ratio * 1.0008, gain: gain * 0.3, decay: decay * 2.2 };
  });
  const vibrato = tone.length > 0.7 ? 0.004 : 0;
  return ring(tone, Math.min(2, decay * 7), [...modes, ...song], time => {
    // The vibrato sets in after 0.25 seconds and is full at 0.5; notes up to 0.7 seconds long have
    // none.
    const pressed = Math.min(1, Math.max(0, time - 0.25) * 4);
    return 1 + 0.004 * Math.exp(-time * 40) + vibrato * pressed * Math.sin(time * 33);
  });
}

function pipa(tone: Tone) {
  const decay = lowRingsLonger(0.26, tone.frequency);
  const modes = stringModes(18, 0.09, 0.75, decay);
  return ring(tone, Math.min(1.2, decay * 5), modes, time => 1 + 0.007 * Math.exp(-time * 60));
}

function bass(tone: Tone) {
  const seconds = Math.min(1.6, tone.length + 0.12);
  const samples = ring(tone, seconds, stringModes(7, 0.3, 1.1, 0.55));
  // The lowest of three limits wins: full loudness, a rise over 4 milliseconds and a fall over the
  // last 0.1 seconds.
  return shape(samples, tone.rate, time => Math.min(1, time / 0.004, Math.max(0, seconds - time) / 0.1));
}

function flute(tone: Tone) {
  const seconds = tone.length + 0.14;
  // With a decay of 1000 seconds the modes hardly fade by themselves; the curve at the end shapes
  // the loudness.
  const modes = [1, 0.42, 0.2, 0.07, 0.035].map((gain, i) => ({ ratio: i + 1, gain, decay: 1e3 }));
  const tremble = (time: number) => Math.min(1, Math.max(0, time - 0.3) * 2.5) * Math.sin(time * 32);
  const samples = ring(tone, seconds, modes, time => 1 - 0.018 * Math.exp(-time * 32) + 0.003 * tremble(time));
  // The breath lies an octave above the tone and needs the same length, because the loop below
  // reads it sample by sample.
  const breath = noise({ ...tone, frequency: tone.frequency * 2, length: seconds }, 0, 0.03, 9);
  for (let i = 0; i < samples.length; i++) samples[i]! += breath[i]! * 0.25;
  return shape(samples, tone.rate, time => {
    const swell = 0.8 + 0.2 * Math.sin(Math.PI * Math.min(1, time / seconds)) + 0.07 * tremble(time);
    return swell * Math.min(1, time / 0.055) * Math.min(1, Math.max(0, seconds - time) / 0.13) ** 1.5;
  });
}

function marimba(tone: Tone) {
  const decay = lowRingsLonger(0.26, tone.frequency);
  return ring(tone, decay * 5, [
    { ratio: 1, gain: 0.9, decay },
    { ratio: 3.93, gain: 0.22, decay: decay * 0.3 },
    { ratio: 9.4, gain: 0.08, decay: 0.012 },
  ]);
}

function bell(tone: Tone) {
  return ring(tone, 1.4, [
    { ratio: 1, gain: 0.8, decay: 0.38 },
    { ratio: 2.76, gain: 0.2, decay: 0.12 },
    { ratio: 5.4, gain: 0.09, decay: 0.04 },
  ]);
}

function drum(tone: Tone) {
  const skin: Mode[] = [
    { ratio: 1, gain: 0.9, decay: 0.09 },
    { ratio: 1.59, gain: 0.4, decay: 0.05 },
    { ratio: 2.3, gain: 0.25, decay: 0.03 },
    { ratio: 3.6, gain: 0.15, decay: 0.012 },
  ];
  // The skin starts at 1.5 times its frequency and drops to its own pitch within about a tenth of
  // a second.
  const samples = ring(tone, 0.5, skin, time => 1 + 0.5 * Math.exp(-time * 45));
  const slap = noise({ ...tone, frequency: 1400, length: 0.06 }, -1, 0.002);
  for (let i = 0; i < slap.length; i++) samples[i]! += slap[i]! * 0.5;
  return samples;
}

/** The small gong of the stage, whose tone rises after the stroke. */
function gong(tone: Tone) {
  const ratios = [1, 1.48, 2.07, 2.62, 3.31, 4.17, 5.2];
  const modes = ratios.map((ratio, i) => ({ ratio, gain: 0.6 / (1 + 0.6 * i), decay: 0.42 / (1 + 0.35 * i) }));
  return ring(tone, 1.5, modes, time => 1 - 0.05 * Math.exp(-time * 9));
}

function block(tone: Tone) {
  return ring(tone, 0.15, [
    { ratio: 1, gain: 0.9, decay: 0.018 },
    { ratio: 1.51, gain: 0.5, decay: 0.012 },
    { ratio: 2.9, gain: 0.2, decay: 0.005 },
  ]);
}

function coin(tone: Tone) {
  return ring(tone, 0.6, [
    { ratio: 1, gain: 0.6, decay: 0.09 },
    { ratio: 1.007, gain: 0.4, decay: 0.12 },
    { ratio: 2.32, gain: 0.25, decay: 0.06 },
    { ratio: 3.9, gain: 0.12, decay: 0.025 },
  ]);
}

/** A throat that opens and shuts some forty times a second, and rises as if it asked something. */
function croak(tone: Tone) {
  const modes = [1, 0.7, 0.5, 0.2].map((gain, i) => ({ ratio: i + 1, gain, decay: 1e3, phase: 2.4 * i * i }));
  const samples = ring(tone, tone.length, modes, time => 0.9 + (0.2 * time) / tone.length);
  return shape(samples, tone.rate, time => {
    const pulse = (time * 42) % 1;
    // The power of 0.6 moves the peak forward, to about a third of the length.
    const swell = Math.sin(Math.PI * Math.min(1, time / tone.length) ** 0.6);
    return swell * Math.min(1, pulse / 0.08) * Math.exp(-pulse * 3.5);
  });
}

/** Noise through a narrow window that travels by octaves; it swells for `attack` seconds and then dies away. */
function noise({ frequency, length, rate }: Tone, octaves: number, attack: number, sharpness = 1.6) {
  const samples = new Float32Array(Math.ceil(length * rate));
  const random = dice(samples.length);
  let low = 0;
  let band = 0;
  for (let i = 0; i < samples.length; i++) {
    // At most 0.42 of the sample rate, because the tangent in the next line grows without bound
    // towards half of it.
    const centre = Math.min(rate * 0.42, frequency * 2 ** (octaves * (i / samples.length - 0.5)));
    const push = Math.tan((Math.PI * centre) / rate);
    // One step of a filter whose memory is low and band, carried from sample to sample. A greater
    // sharpness damps less and narrows the window; the middle output is the one kept.
    const high = (random() * 2 - 1 - low - (1 / sharpness + push) * band) / (1 + push / sharpness + push * push);
    const middle = band + push * high;
    band = middle + push * high;
    const bottom = low + push * middle;
    low = bottom + push * middle;
    samples[i] = middle;
  }
  return shape(samples, rate, time => Math.min(1, time / attack) * (1 - time / length) ** 2);
}

function shape(samples: Float32Array<ArrayBuffer>, rate: number, envelope: (seconds: number) => number) {
  for (let i = 0; i < samples.length; i++) samples[i]! *= envelope(i / rate);
  return samples;
}
