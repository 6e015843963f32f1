/*
 * Covers the ways into the game and back into it: the first load, lost graphics memory, a new
 * player, an account without local storage, two phones on one account and a server that goes away.
 * Every test starts with a page of its own, mostly passes the consent and registration steps of
 * the phone, and then breaks one thing. Returning players are recognised by comparing the name
 * shown in the city before and after.
 */
import { expect, test } from 'vitest';
import type { Phone } from './game';
import { useGame } from './useGame';

const game = useGame();

const CITY = 'MainCityView';

const inCity = (phone: Phone) => phone.shows(CITY, 'lbName');

async function write(phone: Phone, field: string, text: string) {
  // The tap gives the field the focus, and Enter ends the input.
  await phone.tap('AccountDialog', field);
  await phone.page.keyboard.type(text);
  await phone.page.keyboard.press('Enter');
}

async function nameAccount(phone: Phone, account: string) {
  await write(phone, 'inputAccount', account);
  await write(phone, 'inputPassword', 'secret-1');
}

/** Whoever has an account goes back from the gate, and names it. */
async function openAccount(phone: Phone) {
  await phone.tap('ChooseGenderView', 'btnClose');
  await phone.tap('LoginView', 'btnAccount');
  await nameAccount(phone, 'linxiaoman');
}

test('the login screen is there with less than a megabyte', async () => {
  const phone = await game.newPhone();
  await phone.sees('UserRightsDialog');
  // This function runs inside the page, so it can use only what exists there and nothing from the
  // test module.
  const bytes = await phone.page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    // The city follows while the player reads.
    const rest = files.find(({ name }) => name.includes('/assets/city-'))?.startTime ?? Infinity;
    // Only files requested before the city's are added up. If the city starts at 900 ms, a file
    // from 400 counts and one from 950 does not; if it has not started, Infinity lets all count.
    return files.reduce((sum, { encodedBodySize, startTime }) => sum + (startTime < rest ? encodedBodySize : 0), 0);
  });
  // The lower bound catches a measurement that found next to nothing, which would pass the upper
  // one unnoticed.
  expect(bytes).toBeGreaterThan(300_000);
  expect(bytes).toBeLessThan(1_000_000);
});

test('whose phone takes its graphics memory back before the code is there sees the game once he has it again', async () => {
  const { phone } = await game.newPlayer();
  // An init script runs before the page's own scripts, from the next load on, so it takes effect
  // with open below.
  await phone.page.addInitScript(() => {
    const take = () => {
      // The extension is fetched before the loss, since a lost context answers getExtension with
      // null, and only this object can restore what it took.
      const card = document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
      card.loseContext();
      Object.assign(globalThis, { giveBack: () => card.restoreContext() });
    };
    // The first change of state comes when the document is parsed: the canvas exists by then, but
    // deferred scripts have not run yet.
    document.addEventListener('readystatechange', take, { once: true });
  });
  await phone.open();
  // For half a second the page's code starts up without a usable context.
  await phone.page.waitForTimeout(500);
  await phone.page.evaluate('giveBack()');
  await phone.settled('LoginView', 'btnLogin');
  // A black page has a hundredth of it.
  expect((await phone.page.screenshot()).length).toBeGreaterThan(100_000);
  expect(phone.faults).toEqual([]);
});

test('whose phone keeps its graphics memory for good reads that he can come in again', async () => {
  const phone = await game.newPhone();
  await phone.sees('UserRightsDialog');
  await phone.page.evaluate(() => {
    const card = document.querySelector('canvas')!.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    card.loseContext();
    Object.assign(globalThis, { giveBack: () => card.restoreContext() });
  });
  // The message is searched for in the document, as a canvas without its context could not draw
  // it.
  await phone.page.getByText('点击重新进入').waitFor();
  await phone.page.evaluate('giveBack()');
  // Consent can be given only if the game draws and listens again after the memory came back.
  await phone.consent();
});

