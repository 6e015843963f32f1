/*
 * Runs the meet cards against the test server: who may buy a card, the order of unlocking, reading
 * and rewarding, the power that cards add, and whether each scene has a dialogue. Every test gets
 * a new player and new proxies, with just enough film for the first steps. Refusals are checked by
 * the rejected request and by the tips collected on the way.
 */
import { CmdCode } from '@gen/net';
import { talentTeam } from '@server/talents';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { DialogueRefMgr } from '@/data/ref/DialogueRefMgr';
import { loadTablesFromDisk } from '@/data/ref/disk';
import { SoulmateCardLevelRefMgr } from '@/data/ref/SoulmateCardLevelRefMgr';
import { SoulmateCardRefMgr } from '@/data/ref/SoulmateCardRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { ShopProxy } from '@/game/view/shop/ShopProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { SoulmateMeetCardShopDialog } from './SoulmateMeetCardShopDialog';

// Views opened through these helpers are not loaded; `ViewMgr` stays real, so the first test can
// push a dialog by itself.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { gm, newPlayer } = useTestServer();
let re = AppFacade.it.registerProxy(SoulmateProxy);
let shops = AppFacade.it.registerProxy(ShopProxy);
let talents = AppFacade.it.registerProxy(TalentProxy);
const { MEET_FILM } = eCURRENCY_INITIAL_TYPE;
const [SHOP, CARD, GOODS] = [31, 420102, 420102];

beforeAll(loadTablesFromDisk);
let player: Awaited<ReturnType<typeof newPlayer>>;
beforeEach(async () => {
  AppFacade.it.renewProxies();
  // The proxies have just been replaced, so the variables must be read again or the tests would
  // ask the old ones.
  [re, shops, talents] = [SoulmateProxy.re, ShopProxy.re, TalentProxy.re];
  player = await newPlayer({ [MEET_FILM]: 120 });
  await gm('reach', eOpenRefId.soulmateCard);
  // Dropped after the setup, so that a test sees only the tips it has caused itself.
  tips.length = 0;
});

test('who has no soulmate yet reads who comes first, instead of a shop without goods', async () => {
  const told = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
  await ViewMgr.it.push(SoulmateMeetCardShopDialog);
  // No view is left standing, and the tip names the chapter that brings the first soulmate.
  expect([ViewMgr.it.views, told.mock.lastCall]).toEqual([[], ['走完主线第20章，沈砚就来了']]);
});

test('a card is bought once, from a soulmate only, and each scene is paid for, read and rewarded in turn', async () => {
  // Without the soulmate the shop does not even answer; the same request goes through once he is
  // there.
  await expect(shops.requestShopInfo(SHOP)).rejects.toThrow();
  await gm('soulmate', 1, 0);
  await shops.requestShopInfo(SHOP);
  await shops.requestShopPurchaseItem(SHOP, GOODS);
  expect(re.getSoulmateInfos()[0]!.cardVO).toMatchObject([{ soulmateName: '沈砚', data: { level: 0 } }]);
  await expect(shops.requestShopPurchaseItem(SHOP, GOODS)).rejects.toThrow();

  // Reading is refused as long as the scene has not been paid for.
  await expect(re.cards.sendSoulmateCardLevelUp(CARD)).rejects.toThrow();
  await re.cards.sendSoulmateCardLevelUnlock(CARD);
  // Of the 120 film nothing is left after the purchase and the first unlock.
  expect(player.count(MEET_FILM)).toBe(0);
  // Scene 1 is paid for but unread, so neither the next unlock nor its reward is granted.
  await expect(re.cards.sendSoulmateCardLevelUnlock(CARD)).rejects.toThrow();
  await expect(re.cards.sendSoulmateCardLevelReward(CARD, 1)).rejects.toThrow();
  await re.cards.sendSoulmateCardLevelUp(CARD);
  await re.cards.sendSoulmateCardLevelReward(CARD, 1);
  await expect(re.cards.sendSoulmateCardLevelReward(CARD, 1)).rejects.toThrow();
  await expect(re.cards.sendSoulmateCardColorEgg(CARD, true)).rejects.toThrow();
  // The last four refusals in their order: second unlock, reward before reading, reward taken
  // twice, egg too early. For the third any text will do.
  expect(tips.slice(-4)).toEqual(['先读完前一幕吧', '先读完前一幕吧', expect.any(String), '先读完前一幕吧']);
  expect(re.cards.get(CARD)!.data).toMatchObject({ level: 1, unlockedLevel: 1, rewardedLevel: [1] });

  // Three more scenes at 90 film each. Their rewards are left untaken, which shows that the egg
  // asks only for the reading.
  for (let level = 2; level <= 4; level++) {
    await gm('item', MEET_FILM, 90);
    await re.cards.sendSoulmateCardLevelUnlock(CARD);
    await re.cards.sendSoulmateCardLevelUp(CARD);
  }
  await re.cards.sendSoulmateCardColorEgg(CARD, true);
  await expect(re.cards.sendSoulmateCardLevelUnlock(CARD)).rejects.toThrow();
  const { card } = await NetClient.it.send(CmdCode.SoulmateCardList);
  // The list from the server must equal what the client has pieced together from single answers.
  expect(card).toEqual([re.cards.get(CARD)!.data]);
});

test('cards make every talent stronger, on both sides by the same', async () => {
  talents.getInitReqFns().fn(await NetClient.it.send(CmdCode.TalentList));
  const { talentRefId } = talents.talentInfoVOs[0]!;
  const before = FightUtil.getTalentPower(talentRefId);
  await gm('item', CARD, 1);
  const { minAtk, maxAtk, minHp, maxHp } = SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(CARD, 0)!;
  // Attack counts five times and life half: a row of 10, 20, 100 and 200 would add 30 * 5 + 300 /
  // 2 = 300. Level 0 is enough, so a card helps before any scene is read.
  expect(FightUtil.getTalentPower(talentRefId)).toBe(before + (minAtk + maxAtk) * 5 + (minHp + maxHp) / 2);
  // The server works out the power from the saved player, so both formulas have to change
  // together.
  expect(talentTeam(player.saved).powerOf(talentRefId)).toBe(FightUtil.getTalentPower(talentRefId));
});

test('every scene of every card can be read', async () => {
  await DialogueRefMgr.it.loadDialogueCardRef();
  const scenes = SoulmateCardRefMgr.it.getRefs().flatMap(({ refId }) => SoulmateCardLevelRefMgr.it.getScenes(refId));
  // A fixed count keeps the loop below from passing on an empty or shortened table.
  expect(scenes).toHaveLength(128);
  for (const { dialogGroupRefId } of scenes) {
    expect(DialogueRefMgr.it.getDialogueRefsByGroupId(dialogGroupRefId)!.length).toBeGreaterThan(3);
  }
});
