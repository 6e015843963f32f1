import { randomUUID } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { net } from '@gen/net';
import { nextRun, PLANS } from '@server/activities';
import { startServer } from '@server/main';
import { isResident } from '@server/residents';
import { type Browser, chromium, type Page } from 'playwright-core';
import type { debugWindow } from '@/boot/debugWindow';
import { GuideRefMgr } from '@/data/ref/GuideRefMgr';
import { CHROMIUM_ARGS, findChromium } from '../tools/lib/chromium.ts';
import { sameDay } from '../tools/lib/sameDay.ts';

declare const game: typeof debugWindow;

export type Server = Awaited<ReturnType<typeof startServer>>;

const PHONE = { width: 375, height: 667 };
/** A busy machine takes its time. */
const PATIENCE_MS = 60_000;
const DIST = join(import.meta.dirname, '../dist');

export const launch = () => chromium.launch({ executablePath: findChromium(), args: CHROMIUM_ARGS });
interface Options {
  /** Folder of the built game. */
  pages?: string;
  /** One that others use, too, and that stays. */
  shared?: Browser;
  deviceScaleFactor?: number;
}

/** The built game with a practice server of its own, in a real browser. */
export async function openGame({ pages = DIST, shared, deviceScaleFactor = 2 }: Options = {}) {
  const browser = shared ?? (await launch());
  const dataDir = mkdtempSync(join(tmpdir(), 'city-'));
  const clock = sameDay();
  let server = await startServer({ port: 0, dataDir, clock, pages });
  const phones: Phone[] = [];
  const newPhone = async (token?: string) => {
    const url = `http://localhost:${server.port}/?debug=1`;
    const context = await browser.newContext({
      ...{ viewport: PHONE, deviceScaleFactor, hasTouch: true },
      storageState: { cookies: [], origins: [{ origin: new URL(url).origin, localStorage: memoryOf(token) }] },
    });
    const phone = new Phone(await context.newPage(), url, () => skipLessons(server.world));
    phones.push(phone);
    return phone;
  };
  return {
    browser,
    get server() {
      return server;
    },
    stopServer: () => server.close(),
    /** After it was stopped. */
    async startServer() {
      server = await startServer({ port: server.port, dataDir, clock, pages });
    },
    /** Moves the clock to the next beginning of an activity. */
    begin(key: string) {
      const { world } = server;
      const plan = PLANS.find(plan => plan.key === key)!;
      world.moveClock(nextRun(plan, world.now).startTime - world.now);
    },
    /** Another device with nothing stored on it. */
    async newPhone() {
      const phone = await newPhone();
      await phone.open();
      return phone;
    },
    /** Somebody who knows the game, as far as he is told, and has put his phone away: `comeBack` opens the page. */
    async newPlayer(state: object = {}) {
      const { world, accounts } = server;
      const openId = randomUUID();
      const player = world.register(openId, net.CmdGenderEnum.FEMALE);
      const settled = { guideRefId: GuideRefMgr.it.lastStep, activityNoticeSwitch: false };
      world.change(player, () => Object.assign(player, settled, state));
      return { phone: await newPhone(accounts.token(openId)), world, player };
    },
    async close() {
      if (shared) await Promise.all(phones.map(phone => phone.close()));
      else await browser.close();
      await server.close();
      rmSync(dataDir, { recursive: true });
    },
  };
}

/** What a phone keeps of whoever has played on it. */
function memoryOf(token?: string) {
  const memory = { Login_Guest_Token: token!, AgreeStatementFlag: 'true', AgreeStatementCheckFlag: 'true' };
  return token ? Object.entries(memory).map(([name, value]) => ({ name, value })) : [];
}

/** Levels that a test gives bring lessons along. */
function skipLessons(world: Server['world']) {
  for (const player of world.players.values()) {
    if (!isResident(player)) world.change(player, () => Object.assign(player, { waitingLessons: [] }));
  }
}

/** A player's hands and eyes. */
export class Phone {
  /** What the page complained about. */
  readonly faults: string[] = [];

  constructor(
    readonly page: Page,
    private readonly url: string,
    private readonly finishTutorial: () => void,
  ) {
    page.setDefaultTimeout(PATIENCE_MS);
    page.on('pageerror', fault => this.faults.push(String(fault)));
  }

  /** Loads the page. */
  async open() {
    await this.page.goto(this.url);
    await this.page.waitForFunction(() => typeof game === 'object');
  }

  close() {
    return this.page.context().close();
  }

  /** Agrees to the terms on a device that is new to the game, which leads into it. */
  async consent() {
    await this.tap('UserRightsDialog', 'btnAgree');
    await this.sees('ChooseGenderView');
  }

