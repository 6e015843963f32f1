/*
 * Brings the theatre's views up in the workbench, one sample per state. Most samples only push a
 * view; the others first change the game by gm commands or proxy requests. They build on one
 * another: duel and passed keep their replies in the two variables below, and later samples show
 * those replies again. So they have to run in the order in which they stand here.
 */
import { net } from '@gen/net';
import { eOpenRefId, eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { BuildingNewStarAuditionAction } from './BuildingNewStarAuditionAction';
import { BuildingNewStarAuditionExceedDialog } from './BuildingNewStarAuditionExceedDialog';
import { BuildingNewStarAuditionFightLoadingView } from './BuildingNewStarAuditionFightLoadingView';
import { BuildingNewStarAuditionPumpDialog } from './BuildingNewStarAuditionPumpDialog';
import { BuildingNewStarAuditionRank } from './BuildingNewStarAuditionRank';
import { BuildingNewStarAuditionView } from './BuildingNewStarAuditionView';
import { BuildingNewStarBackstageSelectDialog } from './BuildingNewStarBackstageSelectDialog';
import { BuildingNewStarCoffeeTableMainView } from './BuildingNewStarCoffeeTableMainView';
import { BuildingNewStarLoseDialog } from './BuildingNewStarLoseDialog';
import { BuildingNewStarMainView } from './BuildingNewStarMainView';
import { BuildingNewStarPlayEndDialog } from './BuildingNewStarPlayEndDialog';
import { BuildingNewStarRankRewardView } from './BuildingNewStarRankRewardView';
import { BuildingNewStarReportDialog } from './BuildingNewStarReportDialog';
import { BuildingNewStarSchemeDialog } from './BuildingNewStarSchemeDialog';
import { BuildingNewStarSchemeRankPreView } from './BuildingNewStarSchemeRankPreView';
import { BuildingNewStarSucDialog } from './BuildingNewStarSucDialog';
import { BuildingNewStarTheatrePast } from './BuildingNewStarTheatrePast';
import { BuildingNewStarTheatreStageView } from './BuildingNewStarTheatreStageView';
import { BuildingStarBecomeFamousMainView } from './BuildingStarBecomeFamousMainView';
import { BuildingStarCoffeeTablePromoteDialog } from './BuildingStarCoffeeTablePromoteDialog';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarPlayFail } from './BuildingStarPlayFail';
import { BuildingStarPlayScoreReward } from './BuildingStarPlayScoreReward';
import { BuildingStarPlaySuccess } from './BuildingStarPlaySuccess';
import { BuildingStarRankDialog } from './BuildingStarRankDialog';
import { BuildingStarRecordDialog } from './BuildingStarRecordDialog';

/**
 * The last reply that fight() got. It is unset until the duel sample has run, and won, lost and
 * drawn all show it.
 */
let duel: net.CmdBuildingStarNewPKRspMsg;
/**
 * Set by passed, then handed to failed and gifts, which therefore come after it.
 */
let act: net.CmdBuildingStarNewPlayRspMsg;

/**
 * Prepares the player for all that follows: the feature is reached and the items are there before
 * the season is moved on.
 */
async function actor(gm: Gm) {
  await gm('reach', eOpenRefId.BuildingStar);
  await gm('item', Item.AUDITION_NUM, 30);
  await gm('item', Item.BUILDING_STAR_TI_LI, 200);
  // To the beginning of the next season and into its second day, when others have won their first duels.
  do {
    // The loop steps at least once, so an audition that is already running is left behind and the
    // samples start in a fresh one. sendMain follows each step, before isAudition is read again.
    await gm('theatre');
    await BuildingStarNewProxy.re.sendMain();
  } while (!BuildingStarNewProxy.re.isAudition);
  // Has to come after the loop: the second day can only be reached once the season has begun.
  await gm('clock', 1500);
}

/**
 * Fights one duel after the other and asks for new rivals before each, taking the first. Every
 * reply overwrites duel, so only the last one stays. It needs times of at least 1 to set duel at
 * all, and a rival list that isn't empty.
 */
async function fight(times: number) {
  for (let i = 0; i < times; i++) {
    const { rival } = await BuildingStarNewProxy.re.askRivals();
    duel = await BuildingStarNewProxy.re.sendPK(rival[0]!.playerId);
  }
}

