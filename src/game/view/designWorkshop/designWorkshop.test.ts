/*
 * Checks the tailor's saving on plain data, then plays the making of suits against a test server.
 * The second test is one story: its steps share the player's bag and the growing list of tips, so
 * their order matters.
 */
import { CmdCode, net } from '@gen/net';
import { tips, useTestServer } from '@server/testing';
import { expect, test } from 'vitest';
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { pieceCost, tailorOf } from './workshopRules';

const { newPlayer } = useTestServer();
const [THREAD, CLOTH, BROCADE] = [200067, 200068, 209002];
const [BED, TEA] = [508036, 508096];
const piecesOf = (refId: number) => ClothingSuitRefMgr.it.getPieces({ refId });

test('a good tailor saves thread and cloth, never brocade', () => {
  const design = DesignWorkshopRefMgr.it.getRef(TEA)!;
  const partners = [
    { talentRefId: 300001, starRefId: 9 },
    { talentRefId: 300004, starRefId: 1 },
    { talentRefId: 300005, starRefId: 5 },
  ];
  // The first partner has the highest starRefId but is no tailor, so nobody is found.
  expect(tailorOf(partners.slice(0, 1))).toBeUndefined();
  expect(tailorOf(partners)!.talentRefId).toBe(300005);
  expect(pieceCost(design)).toBe('1_200067_10,1_200068_5,1_209002_6');
  // With 30 per cent saved, 10 becomes 7, and 5 becomes 3.5, of which 3 is taken; the 6 brocades
  // stay.
  expect(pieceCost(design, 30)).toBe('1_200067_7,1_200068_3,1_209002_6');
});

test('a suit is made piece by piece, and its target pays once', async () => {
  // The brocade is just enough for one piece of the tea suit.
  const me = await newPlayer({ [THREAD]: 200, [CLOTH]: 200, [BROCADE]: 6 });
  // Refusals are swallowed here, as the tips tell of them.
  const make = (clothingRefId: number) => me.client.send(CmdCode.DesignWorkshopMake, { clothingRefId }).catch(() => {});
  const claim = () =>
    me.client.send(CmdCode.TaskReward, { type: net.CmdTaskType.clothesTarget, taskRefId: 1 }).catch(() => {});
  await make(piecesOf(BED)[0]!);
  expect(tips).toEqual(['角色等级达到91级开启']);
  const { level } = DesignWorkshopRefMgr.it.getRef(TEA)!;
  await me.gm('level', level);

  // No shop's suit, and not without brocade.
  await make(piecesOf(508091)[0]!);
  await make(piecesOf(TEA)[0]!);
  await make(piecesOf(TEA)[1]!);
  // The first piece leaves no tip; it uses up the brocade, so the second is refused.
  expect(tips.slice(1)).toEqual(['操作无效，请重试', '道具不足']);
  expect([me.count(BROCADE), me.count(piecesOf(TEA)[0]!)]).toEqual([0, 1]);

  await claim();
  for (const piece of piecesOf(BED)) await make(piece);
  expect(piecesOf(BED).map(piece => me.count(piece))).toEqual(piecesOf(BED).map(() => 1));
  await claim();
  await claim();
  // The claim before the suit was complete and the one after the payment are refused; the one
  // between leaves no tip.
  expect(tips.slice(3)).toEqual(['未达到领取条件', '已领取奖励']);
  // The stock was at 0 before, so these 2 show a single payment.
  expect(me.count(BROCADE)).toBe(2);
});
