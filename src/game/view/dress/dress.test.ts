/*
 * Checks the rules of dressing and the exchange with the server for clothes and suits. The first
 * tests, up to the sleeves, need no player and work on the reference data and pure rules. The
 * others call `login` first, which gives them a new player and freshly filled proxies. Requests
 * then go through the proxies, and the results are read from the proxies, from the player's item
 * counts and from the tips that were shown.
 */
import { net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, expect, test } from 'vitest';
import { GlobalData } from '@/data/GlobalData';
import { ClothingRefMgr } from '@/data/ref/ClothingRefMgr';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { DressProxy } from './DressProxy';
import { isMaleLook, isWearable, judgeLook, putOn, startLook } from './dressRules';
import { Fitting } from './Fitting';
import { modelLayers } from './modelLayers';
import { SuitProxy } from './SuitProxy';

const { gm, newPlayer } = useTestServer();
const SUIT = 508001;
const [THREAD, CLOTH, PATTERN] = [200067, 200068, 209001];

// The proxies are registered once for all tests; `login` only renews them.
beforeAll(() => {
  const models: ProxyClass[] = [ItemProxy, DressProxy, SuitProxy];
  for (const type of models) AppFacade.it.registerProxy(type);
});

/**
 * The order matters: the proxies are renewed before the new player exists, and they ask for their
 * data only after his items and gender are set. They are asked one after the other, each answer
 * awaited, so a test starts with all of them filled.
 */
async function login(items: Record<number, number> = {}) {
  AppFacade.it.renewProxies();
  const player = await newPlayer(items);
  GlobalData.player.gender = net.CmdGenderEnum.FEMALE;
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  return player;
}

test('every suit can be worn as a whole', () => {
  const { it } = ClothingSuitRefMgr;
  // The names of the suits that fail are compared with an empty list, so a failure tells which
  // ones they are.
  const broken = it.getRefs().filter(suit => !isWearable(it.getPieces(suit)));
  expect(broken.map(({ name }) => name)).toEqual([]);
});

test('a dress takes the place of top and bottom, and clothes of the other figure change the person', () => {
  const [woman, man] = [startLook(false), startLook(true)];
  expect([woman, man].map(isWearable)).toEqual([true, true]);
  // Type 31 is the dress in `dressRules`; it must be cut for the woman, or putting it on would
  // change the figure as well.
  const dress = ClothingRefMgr.it.getRefs().find(({ typeRefId, male }) => typeRefId === 31 && !male)!.refId;
  const dressed = putOn(woman, dress);
  // Top and bottom go and one dress comes: two pieces less and one more leave the look one
  // shorter.
  expect(dressed).toHaveLength(woman.length - 1);
  expect(isWearable(dressed)).toBe(true);
  // Simply adding the dress, without `putOn`, leaves it beside top and bottom, which exclude it.
  expect(isWearable([...woman, dress])).toBe(false);
  // One piece of the man is enough: `putOn` sees the other figure, drops the whole look and begins
  // again from the man's first clothes.
  expect(isMaleLook(putOn(dressed, man[0]!))).toBe(true);
});

test('a thoughtful outfit beats an expensive one', () => {
  const { it } = ClothingSuitRefMgr;
  const piecesOf = (name: string) => it.getPieces(it.getRefs().find(suit => suit.name === name)!);
  // Style 3 is read from the third score of each piece. The target of 900 decides only the stars
  // and does not touch the totals compared here.
  const cute = { styles: [3], target: 900 };
  expect(judgeLook(piecesOf('头一笼'), cute).total).toBeGreaterThan(judgeLook(piecesOf('北风进屋'), cute).total);
});

test('the sleeves of a coat lie over the arms', async () => {
  // Body and coat are each drawn more than once, so the filter keeps the repetitions and the order
  // of just these two pictures.
  const [man, coat] = ['m', '504009'].map(id => `ui/dress/worn/${id}.png`);
  const skins = (await modelLayers([...startLook(true), 504009])).map(({ skin }) => skin);
  // Body, coat, arms, sleeves, face and its colours.
  expect(skins.filter(skin => skin === man || skin === coat)).toEqual([man, coat, man, coat, man, man]);
});

test('whoever lets the mirror choose is dressed from head to foot', async () => {
  await login();
  const fitting = new Fitting();
  const SHOES = 61;
  for (let style = 0; style < 6; style++) {
    const { look } = fitting.suggest();
    expect(isWearable(look)).toBe(true);
    // `isWearable` does not ask for shoes, so they are checked by their type.
    expect(look.map(refId => ClothingRefMgr.it.getClothingRefById(refId)!.typeRefId)).toContain(SHOES);
  }
});

