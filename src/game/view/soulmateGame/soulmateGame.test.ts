/*
 * Plays the soulmate games through the client's SoulmateProxy against a test server, and compares
 * the client's table with what the server has saved. Each test gets a player of its own, so saved
 * games and key counts do not leak from one to the next. Most moves go through PLAY, which picks a
 * legal or at least well-formed move for the game at hand. Client and server share one clock,
 * which a test may push forward.
 */
import { CmdCode, net } from '@gen/net';
import { movesOf } from '@server/soulmateGame/othello';
import { tips, useTestServer } from '@server/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { AppFacade } from '@/qj/facade/AppFacade';
import { NetClient } from '@/qj/net/NetClient';
import { pick } from '@/qj/util/chance';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { closedBy, LINES, sideOf } from './dotsBoxes';

// Vitest hoists this above the imports, so the modules under test already get the stubs and open
// no views.
vi.mock('@/game/view/common/openView', () => ({ openView: vi.fn(), openInCity: vi.fn() }));

const { othello, guessColor, dotsBoxes, blackJack } = net.CmdSoulMateGameType;
const { hit, stand, doubleReward } = net.BlackJackActionType;
const COLORS = [1, 2, 3, 4, 5, 6] as net.ColorType[];
const HIM = 1;
const DAY = 86_400_000;

const city = useTestServer({ level: 36 });
const { gm } = city;
let me: Awaited<ReturnType<typeof city.newPlayer>>;

/**
 * The server's side of the comparison: the outer key is the name of the game, the inner one the
 * soulmate. It reads me at each call and so follows the player of the current test.
 */
const games = () =>
  (me.saved as never as { soulmateGames: Record<string, Record<number, { code: net.ColorType[] }>> }).soulmateGames;
let keysBefore = 0;
const keys = () => me.count(Item.THE_KEY_OF_MIND) - keysBefore;

/** What was pushed has arrived, too. */
const start = async (type?: net.CmdSoulMateGameType, soulmate = HIM) => {
  // The table is read only after the heartbeat has been answered, when pushes sent along with the
  // start have been taken in. Without a type the choice of the game is left to the other side.
  await SoulmateProxy.re.games.sendStart(soulmate, type);
  await NetClient.it.send(CmdCode.HeartBeat);
  return SoulmateProxy.re.games.table;
};

beforeAll(() => {
  AppFacade.it.registerProxy(SoulmateProxy);
  // A getter that looks at the clock on every read, so that adding DAY to city.clock.now moves the
  // client's time as well.
  vi.spyOn(TimerUtils, 'serverTime', 'get').mockImplementation(() => city.clock.now);
});
beforeEach(async () => {
  AppFacade.it.renewProxies();
  me = await city.newPlayer();
  // The next level, which would bring more keys, is some victories away.
  await gm('soulmate', HIM, 300);
  // Taken after the gm command, so that keys() counts only what the test itself earns.
  keysBefore = me.count(Item.THE_KEY_OF_MIND);
});

/** Plays until the game is over. */
const PLAY: Record<number, () => Promise<unknown>> = {
  [othello]: () => {
    const { side, cells } = SoulmateProxy.re.games.table.othello;
    return SoulmateProxy.re.games.sendOthelloMove(pick(movesOf(cells, side))!);
  },
  [dotsBoxes]: () => {
    const drawn = SoulmateProxy.re.games.table.dotsBoxes.lines.map(({ line }) => line);
    const free = LINES.filter(line => !drawn.includes(line));
    return SoulmateProxy.re.games.sendDotsBoxesMove(
      sideOf(free.find(line => closedBy(line, drawn).length) ?? pick(free)!),
    );
  },
  // Four different colours out of six, in random order. A refused guess is swallowed, and the loop
  // around it simply tries another.
  [guessColor]: () =>
    SoulmateProxy.re.games.sendGuess([...COLORS].sort(() => Math.random() - 0.5).slice(0, 4)).catch(() => 0),
  [blackJack]: () => SoulmateProxy.re.games.sendBlackJackAction(pick([hit, stand, doubleReward])!),
};

test('whole games: what the player sees is what the server holds, to the last move', async () => {
  const { re } = SoulmateProxy;
  for (let round = 0; round < 3; round++) {
    for (const type of [othello, dotsBoxes, guessColor, blackJack]) {
      await start(type);
      // Boards are compared before every move, so a difference shows at the move that caused it
      // and not only at the end.
      while (re.games.table.outcome === undefined) {
        if (type === othello) expect(re.games.table.othello.cells).toEqual(games().othello![HIM]);
        if (type === dotsBoxes) expect(re.games.table.dotsBoxes.lines).toEqual(games().dotsBoxes![HIM]);
        await PLAY[type]!();
      }
      // The numeric type is turned back into its name, the key under which the server saves. A
      // finished game leaves no entry behind.
      expect(games()[net.CmdSoulMateGameType[type]]).toEqual({});
    }
  }
  // Black jack is the last type of each round, so its table is still there. The card of his that
  // was hidden during play must be open by now.
  expect(re.games.table.blackJack.soulmate.every(({ number, visual }) => number && visual)).toBe(true);
});

