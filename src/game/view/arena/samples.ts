/*
 * Sets up scenes of the arena for the workbench: each brings the player into a certain state
 * through commands and requests, then opens the dialog in question. Battles are sent straight to
 * the server, and their outcome is put into the proxies by hand for the dialogs to find. Only
 * `main` raises the level and hands out tickets; the others work with what the player already has.
 */
import { CmdCode } from '@gen/net';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { FightProxy } from '@/game/view/fight/FightProxy';
import { NetClient } from '@/qj/net/NetClient';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ArenaFastRewardDialog } from './ArenaFastRewardDialog';
import { ArenaLoseDialog } from './ArenaLoseDialog';
import { ArenaMainDialog } from './ArenaMainDialog';
import { ArenaProxy } from './ArenaProxy';
import { ArenaReportDialog } from './ArenaReportDialog';
import { ArenaSucDialog } from './ArenaSucDialog';
import { ArenaWeekDialog } from './ArenaWeekDialog';

async function fighter(gm: Gm) {
  await gm('level', 40);
  await gm('item', eCURRENCY_INITIAL_TYPE.HOUSE_CONTRACT, 20);
}

/** Fights without showing it; gives what the screens after a battle need. */
async function fight(index: number) {
  const { re } = ArenaProxy;
  await re.send2101();
  const { items } = await re.send2105(1, true);
  // `at` also counts from the end, so 0 is the first opponent of the list and -1 the last. The
  // rank is the one held before the battle.
  const { playerId, currRank } = items.at(index)!;
  re.rsp = await NetClient.it.send(CmdCode.ArenaChallenge, { playerId });
  // The enemy's rank is written into the reply's own object, so `re.rank` and `re.rsp.rank` are
  // one and the same.
  re.rank = Object.assign(re.rsp.rank, { enemyRank: currRank! });
  FightProxy.re.fightReport = re.rsp.result;
}

export const samples: Samples = {
  async main(gm) {
    await fighter(gm);
    for (let i = 0; i < 3; i++) await fight(0);
    await gm('clock', 400);
    return ViewMgr.it.push(ArenaMainDialog);
  },
  async report() {
    await ArenaProxy.re.sendChallengeList();
    return ViewMgr.it.push(ArenaReportDialog);
  },
  async sweep() {
    // Whom he has beaten stands below him.
    await fight(-1);
    // The list is asked for again, since the battle may have changed who stands where.
    const { items } = await ArenaProxy.re.send2105(1, true);
    const { playerId } = items.at(-1)!;
    const reply = await NetClient.it.send(CmdCode.ArenaFastChallenge, { playerId, count: 5 });
    return ViewMgr.it.push(ArenaFastRewardDialog, reply);
  },
  async won() {
    await fight(1);
    return ViewMgr.it.push(ArenaSucDialog);
  },
  lost: () => ViewMgr.it.push(ArenaLoseDialog),
  async week(gm) {
    await ArenaProxy.re.sendWeek();
    // Eight days are longer than a week, so the end of one falls among them whatever the day of
    // the start.
    await gm('days', 8);
    return ViewMgr.it.push(ArenaWeekDialog, await ArenaProxy.re.sendWeek());
  },
};