test('he begins with his entry, else with what he wore there the last time', async () => {
  await login();
  const { re } = DressProxy;
  const { shownLook } = re;
  const occasion = { title: '河边', styles: [1], target: 900, confirm: async () => {} };
  const first = new Fitting(occasion);
  expect(first.saved).toEqual(shownLook);
  const other = startLook(!isMaleLook(shownLook));
  // The other figure's look is tried on while the first fitting is entered, and then the shown
  // look is tried again. So the look that the next fitting begins with cannot come from what is
  // being tried at that moment.
  re.tried = other;
  await first.enter();
  re.tried = shownLook;
  expect(new Fitting(occasion).saved).toEqual(other);
  expect(new Fitting(occasion).isSettled).toBe(false);
  // An entry goes before what was remembered for the same title, and an occasion with another
  // title does not get that memory. Both therefore begin with the shown look.
  expect(
    [
      { ...occasion, entry: shownLook },
      { ...occasion, title: '山上' },
    ].map(one => new Fitting(one).saved),
  ).toEqual([shownLook, shownLook]);
});

test('who collects a suit gets its reward, trains it, and keeps one copy of what is taken apart', async () => {
  const pieces = ClothingSuitRefMgr.it.getPieces({ refId: SUIT });
  const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(SUIT)!;
  // Every piece but the first is given, so the suit is one short and `getSuitInfo` has nothing to
  // tell yet.
  const me = await login({
    [THREAD]: 3,
    [CLOTH]: 3,
    [PATTERN]: 3,
    ...Object.fromEntries(pieces.slice(1).map(id => [id, 1])),
  });
  expect(DressProxy.re.getSuitInfo(SUIT)).toBeNull();
  // One of the three copies completes the suit; the other two are there to be taken apart at the
  // end.
  await me.gm('item', pieces[0], 3);
  expect(DressProxy.re.getSuitInfo(SUIT)).toMatchObject({ canReward: true });
  await gm('level', 5);
  await DressProxy.re.requestClothingSuitReward(SUIT);
  // The second request is refused. The rejection is swallowed here, and the single tip shows that
  // only this one failed.
  await DressProxy.re.requestClothingSuitReward(SUIT).catch(() => {});
  expect(tips).toEqual(['已领取奖励']);

  // 60 for the first level: one thread, then one piece of cloth, and 190 remain.
  const [threads, ratio] = [me.count(THREAD), SuitProxy.re.getIncomeRatio(1)];
  expect(SuitProxy.re.canLevelUp(suit)).toBe(true);
  await SuitProxy.re.requestLevelUp(SUIT);
  expect(SuitProxy.re.getInfo(SUIT)).toMatchObject({ level: 2, stage: 1, curExp: 40 });
  // `threads` was counted after the reward was taken, so nothing from the reward disturbs the
  // difference.
  expect(me.count(THREAD)).toBe(threads - 2);
  expect(SuitProxy.re.getIncomeRatio(1)).toBeGreaterThan(ratio);
  await SuitProxy.re.requestStageUp(SUIT);
  expect(SuitProxy.re.getInfo(SUIT)).toMatchObject({ level: 2, stage: 2 });

  // Two of three copies may go. The request for the last one is refused, and the count stays at 1.
  await DressProxy.re.requestDecompose([{ refId: pieces[0]!, count: 2 }]);
  expect(me.count(pieces[0]!)).toBe(1);
  await DressProxy.re.requestDecompose([{ refId: pieces[0]!, count: 1 }]).catch(() => {});
  expect(me.count(pieces[0]!)).toBe(1);
});

test('a saved look is what others see; nobody saves what is not his or goes out half dressed', async () => {
  const me = await login({ 503001: 1 });
  const look = putOn(DressProxy.re.shownLook, 503001);
  await DressProxy.re.requestSave(1, look);
  expect(await DressProxy.re.requestPlayerClothing(me.id)).toEqual(look);
  // The first look holds a piece that the player does not own. The second lacks 503001, which had
  // taken the place of the piece worn there before. Each refusal leaves one tip, and the saved
  // look stays as it was.
  for (const wrong of [putOn(look, 503002), look.filter(id => id !== 503001)]) {
    await DressProxy.re.requestSave(1, wrong).catch(() => {});
  }
  expect(tips).toHaveLength(2);
  expect(DressProxy.re.shownLook).toEqual(look);

  // Wearing and saving a piece does not make it seen; only `requestSeen` does that.
  expect(DressProxy.re.isNew(503001)).toBe(true);
  await DressProxy.re.requestSeen([503001]);
  expect(DressProxy.re.isNew(503001)).toBe(false);
});

test('new clothes of the other figure are new when he steps before the mirror', async () => {
  // Pieces of level 1 are what a newcomer wears, so one of another level is sure to be an addition
  // for the man.
  const { refId } = ClothingRefMgr.it.getRefs().find(({ male, level }) => male && level !== 1)!;
  await login({ [refId]: 1 });
  const isMarked = () => DressProxy.re.getTypeList().some(type => DressProxy.re.checkTypeHasNewClothes(type.refId));
  // The player is logged in as a woman, and so a man's piece raises no badge until a man's look is
  // tried on.
  expect([DressProxy.re.checkHasNewClothes(), isMarked()]).toEqual([false, false]);
  DressProxy.re.tried = startLook(true);
  expect(isMarked()).toBe(true);
});
