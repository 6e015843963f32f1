/*
 * Starts real servers full of residents and checks how they grow, compete, furnish, run errands
 * and speak. The server's time stands still until a test moves `clock.now`, and work put off waits
 * for `world.runErrands()`. So a day passes in steps: move the clock, let a player change
 * something, move on a minute, run the errands.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { manorProsperity } from './features/manor';
import { startServer } from './main';
import { ResultCode, refuse } from './refuse';
import { characterOf, isResident, sayTo } from './residents';
import { readWords } from './words';

/**
 * The server reads its time from the returned `clock` object, so setting `clock.now` moves it at
 * once. Port 0 takes any free one. The server closes before its directory is removed.
 */
async function start(count: number) {
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  const clock = { now: Date.UTC(2026, 0, 5, 2) };
  const server = await startServer({ port: 0, dataDir, residents: count, clock: () => clock.now });
  onTestFinished(async () => {
    await server.close();
    rmSync(dataDir, { recursive: true });
  });
  return { clock, world: server.world };
}

test('while nobody looks the residents rest; then they have grown and overtaken each other', async () => {
  const { clock, world } = await start(160);
  const everybody = [...world.players.values()];
  const ranks = () =>
    everybody.toSorted((a, b) => b.makeMoneySpeed - a.makeMoneySpeed).map(one => characterOf(one)!.name);
  const levels = () => everybody.map(({ level }) => level).sort((a, b) => a - b);
  const [before, youngest] = [ranks(), levels()[0]!];
  expect(youngest).toBeLessThan(8);
  expect(levels().at(-1)).toBeLessThan(70);

  clock.now += 5 * TimerUtils.oneDayMilliseconds;
  // Five days on the clock alone change nobody: the work waits until a real player is there.
  expect(ranks()).toEqual(before);
  const player = world.register('somebody', 1);
  clock.now += 13 * 3600_000;
  world.change(player, () => {});
  // The town is called at four residents a second, so the last of 160 is due after 159 / 4, about
  // 40 seconds.
  clock.now += 60_000;
  world.runErrands();
  // One stays behind, for newcomers to beat.
  const [laziest, next] = levels();
  // Number 100 is the one among the 160 for whom number * 37 % 100 is 0, so his dice are draw(0,
  // 0) and add no work.
  expect(laziest).toBe(youngest);
  expect(next).toBeGreaterThan(youngest);
  expect(ranks()).not.toEqual(before);
  expect(isResident(player)).toBe(false);
});

test('a few residents are rivals for a keen player, about ten for an ordinary one', async () => {
  const { clock, world } = await start(160);
  const residents = [...world.players.values()];
  const player = world.register('somebody', 1);
  for (let day = 0; day < 10; day++) {
    clock.now += TimerUtils.oneDayMilliseconds;
    world.change(player, () => {});
    clock.now += 60_000;
    world.runErrands();
  }
  const powers = residents.map(({ historyMaxPower }) => historyMaxPower).sort((a, b) => b - a);
  // Several together: two neighbours are apart by luck.
  const around = (first: number, last: number) =>
    powers.slice(first - 1, last).reduce((sum, power) => sum + power) / (last - first + 1);
  expect(around(1, 3) / around(8, 12)).toBeGreaterThan(1.3);
  expect(around(6, 15) / around(31, 50)).toBeGreaterThan(1.3);
});

test('who has lived here for long has furnished more of his manor', async () => {
  const { world } = await start(160);
  const people = [...world.players.values()].sort((a, b) => b.level - a.level);
  const worth = people.map(manorProsperity);
  // People are sorted by level already, so worth may stay equal from one to the next, but not
  // rise.
  expect(worth).toEqual(worth.toSorted((a, b) => b - a));
  expect([worth[0]! > 1000, worth.at(-1)]).toEqual([true, 0]);
});

test('an errand is done in its time, and one that fails spoils nothing', async () => {
  const { clock, world } = await start(1);
  const [resident] = world.players.values();
  const done: string[] = [];
  const errand = (name: string, seconds: number) => resident!.later(seconds, () => done.push(name));
  // The failing errand falls due first, so `soon` shows that the others still run after it.
  world.change(resident, () => {
    errand('late', 9);
    resident!.later(1, () => refuse(ResultCode.badRequest));
    errand('soon', 2);
  });
  expect(() =>
    world.change(resident, () => {
      // `done` lies outside the world and is not rolled back: were this errand kept, its name
      // would show up.
      errand('never', 1);
      refuse(ResultCode.badRequest);
    }),
  ).toThrow();
  clock.now += 5000;
  world.runErrands();
  expect(done).toEqual(['soon']);
  clock.now += 5000;
  world.runErrands();
  expect(done).toEqual(['soon', 'late']);
});

test('whoever is thanked by several neighbours hears each of them say something else', async () => {
  const { world } = await start(40);
  const neighbours = [...world.players.values()];
  const player = world.register('somebody', 1);
  const thanks = readWords<'kind' | 'temper' | 'text'>('homes').filter(({ kind }) => kind === 'thanks');
  // `sayTo` picks among the lines of a resident's temper, so four of one temper draw from the same
  // lines.
  const shy = neighbours.filter(one => characterOf(one)!.temper === 'shy').slice(0, 4);
  const said: (string | undefined)[] = [];
  world.change(player, () => {
    for (const neighbour of shy) said.push(sayTo(player, neighbour, thanks));
  });
  expect(new Set(said).size).toBe(4);
  // A real player has no temper, so no line fits him.
  expect(sayTo(player, player, thanks)).toBeUndefined();
});
