/*
 * Plays through the duels, the road to fame, the badges and the saving of a scheme against a test
 * server. The setup registers the proxies, silences tips, rewards and atlases, and creates one
 * player for whom the star building is open. The tests share that player and the proxy `re`, so
 * what one of them saves or leaves open is still there for the next, and their order matters.
 */
import { CmdCode, net } from '@gen/net';
import { settle } from '@server/residents';
import { useTestServer } from '@server/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { BuildingStarLevelRefMgr } from '@/data/ref/BuildingStarLevelRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { UIHelper } from '@/game/view/common/UIHelper';
import { startLook } from '@/game/view/dress/dressRules';
import { ItemProxy } from '@/game/view/item/ItemProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { Res, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import type { ProxyClass } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarLoseDialog } from './BuildingNewStarLoseDialog';
import { BuildingNewStarSchemeDialog } from './BuildingNewStarSchemeDialog';
import { BuildingNewStarSucDialog } from './BuildingNewStarSucDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { buildingNewStarCtrl, RPStarPath } from './buildingNewStarCtrl';
import { BuildingStarBecomeFamousMainItem } from './item/BuildingStarBecomeFamousMainItem';
import { BuildingStarCommonTitleItem } from './item/BuildingStarCommonTitleItem';

const MODELS: ProxyClass[] = [ItemProxy, FuncOpenProxy, TalentProxy, BuildingStarNewProxy];
const city = useTestServer();
const { gm } = city;
const { it: windows } = ViewMgr;
for (const type of MODELS) AppFacade.it.registerProxy(type);
const { re } = BuildingStarNewProxy;
/**
 * Kept in a constant because the test of the road to fame reads its calls.
 */
const tip = vi.spyOn(UIHelper, 'showTips').mockReturnValue();
vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
vi.spyOn(UIHelper, 'showRewardView').mockResolvedValue();
/**
 * Calls the click handler directly with a bare event, and throws if the node has no handler.
 */
const tap = (node: UIComponent) => node.clickHandler!({ target: node, x: 0, y: 0 });

beforeAll(async () => {
  settle(city.server.world, 10);
  await city.newPlayer();
  await gm('reach', `${eOpenRefId.BuildingStar}`);
  // Fetched after the gm command, so that the list already has the star building in it, and handed
  // to the proxy's own handler for the first request.
  FuncOpenProxy.re.getInitReqFns().fn(await NetClient.it.send(CmdCode.FuncOpenList));
  // The client's clock is set to that of the simulated world, so that both agree on what time it
  // is.
  TimerUtils.serverTime = city.server.world.now;
});

const side: net.ICmdBuildingStarNewPKSide = {
  serverId: 1,
  playerName: '柳若初',
  rank: -1,
  totalScore: 9000,
  clothingScore: 8000,
  partnerPercent: 1750,
};

/**
 * Builds the reply to a duel in which both sides are alike and the only reward is the 60 heat that
 * changeHeat also names. Only the change of rank and the result vary.
 */
function duel(rankChange: number, result: net.CmdBuildingStarNewPKResult) {
  const reward = [{ itemRefId: Item.AUDITION_HEAT, count: 60 }];
  const given = { self: side, enemy: side, originHeat: 100, changeHeat: 60, reward, rankChange, result };
  return given as unknown as net.CmdBuildingStarNewPKRspMsg;
}

test('a duel tells how heat and place have changed, and shows heat only once', async () => {
  const { TYPE_PK_WIN, TYPE_PK_LOST, TYPE_PK_DRAW } = net.CmdBuildingStarNewPKResult;
  await windows.push(BuildingNewStarSucDialog, duel(2, TYPE_PK_WIN));
  const won = windows.getMediator<BuildingNewStarSucDialog>('BuildingNewStarSucDialog')!.ui;
  // The 60 heat appears in lbGain and is taken out of the rewards, which leaves the list empty.
  expect([won.lbRankChange.text.endsWith('-2'), won.lbGain.text, won.listReward.array]).toEqual([true, ' +60', []]);
  // A rank of -1 means no place, and 1750 is 17.5%, so the percentage is counted in hundredths of
  // a percent.
  expect([won.viewSelf.lbRank.text, won.viewSelf.lbPartner.text]).toEqual(['未上榜', '+17.5%']);

  const texts = [];
  // In the lose dialog a negative change is a climb: -3 reads as up by 3, and 2 as down by 2. The
  // 0 is played as a draw, the other two as defeats.
  for (const change of [-3, 0, 2]) {
    await windows.push(BuildingNewStarLoseDialog, duel(change, change ? TYPE_PK_LOST : TYPE_PK_DRAW));
    const { lbRankChange, lbTitle } = windows.getMediator<BuildingNewStarLoseDialog>('BuildingNewStarLoseDialog')!.ui;
    texts.push(lbTitle.text + lbRankChange.text);
  }
  expect(texts).toEqual(['惜败排名上升:3', '打平排名不变', '惜败排名下降:2']);
  // Leaves no window open, since the last test expects the stack to be empty after going back.
  windows.popAll();
});

