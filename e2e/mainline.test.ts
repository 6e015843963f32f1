/*
 * Walks the mainline at chosen spots: the end of a chapter, scenes still waiting, automatic
 * walking, dressing and a lost fight. Each test writes the place and the waiting scenes into the
 * player's object on the server, comes back and goes on from there by tapping. Since both page and
 * server move on by themselves, the tests wait for a step on the server or for a label on the page
 * before they tap again.
 */
import { expect, test } from 'vitest';
import type { debugWindow } from '@/boot/debugWindow';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import type { Phone } from './game';
import { useGame } from './useGame';

/**
 * Exists only as a type here. The functions given to waitForFunction run in the page, where this
 * name is a global, and that is why the result of useGame is called city in these tests.
 */
declare const game: typeof debugWindow;

const city = useGame();

const CHAPTER = 'MainlineChapterView';
const MAP = 'MainlineMapView';
const PLOT = 'NewPlotDialog';

test('whoever walks the end of the first chapter beats 钱多多, and the second one begins', async () => {
  const { phone, world, player: me } = await city.newPlayer();
  world.change(me, () => {
    Object.assign(me.mainline, { place: { chapterId: 1, level: 5, step: 5 }, scenes: [] });
    me.grant(eCURRENCY_INITIAL_TYPE.DOLLAR, 5000);
  });
  await phone.comeBack();

  await phone.tap('MainCityView', 'boxBar.1');
  await phone.sees('MainlineChapterEffectView');
  // The card goes by itself.
  await phone.tap(CHAPTER, 'btnGo');
  await phone.tap(MAP, 'btnForward');
  await expect.poll(() => me.mainline.place.step).toBe(6);
  // The same button changes its meaning with its text, so the test waits for the new one. The
  // view's name is written out, since MAP does not exist in the page.
  await phone.page.waitForFunction(() => game.node('MainlineMapView', 'btnForward')?.text === '查看');
  await phone.tap(MAP, 'btnForward');
  await phone.tap('MainlineDispatchPersonView', 'btnDispatch');
  await phone.tap('MainlineDecisionResultView', 'btnClose');
  await phone.tap(MAP, 'btnForward');
  // hear is declared at the end of the module, which is early enough, because a test's body runs
  // only after the module has been evaluated.
  await hear(phone);

  // A fight may end either way and be repeated. The loop asks the server each time and ends when
  // the chapter has changed, or with the three minutes of the test.
  while (me.mainline.place.chapterId === 1) {
    await phone.tap(MAP, 'btnForward');
    await phone.tap('MainlineNegotiateView', 'btnFight');
    await phone.page.waitForFunction(() => /Fight(Win|Lose)/.test(game.views().at(-1)!));
    await phone.tapAside();
  }
  await hear(phone);
  await hear(phone);
  await phone.sees('ItemRewardDialog');
  await phone.tapAside();
  await phone.page.waitForFunction(() => game.node('MainlineChapterEffectView', 'lbName')?.text === '甜与不甜');
  expect(phone.faults).toEqual([]);
}, 180_000);

test('whoever left during the last battle of a chapter hears its end before the next one begins', async () => {
  const { phone, world, player: me } = await city.newPlayer();
  world.change(me, () => {
    // Three scenes are waiting: two from before and the first of the new chapter.
    Object.assign(me.mainline, { place: { chapterId: 2, level: 1, step: 1 }, scenes: [106, 107, 201] });
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxBar.主线');
  await phone.tap(CHAPTER, 'btnGo');
  await hear(phone);
  await hear(phone);
  await phone.sees('MainlineChapterEffectView');
  // The two scenes heard are gone from the list and 201 is still there, so the chapter's title
  // came before its first scene.
  expect(me.mainline.scenes).toEqual([201]);
  expect(phone.faults).toEqual([]);
});

test('who walks automatically goes on when he has seen to what was on his way', async () => {
  const { phone, world, player: me } = await city.newPlayer();
  world.change(me, () => {
    Object.assign(me, { level: 10 });
    Object.assign(me.mainline, { place: { chapterId: 61, level: 1, step: 3 }, scenes: [] });
    me.grant(eCURRENCY_INITIAL_TYPE.DOLLAR, 10 ** 12);
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxBar.主线');
  await phone.sees('MainlineChapterEffectView');
  await phone.tap(CHAPTER, 'btnGo');
  await phone.tap(MAP, 'checkAuto');
  // Automatic walking halts where there is something to look at, and the button's text tells of
  // it.
  await phone.page.waitForFunction(() => game.node('MainlineMapView', 'btnForward')?.text === '查看');
  await phone.tap(MAP, 'btnForward');
  await phone.tap('MainlineDecisionView', 'list.0');
  await phone.tap('MainlineDecisionResultView', 'btnClose');
  // From here on nothing is tapped: the step must pass 4 by automatic walking alone, for which it
  // has 20 seconds.
  await expect.poll(() => me.mainline.place.step, { timeout: 20_000 }).toBeGreaterThan(4);
  expect(phone.faults).toEqual([]);
}, 120_000);

test('whoever has pleased nobody and comes back later is asked again, and told what he has earned when he goes on', async () => {
  const { phone, world, player: me } = await city.newPlayer();
  world.change(me, () => {
    Object.assign(me.mainline, { place: { chapterId: 50, level: 5, step: 4 }, scenes: [] });
    me.grant(eCURRENCY_INITIAL_TYPE.DOLLAR, 10 ** 12);
  });
  // Goes from the city to the result of the dressing. The caller names the button that leaves it,
  // so the same way serves for trying again and for going on.
  const dressFor = async (next: string) => {
    await phone.tap('MainCityView', 'boxBar.主线');
    await phone.tap(CHAPTER, 'btnGo');
    await phone.tap(MAP, 'btnForward');
    await phone.tap('DressMainView', 'select.btnSave');
    await phone.tap('DressResultView', next);
  };
  await phone.comeBack();
  await dressFor('btnAgain');
  await phone.enterAgain();
  // The same taps lead to the dressing room once more, which works only if the first attempt has
  // not moved the player on.
  await dressFor('btnNext');
  await phone.tap(MAP, 'btnForward');
  await phone.sees('ItemRewardDialog');
  // Two dressings have moved him one step only, from 4 to 5.
  expect(me.mainline.place.step).toBe(5);
  expect(phone.faults).toEqual([]);
}, 180_000);

test('who has lost while somebody stronger rests is led to him', async () => {
  const { phone, world, player: me } = await city.newPlayer({ level: 21 });
  world.change(me, () => {
    Object.assign(me.mainline, { place: { chapterId: 12, level: 5, step: 7 }, scenes: [], cameAt: me.now });
  });
  await phone.comeBack();
  await phone.tap('MainCityView', 'boxBar.主线');
  await phone.tap(CHAPTER, 'btnGo');
  await phone.tap(MAP, 'btnForward');
  await phone.tap('MainlineNegotiateView', 'btnFight');
  await phone.tap('FightView', 'btnSkip');
  // The advice has to be read first, as btnGrow leads away from this view.
  const advice = await phone.reads('FightLoseView', 'lbText');
  await phone.tap('FightLoseView', 'btnGrow');
  // The person named in the advice must be the one whose view has opened.
  expect(advice).toContain(await phone.reads('TalentBattleView', 'titleName'));
  expect(phone.faults).toEqual([]);
});

/** Skips a scene without questions. */
const hear = (phone: Phone) => phone.dismiss(PLOT, 'btnSkip');