  /** Becomes a player of the first city. */
  async register() {
    await this.tap('ChooseGenderView', 'btnConfirm');
    await this.shows('MainCityView', 'lbName');
  }

  /** Loads the page again, as somebody does who has finished the tutorial. */
  async enterAgain() {
    this.finishTutorial();
    await this.open();
    await this.tap('LoginView', 'btnLogin');
  }

  /** The first time of a day he reads the notice. */
  async comeBack() {
    await this.enterAgain();
    await this.sees('NoticeLoginView');
    await this.tap('NoticeLoginView', 'btnClose');
    await this.sees('MainCityView');
  }

  views() {
    return this.page.evaluate(() => game.views());
  }

  /** Waits until the screen is in front, also of a page that has only begun to load. */
  async sees(view: string) {
    try {
      await this.page.waitForFunction(name => typeof game === 'object' && game.views().at(-1) === name, view);
    } catch {
      throw new Error(`${view} is not in front of ${await this.views()}`);
    }
  }

  node(view: string, path: string) {
    return this.page.evaluate(([view, path]) => game.node(view!, path!), [view, path]);
  }

  /** Waits for a node to show, and gives its text. */
  async reads(view: string, path: string) {
    await this.shows(view, path);
    return (await this.node(view, path))!.text;
  }

  async shows(view: string, path: string) {
    try {
      await this.page.waitForFunction(
        ([view, path]) => typeof game === 'object' && game.node(view!, path!)?.visible,
        [view, path],
      );
    } catch {
      throw new Error(`${path} of ${view} does not show; open are ${await this.views()}`);
    }
  }

  /** Taps the middle of a node as soon as it stands still and nothing lies over it. */
  async tap(view: string, path: string) {
    const { x, y, width, height } = await this.settled(view, path);
    await this.page.mouse.click(x + width / 2, y + height / 2);
  }

  /** Where a node has come to rest and can be tapped. */
  async settled(view: string, path: string) {
    await this.shows(view, path);
    const patience = Date.now() + PATIENCE_MS;
    for (let at = await this.node(view, path); Date.now() < patience; ) {
      await this.page.waitForTimeout(60);
      // On a busy machine what moves stands still for longer than that.
      await this.page.evaluate(() => new Promise(requestAnimationFrame));
      const next = await this.node(view, path);
      const rests = next?.x === at?.x && next?.y === at?.y && next?.width === at?.width;
      if (rests && at?.reached && next?.reached) return next;
      at = next;
    }
    throw new Error(`${path} of ${view} can't be tapped; open are ${await this.views()}`);
  }

  /** Waits for the tutorial to point at a node, and taps there. */
  async follow(view: string, path: string) {
    const guided = await this.page.waitForFunction(
      ([view, path]) => {
        const [node, ring] = [game.node(view!, path!), game.guide()];
        if (!node?.reached || !ring) return false;
        const middle = { x: ring.x + ring.width / 2, y: ring.y + ring.height / 2 };
        const isInside = (at: number, start: number, size: number) => at > start && at < start + size;
        return isInside(middle.x, node.x, node.width) && isInside(middle.y, node.y, node.height) && middle;
      },
      [view, path],
    );
    const { x, y } = (await guided.jsonValue()) as { x: number; y: number };
    await this.page.mouse.click(x, y);
  }

  /** Taps what closes a screen, and waits until it is gone: another one of the same name may follow. */
  async dismiss(view: string, path: string) {
    await this.sees(view);
    const front = await this.page.evaluateHandle(() => game.front());
    await this.tap(view, path);
    await this.page.waitForFunction(view => game.front() !== view, front);
  }

  /** Once, where nothing is. */
  async touchAside() {
    const { width, height } = this.page.viewportSize()!;
    await this.page.mouse.click(width / 2, height * 0.97);
  }

  /** Taps where nothing is, until what is in front goes away. */
  async tapAside() {
    const front = await this.page.evaluateHandle(() => game.front());
    const patience = Date.now() + PATIENCE_MS;
    while (Date.now() < patience) {
      await this.page.waitForTimeout(400);
      // On a busy machine the last touch is seen late, and another one would close what came next.
      if (await this.page.evaluate(view => game.front() !== view, front)) return;
      await this.touchAside();
      const gone = this.page.waitForFunction(view => game.front() !== view, front, { timeout: 1000 });
      if (await gone.catch(() => false)) return;
    }
    throw new Error(`${await this.views()}: the last one does not close`);
  }

  /** The same until that screen is in front. */
  async tapAsideTo(view: string) {
    while ((await this.views()).at(-1) !== view) await this.tapAside();
  }
}
