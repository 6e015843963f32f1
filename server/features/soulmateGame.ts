/*
 * Runs four small games between a player and a soulmate, with the state of each held on the
 * server. Starting one chooses the soulmate, then lays out the waiting game or a new one and
 * pushes its position. A move finds its game through that chosen soulmate, is checked, and where
 * it is the soulmate's turn is answered within the same request. When a game is over it is
 * removed, and a win may bring intimacy and a reward.
 */
import { CmdCode, net } from '@gen/net';
import { eOpenRefId } from '@/data/constants';
import { compare, GOAL, pointsOf } from '@/game/view/soulmateGame/blackJack';
import { lineOf, sideOf } from '@/game/view/soulmateGame/dotsBoxes';
import { GAME_INTIMACY, GAME_REWARD, isForReward } from '@/game/view/soulmateGame/gameReward';
import { pick } from '@/qj/util/chance';
import { feature } from '../feature';
import { timesCell } from '../items';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import * as blackJack from '../soulmateGame/blackJack';
import * as dotsBoxes from '../soulmateGame/dotsBoxes';
import * as guessColor from '../soulmateGame/guessColor';
import * as othello from '../soulmateGame/othello';
import { addIntimacy, soulmateOf } from './soulmate';

/**
 * In Othello the player has black and the soulmate white.
 */
const { blackCell, whiteCell } = net.CmdCellType;
const { hit, stand, doubleReward } = net.BlackJackActionType;

