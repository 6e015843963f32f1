import { EFFECTS, type EffectName, effectTake } from '@/sound/effects';
import { Player } from '@/sound/player';
import { render } from '@/sound/synth';

// Runs in the page: only browsers can mix sounds.

/** As long as the ear takes to judge how loud a sound is. */
const JUDGED_SECONDS = 0.2;
const RATE = 48_000;

/** No sound strays from its pitch, or it would be a little louder or softer each time. */
Math.random = () => 0.5;

const decibels = (amplitude: number) => 20 * Math.log10(amplitude);
const loudest = (samples: Float32Array) => samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);

/** What each effect is like: loudness and peak in decibels, and how far from silence it begins and ends. */
export async function measureEffects() {
  const found = [];
  for (const name of Object.keys(EFFECTS) as EffectName[]) {
    const buffer = await render(effectTake(EFFECTS[name]));
    const samples = buffer.getChannelData(0);
    const edge = Math.max(Math.abs(samples[0]!), loudest(samples.slice(-16)));
    found.push({ name, loudness: await loudnessOf(buffer), peak: decibels(loudest(samples)), edge });
  }
  return found;
}

/** The ear hears little of the deep and more of the bright. */
async function loudnessOf(buffer: AudioBuffer) {
  const studio = new OfflineAudioContext(1, buffer.length, buffer.sampleRate);
  const source = new AudioBufferSourceNode(studio, { buffer });
  const bright = new BiquadFilterNode(studio, { type: 'highshelf', frequency: 1500, gain: 4 });
  const deep = new BiquadFilterNode(studio, { type: 'highpass', frequency: 38, Q: -6 });
  source.connect(bright).connect(deep).connect(studio.destination);
  source.start();
  return decibels(strongest((await studio.startRendering()).getChannelData(0), JUDGED_SECONDS * buffer.sampleRate));
}

function strongest(samples: Float32Array, length: number) {
  let [power, most] = [0, 0];
  for (let i = 0; i < samples.length; i++) {
    power += samples[i]! ** 2 - (samples[i - length] ?? 0) ** 2;
    most = Math.max(most, power);
  }
  return Math.sqrt(most / length);
}

/** The game's own player, whose sounds are recorded instead of sent to the loudspeaker. */
async function playerIn(studio: OfflineAudioContext, names: EffectName[]) {
  Object.assign(globalThis, { AudioContext: new Proxy(AudioContext, { construct: () => studio }) });
  const player = new Player();
  await player.prepare(names);
  return player;
}

function at(studio: OfflineAudioContext, seconds: number, act: () => void) {
  studio.suspend(seconds).then(async () => {
    act();
    await new Promise(resolve => setTimeout(resolve));
    studio.resume();
  });
}

/** Which of these seconds an effect is heard at, when something asks for it at each of them. */
export async function heardAt(name: EffectName, asked: number[], isTouched = false) {
  const studio = new OfflineAudioContext(1, 4 * RATE, RATE);
  const player = await playerIn(studio, [name]);
  const heard: number[] = [];
  const { createBufferSource } = studio;
  studio.createBufferSource = () => {
    heard.push(asked.findLast(second => second <= studio.currentTime + 0.01)!);
    return createBufferSource.call(studio);
  };
  for (const second of asked) {
    at(studio, second, () => {
      if (isTouched) dispatchEvent(new Event('pointerdown'));
      for (let i = 0; i < 3; i++) player.playEffect(name);
    });
  }
  await studio.startRendering();
  return heard;
}

/** How loud the music is left at these seconds, when an effect begins after the first one. */
export async function musicBeside(name: EffectName, seconds: number[]) {
  const studio = new OfflineAudioContext(1, (seconds.at(-1)! + 1) * RATE, RATE);
  const player = await playerIn(studio, [name]);
  const music = new ConstantSourceNode(studio);
  Reflect.get(player, 'effectBus').disconnect();
  music.connect(Reflect.get(player, 'musicBus'));
  music.start();
  at(studio, seconds[0]! + 0.1, () => player.playEffect(name));
  const samples = (await studio.startRendering()).getChannelData(0);
  return seconds.map(second => samples[second * RATE]! / samples[0]!);
}

/** The peak of what is heard when all of these begin together. */
export async function peakOf(names: EffectName[]) {
  const studio = new OfflineAudioContext(1, 3 * RATE, RATE);
  const player = await playerIn(studio, names);
  at(studio, 0, () => {
    for (const name of names) player.playEffect(name);
  });
  return decibels(loudest((await studio.startRendering()).getChannelData(0)));
}