test('a newcomer agrees, becomes a player, and is known after his page was loaded again', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  const name = await phone.reads(CITY, 'lbName');
  await phone.page.reload();
  // No account is named here: the page itself must have kept who the player is through the reload.
  await phone.tap('LoginView', 'btnLogin');
  expect(await phone.reads(CITY, 'lbName')).toBe(name);
  expect(phone.faults).toEqual([]);
});

test('whoever plays where nothing is kept reads so, and finds his city again with an account', async () => {
  const phone = await game.newPhone();
  await phone.page.evaluate(() => {
    // Fills the storage to the brim. Sizes halve from 4,194,304 characters to 1, and each that
    // fits stays under its own key. With room for five million, the first fits, the next two do
    // not, and 524,288 does again.
    for (let size = 2 ** 22; size >= 1; size /= 2) {
      try {
        // A full storage throws, and catching it for each size lets the loop go on to smaller
        // ones.
        localStorage.setItem(`another game's ${size}`, ' '.repeat(size));
      } catch {}
    }
  });
  await phone.open();
  await phone.tap('UserRightsDialog', 'btnAgree');
  expect(await phone.reads('CommonAlertDialog', 'lbContent')).toContain('不保存数据');
  await phone.tap('CommonAlertDialog', 'btnConfirm');
  await nameAccount(phone, 'linxiaoyu');
  await phone.tap('AccountDialog', 'lbRegister');
  await phone.tap('LoginView', 'btnLogin');
  await phone.register();
  const name = await phone.reads(CITY, 'lbName');

  // Now even reading localStorage fails: '<' is no valid selector, so querySelector throws a
  // DOMException, as a browser does that denies access.
  const refuse = () => Object.defineProperty(window, 'localStorage', { get: () => document.querySelector('<') });
  await phone.page.addInitScript(refuse);
  await phone.open();
  await phone.tap('UserRightsDialog', 'btnAgree');
  await phone.tap('CommonAlertDialog', 'btnConfirm');
  await nameAccount(phone, 'linxiaoyu');
  // The account exists since the first half, so he logs in instead of registering. The same name
  // then shows that the city came from the server.
  await phone.tap('AccountDialog', 'btnLogin');
  await phone.tap('LoginView', 'btnLogin');
  expect(await phone.reads(CITY, 'lbName')).toBe(name);
  expect(phone.faults).toEqual([]);
});

test('the second phone of an account throws the first one out, which may come back', async () => {
  const [first, second] = [await game.newPhone(), await game.newPhone()];
  await first.consent();
  await openAccount(first);
  await first.tap('AccountDialog', 'lbRegister');
  await first.tap('LoginView', 'btnLogin');
  await first.register();
  const name = await first.reads(CITY, 'lbName');

  await second.consent();
  await openAccount(second);
  await second.tap('AccountDialog', 'btnLogin');
  await second.sees('LoginView');
  await second.tap('LoginView', 'btnLogin');
  // The second phone sees the first one's city before the first is checked for having been thrown
  // out.
  expect(await second.reads(CITY, 'lbName')).toBe(name);

  await first.sees('CommonAlertDialog');
  await first.tap('CommonAlertDialog', 'btnConfirm');
  await first.tap('LoginView', 'btnLogin');
  await inCity(first);
  // It works both ways: the first phone's return throws out the second.
  await second.sees('CommonAlertDialog');
  expect([first.faults, second.faults]).toEqual([[], []]);
});

test('the game goes on after the server was away, or leads back to the login', async () => {
  const phone = await game.newPhone();
  await phone.consent();
  await phone.register();
  await game.stopServer();
  await phone.sees('ReconnectView');
  await game.startServer();
  // Nobody taps anything: the phone has to find the server again by itself.
  await phone.sees(CITY);

  await game.stopServer();
  await phone.tap('ReconnectView', 'btnLogin');
  await phone.sees('LoginView');
  // The server is still down at this tap.
  await phone.tap('LoginView', 'btnLogin');
  // Nobody answers: the way stays open until somebody does.
  await phone.shows('LoginView', 'btnLogin');
  await game.startServer();
  await phone.tap('LoginView', 'btnLogin');
  await inCity(phone);
  expect(phone.faults).toEqual([]);
});
