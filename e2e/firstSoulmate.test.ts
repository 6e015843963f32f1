/*
 * Checks how a soulmate is won and announced, once during play and once across logins. Progress is
 * given on the server with `reach`, inside `world.change`, and the page is expected to react by
 * itself. From there the first test goes through greeting, gift, meeting and favourite, closing
 * each screen on the way back, while the second counts announcements after a reload.
 */
import { reach } from '@server/stats';
import { expect, test } from 'vitest';
import { useGame } from './useGame';

const game = useGame();

const PEN = 210011;
const ONE = 'SoulmatePlayerMainDialog';

test('the story brings a soulmate: he is greeted, gets a gift, is met outside, and becomes the favourite', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 40 });
    me.grant(PEN, 5);
  });
  await phone.comeBack();
  await phone.tapAsideTo('MainCityView');

  // He is announced where the player has won him.
  await phone.tap('MainCityView', 'boxBar.1');
  await phone.sees('MainlineChapterEffectView');
  // Waits for the chapter's screen first: the news has to reach a page that is already there.
  world.change(me, () => reach(me, 'chapters', 20));
  await phone.sees('SoulmateUnlockDialog');
  await phone.tap('SoulmateUnlockDialog', 'btnGo');
  await phone.sees(ONE);

  await phone.tap(ONE, 'greeting.btnTouch');
  await phone.sees('SoulmateIntimacyUpDialog');
  await phone.tapAside();
  await phone.tap(ONE, 'gifts.btnGive');
  // The gift is settled on the server, so its effect is polled. The 1 is the soulmate's id, the
  // same that `favoriteSoulmate` holds at the end.
  await expect.poll(() => me.soulmates[1]!.intimacy).toBe(110);
  await phone.tap(ONE, 'btnClose');
  await phone.tap('MainlineChapterView', 'btnClose');
  // What else the chapter has brought waits in the city.
  await phone.sees('RedpacketSendDialog');

  await phone.tapAsideTo('MainCityView');
  await phone.tap('MainCityView', 'tab.2');
  await phone.tap('MainCityView', 'boxSoulmates');
  await phone.sees('SoulmateDialog');
  await phone.tap('SoulmateDialog', 'btnOnce');
  await phone.sees('NewPlotDialog');
  // He may ask something on the way; then come what he brought home, and that they are closer.
  for (let front = 'NewPlotDialog'; front !== 'SoulmateDialog'; front = (await phone.views()).at(-1)!) {
    // Asked anew in each round, as a question may turn up in the middle of the story. The first
    // answer is taken if there is one, otherwise the story is skipped.
    const isAsked = (await phone.node('NewPlotDialog', 'listAnswer'))?.visible;
    if (front === 'NewPlotDialog') await phone.tap(front, isAsked ? 'listAnswer.0' : 'btnSkip');
    else await phone.tapAside();
    // Gives the next screen time to come up. Read too early, the front could still be the old one,
    // or already `SoulmateDialog` with a reward about to cover it.
    await phone.page.waitForTimeout(1000);
  }
  await phone.tap('SoulmateDialog', 'btnAll');
  await phone.sees('SoulmatePopupDialog');
  await phone.tap('SoulmatePopupDialog', 'btnClose');
  await phone.tap('SoulmateDialog', 'list.0');
  await phone.tap(ONE, 'listRight.0.btnOpen');
  await phone.tap('SoulmateDocumentDialog', 'btnFavorite');
  await expect.poll(() => me.favoriteSoulmate).toBe(1);
  await phone.tap('SoulmateDocumentDialog', 'btnClose');
  await phone.tap(ONE, 'btnClose');
  await phone.tap('SoulmateDialog', 'btnClose');
  expect(phone.faults).toEqual([]);
});

test('two who were won as the player left are announced when he comes again, once each', async () => {
  const { phone, world, player: me } = await game.newPlayer();
  world.change(me, () => Object.assign(me, { level: 90 }));
  // Both are won before this phone has opened the page, so the first login has to catch up on
  // them.
  world.change(me, () => reach(me, 'chapters', 65));
  await phone.enterAgain();
  const announced: string[] = [];
  for (let nth = 0; nth < 2; nth++) {
    await phone.sees('SoulmateUnlockDialog');
    announced.push(await phone.reads('SoulmateUnlockDialog', 'lbName'));
    // Waits until this very dialog is gone. The second has the same name, and without that its
    // text could be read from the first.
    await phone.tapAside();
  }
  expect(announced).toEqual(['沈砚 成为知己', '顾南风 成为知己']);

  // With nothing left to announce, the login notice is in front at once.
  await phone.enterAgain();
  await phone.sees('NoticeLoginView');
  expect(phone.faults).toEqual([]);
});