const state = {
  soulmateGames: {
    /** With whom the player sat down last: moves are made there. */
    soulmateRefId: 0,
    // A game that is not over waits, one of each kind with each soulmate.
    othello: {} as Record<number, othello.Board>,
    guessColor: {} as Record<number, guessColor.Secret>,
    dotsBoxes: {} as Record<number, dotsBoxes.Drawing>,
    blackJack: {} as Record<number, blackJack.Hands>,
  },
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

/**
 * Just the four maps of games, so that its keys can serve as the names of the kinds.
 */
type Games = Omit<typeof state.soulmateGames, 'soulmateRefId'>;

/** The game that waits with a soulmate, or a new one. */
function goOn<Game>(games: Record<number, Game>, soulMateRefId: number, begin: () => Game): Game {
  // A new game is begun just when none waits, so starting again resumes and cannot be used to get
  // a better deal.
  games[soulMateRefId] ??= begin();
  return games[soulMateRefId];
}

/**
 * Pushes the position to the client, for a fresh game and a resumed one alike. The Record type
 * demands an entry for each kind, and KINDS is read from its keys.
 */
const LAY_OUT: Record<keyof Games, (player: Player, soulMateRefId: number) => void> = {
  othello(player, soulMateRefId) {
    const board = goOn(player.soulmateGames.othello, soulMateRefId, othello.newBoard);
    // Cells without a type are left out of the push.
    const cell = othello.describe(board).filter(({ cellType }) => cellType);
    player.push(CmdCode.OthelloInitBc, { soulMateRefId, playerCellType: blackCell, cell });
  },
  guessColor(player, id) {
    // Guesses are kept as bare balls, and their results are worked out again from the code each
    // time.
    const secret = goOn(player.soulmateGames.guessColor, id, guessColor.hide);
    const guess = secret.guesses.map(balls => ({
      colorBall: guessColor.ballsOf(balls),
      ...guessColor.compare(secret.code, balls),
    }));
    player.push(CmdCode.GuessColorInitBc, { answer: guessColor.shownOf(secret), guess });
  },
  dotsBoxes(player, id) {
    // A new drawing is an empty list. Lines are kept as numbers and go out as sides.
    const drawing = goOn(player.soulmateGames.dotsBoxes, id, () => []);
    const line = drawing.map(({ line, isPlayer }) => ({ side: sideOf(line), isPlayer }));
    player.push(CmdCode.DotsBoxesInitBc, { playerColor: net.ColorType.blue, line });
  },
  blackJack(player, id) {
    const hands = goOn(player.soulmateGames.blackJack, id, blackJack.deal);
    // The soulmate's hand goes through seen first, while the player's is sent as it is.
    player.push(CmdCode.BlackJackInitBc, { playerPoker: hands.player, aiPoker: blackJack.seen(hands.soulmate) });
  },
};
const KINDS = Object.keys(LAY_OUT) as (keyof Games)[];

/**
 * The names of the kinds must match those of the protocol's enum; a type that fits none is
 * refused.
 */
const kindOf = (type: net.CmdSoulMateGameType) =>
  KINDS.find(kind => net.CmdSoulMateGameType[kind] === type) ?? refuse(ResultCode.badRequest);

/** The game of a kind that the player is in the middle of. */
const running = <K extends keyof Games>({ soulmateGames }: Player, kind: K): Games[K][number] =>
  soulmateGames[kind][soulmateGames.soulmateRefId] ?? refuse(ResultCode.gameOver);

/** Clears the table. Who has won gets the day's reward, once from each soulmate. */
function finish(player: Player, kind: keyof Games, isWon: boolean, times = 1) {
  const { soulmateRefId: id } = player.soulmateGames;
  // The game goes away whether it was won or not, so the next start begins a new one.
  delete player.soulmateGames[kind][id];
  const soulmate = soulmateOf(player, id);
  // The time is kept with the soulmate and not with the game, so a win at Othello also uses up the
  // reward for Black Jack with the same soulmate.
  if (!isWon || !isForReward(soulmate.receivedGameRewardTime, player.now)) return [];
  soulmate.receivedGameRewardTime = player.now;
  // The client hears of the intimacy through its own push; just the granted items are returned.
  addIntimacy(player, id, GAME_INTIMACY * times);
  return player.grant(timesCell(GAME_REWARD, times));
}

export const soulmateGame = feature({ fnId: eOpenRefId.soulmate, looks: [] }, state, {
  SoulMateGameStart(player, { gameType, soulMateRefId }) {
    soulmateOf(player, soulMateRefId);
    // Without a type, one of the four is picked at random.
    const kind = gameType ? kindOf(gameType) : pick(KINDS)!;
    // Later moves carry no soulmate and go by this id. Games with others stay where they are and
    // can be resumed by starting with them again.
    player.soulmateGames.soulmateRefId = soulMateRefId;
    LAY_OUT[kind](player, soulMateRefId);
    return { gameType: net.CmdSoulMateGameType[kind], soulMateRefId };
  },

  SoulMateGameGiveUp(player, { gameType }) {
    const kind = kindOf(gameType);
    // Refuses when there is nothing to give up. The call below then counts the game as not won, so
    // it brings nothing.
    running(player, kind);
    finish(player, kind, false);
    return { gameType };
  },

  OthelloMoveCell(player, { moveCell }) {
    const board = running(player, 'othello');
    const changeCell = othello.move(board, moveCell!, blackCell) ?? refuse(ResultCode.gameMove);
    // The soulmate answers before the end is checked, so the winner is judged on the board after
    // both moves.
    const aiAction = othello.answer(board, whiteCell);
    if (!othello.isOver(board)) return { changeCell, aiAction };
    const winner = othello.winnerOf(board);
    return { changeCell, aiAction, winner, reward: finish(player, 'othello', winner === blackCell) };
  },

  BlackJackAction(player, { actionType }) {
    if (![hit, stand, doubleReward].includes(actionType)) refuse(ResultCode.badRequest);
    const hands = running(player, 'blackJack');
    // Standing draws no card; a hit and a doubled bet draw one each.
    const playerNewPoker = actionType === stand ? undefined : blackJack.draw(hands);
    if (playerNewPoker) hands.player.push(playerNewPoker);
    const playerPoint = pointsOf(hands.player);
    // A hit below the goal leaves the round open. At the goal or above it, or after standing or
    // doubling, the round is settled now.
    if (actionType === hit && playerPoint < GOAL) return { actionType, playerNewPoker };
    // Copied before the soulmate answers, so this is the hand as it was then, while the points
    // below are counted from the hand afterwards.
    const aiPoker = [...hands.soulmate];
    // A player beyond the goal has ended the round, so the soulmate does nothing more.
    const aiAction = playerPoint > GOAL ? [] : blackJack.answer(hands);
    const aiPoint = pointsOf(hands.soulmate);
    // Equal hands are no win.
    const isWon = compare(playerPoint, aiPoint) > 0;
    // Doubling pays both intimacy and reward twice, and like any win nothing if the day's reward
    // was had already.
    const reward = finish(player, 'blackJack', isWon, actionType === doubleReward ? 2 : 1);
    return { actionType, playerNewPoker, aiAction, playerPoint, aiPoint, reward, aiPoker };
  },

  GuessColor(player, { colorBall }) {
    const secret = running(player, 'guessColor');
    const balls = guessColor.codeOf(colorBall) ?? refuse(ResultCode.badRequest);
    // Compared in order, so 1,2,3 and 3,2,1 are two different guesses.
    if (secret.guesses.some(known => known.join() === balls.join())) refuse(ResultCode.gameGuessed);
    const { isWon, isOver } = guessColor.guess(secret, balls);
    return {
      ...guessColor.compare(secret.code, balls),
      answer: guessColor.shownOf(secret),
      reward: isOver ? finish(player, 'guessColor', isWon) : [],
    };
  },

  DotsBoxesMove(player, { move }) {
    const drawing = running(player, 'dotsBoxes');
    const line = lineOf(move!);
    // A negative number means that the move names no line, and a line can be drawn just once.
    if (line < 0 || drawing.some(known => known.line === line)) refuse(ResultCode.gameMove);
    const goesOn = dotsBoxes.draw(drawing, line, true);
    // When the player's line lets him go on, the soulmate stays out and the answer is an empty
    // list.
    const aiMove = goesOn ? [] : dotsBoxes.answer(drawing).map(sideOf);
    if (!dotsBoxes.isFull(drawing)) return { aiMove };
    const playerWin = dotsBoxes.hasPlayerWon(drawing);
    return { aiMove, playerWin, reward: finish(player, 'dotsBoxes', playerWin) };
  },
});
