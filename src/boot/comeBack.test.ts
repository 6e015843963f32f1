/*
 * Drives real windows against a test server and checks what the player finds when he comes back to
 * a screen, or leaves one early. Before each test a new player is made and the models ask the
 * server again; the test then opens windows through ViewMgr, waits for the one in front, presses
 * its buttons and reads its texts, skins or the window stack. Models and stack are shared by all
 * tests, so the stack is emptied after each one. Much of the waiting is polling, because answers
 * and animations come in their own time.
 */
import { setTimeout as wait } from 'node:timers/promises';
import { net } from '@gen/net';
import { movesOf } from '@server/soulmateGame/othello';
import { useTestServer } from '@server/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { GlobalData, Player } from '@/data/GlobalData';
import { NotifyName } from '@/data/NotifyName';
import { ADGodBlessMain } from '@/game/view/ad/ADGodBlessMain';
import { ADGodBlessProxy } from '@/game/view/ad/ADGodBlessProxy';
import { BuildingExtensionDialog } from '@/game/view/building/BuildingExtensionDialog';
import { BuildingPopupView } from '@/game/view/building/BuildingPopupView';
import { BuildingProxy } from '@/game/view/building/BuildingProxy';
import { openShop } from '@/game/view/building/openShop';
import { BuildingNewStarTheatreStageView } from '@/game/view/buildingNewStar/BuildingNewStarTheatreStageView';
import { BuildingStarPlaySuccess } from '@/game/view/buildingNewStar/BuildingStarPlaySuccess';
import type { BuildingNewStarActItem } from '@/game/view/buildingNewStar/item/BuildingNewStarActItem';
import { samples as theatre } from '@/game/view/buildingNewStar/samples';
import { CommonAlertDialog } from '@/game/view/common/CommonAlertDialog';
import { openOver } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressClothingSuitDialog } from '@/game/view/dress/DressClothingSuitDialog';
import { DressMainView } from '@/game/view/dress/DressMainView';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { EventBattle } from '@/game/view/feast/EventBattle';
import { FeastMain } from '@/game/view/feast/FeastMain';
import { FeastProxy } from '@/game/view/feast/FeastProxy';
import { eventsOf } from '@/game/view/feast/feastRules';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { ResultType } from '@/game/view/fight/ResultType';
import { IndustryMain } from '@/game/view/industry/IndustryMain';
import { IndustryPart } from '@/game/view/industry/IndustryPart';
import { ItemRewardDialog } from '@/game/view/item/ItemRewardDialog';
import { LeafEventResultDialog } from '@/game/view/leafEvent/LeafEventResultDialog';
import { LeafEventSelectDialog } from '@/game/view/leafEvent/LeafEventSelectDialog';
import { LeafEventView } from '@/game/view/leafEvent/LeafEventView';
import { ManorMain } from '@/game/view/manor/ManorMain';
import { SearchDialog } from '@/game/view/manor/SearchDialog';
import { QuestionnaireMainView } from '@/game/view/questionnaire/QuestionnaireMainView';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { OthelloView } from '@/game/view/soulmateGame/OthelloView';
import type { SoulmateHoneyClubItem } from '@/game/view/soulmateHoney/item/SoulmateHoneyClubItem';
import { SoulmateFlowerDialog } from '@/game/view/soulmateHoney/SoulmateFlowerDialog';
import { SoulmateHoneyClubDialog } from '@/game/view/soulmateHoney/SoulmateHoneyClubDialog';
import { WishTreeView } from '@/game/view/wishtree/WishTreeView';
import { Res, Stage, type UIComponent } from '@/qj/engine';
import { AppFacade } from '@/qj/facade/AppFacade';
import { TimerUtils } from '@/qj/util/TimerUtils';
import type { BaseMediator } from '@/qj/window/BaseMediator';
import { type ViewClass, ViewMgr } from '@/qj/window/ViewMgr';
import { BootstrapModels } from './BootstrapModels';

/**
 * Made known to the new player in beforeEach; the othello game and the date both use this id.
 */
