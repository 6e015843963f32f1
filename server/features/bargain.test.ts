/*
 * Plays sales through the real client against a test server and checks grades, unlocking, sweeping
 * and refusals. `play` carries a run from entering to finishing, with the decisions handed in as
 * `Choose` functions, so the same loop serves careless and careful sellers. Refusals are read from
 * `tips`, which collects the messages shown to the player, or from a rejected promise.
 */
import { CmdCode, type net } from '@gen/net';
import { expect, test } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { gradeOf, tasteFor } from '@/game/view/bargain/bargainRules';
import { NetClient } from '@/qj/net/NetClient';
import { tips, useTestServer } from '../testing';

const city = useTestServer();
const { gm } = city;
const client = NetClient.it;
const enter = async (stageRefId: number) => (await client.send(CmdCode.BargainIntoStage, { stageRefId })).stageInfo;
const stages = async () => (await client.send(CmdCode.BargainStageList)).stage;

async function newSeller(level = 40) {
  const me = await city.newPlayer({ [Item.BargainNum]: 60 });
  await gm('level', `${level}`);
  return me;
}

type Choose = (info: net.CmdStageInfo) => number;

/** Sells until there is nothing left to do. */
async function play(stageRefId: number, choose: Choose, receivesGuest: boolean, choosesEvents: Choose) {
  let info = await enter(stageRefId);
  while (info.trickRefId.length) {
    info = info.event.length
      ? (await client.send(CmdCode.BargainSelectEvent, { eventRefId: choosesEvents(info), talentRefId: [], count: 0 }))
          .stageInfo
      : (await client.send(CmdCode.BargainSelectTrick, { trickRefId: choose(info) })).stageInfo;
  }
  const { talentInfo } = await client.send(CmdCode.TalentList);
  const talentRefId = talentInfo
    .filter(({ onBattle }) => onBattle)
    .slice(0, 5)
    .map(one => one.talentRefId);
  return client.send(CmdCode.BargainFinish, { attackBoss: receivesGuest, talentRefId });
}

/**
 * Takes whatever comes first, the way of somebody who does not look.
 */
const first: Choose = ({ event, trickRefId }) => event[0]?.eventRefId ?? trickRefId[0]!;

/** Sells what these customers like. */
const fitting: Choose = ({ stageRefId, trickRefId }) => {
  const { customer } = BargainRefMgr.it.getStage(stageRefId)!;
  return trickRefId.find(id => tasteFor(BargainRefMgr.it.getRandom(id)!, customer) > 0) ?? trickRefId[0]!;
};
/**
 * Prefers an event whose effect has a value above 0 and falls back on the first.
 */
const useful: Choose = ({ event }) =>
  (event.find(({ buffRefId }) => BargainRefMgr.it.getEffect(buffRefId)!.value > 0) ?? event[0]!).eventRefId;

test('choices matter: who does not look gets a c where who listens to his customers gets ss', async () => {
  await newSeller();
  const careless = [];
  const careful = [];
  // Single runs depend on chance, so twenty of each kind are played and only the middle grades are
  // compared: index 10 of the sorted list, 1 for a c and 5 for an ss.
  for (let i = 0; i < 20; i++) {
    careless.push(await play(1, first, false, first));
    careful.push(await play(1, fitting, true, useful));
  }
  const middle = (runs: net.CmdBargainFinishRspMsg[]) => runs.map(({ star }) => star!).sort()[runs.length / 2];
  expect([middle(careless), middle(careful)]).toEqual([1, 5]);
});

test('a sale that was left goes on where it was, also after the server was killed', async () => {
  const me = await newSeller();
  const info = await enter(1);
  const { stageInfo } = await client.send(CmdCode.BargainSelectTrick, { trickRefId: fitting(info) });
  await city.restart();
  expect((await client.send(CmdCode.BargainInfo)).currStageRefId).toBe(1);
  // Entering the same stage again has to give exactly the state after the one sale. It must not
  // cost a second time either: of 60 only one is gone.
  expect(await enter(1)).toEqual(stageInfo);
  expect(me.count(Item.BargainNum)).toBe(59);
});

