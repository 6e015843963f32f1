/*
 * Checks that the real input element of the browser lies over the field drawn on the canvas and
 * stays above the keyboard. Playwright brings up no keyboard, so `KEYBOARDS` imitates two kinds,
 * and each gets its own chat test. The last test moves between two fields of the login instead,
 * and looks at the canvas after each.
 */
import { expect, test } from 'vitest';
import type { Phone } from './game';
import { useGame } from './useGame';

const game = useGame();

const PAGE = { width: 375, height: 667 };
const KEYBOARD = 290;

/** The keyboard of older phones makes the page shorter, that of others lies over it. */
const KEYBOARDS = {
  'makes the page shorter': (phone: Phone, height: number) =>
    phone.page.setViewportSize({ ...PAGE, height: PAGE.height - height }),
  'lies over the page': (phone: Phone, height: number) =>
    phone.page.evaluate(visible => {
      // An own property hides the browser's getter. It must be configurable, because a second call
      // with height 0 defines it again.
      Object.defineProperty(visualViewport!, 'height', { value: visible, configurable: true });
      // Redefining the height raises no event, so the page has to be told.
      visualViewport!.dispatchEvent(new Event('resize'));
    }, PAGE.height - height),
};

/** The letters stand in their field, above the keyboard. */
async function expectInSight(phone: Phone, view: string, field: string, keyboard = KEYBOARD) {
  // `drawn` is where the game has its field, `written` where the browser has the element; their
  // tops may differ by less than half a pixel. With the usual keyboard the element must end above
  // 667 - 290 = 377.
  const drawn = (await phone.node(view, field))!;
  const written = await phone.page.locator('#stage :is(input, textarea)').boundingBox();
  expect(written!.y).toBeCloseTo(drawn.y, 0);
  expect(written!.y + written!.height).toBeLessThan(PAGE.height - keyboard);
  expect(written!.y).toBeGreaterThan(0);
}

for (const [does, show] of Object.entries(KEYBOARDS)) {
  test(`who writes sees it while the keyboard ${does}, and can send it`, async () => {
    const { phone } = await game.newPlayer({ level: 12 });
    await phone.comeBack();
    const { page } = phone;
    await phone.tap('MainCityView', 'boxChat.聊天');
    await phone.tap('ChatDialogView', 'txtInput');
    await show(phone, KEYBOARD);
    await page.keyboard.type('今晚有汤吗');
    await expectInSight(phone, 'ChatDialogView', 'txtInput');
    await phone.tap('ChatDialogView', 'btnSend');
    expect(await page.locator('#stage input').count()).toBe(0);
    await show(phone, 0);
    expect(await phone.reads('ChatDialogView', 'boxChats.list.0.htmlText')).toContain('今晚有汤吗');
    expect(await page.locator('canvas').boundingBox()).toMatchObject({ y: 0, ...PAGE });
  });
}

test('from one field to the next the stage keeps its size, and a field goes when another screen comes', async () => {
  // A bare phone without a player, as the login itself is under test.
  const phone = await game.newPhone();
  await phone.consent();
  await phone.tap('ChooseGenderView', 'btnClose');
  await phone.tap('LoginView', 'btnAccount');
  await phone.tap('AccountDialog', 'inputAccount');
  // A high one covers half of the next field, which moves away from under the finger.
  const next = await phone.settled('AccountDialog', 'inputPassword');
  // Puts the keyboard's upper edge at six tenths of the next field. With the field at 400 and 50
  // high, the keyboard is 667 - 400 - 30 = 237 high and begins at 430, so the middle of the field,
  // at 425, is still free to touch.
  const keyboard = Math.floor(PAGE.height - next.y - next.height * 0.6);
  await KEYBOARDS['makes the page shorter'](phone, keyboard);
  for (const field of ['inputAccount', 'inputPassword']) {
    const { x, y, width, height } = await phone.settled('AccountDialog', field);
    await phone.page.touchscreen.tap(x + width / 2, y + height / 2);
    await phone.page.keyboard.type('secret1');
    await expectInSight(phone, 'AccountDialog', field, keyboard);
    // The canvas keeps the full page size although the viewport is shorter now.
    expect(await phone.page.locator('canvas').boundingBox()).toMatchObject(PAGE);
  }
  await KEYBOARDS['makes the page shorter'](phone, KEYBOARD);
  await phone.tap('AccountDialog', 'lbRegister');
  await phone.sees('LoginView');
  expect(await phone.page.locator('#stage input').count()).toBe(0);
});
