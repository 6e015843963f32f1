/*
 * Opens the honey club's windows one by one for the workbench, each with its arguments. Only
 * `beginning` calls `befriend`; the other samples bring along neither soulmates nor energy, so
 * they build on a player who has both. Some go on dates first, through `date` or a single request,
 * to have something to show.
 */
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { SoulmateClearanceRewardDialog } from './SoulmateClearanceRewardDialog';
import { SoulmateFlowerDialog } from './SoulmateFlowerDialog';
import { SoulmateHoneyClubDialog } from './SoulmateHoneyClubDialog';
import { SoulmateHoneyClubMainDialog } from './SoulmateHoneyClubMainDialog';
import { SoulmateHoneyFastPass } from './SoulmateHoneyFastPass';
import { SoulmateRankingDialog } from './SoulmateRankingDialog';
import { SoulmateRewardPreviewDialog } from './SoulmateRewardPreviewDialog';

const { SOULMATE_HONEY_CLUB } = eCURRENCY_INITIAL_TYPE;
const next = () => {};

async function befriend(gm: Gm) {
  await gm('level', 120);
  // Soulmates 1 to 4 get 3600, 800, 200 and 0 in turn, so their clubs stand at different points.
  for (const [i, intimacy] of [3600, 800, 200, 0].entries()) await gm('soulmate', i + 1, intimacy);
  // Enough for the samples below: 2, 7 and 1 dates at 1 each take 10 of the 40.
  await gm('item', SOULMATE_HONEY_CLUB, 40);
}

/** Goes on the first dates of somebody. */
async function date(soulmateRefId: number, count: number) {
  const { re } = SoulmateProxy;
  await re.dates.sendChapterList(soulmateRefId);
  // One request at a time, since a date can be gone to only after the one before it is passed.
  for (let i = 0; i < count; i++) {
    // Ids are put together from numbers, four dates to a chapter. For soulmate 1, i = 5 gives
    // chapter 102 and date 1022.
    const chapter = soulmateRefId * 100 + 1 + Math.floor(i / 4);
    await re.dates.sendStageList(soulmateRefId, chapter);
    await re.dates.sendStageBattle(chapter * 10 + 1 + (i % 4), DressProxy.re.shownLook);
  }
}

export const samples: Samples = {
  async beginning(gm) {
    await befriend(gm);
    return ViewMgr.it.push(SoulmateHoneyClubDialog, 4);
  },
  async 'xie-yunzhi'() {
    await date(3, 2);
    return ViewMgr.it.push(SoulmateHoneyClubDialog, 3);
  },
  async 'shen-yan'() {
    // Seven dates are the whole of chapter 101 and three of 102.
    await date(1, 7);
    return ViewMgr.it.push(SoulmateHoneyClubDialog, 1);
  },
  'gu-nanfeng': () => ViewMgr.it.push(SoulmateHoneyClubDialog, 2),
  // Opened without a `reply`, unlike `result`, which goes on the date first and hands its reply
  // over.
  garden: () => ViewMgr.it.push(SoulmateFlowerDialog, { stageRefId: 1013, next }),
  async result() {
    const reply = await SoulmateProxy.re.dates.sendStageBattle(1011, DressProxy.re.shownLook);
    return ViewMgr.it.push(SoulmateFlowerDialog, { stageRefId: 1011, reply, next });
  },
  'fast-pass': () => ViewMgr.it.push(SoulmateHoneyFastPass, 1),
  'fast-pass-none': () => ViewMgr.it.push(SoulmateHoneyFastPass, 2),
  // `false` starts with the ranking of date 1011 alone.
  rank: () => ViewMgr.it.push(SoulmateRankingDialog, [1011, false]),
  prizes: () => ViewMgr.it.push(SoulmateRewardPreviewDialog, SoulmateStageRefMgr.it.getStageRefById(1011)!),
  who: () => ViewMgr.it.push(SoulmateHoneyClubMainDialog, 1),
  rewards: () => ViewMgr.it.push(SoulmateClearanceRewardDialog, 1),
};