const HIM = 1;
/**
 * The client's own Player gets the same level in beforeEach, so the two numbers have to be changed
 * together.
 */
const city = useTestServer({ level: 110 });
const { it: windows } = ViewMgr;

/** The screen in front, once it is this one. */
const front = <View extends BaseMediator>(type: { new (): View; readonly NAME: string }) =>
  vi.waitFor(() => {
    // With no window open this is undefined and the next line throws. waitFor takes that like a
    // failed expectation and tries again until its time is up.
    const view = windows.views.at(-1)!;
    expect(view.getMediatorName()).toBe(type.NAME);
    return view as View;
  });

async function tap(node: UIComponent) {
  // No finger is faster than what follows by itself.
  await wait();
  // Nothing is awaited after the press. Tests that want presses without a pause between them call
  // tapOn directly.
  Stage.it.touch.tapOn(node);
}

/** Something small lies over the screen for a moment. */
async function lookAside() {
  await UIHelper.showDescView('', '');
  windows.back();
  // One turn of the microtask queue and no more: callbacks that are already due get their chance,
  // but no timer can fire before the test looks at the screen.
  await Promise.resolve();
}

beforeAll(() => {
  new BootstrapModels().bootstrap();
  // Atlases and skins resolve at once, so no window waits for pictures. The tests compare the
  // names of skins, never what is drawn.
  vi.spyOn(Res, 'loadAtlases').mockResolvedValue();
  vi.spyOn(Res, 'loadSkin').mockResolvedValue(undefined);
  // Client and server read one clock, so an event that is running for the world is running for the
  // screens too.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.server.world.now);
  Stage.it.enableRenderGroup();
});
beforeEach(async () => {
  const { id } = await city.newPlayer();
  GlobalData.player = Object.assign(new Player(), { playerId: id, level: 110 });
  await city.gm('soulmate', HIM, 300);
  await city.gm('activity', 'feast');
  // Has to come last: the models outlive a test and would still hold the previous player's data,
  // without the soulmate and the feast granted just above.
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
});
afterEach(() => windows.popAll());

test('a list stays where the player has scrolled it, until another reward is the next', async () => {
  await windows.push(ADGodBlessMain);
  const { list } = (await front(ADGodBlessMain)).ui;
  // Set by hand, so a list that places itself afresh on return would no longer read 60.
  list.scrollPosition = 60;
  await lookAside();
  expect(list.scrollPosition).toBe(60);
  await city.gm('ads', 1);
  await ADGodBlessProxy.re.sendAdWatch();
  await ADGodBlessProxy.re.sendAdGetReward(1);
  // Taking reward 1 makes another one the next, and now the list has to move on by itself. Asking
  // only for more than 60 keeps the height of a row out of the test.
  expect(list.scrollPosition).toBeGreaterThan(60);
});

test('a game goes on move by move, and its end is told once', async () => {
  const { games } = SoulmateProxy.re;
  await games.sendStart(HIM, net.CmdSoulMateGameType.othello);
  await windows.push(OthelloView);
  const view = await front(OthelloView);
  const { board, lbTurn, result } = view.ui;
  // Read once and looked at again below, so the count works only while the model changes this same
  // array in place.
  const { cells, side } = games.table.othello;
  // Othello begins with four pieces on the board. This legal move makes five and his answer six,
  // the number waited for next.
  board.onCell(movesOf(cells, side)[0]!);
  // His answer is there, and has yet to be seen.
  await vi.waitFor(() => expect(cells.filter(Boolean)).toHaveLength(6));
  await lookAside();
  // The model already holds his answer, yet the return must not jump ahead to it: the screen still
  // says that he is thinking, and gives the turn back only later.
  expect(lbTurn.text).toContain('在想');
  await vi.waitFor(() => expect(lbTurn.text).toBe('轮到你落子'));

  await games.sendGiveUp();
  // Drawn by hand so that the result is on the screen before the next line taps it away.
  view.draw();
  await tap(result.boxResult);
  await lookAside();
  expect(result.boxResult.displayed).toBe(false);
});

