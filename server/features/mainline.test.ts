/*
 * Walks the story road through the client's proxies against a test server, from the first scene to
 * the last chapter. Most tests begin with a fresh player and let travelTo deal with whatever
 * waits, or write a place straight into the saved player to start far along the road. They check
 * which event waits, what it costs and brings, and what is refused. The last test needs no player
 * and goes through the tables alone.
 */
import { CmdCode, net } from '@gen/net';
import { beforeAll, expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { MainlineEventRefMgr } from '@/data/ref/MainlineEventRefMgr';
import { MainlineRewardClothesRefMgr } from '@/data/ref/MainlineRewardClothesRefMgr';
import {
  isWalked,
  LAST_CHAPTER,
  nextStage,
  type Place,
  STEPS,
  StepEvent,
  scenesOf,
  stepKey,
} from '@/data/ref/mainlineRoad';
import { StepRefMgr } from '@/data/ref/StepRefMgr';
import { judgeLook, startLook } from '@/game/view/dress/dressRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { worthOf } from '@/game/view/item/worth';
import { occasionAt } from '@/game/view/mainline/clothingStage';
import { MainlineProxy } from '@/game/view/mainline/MainlineProxy';
import { rivalOf, wordsOf } from '@/game/view/mainline/mainlineRules';
import { ActivityProxy } from '@/game/view/monthCard/ActivityProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { BaseProxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { countOf } from '../stats';
import { tips, useTestServer } from '../testing';

const { gm, newPlayer } = useTestServer();
const { DIAMONDS, DOLLAR } = eCURRENCY_INITIAL_TYPE;

beforeAll(() => {
  for (const type of [ItemProxy, TalentProxy, ActivityProxy, MainlineProxy])
    AppFacade.it.registerProxy<BaseProxy>(type);
});

async function begin(coins = 100_000) {
  // The coins pay for the steps, so a test that goes far needs far more of them: late steps cost
  // billions.
  const player = await newPlayer({ [DOLLAR]: coins });
  // Both proxies are filled before a test uses them: travelTo sends talents from the one and reads
  // the place from the other.
  await TalentProxy.re.sendTalentList();
  await MainlineProxy.re.sendCurrentStage();
  return { player, way: MainlineProxy.re };
}

/** Does whatever waits, until the stage is reached or a battle is lost. */
async function travelTo(stageId: number, step = 1) {
  const way = MainlineProxy.re;
  const { dialogue, decision, dispatch, clothing, boss } = StepEvent;
  // The proxy's own place steers the loop, and each answer moves it on. With the default step, it
  // stops on arrival at the stage, with that stage's scenes perhaps still waiting.
  while (way.stageId < stageId || way.step < step) {
    if (way.eventType === dialogue) await way.sendDialogCompleted(way.dialogGroupRefId);
    else if (way.eventType === decision) await way.sendOptSelect(net.CmdOptEnum.A);
    else if (way.eventType === dispatch) await way.sendTalentSelect(TalentProxy.re.getTalentRefIds().slice(0, 3));
    else if (way.eventType === clothing) await way.sendClothingBattle(startLook(false));
    else if (way.eventType === boss) {
      // A lost battle leaves the player where he is, so trying on could loop for ever. The caller
      // has to check how far he came.
      if (!(await way.sendBattle()).result.isVictory) return;
    } else if (!way.stepRef) await way.sendDialogStage(way.stageId);
    else await way.sendForward();
  }
}

test('the first chapter is told, walked and won, with its scenes in their places', async () => {
  const { player, way } = await begin();
  expect([way.stageId, way.dialogGroupRefId]).toEqual([101, 101]);
  // The opening scene has not been heard yet, and the stage cannot be finished before it.
  await expect(way.sendDialogStage(101)).rejects.toThrow();
  await travelTo(105);
  // The first step of stage 105 has costs from 220 down to 180, and this player pays the second of
  // them.
  expect([way.step, way.dialogGroupRefId, way.cost]).toEqual([1, 0, 210]);
  const coins = player.count(DOLLAR);
  await way.sendForward();
  expect([player.count(DOLLAR) - coins, way.eventType, way.eventId]).toEqual([-210, StepEvent.decision, 101]);
  await expect(way.sendForward()).rejects.toThrow();
  expect(tips).toContain('先看看眼前的事吧');
  await travelTo(105, STEPS);
  expect(way.dialogGroupRefId).toBe(105);
  await way.sendDialogCompleted(105);
  const { result } = await way.sendBattle();
  expect(result.enemyLineup.player.nickname).toBe('钱多多');
  await travelTo(201);
  const told: number[] = [];
  // Notes each scene before it is completed; the completed scene gives way to the next, and 0 ends
  // the loop.
  for (; way.stageId === 201 && way.dialogGroupRefId; await way.sendDialogCompleted(told.at(-1)!)) {
    told.push(way.dialogGroupRefId);
  }
  // Scenes 106 and 107 follow the battle and 201 opens the new chapter. The stage is 201 already
  // while the old chapter's scenes are still being told.
  expect(told).toEqual([106, 107, 201]);
  expect(way.stageReward).toMatchObject({ chapterRefId: 1, stageRefId: 105 });
  expect(countOf(player.saved, 'chapters')).toBe(1);
});

test('a chapter whose clothes the player has already brings what they are worth', async () => {
  const { partId, chapterId } = MainlineRewardClothesRefMgr.it.getRefs()[0]!;
  const diamondsOf = async (held: number) => {
    const { player, way } = await begin();
    const { saved } = player;
    // Puts the player right before the chapter's boss, with no scene in the way and talents strong
    // enough to win.
    saved.world.change(saved, () => {
      saved.hold(partId, held);
      for (const talent of Object.values(saved.talents)) talent.level = 100;
      Object.assign(saved.mainline, { place: { chapterId, level: 5, step: STEPS }, scenes: [] });
    });
    // The place was changed behind the proxy's back, so it has to ask anew before travelTo can
    // rely on it.
    await way.sendCurrentStage();
    const before = player.count(DIAMONDS);
    // The first stage of the next chapter: for chapter 3 that is 401.
    await travelTo(100 * (chapterId + 1) + 1);
    expect(player.count(partId)).toBe(1);
    return player.count(DIAMONDS) - before;
  };
  // Both runs bring the same chapter rewards, so the difference is just what the spare piece is
  // worth.
  expect((await diamondsOf(1)) - (await diamondsOf(0))).toBe(worthOf(`5_${partId}_1`));
});

test('whoever is out with the caravan is not sent for something on the way', async () => {
  const { player, way } = await begin();
  // Step 6 of stage 105 is where somebody has to be sent out.
  await travelTo(105, 6);
  const [talentRefId] = TalentProxy.re.getTalentRefIds() as [number];
  const { saved } = player;
  const send = (...out: number[]) => {
    // Whoever is listed here is away for another minute; a call without arguments leaves everybody
    // at home.
    const helpers = out.map(talentRefId => ({ talentRefId, backTime: saved.now + 60_000 }));
    saved.world.change(saved, () => Object.assign(saved.caravan, { helpers }));
    return way.sendTalentSelect([talentRefId]);
  };
  await expect(send(talentRefId)).rejects.toThrow();
  // The same talent may go once he is back, which also shows that the refusal left the event
  // waiting.
  await send();
  expect(way.eventType).toBe(0);
});

test('whoever has pleased nobody goes on, or comes again in something better and has earned no more than at one go', async () => {
  const { player, way } = await begin(10 ** 12);
  const { saved } = player;
  const place = { chapterId: 50, level: 5, step: 4 };
  const looks = ClothingSuitRefMgr.it.getRefs().map(ClothingSuitRefMgr.it.getPieces);
  // A suit worth exactly one star here, so that its reward can be told from the thanks for trying.
  const better = looks.find(look => judgeLook(look, occasionAt(place)).star === 1)!;
  // Puts the player back before the same look, not yet dressed, with the better pieces in his
  // wardrobe.
  const meet = () =>
    saved.world.change(saved, () => {
      for (const piece of better) saved.hold(piece, 1);
      Object.assign(saved.mainline, { place, scenes: [], hasDressed: false });
    });
  meet();
  await way.sendClothingBattle(startLook(false));
  const { reward } = await way.sendForward();
  expect(way.step).toBe(5);
  // The 3 diamonds are the thanks for trying, paid as he goes on and not when the look is shown.
  expect(reward).toContainEqual(expect.objectContaining({ itemRefId: DIAMONDS, count: 3 }));
  meet();
  const before = player.count(DIAMONDS);
  const brought: number[][] = [];
  for (const look of [startLook(false), startLook(false), better]) {
    // He may have been away.
    await way.sendCurrentStage();
    expect(way.eventType).toBe(StepEvent.clothing);
    const { star } = await way.sendClothingBattle(look);
    brought.push([star!, player.count(DIAMONDS) - before]);
  }
  // The two failures bring nothing by themselves, and the star brings 6 in all. If each try were
  // thanked at once, coming again would pay better than pleasing at first.
  expect(brought).toEqual([
    [0, 0],
    [0, 0],
    [1, 2 * 3],
  ]);
  // With a star the event is done, so the same look cannot be rewarded twice.
  await expect(way.sendClothingBattle(better)).rejects.toThrow();
});

test('partners fight once the story has introduced them, and rest when the player says so', async () => {
  await begin();
  const fighting = () => TalentProxy.re.getTypeTalentInfoVOs1(true).map(({ ref }) => ref.name);
  // Completing the waiting scene is what makes the server call the partners.
  const hear = () => MainlineProxy.re.sendDialogCompleted(MainlineProxy.re.dialogGroupRefId);
  await gm('level', 3);
  expect(fighting()).toEqual(['林小满']);
  for (const [chapter, name] of [
    [2, '陆星河'],
    [3, '苏紫烟'],
  ] as const) {
    await gm('chapter', chapter);
    await MainlineProxy.re.sendCurrentStage();
    expect(fighting()).not.toContain(name);
    await hear();
    expect(fighting()).toContain(name);
  }
  // The later scene calls partners again; the one sent to rest must not return with it.
  await TalentProxy.re.sendTalentOnBattle(300002, false);
  await gm('chapter', 4);
  await MainlineProxy.re.sendCurrentStage();
  await hear();
  expect(fighting()).toEqual(['林小满', '苏紫烟']);
});

test('somebody too weak loses and may come again; nobody is fought twice', async () => {
  const { way } = await begin(10_000_000);
  // Talents are never raised here, so travelTo gives up at the first boss that wins.
  await travelTo(505);
  const { stageId, eventType } = way;
  expect([stageId < 505, eventType]).toEqual([true, StepEvent.boss]);
  // Asks the server again, to show that the same boss still waits there and not just in the
  // proxy's memory.
  await way.sendCurrentStage();
  expect([way.stageId, way.eventType]).toEqual([stageId, StepEvent.boss]);
  // Names a battle already won, which is not what waits now.
  await expect(NetClient.it.send(CmdCode.MainBattle, { stageId: 101, step: STEPS })).rejects.toThrow();
});

test('every chapter opens, with its people, its names and what is met there', async () => {
  const { way } = await begin(10 ** 12);
  // Takes every tenth chapter as a sample.
  for (let chapter = 10; chapter <= LAST_CHAPTER; chapter += 10) {
    await gm('chapter', chapter);
    await way.sendCurrentStage();
    // A chapter may open without a scene, and then the proxy holds 0.
    expect([way.chapterId, way.dialogGroupRefId]).toEqual([chapter, scenesOf(chapter)[0] ?? 0]);
    if (way.dialogGroupRefId) {
      await DialogueRefMgr.it.loadDialogueMainRef(chapter);
      expect(DialogueRefMgr.it.getDialogueRefsByGroupId(way.dialogGroupRefId)).toBeDefined();
      await way.sendDialogCompleted(way.dialogGroupRefId);
    }
    // Goes on to the first event of the chapter, wherever it lies.
    while (!way.eventType) await way.sendForward();
    await MainlineEventRefMgr.it.loadEventRef(chapter);
    expect(MainlineEventRefMgr.it.getEventRefById(way.eventId)?.answer1, `chapter ${chapter}`).toBeTruthy();
    expect(wordsOf({ ...way.place, level: 5 }).before).toBeTruthy();
  }
});

test('the way leads through all chapters to its end, with a table row for every stage', () => {
  let [place, stages]: [Place | undefined, number] = [{ chapterId: 1, level: 1, step: 1 }, 0];
  for (; place; place = nextStage(place)) {
    stages++;
    // Stages that are only told have no steps, hence no row to look up.
    if (!isWalked(place)) continue;
    const row = StepRefMgr.it.geStepRefsByRefId(stepKey(place, STEPS))!;
    expect(row.lastEventType).toBe(StepEvent.boss);
    expect(rivalOf(place).talentRefIds.length).toBeGreaterThan(1);
  }
  // Each chapter has five stages, so a gap or an early end in nextStage would show here.
  expect(stages).toBe(LAST_CHAPTER * 5);
  const first = StepRefMgr.it.geStepRefsByRefId('1051')!;
  expect(first.powerList).toEqual([1280, 1600, 1920, 2240]);
  expect(first.costList.map(Math.round)).toEqual([220, 210, 200, 190, 180]);
  expect(StepRefMgr.it.geStepRefsByRefId('1052')).toBeUndefined();
  // Late costs no longer fit into 32 bits, so they must not go through bit operations or 32-bit
  // fields.
  expect(StepRefMgr.it.geStepRefsByRefId('500051')!.costList[0]).toBeGreaterThan(2 ** 32);
});
