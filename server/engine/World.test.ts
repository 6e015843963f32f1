/*
 * Runs whole Worlds on real files in a temporary folder and checks what outlasts refused changes,
 * cut lines, damaged files and killed servers. Time stands still unless a test calls moveClock, so
 * hours and days come out exactly. Several tests open a second World on the folder of a first that
 * was not closed: what the first had done is then read from its journal, as after a crash, whereas
 * close() works it into the files. A change is in the journal as soon as it returns, but tasks
 * given to whenSafe may wait for a flush, so tests about them poll.
 */
import { randomBytes } from 'node:crypto';
import {
  appendFileSync,
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  truncateSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import log from 'loglevel';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { onDay, onHour } from '../days';
import { features } from '../features';
import { recordOf } from '../grow';
import type { Player } from '../Player';
import { removeAll, shared } from '../records';
import { remembered } from './Remembered';
import type { Wire } from './Session';
import { World } from './World';

const COINS = 7;
const DIAMONDS = 1;
const guilds = shared('guilds', { name: '', members: [] as number[] });
/**
 * What every feature keeps of a player, merged into a fresh object because Object.assign alters
 * its first argument.
 */
const known: object = Object.assign({}, ...features.map(({ state }) => state));

let folder: string;
beforeAll(loadTablesFromDisk);
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'world-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * The clock is fixed at midnight UTC on 5 January 2026, so `now` differs from it only by what
 * moveClock has added. Another state stands for features that have grown, another folder for a
 * copy of the city.
 */
const open = (newState = known, at = folder) => new World(at, () => Date.UTC(2026, 0, 5), newState);
const register = (world: World, name: string) => world.register(name, net.CmdGenderEnum.FEMALE);
const file = (name: string) => join(folder, name);

test('a player of yesterday has what features came to keep since, at any depth', () => {
  // The argument adds fields to the template of a stall, which is how a feature grows between two
  // starts of the server.
  const shop = (more = {}) => ({ ...known, street: { name: '老街', stalls: recordOf({ level: 1, ...more }) } });
  const before = open(shop());
  const { playerId } = register(before, 'old');
  before.change(before.players.get(playerId), () => {
    Object.assign(before.players.get(playerId)!, { street: { name: '新街', stalls: { 3: { level: 5 } } } });
  });
  before.close();

  const after = open({ ...shop({ guests: { today: 0 } }), zoo: { animals: [] } });
  // Saved values win over the defaults 老街 and 1. What was missing is filled in, both inside stall
  // 3 and as a whole new feature.
  expect(after.players.get(playerId)).toMatchObject({
    street: { name: '新街', stalls: { 3: { level: 5, guests: { today: 0 } } } },
    zoo: { animals: [] },
  });
});

test('hours and days are worked out when a player is next touched, and not again for a clock that was set back', () => {
  const world = open();
  const player = register(world, 'a');
  const passed: number[] = [];
  onHour('test hours', (_, hours) => passed.push(hours));
  onDay('test days', (_, days) => passed.push(days));
  // Moving the clock touches no player here, as none has a session. The change does: touch()
  // catches him up before the task counts.
  const visit = (later: number) => {
    world.moveClock(later * TimerUtils.oneDayMilliseconds);
    world.change(player, () => player.catTouches.touched++);
    return player.catTouches.touched;
  };
  // Three days ahead the daily count begins again at 1. A day back it does so too, but the rules
  // are not called: they have seen 72 hours and 3 days once, and nothing for the way back.
  expect([visit(0), visit(0), visit(3), visit(-1), visit(0)]).toEqual([1, 2, 1, 1, 2]);
  expect(passed).toEqual([72, 3]);
  expect(() => world.moveClock(Number.MAX_SAFE_INTEGER)).toThrow(RangeError);
  // The refused move had already been added to the city's state when the error was thrown. The
  // change restores it, which leaves 5 January plus 3 days minus 1.
  expect(world.now).toBe(Date.UTC(2026, 0, 7));
});

test('a rule of the day that fails costs nothing else, and comes again with what it has missed', () => {
  const error = vi.spyOn(log.getLogger('server'), 'error').mockImplementation(() => {});
  const world = open();
  const [player, friend] = [register(world, 'a'), register(world, 'b')];
  let isBroken = true;
  const paid: number[] = [];
  onDay('test wages', (one, days) => {
    one.grant(COINS, days);
    player.other(friend.playerId)!.grant(COINS, 10 * days);
    // Thrown after both grants, so that there is something to undo for the player as well as for
    // his friend.
    if (isBroken) throw new Error('broken');
    paid.push(days);
  });
  onDay('test rent', one => one.grant(9, 1));
  const visit = (hours: number) => {
    world.moveClock(hours * 3600_000);
    world.change(player, () => player.grant(8, 1));
    return [COINS, 9, 8].map(id => player.count(id));
  };
  // Each visit first fails on the wages, is undone, and runs again without that rule: no coins,
  // but the rent once a day and the visit's own grant each time. The set of failed rules belongs
  // to one change, so the next visit tries the wages again.
  expect([visit(24), visit(0), visit(24)]).toEqual([
    [0, 1, 1],
    [0, 1, 2],
    [0, 2, 3],
  ]);
  expect([friend.count(COINS), error.mock.lastCall]).toEqual([0, ['The rule test wages failed', expect.any(Error)]]);
  isBroken = false;
  // Once mended, the rule is called with the 2 days it has missed and pays 2 coins. An hour later
  // nothing more is due.
  expect([visit(1), visit(1), paid]).toEqual([[2, 2, 4], [2, 2, 5], expect.arrayContaining([2])]);
  error.mockRestore();
});

test('what players share changes with them, or not at all', () => {
  const world = open();
  const [founder, guest] = [register(world, 'a'), register(world, 'b')];
  let id = 0;
  world.change(founder, () => {
    id = founder.newId();
    Object.assign(guilds.of(founder, id), { name: '星光会', members: [founder.playerId] });
  });
  // The fault comes after both the guild and the guest were altered, so a refusal has to take back
  // two records.
  const join = (fault?: Error) => () => {
    guilds.find(guest, id)!.members.push(guest.playerId);
    guest.guildId = id;
    if (fault) throw fault;
  };
  expect(() => world.change(guest, join(new Error('refused')))).toThrow('refused');
  expect([guilds.all(guest)[0]!.members, guest.guildId]).toEqual([[founder.playerId], 0]);
  world.change(guest, join());
  // Looking for a guild that isn't there must not create it: the reopened city below lists just
  // the one.
  world.change(guest, () => expect(guilds.find(guest, 99)).toBeUndefined());

  const later = open();
  const again = later.players.get(guest.playerId)!;
  expect(guilds.all(again)).toEqual([{ id, name: '星光会', members: [founder.playerId, guest.playerId] }]);
  later.change(again, () => guilds.remove(again, id));
  expect(guilds.all(open().players.get(guest.playerId)!)).toEqual([]);
});

test('a figure is worked out again when something that it came from is different, and only then', () => {
  const world = open();
  const [me, friend] = [register(world, 'a'), register(world, 'b')];
  // Coins, the friend's level and the size of guild 7 are the sources. The guild doesn't exist at
  // first, and its absence counts as something looked at: founding it later makes the figure
  // stale.
  const work = vi.fn(() => me.count(COINS) + friend.level + (guilds.see(me, 7)?.members.length ?? 0));
  const sum = remembered(work);
  const after = (task: () => void) => {
    try {
      world.change(me, task);
    } catch {}
    return [sum(me), work.mock.calls.length];
  };
  const join = () => void guilds.of(me, 7).members.push(me.playerId);
  // 5 coins + level 1 + no members = 6, worked out once. Diamonds are no source, so the next line
  // still counts one call.
  expect(after(() => me.grant(COINS, 5))).toEqual([6, 1]);
  expect(after(() => me.grant(DIAMONDS, 5))).toEqual([6, 1]);
  expect(after(() => void me.other(friend.playerId)!.level++)).toEqual([7, 2]);
  expect(after(join)).toEqual([8, 3]);
  expect(after(join)).toEqual([9, 4]);
  const failing = () => {
    join();
    me.pay(COINS, 3);
    expect(sum(me)).toBe(7);
    throw new Error('refused');
  };
  // Inside the change the figure is 2 coins + level 2 + 3 members = 7, the fifth call. After the
  // change is undone that result must not linger, so a sixth call gives 5 + 2 + 2 = 9 again.
  expect(after(failing)).toEqual([9, 6]);
});

test('whoever hears of somebody else does so in his turn, and before the answer to what he asked next', async () => {
  const world = open();
  const people = Array.from({ length: 60 }, (_, i) => register(world, `p${i}`));
  const heard = people.map(player => {
    const messages: number[] = [];
    const send = (bytes: Uint8Array) => messages.push(net.ServerCmdData.decode(bytes).messageId);
    world.change(player, () => player.startSession());
    player.session!.socket = { bufferedAmount: 0, send, line: { cork() {}, uncork() {} } } as unknown as Wire;
    return messages;
  });
  const [speaker, last] = [people[0]!, people.at(-1)!];
  world.change(speaker, () => speaker.pushToAll(CmdCode.HourRefreshBc, { hour: 3 }));
  const answer = () => last.send({ messageId: CmdCode.HeartBeat, clientIndex: 1 });
  world.change(last, answer);
  // Everybody hears the news once. The last in the row, who has asked something meanwhile, gets
  // his answer after it.
  const isTold = heard.map((_, i) => [CmdCode.HourRefreshBc, ...(i === people.length - 1 ? [CmdCode.HeartBeat] : [])]);
  await expect.poll(() => heard).toEqual(isTold);
  world.close();
});

test('what somebody says who was told comes after all that waited before', async () => {
  const world = open();
  // Any change that writes a line starts a flush. Without one running, whenSafe would do its task
  // at once and there would be no order to check.
  world.change(undefined, () => world.newId());
  // The disk is at work.
  await undefined;
  const told: string[] = [];
  // Both outer tasks wait for the same round. What the first adds while that round is being told
  // goes into the next one, hence behind "second".
  world.whenSafe(() => {
    told.push('first');
    world.whenSafe(() => told.push('his word'));
  });
  world.whenSafe(() => told.push('second'));
  await expect.poll(() => told).toEqual(['first', 'second', 'his word']);
  world.close();
});

test('what is said while a line is cut waits, weighs nothing on disk, and is dropped when it is too much or too old', () => {
  const world = open();
  const [speaker, me] = [register(world, 'speaker'), register(world, 'me')];
  // The speaker's coin makes sure that a line is written. The message is random bytes, which can't
  // be packed smaller, so 50,000 of them in the journal would break the limit of 10,000.
  const say = (length: number) => {
    const before = readFileSync(file('journal')).length;
    world.change(speaker, () => {
      speaker.grant(COINS, 1);
      me.send({ messageId: CmdCode.NoticeNewBc, data: randomBytes(length) });
    });
    expect(readFileSync(file('journal')).length - before).toBeLessThan(10_000);
  };
  const hear = () => me.session!.catchUp().map(bytes => net.ServerCmdData.decode(bytes).serverIndex);
  const login = () => world.change(me, () => me.startSession());

  login();
  for (const length of [50_000, 60_000]) say(length);
  expect(hear()).toEqual([1, 2]);

  login();
  for (let i = 0; i < 6; i++) say(50_000);
  // 300,000 bytes are too much: all of it is dropped, not just the oldest, and he no longer counts
  // as one who hears.
  expect([me.hears, hear()]).toEqual([false, []]);

  // With what his return itself brings it is too much.
  login();
  for (let i = 0; i < 5; i++) say(50_000);
  // 250,000 bytes still fit, so he may go on from the beginning. The next 50,000 go over the limit
  // only after he has come back.
  expect(me.session!.goesOnFrom(0)).toBe(true);
  say(50_000);
  expect([hear(), me.session!.last, me.hears]).toEqual([[], 1, true]);

  login();
  say(1000);
  // Each move of the clock ends in strike(), which tells a session without a socket the time:
  // first now, then ten minutes later.
  for (const minutes of [0, 10]) world.moveClock(minutes * 60_000);
  expect([me.hears, hear()]).toEqual([false, []]);
});

test('a reply outlives a server that is killed, but not the login to which it belongs', () => {
  const world = open();
  const people = [register(world, 'a'), register(world, 'b')] as const;
  const login = (one: Player) => {
    world.change(one, () => one.startSession());
    one.session!.socket = { bufferedAmount: 0, send() {}, line: { cork() {}, uncork() {} } } as unknown as Wire;
  };
  const ask = (one: Player, clientIndex: number) =>
    world.change(one, () => {
      one.grant(COINS, 1);
      one.send({ messageId: CmdCode.HeartBeat, clientIndex });
    });
  for (const one of people) {
    login(one);
    for (const clientIndex of [7, 8, 9]) ask(one, clientIndex);
    // A login that fails must leave the former session in place, together with its replies.
    const failing = () => {
      one.startSession();
      throw new Error('No space left');
    };
    expect(() => world.change(one, failing)).toThrow();
    expect(one.session!.repeat(9)).toBe(true);
  }
  login(people[1]);
  ask(people[1], 1);
  const { players } = open();
  const known = people.map(({ playerId }) =>
    [1, 7, 8, 9].filter(asked => players.get(playerId)!.session!.repeat(asked)),
  );
  // The second player has logged in again since, so his replies 7 to 9 are gone and only the one
  // to request 1 is left.
  expect(known).toEqual([[7, 8, 9], [1]]);
});

test('wherever the power goes while one player gives to another, nothing is lost or doubled', () => {
  const world = open();
  const [giver, taker] = [register(world, 'a'), register(world, 'b')];
  world.change(giver, () => giver.grant(COINS, 100));
  const before = readFileSync(file('journal')).length;
  world.change(giver, () => {
    giver.pay(COINS, 40);
    giver.other(taker.playerId)!.grant(COINS, 40);
  });
  const after = readFileSync(file('journal')).length;
  // Both players stand in one line of the journal. At `after - 1` just the line end is missing,
  // and the line still doesn't count: the gift holds only when it is complete.
  for (const length of [before, before + 1, Math.floor((before + after) / 2), after - 1, after]) {
    const copy = mkdtempSync(join(folder, 'cut-'));
    for (const name of ['players', 'world.json', 'journal']) {
      // Nothing has been worked into files yet unless the journal was caught up, so some of these
      // may not exist.
      if (readdirSync(folder).includes(name)) cpSync(file(name), join(copy, name), { recursive: true });
    }
    truncateSync(join(copy, 'journal'), length);
    const coins = [...open(known, copy).players.values()].map(player => player.count(COINS));
    expect(coins).toEqual(length === after ? [60, 40] : [100, 0]);
  }
});

test('a damaged file is set aside by name, and its player takes nobody else along', () => {
  const error = vi.spyOn(log.getLogger('server'), 'error').mockImplementation(() => {});
  const world = open();
  const [lost, kept] = [register(world, 'lost'), register(world, 'kept')];
  world.close();
  writeFileSync(file(`players/${lost.playerId}.json`), '{"player":{"playerId":');
  writeFileSync(file('world.json'), '');
  appendFileSync(file('journal'), 'nonsense\n');

  const after = open();
  expect([...after.players.keys()]).toEqual([kept.playerId]);
  // Without world.json the last id is unknown. It is taken as the highest one found plus a
  // million, since some ids leave no file: after 10002 the next is 1010003.
  expect(register(after, 'new').playerId).toBeGreaterThan(kept.playerId);
  expect(error).toHaveBeenCalledTimes(3);
  expect(readdirSync(file('players')).join()).toContain(`${lost.playerId}.json.damaged-`);

  // His friends and his guild know him by his number.
  after.recall();
  // The census has files of its own, so he is registered again under his old number and gender,
  // but starts at level 1.
  expect(after.findAccount('lost')).toMatchObject({ playerId: lost.playerId, gender: lost.gender, level: 1 });
});

test('a city that wrote down all of its people on one page knows them still', () => {
  const error = vi.spyOn(log.getLogger('server'), 'error').mockImplementation(() => {});
  const world = open();
  const [lost, kept] = [register(world, 'lost'), register(world, 'kept')];
  world.close();
  const people = Object.fromEntries([lost, kept].map(({ openId, playerId, gender }) => [openId, { playerId, gender }]));
  // The former layout: a single record named "census" instead of numbered pages, which the
  // constructor spreads over pages.
  writeFileSync(file('census.json'), JSON.stringify({ people }));
  rmSync(file('census'), { recursive: true });
  rmSync(file(`players/${lost.playerId}.json`));
  // Both cities are opened before either recalls anybody. The first writes the pages to the
  // journal, and the second works them into the files as it opens.
  for (const after of [open(), open()]) {
    after.recall();
    expect(['lost', 'kept'].map(name => after.findAccount(name)?.playerId)).toEqual([lost.playerId, kept.playerId]);
    after.close();
  }
  error.mockRestore();
});

test('on a full disk nothing happens by halves, and what had happened is there when it has room again', () => {
  const error = vi.spyOn(log.getLogger('server'), 'error').mockImplementation(() => {});
  const world = open();
  const me = register(world, 'me');
  world.change(me, () => me.grant(COINS, 5));
  const failing = () => {
    register(world, 'guest');
    throw new Error('No space left');
  };
  // The guest's registration is part of the outer change, so he has to vanish from the players
  // with it.
  expect(() => world.change(me, failing)).toThrow('No space left');
  expect([...world.players.keys()]).toEqual([me.playerId]);

  // A file where the folder of the players belongs makes the catching up fail on close. The
  // journal is emptied only as its last step, so the 5 coins are still in it for the next start.
  writeFileSync(file('players'), 'in the way');
  world.close();
  expect(error).toHaveBeenCalled();
  rmSync(file('players'));
  expect(open().players.get(me.playerId)!.count(COINS)).toBe(5);
});

test('whoever keeps something under the number of a guild, it goes with the guild', () => {
  const feasts = shared('feasts', { guests: 0 });
  const world = open();
  const me = register(world, 'me');
  const keep = (id: number) => () => {
    guilds.of(me, id).name = '星光会';
    feasts.of(me, id).guests = 3;
  };
  for (const id of [7, 8]) world.change(me, keep(id));
  world.change(me, () => removeAll(me, 7));
  world.close();
  // Guild and feast are separate kinds of record, tied by nothing but the id. Both numbered 7 are
  // gone, and those numbered 8 are untouched.
  expect(['guilds', 'feasts'].map(name => readdirSync(file(name)))).toEqual([['8.json'], ['8.json']]);
});