test('nobody reads how a contest has ended before he has seen it', async () => {
  const { re } = FeastProxy;
  // Events without rivals are answered beforehand, which leaves a contest as the one to be met on
  // the tab.
  for (const { refId, rivals } of eventsOf(re.info!, TimerUtils.serverTime))
    if (!rivals) await re.sendFeastChoose(refId, 2);
  await windows.push(FeastMain);
  const { tab, subFeast } = (await front(FeastMain)).ui;
  tab.selectedIndex = 0;
  const asked = subFeast.lbText.text;
  let meanwhile = '';
  // Stands in for the fight and notes the text at the moment the player would be watching. Were
  // the outcome written too early, this note would differ from what was asked.
  vi.spyOn(FightProxy.re, 'play').mockImplementation(async () => {
    meanwhile = subFeast.lbText.text;
    return ResultType.win;
  });
  await tap(subFeast.btnFirst);
  await tap((await front(EventBattle)).ui.btnGo);
  await vi.waitFor(() => expect(subFeast.btnNext.visible).toBe(true));
  expect(meanwhile).toBe(asked);
  expect(subFeast.lbText.text).not.toBe(asked);
});

test('the trouble of the feast gives way as soon as the blow has landed', async () => {
  await windows.push(FeastMain);
  // Fetched by name and not through front, because another window comes over the feast by itself;
  // the next two lines wait for that window and close it.
  const view = windows.getMediator<FeastMain>(FeastMain.NAME)!;
  await vi.waitFor(() => expect(windows.views.at(-1)).not.toBe(view));
  windows.back();
  const { subBoss, pbTrouble } = view.ui;
  const before = pbTrouble.value;
  await tap(subBoss.btnFight);
  // The number is the longest wait in milliseconds, in place of the usual 1000, since the bar
  // falls only after the blow has been played.
  await vi.waitFor(() => expect(pbTrouble.value).toBeLessThan(before), 9000);
  await front(ItemRewardDialog);
});

test('who has answered a question reads what comes of it before the next one is asked', async () => {
  await city.gm('activity', 'questionnaire');
  // beforeEach asked before the questionnaire was switched on, so the models have to ask once
  // more.
  for (const proxy of AppFacade.it.proxies()) await proxy.askAgain(() => true);
  await windows.push(QuestionnaireMainView);
  const view = await front(QuestionnaireMainView);
  const { listAnswer, lbWho, lbQuestion, btnSay } = view.ui;
  // Kept from before the answer is sent; the last check needs its deed when the list may already
  // have changed.
  const [said] = listAnswer.array;
  const read = [lbWho.text];
  await tap(listAnswer.getCell(0)!);
  await tap(btnSay);
  // On a slow line he still sees the other answers, and the button.
  for (const node of [listAnswer.getCell(1)!, btnSay]) Stage.it.touch.tapOn(node);
  // Each round draws the screen and notes the text only if it differs from the last one noted. Two
  // entries must remain, the question and the thanks; a third would mean that the next visitor
  // spoke too soon.
  await vi.waitFor(() => {
    // News draw the screen at any moment.
    view.draw();
    if (lbWho.text !== read.at(-1)) read.push(lbWho.text);
    expect(btnSay.label).toBe('下一位');
  });
  expect(read).toEqual([expect.stringContaining('有句话想问您'), '记下了，笔迹都还湿着']);
  // The deed of the first answer, so the hasty tap on the second one has changed nothing.
  expect(lbQuestion.text).toBe(said!.deed);
});

