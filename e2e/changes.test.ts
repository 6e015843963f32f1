/*
 * Opens the sample screens in a browser, changes the world of their server underneath them and
 * reads what the screens then say. The tests cover the change of day, the end of activities, a
 * rival who was faster, and leaving a guild. They share one browser and one folder of built
 * samples, while visitSamples hands each visit its page, server and open function. Reading comes
 * after truth.quiet(), so that the screens have settled. Faults are gathered in a list and
 * compared at the end, which shows them together.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { CmdCode, net } from '@gen/net';
import { activitiesOf } from '@server/activities';
import { depart } from '@server/guild/membership';
import { findGuild } from '@server/guilds';
import type { Player } from '@server/Player';
import { allPackets, findPacket } from '@server/redpacket/packets';
import { holdOf, setHold } from '@server/stall/stands';
import { setOut, workshopOf } from '@server/superFactory/workshops';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { pitchOf, stallIdOf } from '@/game/view/stall/stallRules';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type * as inPage from '@/workbench/truth';
import { buildSamples, sampled, visitSamples } from '../tools/lib/samples.ts';
import { launch } from './game';

/**
 * Declared for its types alone: the object lives in the page, so it can be used just inside
 * functions given to page.evaluate.
 */
declare const truth: typeof inPage;

const HOUR = 3600_000;
const PATIENCE_MS = 30_000;
const VIEWPORT = { width: 375, height: 667 };
/**
 * A fresh folder per run, removed in afterAll once the browser is closed.
 */
const folder = mkdtempSync(join(tmpdir(), 'samples-'));
let browser: Browser;

beforeAll(async () => {
  [browser] = await Promise.all([launch(), buildSamples(join(folder, 'pages'))]);
});
afterAll(async () => {
  await browser.close();
  rmSync(folder, { recursive: true });
});

/** Counts of today, by the words around them. */
function countsIn(texts: readonly string[] = []) {
  // Texts with the same words but other numbers share a key: 今日3/5 and 今日0/5 both fall under
  // 今日#/#. The key holds a list, as several rows may say the same.
  const counts: Record<string, string[]> = {};
  for (const text of texts.filter(text => /今[日天]|本日/.test(text))) {
    const words = text.replace(/\d+/g, '#');
    // Sorted, so that rows which merely changed places do not count as a difference.
    counts[words] = [...(counts[words] ?? []), text].sort();
  }
  return counts;
}

/** Show one of several things, each with a count of its own: who comes anew begins with another one. */
const CHOOSERS = ['PuckyView'];

/** Where much begins anew with the day, or ends with an activity. `SAMPLES=all` takes all features: that takes minutes. */
const FEATURES = [
  ...['blessLottery', 'collectWord', 'cyclicityActivity', 'feast', 'flop', 'furnitureLottery', 'glazedPagoda'],
  ...['home', 'observatory', 'recharge', 'soulmateHoney', 'treasure', 'welfare'],
];
const chosen = process.env.SAMPLES === 'all' ? sampled() : FEATURES;