export const samples: Samples = {
  async main(gm) {
    await actor(gm);
    return ViewMgr.it.push(BuildingNewStarMainView);
  },
  audition: () => ViewMgr.it.push(BuildingNewStarAuditionView),
  scheme: () => ViewMgr.it.push(BuildingNewStarSchemeDialog),
  async team() {
    // Fills the scheme with the clothes the player wears and the first five talents, or fewer if
    // there are fewer; five is also TEAM in starRules.
    BuildingStarNewProxy.re.change({
      clothing: DressProxy.re.shownLook,
      talents: TalentProxy.re.getTalentRefIds().slice(0, 5),
    });
    return ViewMgr.it.push(BuildingNewStarBackstageSelectDialog);
  },
  // The same dialog as in scheme, but opened after team has put clothes and talents into the
  // proxy.
  schemeDone: () => ViewMgr.it.push(BuildingNewStarSchemeDialog),
  async rivals() {
    // Sets clothes and talents once more, so that what is saved below doesn't depend on what the
    // earlier samples left.
    BuildingStarNewProxy.re.change({
      clothing: DressProxy.re.shownLook,
      talents: TalentProxy.re.getTalentRefIds().slice(0, 5),
    });
    // The scheme is saved before the dialog opens and before the duel sample fights.
    await BuildingStarNewProxy.re.sendSaveScheme();
    return ViewMgr.it.push(BuildingNewStarAuditionPumpDialog);
  },
  async duel() {
    // The duels are over before the open views are popped; the loading view then gets the twelfth
    // reply.
    await fight(12);
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BuildingNewStarAuditionFightLoadingView, duel);
  },
  // The sample picks the dialog, not the result in the reply: won and lost show the same duel.
  async won() {
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BuildingNewStarSucDialog, duel);
  },
  lost: () => ViewMgr.it.push(BuildingNewStarLoseDialog, duel),
  // Object.assign writes the draw into duel itself and returns it. From here on the shared reply
  // is a draw, so this comes after won and lost.
  drawn: () =>
    ViewMgr.it.push(
      BuildingNewStarLoseDialog,
      Object.assign(duel, { result: net.CmdBuildingStarNewPKResult.TYPE_PK_DRAW }),
    ),
  // The view of the audition sample again, now with twelve duels behind the player.
  async busyAudition() {
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BuildingNewStarAuditionView);
  },
  exceeded: () => ViewMgr.it.push(BuildingNewStarAuditionExceedDialog),
  reports: () => ViewMgr.it.push(BuildingNewStarReportDialog),
  ranking: () => ViewMgr.it.push(BuildingNewStarAuditionRank),
  rankRewards: () => ViewMgr.it.push(BuildingNewStarRankRewardView),
  async preview() {
    // Asks for rivals itself and so doesn't need the duel sample; only the first rival's playerId
    // is passed on.
    const { rival } = await BuildingStarNewProxy.re.askRivals();
    return ViewMgr.it.push(BuildingNewStarSchemeRankPreView, rival[0]!.playerId);
  },
  async stage(gm) {
    // Moves the season one step on from the audition, then fetches the main data so that the stage
    // view opens on the new state.
    await gm('theatre');
    await BuildingStarNewProxy.re.sendMain();
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BuildingNewStarTheatreStageView);
  },
  async passed() {
    // Plays the first act of the current drama. getActs has to return at least one act for it.
    act = await BuildingStarNewProxy.re.sendPlay(DramaRefMgr.it.getActs(BuildingStarNewProxy.re.drama.refId)[0]!.refId);
    return ViewMgr.it.push(BuildingStarPlaySuccess, act);
  },
  // Shows the reply of passed in the dialog for a failure; the two callbacks do nothing here.
  failed: () => ViewMgr.it.push(BuildingStarPlayFail, { reply: act, again: () => {}, dress: () => {} }),
  gifts: () => ViewMgr.it.push(BuildingStarPlayScoreReward, act),
  poster: () => ViewMgr.it.push(BuildingNewStarAuditionAction),
  end: () => ViewMgr.it.push(BuildingNewStarPlayEndDialog),
  async status(gm) {
    // The items come before the four level-ups, which are sent one at a time, each after the reply
    // to the one before.
    await gm('item', Item.ZI_MING, 300);
    for (let i = 0; i < 4; i++) await BuildingStarNewProxy.re.sendLevelUp();
    await BuildingStarNewProxy.re.sendBuildingStarLevelRewardReq(1);
    ViewMgr.it.popAll();
    return ViewMgr.it.push(BuildingNewStarCoffeeTableMainView);
  },
  // The level is a fixed 4 and isn't read from the player.
  promoted: () => ViewMgr.it.push(BuildingStarCoffeeTablePromoteDialog, 4),
  records: () => ViewMgr.it.push(BuildingStarRecordDialog),
  road: () => ViewMgr.it.push(BuildingStarBecomeFamousMainView),
  stars: () => ViewMgr.it.push(BuildingStarRankDialog),
  async past(gm) {
    // Two steps with a single sendMain after them: only the state after the second is fetched.
    await gm('theatre');
    await gm('theatre');
    await BuildingStarNewProxy.re.sendMain();
    return ViewMgr.it.push(BuildingNewStarTheatrePast);
  },
};