test('who sends his customers home early gets a c at best; who sells well opens the next stage', async () => {
  const me = await newSeller();
  let info = await enter(1);
  // Stops at the first score that earns any grade, with goods still left, so that finishing counts
  // as early.
  while (!gradeOf(info.score)) {
    if (info.event.length) {
      const eventRefId = useful(info);
      info = (await client.send(CmdCode.BargainSelectEvent, { eventRefId, talentRefId: [], count: 1 })).stageInfo;
    }
    info = (await client.send(CmdCode.BargainSelectTrick, { trickRefId: fitting(info) })).stageInfo;
  }
  expect((await client.send(CmdCode.BargainFinish, { attackBoss: false, talentRefId: [] })).star).toBe(1);
  expect(await stages()).toEqual([{ stageRefId: 1, star: 1 }]);
  // Both requests must be refused, as stage 1 has only one star. Their messages are compared
  // further down, in this order.
  client.send(CmdCode.BargainIntoStage, { stageRefId: 2 });
  client.send(CmdCode.BargainFastFinish, { stageRefId: 1, count: 1 });

  // One tap is enough for the next stage, but not for the best grade.
  expect((await client.send(CmdCode.BargainOneKeyPass, { stageRefId: 1 })).star).toBe(4);
  expect((await stages()).map(({ stageRefId }) => stageRefId)).toEqual([1, 2]);
  expect(tips).toEqual(['前一关卡达到s解锁', '需要上一关达到ss才能扫荡上关']);
  // Repeats until a run reaches ss, which sweeping needs. The number of tries is open, so what is
  // left of the tickets is only checked to be a number.
  while ((await play(1, fitting, true, useful)).star! < 5);
  const { reward } = await client.send(CmdCode.BargainFastFinish, { stageRefId: 1, count: 5 });
  expect([reward.length, reward.every(run => run.reward.length > 0), me.count(Item.BargainNum)]).toEqual([
    5,
    true,
    expect.any(Number),
  ]);
});

test('whoever stands at ss before the last stage sweeps that one too, which counts as passed', async () => {
  const me = await newSeller();
  const last = BargainRefMgr.it.stageCount;
  // Writes the grades straight into the saved player, which spares playing through all the stages.
  // The last stage itself gets none.
  const standBefore = (star: number) =>
    city.server.world.change(me.saved, () => {
      for (let id = 1; id < last; id++) me.saved.bargain.stars[id] = star;
    });
  const sweep = () => client.send(CmdCode.BargainFastFinish, { stageRefId: last, count: 1 });
  // An s on the stage before is not enough for the sweep; an ss is.
  standBefore(4);
  await expect(sweep()).rejects.toThrow();
  standBefore(5);
  expect((await sweep()).reward).toHaveLength(1);
  expect((await stages()).at(-1)).toEqual({ stageRefId: last, star: 5 });
  // All stages before the last were set to ss and the sweep adds the last, so the count equals the
  // number of stages.
  expect(me.saved.stats.saleStages).toBe(last);
});

test('nothing is sold that was not on offer, and no guest comes before the end', async () => {
  await newSeller();
  const { trickRefId, score } = await enter(1);
  // A trick that exists but is not among those offered, so the refusal is about the offer and not
  // about an unknown id.
  const other = BargainRefMgr.it.tricks.find(({ refId }) => !trickRefId.includes(refId))!.refId;
  client.send(CmdCode.BargainSelectTrick, { trickRefId: other });
  client.send(CmdCode.BargainSelectEvent, { eventRefId: 11, talentRefId: [], count: 1 });
  client.send(CmdCode.BargainReplaceEffect, { index: 0 });
  client.send(CmdCode.BargainFinish, { attackBoss: true, talentRefId: [300001] });
  // Entering again shows the open run: none of the four wrong requests has changed its score, and
  // each left one message.
  expect((await enter(1)).score).toBe(score);
  expect(tips).toHaveLength(4);
});