/** Every screen of the samples of a feature, those that others took the place of excepted, lives through it. */
test.concurrent.each(chosen)('%s stays true when the day changes, and when every activity ends', async feature => {
  const faults: string[] = [];
  let now = '';
  // Faults count only while now names a phase. Whatever happens while samples are opened, or
  // opened anew, is left out.
  const onFault = (text: string) => now && faults.push(`${now}: ${text}`);
  await visitSamples(
    browser,
    feature,
    { folder, viewport: VIEWPORT, onFault },
    async ({ page, server, names, open }) => {
      const { world } = server;
      // The samples' world may hold other players as well; the one with a socket is the one the
      // page belongs to.
      const player = [...world.players.values()].find(({ session }) => session?.socket)!;
      await page.evaluate(() => truth.closeEyes());
      // A sample that can't be opened on top of the others is passed over, and the rest still live
      // through the day.
      for (const name of names) await open(name, true).catch(() => {});
      await page.evaluate(() => truth.quiet());

      now = 'midnight';
      // Moves by what is left of the day: at 22:00 that is two hours, or 7,200,000 ms.
      world.moveClock(TimerUtils.zeroPoint(world.now) + TimerUtils.oneDayMilliseconds - world.now);
      await page.evaluate(() => truth.quiet());
      // Read from screens that stayed open over midnight. The same screens opened anew below give
      // the truth to hold them against.
      const seen = await page.evaluate(() => truth.readScreens());
      // Ends the phase before the screens are opened anew, so faults of that step are not put down
      // to midnight.
      now = '';
      await page.evaluate(() => truth.openAnew());
      await page.evaluate(() => truth.quiet());
      const anew = await page.evaluate(() => truth.readScreens());
      for (const [screen, texts] of Object.entries(anew)) {
        if (CHOOSERS.includes(screen)) continue;
        const [old, today] = [countsIn(seen[screen]), countsIn(texts)];
        // Only words found in both readings are compared, since a screen opened anew may show
        // another page. The lists become strings joined by commas, so a different number of equal
        // rows counts as a difference too.
        for (const words in today)
          if (old[words] && `${old[words]}` !== `${today[words]}`)
            faults.push(`${screen} says ${old[words]} instead of ${today[words]}`);
      }

      now = 'the end';
      // Tells the client that the activities are gone without ending them on the server; what is
      // tested is how open screens take the message.
      world.change(player, () => {
        for (const { activityId } of activitiesOf(player)) player.push(CmdCode.DynamicActivityDeleteBc, { activityId });
      });
      await page.evaluate(() => truth.quiet());
      await page.evaluate(() => truth.renew());
      await page.evaluate(() => truth.quiet());
    },
  );
  expect(faults).toEqual([]);
});

/** Opened on the last day of what the first sample begins, and what they say then. */
const LAST_DAYS = [
  { feature: 'treasure', samples: ['free', 'isle', 'tasks'], key: 'treasure-boats', says: /^免费次数：0$/ },
  { feature: 'limitLottery', samples: ['water', 'used', 'tasks'], key: 'wish-water', says: /^算到活动结束$/ },
  { feature: 'feast', samples: ['trouble'], key: 'feast', says: /后散席$/ },
];
/**
 * Words that promise something later, which would be untrue when the activity ends first.
 */
const TO_COME = /后免费|刷新|下一桩/;

test.concurrent.each(LAST_DAYS)('on its last day nobody waits for more: $feature', async last => {
  const { feature, samples, key, says } = last;
  const faults: string[] = [];
  const place = { folder, viewport: VIEWPORT, onFault: (text: string) => faults.push(text) };
  await visitSamples(browser, feature, place, async ({ page, server: { world }, open }) => {
    const me = [...world.players.values()].find(({ session }) => session?.socket)!;
    await page.evaluate(() => truth.closeEyes());
    const [first, ...others] = samples;
    // Has to come before the clock is moved: it begins the activity whose endTime is looked up
    // next.
    await open(`${feature}/${first}`);
    // Lands three hours before the end, whatever the time was. The other samples are opened after
    // that, so they are built on the last day.
    world.moveClock(activitiesOf(me).find(one => one.key === key)!.endTime - 3 * HOUR - world.now);
    await page.evaluate(() => truth.quiet());
    for (const name of others) await open(`${feature}/${name}`, true);
    const read = async () => Object.values(await page.evaluate(() => truth.readScreens())).flat();
    // Waits for the text that belongs to the last day first. Without it the check below would also
    // pass on a screen that is still empty.
    await vi.waitFor(async () => expect((await read()).some(text => says.test(text))).toBe(true), PATIENCE_MS);
    expect((await read()).filter(text => TO_COME.test(text))).toEqual([]);
  });
  expect(faults).toEqual([]);
});