// The right code is taken from the server's save, so a single guess wins.
test('the first victory of a day pays, once from each soulmate', async () => {
  const { re } = SoulmateProxy;
  const win = async () => {
    await start(guessColor);
    await re.games.sendGuess(games().guessColor![HIM]!.code);
    return re.games.table.outcome;
  };
  // Array elements are evaluated from left to right, each await included: canWinReward is asked
  // before the victory and again after it. The first victory brings 2 keys, the second on the same
  // day leaves them at 2, and one a day later makes them 4.
  expect([re.games.canWinReward(HIM), await win(), keys(), re.games.canWinReward(HIM)]).toEqual([true, 1, 2, false]);
  expect([await win(), keys()]).toEqual([1, 2]);
  city.clock.now += DAY;
  expect([re.games.canWinReward(HIM), await win(), keys()]).toEqual([true, 1, 4]);
});

test('a game that was left goes on, also after another one and a restart of the server', async () => {
  const { re } = SoulmateProxy;
  await gm('soulmate', 2, 0);
  await start(othello);
  await PLAY[othello]!();
  // A copy, because later games write into the proxy's table and would change what is compared
  // below.
  const left = structuredClone(re.games.table.othello);
  await start(guessColor);
  await re.games.sendGuess(COLORS.slice(0, 4)).catch(() => 0);
  const { guesses } = structuredClone(re.games.table.guessColor);
  // Four filled cells are a board just set up: the game with soulmate 2 does not touch the one
  // left with HIM.
  expect((await start(othello, 2)).othello.cells.filter(Boolean)).toHaveLength(4);
  await city.restart();
  AppFacade.it.renewProxies();
  expect((await start(othello)).othello).toEqual(left);
  expect((await start(guessColor)).guessColor.guesses).toEqual(guesses);
});

test('nobody cheats: what is hidden stays hidden, and what the rules forbid changes nothing', async () => {
  const { re } = SoulmateProxy;
  // The request is already under way when it is passed in, but the snapshot is taken before the
  // first await. Afterwards the saved games must be the same to the letter.
  const refused = async (asked: Promise<unknown>) => {
    const before = JSON.stringify(games());
    await expect(asked).rejects.toThrow();
    expect(JSON.stringify(games())).toBe(before);
  };
  await refused(start(othello, 3));
  // The casts to never let values outside the type past the compiler, so that the refusal has to
  // come at run time.
  await refused(start(9 as never));
  // His second card is known to exist, but its number is held back while the game runs.
  expect((await start(blackJack)).blackJack.soulmate.map(({ number }) => number > 0)).toEqual([true, false]);
  await refused(re.games.sendBlackJackAction(7 as never));
  expect((await start(guessColor)).guessColor.answer).toEqual([]);
  await refused(re.games.sendGuess(COLORS.slice(0, 3)));
  await refused(re.games.sendGuess([1, 2, 3, 9] as never));
  await start(othello);
  // On a fresh board a disc in corner 0 turns nothing, 27 is 3 * 8 + 3 and thus one of the filled
  // middle cells, and -1 lies outside.
  for (const cell of [0, 27, -1]) await refused(re.games.sendOthelloMove(cell));
  await start(dotsBoxes);
  // A diagonal joins two dots but is no line of the grid.
  await refused(re.games.sendDotsBoxesMove({ from: { x: 0, y: 0 }, to: { x: 1, y: 1 } }));
  await re.games.sendDotsBoxesMove(sideOf(0));
  // A line that is drawn stays refused when its ends are given the other way round.
  await refused(re.games.sendDotsBoxesMove({ from: { x: 1, y: 0 }, to: { x: 0, y: 0 } }));
  await re.games.sendGiveUp();
  // Giving up counts as a defeat and brings no keys; after it, further moves are refused with a
  // tip.
  expect([re.games.table.outcome, keys()]).toEqual([-1, 0]);
  await refused(re.games.sendDotsBoxesMove(sideOf(1)));
  expect(tips.at(-1)).toBe('这一盘已经结束了，再来一局吧');
});

test('a second tap is no second card', async () => {
  const { re } = SoulmateProxy;
  await start(blackJack);
  // Both requests start in the same turn, without waiting for each other. Just one gets through,
  // so the two cards dealt become three and not four.
  const taps = await Promise.allSettled([hit, hit].map(action => re.games.sendBlackJackAction(action)));
  expect(taps.map(({ status }) => status)).toEqual(['fulfilled', 'rejected']);
  expect(re.games.table.blackJack.player).toHaveLength(3);
});

test('without a wish he chooses the game', async () => {
  expect([othello, guessColor, dotsBoxes, blackJack]).toContain((await start()).gameType);
});

test('where he begins, his move lies on the board before the player has tapped', async () => {
  const { blackCell, whiteCell } = net.CmdCellType;
  // Fetched before the pushes and read after them, so the proxy has to fill this same table and
  // not put a new one in its place.
  const { table } = SoulmateProxy.re.games;
  const at = (x: number, y: number, cellType: net.CmdCellType) => ({ x, y, cellType });
  city.server.world.change(me.saved, () => {
    const cell = [at(3, 3, whiteCell), at(4, 3, blackCell)];
    // His disc at (2, 3) turns the white one at (3, 3). With the black one at (4, 3) that makes
    // three black cells, the number expected below.
    const aiAction = { moveCell: at(2, 3, blackCell), changeCell: [at(3, 3, blackCell)] };
    me.saved.push(CmdCode.OthelloInitBc, { soulMateRefId: HIM, playerCellType: whiteCell, cell, aiAction });
    me.saved.push(CmdCode.DotsBoxesInitBc, { playerColor: net.ColorType.red, aiMove: sideOf(7) });
  });
  await NetClient.it.send(CmdCode.HeartBeat);
  expect([table.othello.side, table.othello.cells.filter(cell => cell === blackCell).length]).toEqual([whiteCell, 3]);
  expect(table.dotsBoxes.lines).toEqual([{ line: 7, isPlayer: false }]);
});
