/*
 * Lets one player play a prank on another, which then lasts for some minutes on the target. The
 * doer's plays are counted by operation, while the running prank is stored on the target. After
 * the checks playPrank changes both players, tells them by whisper, calls the registered hearers
 * and pushes the news. The request handler finds the target and adds the reward on top.
 */
import { CmdCode, type net } from '@gen/net';
import { InteractionOptionRefMgr } from '@/data/ref/InteractionOptionRefMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { whisper } from '../chat/channels';
import { paySeconds } from '../city';
import { ofToday, onDay } from '../days';
import { FOR_ALL, feature } from '../feature';
import type { Player } from '../Player';
import { ResultCode, refuse } from '../refuse';
import { tally } from '../stats';

/** Of each operation, every day. */
const PRANKS_A_DAY = 3;
/** A good laugh brings guests for so many seconds. */
const LAUGH = 60;

const state = {
  prank: { prankOptId: 0, startTime: 0, endTime: 0 },
  pranksPlayed: ofToday({} as Record<number, number>),
};

type Kept = typeof state;
declare module '../Player' {
  interface Player extends Kept {}
}

type Hearer = (doer: Player, target: Player) => void;
const hearers: Hearer[] = [];

/** Calls back when somebody was pranked. */
export const onPrank = (hearer: Hearer) => hearers.push(hearer);

/** The prank that is being played on somebody, if any. */
export const prankOf = (player: Player) => {
  // An ended prank is not erased; it just stops counting once now reaches endTime. So read it
  // through here, not from the field.
  const { prank } = player;
  return prank.endTime > player.now ? prank : undefined;
};

/**
 * Tells what is left, not what was played: 2 plays of an operation leave a count of 1, and one
 * without an entry leaves 3.
 */
export function describePrank(player: Player): net.ICmdPrankInfo {
  const counts = InteractionOptionRefMgr.it.operationIds.map(operationId => ({
    operationId,
    count: PRANKS_A_DAY - (player.pranksPlayed[operationId] ?? 0),
  }));
  const none = { prankOptId: 0, startTime: 0, endTime: 0 };
  return { targetId: player.playerId, ...(prankOf(player) ?? none), counts };
}

/**
 * Does not check that the two are different players; PrankOther does so before calling.
 */
export function playPrank(player: Player, target: Player, prankOptId: number) {
  const {
    minutes,
    operationId,
    doer,
    target: suffered,
  } = InteractionOptionRefMgr.it.getInteractionOptionRefById(prankOptId) ?? refuse(ResultCode.badRequest);
  // The three refusals come before the first change, so a refused prank uses up no play.
  const played = player.pranksPlayed[operationId] ?? 0;
  if (played >= PRANKS_A_DAY) refuse(ResultCode.noPranksLeft);
  if (prankOf(target)) refuse(ResultCode.pranked);
  player.pranksPlayed[operationId] = played + 1;
  // Times are in milliseconds: a prank of 5 minutes ends 300,000 after its start.
  const prank = { prankOptId, startTime: player.now, endTime: player.now + minutes * 60_000 };
  target.prank = prank;
  tally(player, 'pranks');
  tally(target, 'pranksSuffered');
  whisper(player, StringUtil.format(doer, target.nickname), true);
  whisper(target, StringUtil.format(suffered, player.nickname));
  // Hearers run once the prank is stored and counted, so prankOf(target) already finds it if it
  // lasts any time.
  for (const hear of hearers) hear(player, target);
  player.pushToAll(CmdCode.PlayerPrankBc, { prank: { targetId: target.playerId, ...prank } });
  // He alone needs to know how many he has left himself.
  target.push(CmdCode.PlayerPrankBc, { prank: describePrank(target) });
}

/** He can play them again. */
onDay('pranks', player => player.push(CmdCode.PlayerPrankBc, { prank: describePrank(player) }));

export const prank = feature(FOR_ALL, state, {
  PrankOther(player, { targetId, prankOptId }) {
    const target = player.other(targetId);
    if (!target || target === player) refuse(ResultCode.badRequest);
    playPrank(player, target, prankOptId);
    return { prank: describePrank(player), reward: paySeconds(player, LAUGH) };
  },
});