test.concurrent('a shelf marks clothes that hang in the wardrobe, and asks before they are bought again', async () => {
  // Here a fault fails at once, as any text but an empty one breaks the expectation.
  const place = { folder, viewport: VIEWPORT, onFault: (text: string) => expect(text).toBe('') };
  await visitSamples(browser, 'shop', place, async ({ page, open }) => {
    await open('shop/owned');
    await page.evaluate(() => truth.quiet());
    // Counts the texts that contain the words, over all screens together, so a mark on a second
    // piece would give 2.
    const says = async (text: string) =>
      Object.values(await page.evaluate(() => truth.readScreens()))
        .flat()
        .filter(one => one.includes(text)).length;
    expect(await says('已拥有')).toBe(1);
    await page.evaluate(() => truth.tap('btnBuy'));
    expect(await says('您已经拥有此服饰')).toBe(1);
  });
});

/**
 * One race the player loses. The samples are opened, meet prepares the last of them, lose changes
 * the world behind his back, and the taps then run into it.
 */
interface Rivalry {
  feature: string;
  /** Opened one after another; the player looks at the last. */
  samples: string[];
  /** What he finds there. */
  meet?(me: Player, other: Player): void;
  /** The other one is faster, and nobody tells the player. */
  lose(me: Player, other: Player): void;
  /**
   * Tapped in this order; the answer is taken from the last one.
   */
  taps: string[];
  /**
   * Must be the one and only text that the last tap brings up.
   */
  reads: string;
  /** What the screen says from then on. */
  shows: RegExp;
}

/**
 * The ids 1 to 12, enough takers to use up a load or a visit; they need not belong to real
 * players.
 */
const MANY = Array.from({ length: 12 }, (_, i) => i + 1);

const RIVALRIES: Rivalry[] = [
  {
    feature: 'superFactory',
    samples: ['beginning', 'road'],
    // Sends the rival's goods on the road and puts them there as the player's one target. The
    // productId and startTime are copied from the shop after setOut, so that the target fits this
    // very trip.
    meet(me, other) {
      const shop = workshopOf(other, 1);
      setOut(other, shop, 1, Object.keys(other.talents).map(Number));
      const { productId, startTime } = shop;
      const target = { ownerId: other.playerId, refId: 1, productId, startTime, isDone: false };
      Object.assign(me.plunderRoad, { targets: [target], renewAt: me.now + HOUR });
    },
    // Fills the list of raiders, while the target in the player's own plunderRoad keeps isDone
    // false.
    lose(_, other) {
      workshopOf(other, 1).raiders = MANY.map(playerId => ({ playerId, name: '' }));
    },
    taps: ['btnPlunder'],
    reads: '慢了一步，车上的货已经被别人搬空了',
    shows: /已搬空/,
  },
  {
    feature: 'stall',
    samples: ['arenas', 'attack'],
    // The rival takes the stall now and is safe for half an hour, which is why the screen must
    // show 30:00 or a little less.
    lose(me, { playerId: holderId }) {
      const pitch = pitchOf(stallIdOf(2, 6, 5))!;
      const times = { startTime: me.now, endTime: me.now + HOUR, safeUntil: me.now + HOUR / 2 };
      setHold(me, pitch, { ...holdOf(me, pitch), ...times, holderId });
    },
    taps: ['btnOneKey', 'btnStart'],
    reads: '这个摊刚被抢过，让他喘口气吧',
    shows: /^(30:00|29:\d\d)$/,
  },
  {
    feature: 'redpacket',
    samples: ['list'],
    // Moves the remaining shares into takes before emptying them, so the sum of the packet stays
    // whole.
    lose(me, { playerId }) {
      for (const { id } of allPackets(me)) {
        const packet = findPacket(me, id);
        packet.takes.push(...packet.shares.map(diamonds => ({ playerId, diamonds, time: me.now })));
        packet.shares = [];
      }
    },
    taps: ['btnTake'],
    reads: '你手速太慢了，红包已经被抢完了',
    shows: /已抢完/,
  },
  {
    feature: 'guildBargain',
    samples: ['away', 'bargain'],
    // Goes through the markets of the world and puts twelve buyers on each visit, so that none is
    // left to sell.
    lose({ world }) {
      for (const market of world.shelf('guildMarkets', {}).values()) {
        const { visits } = world.touch(market).state as { visits: Record<number, { buyers: number[] }> };
        for (const visit of Object.values(visits)) visit.buyers = MANY;
      }
    },
    taps: ['btnBuy', 'btnConfirm'],
    reads: '慢了一步，最后一份刚被买走',
    shows: /卖完了/,
  },
];