test('a piece of furniture stays where it was put while the next one is brought', async () => {
  const [DESK, LAMP] = [310019, 310020];
  for (const refId of [DESK, LAMP]) await city.gm('item', refId, 1);
  await windows.push(ManorMain);
  const { btnManage, manage, map } = (await front(ManorMain)).ui;
  // Fetches one piece through the search window. The choice is made by calling the list's handler,
  // and the helper ends only when the manor is in front again.
  const bring = async (refId: number) => {
    await tap(manage.btnSearch);
    (await front(SearchDialog)).ui.list.onSelect!(0, refId);
    await front(ManorMain);
  };
  await tap(btnManage);
  await bring(DESK);
  const seen: boolean[] = [];
  // Notes at each drawing whether the desk is there, either among the standing furniture or as the
  // piece being moved. Nothing need be moving, hence the optional access. A single false means
  // that the desk vanished for a moment.
  vi.spyOn(map, 'show').mockImplementation(({ furniture }, moving) => {
    seen.push([...furniture!, moving].some(piece => piece?.refId === DESK));
  });
  await bring(LAMP);
  await vi.waitFor(() => expect(manage.btnPlace).toBeTruthy());
  expect(seen).not.toContain(false);
});

test('the flowers of a date open once the player is back from it', async () => {
  await windows.push(SoulmateHoneyClubDialog, HIM);
  const { btnDate, boxCells } = (await front(SoulmateHoneyClubDialog)).ui;
  const { imgFlower1 } = boxCells.children.at(-1) as SoulmateHoneyClubItem;
  await tap(btnDate);
  const { btnAuto, btnSave } = (await front(DressMainView)).ui.select;
  await tap(btnAuto);
  await tap(btnSave);
  await front(SoulmateFlowerDialog);
  // Long enough for a flower that opens too early, under the dialog, to be caught by the next
  // line.
  await wait(400);
  expect(imgFlower1.skin).toBe('soulmateHoney/bud');
  windows.back();
  await vi.waitFor(() => expect(imgFlower1.skin).toBe('soulmateHoney/flower'));
});

test('an act has pleased when it is over', async () => {
  for (const sample of ['main', 'rivals', 'stage']) await theatre[sample]!(city.gm);
  const { btnPlay, lbLine, listAct } = (await front(BuildingNewStarTheatreStageView)).ui;
  await tap(btnPlay);
  // A line being spoken shows that the act is running, so the look aside falls in the middle of
  // it.
  await vi.waitFor(() => expect(lbLine.text).not.toBe(''));
  await lookAside();
  const { imgMark } = listAct.getCell(0) as BuildingNewStarActItem;
  // The redraw on return must not give the result away; the mark is due only with the success
  // window.
  expect(imgMark.skin).toBe('');
  await front(BuildingStarPlaySuccess);
  expect(imgMark.skin).toBe('mark-done');
});

test('each figure keeps on what was tried on it, and nobody leaves the room without a word about it', async () => {
  await windows.push(DressMainView);
  const room = await front(DressMainView);
  const { re } = DressProxy;
  const saved = re.look;
  // The saved look without its first piece, so it differs from what is saved. The second figure
  // gets the same treatment below, and each then has a change of its own to keep.
  const tried = saved.slice(1);
  const turn = () => tap(room.ui.btnFigure);
  room.wear(tried);
  await turn();
  const other = re.look.slice(1);
  room.wear(other);
  await turn();
  expect(re.look).toEqual(tried);
  // As found by the search, which knows the clothes of both.
  AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, other.slice(-1));
  // The piece belongs to the second figure while the first one was showing, so the room has to
  // change figures by itself.
  expect(re.look).toEqual(other);
  await turn();
  // The first figure is back to what was saved, but the second still wears something unsaved, and
  // that alone has to bring up the question.
  room.wear(saved);
  windows.back();
  await front(CommonAlertDialog);
  // Closes only the question. The room stays open, and the next turn finds the second figure as
  // she was left.
  windows.back();
  await turn();
  expect(re.look).toEqual(other);
});

test('who saves one figure over the other reads that hers is not kept any more', async () => {
  const CUP = 507093;
  await city.gm('item', CUP, 1);
  await windows.push(DressMainView);
  const { select, btnFigure } = (await front(DressMainView)).ui;
  const save = async () => {
    await tap(select.btnSave);
    // The grey button is the sign that the save is done; going on sooner would turn the figure in
    // the middle of it.
    await vi.waitFor(() => expect(select.btnSave.skin).toBe('btn-grey'));
  };
  AppFacade.it.sendNotification(NotifyName.DRESS_PUT_ON_CLOTHES, [CUP]);
  await save();
  await tap(btnFigure);
  await save();
  // Both figures were saved, but the second save took the place of the first, so leaving still
  // needs a word.
  windows.back();
  await front(CommonAlertDialog);
});

