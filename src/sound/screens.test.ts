/*
 * Checks the sound tables against the source text of the rest of the program, then sends one
 * notification through the real facade. The first test catches screens and deeds that no code
 * mentions any more; the second follows a command code from the facade through SoundMediator to
 * Sound, whose methods are replaced so that no audio is needed.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { CmdCode } from '@gen/net';
import { expect, test, vi } from 'vitest';
import { AppFacade } from '@/qj/facade/AppFacade';
import { Sound } from './Sound';
import { SoundMediator } from './SoundMediator';
import { DEEDS, ENTRANCES, MUSIC } from './screens';

/**
 * Paths that begin with "sound" are left out, or the tables would prove themselves by their own
 * entries.
 */
const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => /^(?!sound).*\.ts$/.test(file));
const code = files.map(file => readFileSync(`src/${file}`, 'utf8')).join('\n');

test('every sound has something that plays it', () => {
  const screens = [...Object.keys(MUSIC), ...Object.keys(ENTRANCES)];
  expect(screens.filter(name => !code.includes(`'${name}'`))).toEqual([]);
  // Whoever hands on the code of a request tells that it is done; to ask for it is not enough.
  const isTold = (name: string) =>
    new RegExp(`(\\.(?!send\\(|sendOnce|bindCode|on\\()\\w+|\\])\\(\\s*CmdCode\\.${name}\\b`).test(code);
  const deeds = Object.keys(DEEDS).map(id => CmdCode[Number(id)]!);
  expect(deeds.filter(name => !isTold(name))).toEqual([]);
});

test('what the server has done sounds', () => {
  const play = vi.spyOn(Sound, 'play').mockImplementation(() => {});
  vi.spyOn(Sound, 'wakeByTouch').mockImplementation(() => {});
  AppFacade.it.registerMediator(new SoundMediator());
  AppFacade.it.sendNotification(CmdCode.TaskReward);
  expect(play.mock.calls).toEqual([['taskDone']]);
});