test.concurrent.each(RIVALRIES)('who comes too late reads so, and sees what is left: $feature', async rivalry => {
  const { feature, samples, meet, lose, taps, reads, shows } = rivalry;
  const faults: string[] = [];
  const place = { folder, viewport: VIEWPORT, onFault: (text: string) => faults.push(text) };
  await visitSamples(browser, feature, place, async ({ page, server: { world }, open }) => {
    const me = [...world.players.values()].find(({ session }) => session?.socket)!;
    const { playerId } = world.register('rival', net.CmdGenderEnum.FEMALE);
    // Both tasks run inside world.change for the player, and reach the rival through me.other.
    const change = (task: Rivalry['lose']) => world.change(me, () => task(me, me.other(playerId)!));
    await page.evaluate(() => truth.closeEyes());
    for (const name of samples) {
      // Done just before the last sample opens, so the screen the player looks at is built from
      // it.
      if (meet && name === samples.at(-1)) change(meet);
      await open(`${feature}/${name}`);
    }
    await page.evaluate(() => truth.quiet());
    const looked = await page.evaluate(() => truth.readScreens());
    const says = (screens: typeof looked) =>
      Object.values(screens)
        .flat()
        .some(text => shows.test(text));
    // Were the words there already, finding them after the taps would prove nothing.
    expect(says(looked)).toBe(false);

    change(lose);
    let read: string[] = [];
    // Overwritten by each tap, so messages of earlier buttons are dropped.
    for (const button of taps) read = await page.evaluate(name => truth.tap(name), button);
    expect(read).toEqual([reads]);
    expect(says(await page.evaluate(() => truth.readScreens()))).toBe(true);
  });
  expect(faults).toEqual([]);
});

/** Rooms of a guild, one opened from the other. */
const ROOMS = {
  guild: ['main', 'trial', 'hall', 'transfer'],
  guildFeast: ['apply', 'thanks'],
  invest: ['pier', 'map', 'team', 'buildings', 'packages'],
};

test.concurrent.each(Object.entries(ROOMS))('whoever is sent out of his guild leaves %s', async (feature, rooms) => {
  const faults: string[] = [];
  const onFault = (text: string) => faults.push(text);
  await visitSamples(browser, feature, { folder, viewport: VIEWPORT, onFault }, async ({ page, server, open }) => {
    const { world } = server;
    const player = [...world.players.values()].find(({ session }) => session?.socket)!;
    for (const name of rooms) await open(`${feature}/${name}`, true);
    await page.evaluate(() => truth.quiet());
    const names = async () => Object.keys(await page.evaluate(() => truth.readScreens()));
    // The rooms must really be open first; otherwise an empty list at the end would say nothing.
    expect((await names()).length).toBeGreaterThanOrEqual(rooms.length);
    world.change(player, () => {
      // Looks the player up by his own id through other, and it is this member that depart and
      // findGuild work on.
      const member = player.other(player.playerId)!;
      depart(findGuild(member, member.guildId)!, member);
    });
    await page.evaluate(() => truth.quiet());
    expect(await names()).toEqual([]);
  });
  expect(faults).toEqual([]);
});