test('the road to fame gives what was reached, once, and says why not otherwise', async () => {
  await re.sendMain();
  await gm('item', `${Item.ZI_MING}`, '100');
  // Three promotions bring the player to level 3, and the reward of level 1 is claimed before the
  // rows are built. The first four rows thus show one claimed, two that can be claimed, the second
  // of these being the player's own level, and one out of reach.
  for (let i = 0; i < 3; i++) await re.sendLevelUp();
  await re.sendBuildingStarLevelRewardReq(1);
  const rows = BuildingStarLevelRefMgr.it
    .getRefs()
    .slice(0, 4)
    .map(ref => {
      const row = new BuildingStarBecomeFamousMainItem();
      row.setData(ref);
      return row;
    });
  const marks = () =>
    rows.map(row => [row.imgClaimed.visible, row.imgDot.visible, row.imgMe.visible, row.imgEmblem.gray]);
  expect(marks()).toEqual([
    [true, false, false, false],
    [false, true, false, false],
    [false, true, true, false],
    [false, false, false, true],
  ]);
  // The first row is already claimed and the fourth lies above level 3, so each tap ends in a tip
  // and no request is sent.
  for (const row of [rows[0]!, rows[3]!]) tap(row);
  expect(tip.mock.calls.slice(-2)).toEqual([['奖励已经领取'], ['咖位等级不够']]);
  tap(rows[2]!);
  // The tap only starts the claim, so the test waits until the reply has added 3 to the claimed
  // ids.
  await vi.waitFor(() => expect(re.getBuildingNewStarMainVO()!.levelRewardRefIds).toEqual([1, 3]));

  const plate = new BuildingStarCommonTitleItem();
  // Level 20 is pretended, which spares the test the promotions up to it.
  vi.spyOn(re, 'getBuildingNewStarMainVO').mockReturnValue({ popularityLevel: 20 } as net.CmdBuildingNewStarMainVO);
  plate.setData();
  expect(plate.lbFame.text.split('/')[1]).toBe('5000');
  // The next tests read the real main data through the same proxy, so the pretended level must go.
  vi.mocked(re.getBuildingNewStarMainVO).mockRestore();
});

test('badges lead from the wardrobe to the duels', async () => {
  const badges = async () => {
    // The check that throttle asks for gets 50 ms to run before the badges are read.
    buildingNewStarCtrl.throttle();
    await new Promise(resolve => setTimeout(resolve, 50));
    return [RPStarPath.clothing, RPStarPath.pk].map(path => RPMgr.isShow(path));
  };
  await re.sendMain();
  expect(await badges()).toEqual([true, false]);
  re.change({ clothing: startLook(false) });
  await re.sendSaveScheme();
  // Saving the look puts out the clothing badge, but the duel badge also needs AUDITION_NUM above
  // 0. The 5 are given to the proxy directly, without the server.
  ItemProxy.re.getInitReqFns().fn({ item: [{ itemRefId: Item.AUDITION_NUM, count: 5 } as net.CmdItemVO] });
  expect(await badges()).toEqual([false, true]);
});

test('who goes back while his scheme is being saved is not asked whether to save it', async () => {
  await re.sendMain();
  // The test before saved startLook(false), so this look leaves something to save.
  re.change({ clothing: startLook(true) });
  await windows.push(BuildingNewStarSchemeDialog);
  const { btnSave } = windows.getMediator<BuildingNewStarSchemeDialog>('BuildingNewStarSchemeDialog')!.ui;
  const ask = vi.spyOn(UIHelper, 'showConfirmView').mockResolvedValue();
  // The first back finds the unsaved look and asks. Once saving has begun, the second back leaves
  // without asking, so the count stays at 1 and no window remains.
  windows.back();
  tap(btnSave);
  windows.back();
  expect([ask.mock.calls.length, windows.views]).toEqual([1, []]);
  // The window closes before the reply is in; isChanged turns false only later, and that shows the
  // save went through.
  await vi.waitFor(() => expect(re.isChanged).toBe(false));
});