test('the tree greets who comes, and not again who has looked at something there', async () => {
  await windows.push(WishTreeView);
  const { slip } = (await front(WishTreeView)).ui;
  const greeting = slip.lbText.text;
  expect(greeting).toContain('免费');
  // Puts another text in the greeting's place; only then can the look aside show whether the
  // greeting returns.
  slip.turn();
  await vi.waitFor(() => expect(slip.lbText.text).not.toBe(greeting));
  await lookAside();
  expect(slip.lbText.text).not.toBe(greeting);
});

test('who goes back before a shop is there, or what he wanted in it, sees neither', async () => {
  await BuildingProxy.re.sendUnlockIndustry(1);
  await windows.push(WishTreeView);
  await UIHelper.showDescView('', '');
  // Not awaited here, so that the player goes back while the shop is still being opened. It is
  // awaited afterwards, to be sure that a late window had its chance.
  const coming = openShop(1);
  windows.back();
  await coming;
  await front(WishTreeView);

  // Holds the dialog back for 100 ms. The player leaves within that time, and the 400 ms waited
  // below would show it if it still came.
  vi.spyOn(BuildingExtensionDialog.prototype, 'prepare').mockImplementation(() => wait(100));
  openShop(1, undefined, IndustryPart.extension);
  await front(IndustryMain);
  windows.back();
  await wait(400);
  await front(WishTreeView);
});

test('who has answered an event is not asked again while his answer is on its way', async () => {
  const { world } = city.server;
  const event = { buildingRefId: 1, index: 1, expiredTime: world.now + TimerUtils.oneDayMilliseconds };
  const me = world.players.get(GlobalData.player.playerId)!;
  // Two events of the same shop that differ only in eventRefId, 1 and 2, so one is left when the
  // first has been answered.
  world.change(me, () => Object.assign(me, { shopEvents: [1, 2].map(eventRefId => ({ ...event, eventRefId })) }));
  await windows.push(LeafEventView);
  const { list } = (await front(LeafEventView)).ui;
  // The cell may not be there yet; the rejection makes waitFor ask again.
  const { btnGo } = await vi.waitFor(() => list.getCell(0) ?? Promise.reject());
  await tap(btnGo);
  (await front(LeafEventSelectDialog)).ui.listEvent.onSelect!(0, '');
  // Pressed without a pause, while the answer is still under way. A second question would turn up
  // during the 400 ms after the result is closed.
  Stage.it.touch.tapOn(btnGo);
  await front(LeafEventResultDialog);
  windows.back();
  await wait(400);
  await front(LeafEventView);
});

test.each([
  { news: BuildingPopupView, about: [2, 3], button: 'btnGo', target: 'BuildingBuildlDialog' },
  {
    news: DressClothingSuitDialog,
    about: [508001, 508002].map(suitRefId => [{ refId: 0, suitRefId }]),
    button: 'btnLook',
    target: 'DressSuitUpgradeView',
  },
])(
  'who follows a piece of news meets the next one when he is back from $target',
  async ({ news, about, button, target }) => {
    await windows.push(WishTreeView);
    // Both pieces of news are asked for at once over the same screen, so the second has to wait
    // for its turn.
    for (const each of about) openOver(WishTreeView.NAME, async () => news as ViewClass, each);
    const { ui } = await front<BaseMediator>(news);
    await tap(ui.find(button)!);
    const last = () => windows.views.slice(-2).map(view => view.getMediatorName());
    // The target lies directly on the tree: the first news is gone and the second has not slipped
    // in between. The window met after going back is therefore the second one.
    await vi.waitFor(() => expect(last()).toEqual([WishTreeView.NAME, target]));
    windows.back();
    await front<BaseMediator>(news);
  },
);
