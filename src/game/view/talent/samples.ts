/*
 * Opens the talent screens by name with fixed arguments, for the workbench. `list` first runs
 * `grow`, which levels the player and trains two talents by real requests through `TalentProxy`.
 * Most other entries just push their view on whatever state there is, so they show trained talents
 * only if the growth was done before.
 */
import { UserLocalStore } from '@/data/UserLocalStore';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { ItemVO } from '../item/ItemVO';
import { TalentAureoleDialog } from './TalentAureoleDialog';
import { TalentBattleInfoDialog } from './TalentBattleInfoDialog';
import { TalentBattleView } from './TalentBattleView';
import { TalentBookDialog } from './TalentBookDialog';
import { TalentBookInfoDialog } from './TalentBookInfoDialog';
import { TalentBookUpDialog } from './TalentBookUpDialog';
import { TalentDetailedView } from './TalentDetailedView';
import { TalentFettersDialog } from './TalentFettersDialog';
import { TalentFurtherDialog } from './TalentFurtherDialog';
import { TalentFurtherSucDialog } from './TalentFurtherSucDialog';
import { TalentGetDialogView } from './TalentGetDialogView';
import { TalentInfoView } from './TalentInfoView';
import { TalentItemUseDialog } from './TalentItemUseDialog';
import { TalentPotentialView } from './TalentPotentialView';
import { TalentProxy } from './TalentProxy';
import { TalentRebuildDialog } from './TalentRebuildDialog';
import { TalentStarAddDialog } from './TalentStarAddDialog';
import { TalentStudyDialog } from './TalentStudyDialog';
import { TalentTrainingDialog } from './TalentTrainingDialog';
import { TalentTrainingUseItemDialog } from './TalentTrainingUseItemDialog';
import { fragmentOf } from './talentGrowth';

const FLOWERS = 300015;
const DRESSES = 300005;
/**
 * The stock has to be in the bag before the first step that costs something.
 */
const MATERIALS = [100001, 100006, 100008, 200073, 200069, 200070, 200071, 200072, 200107];

/** A level 30 player who has trained two of his people. */
async function grow(gm: Gm) {
  // The player's level goes first, because the top level of his talents hangs on it.
  await gm('level', 30);
  for (const item of MATERIALS) await gm('item', item, 100_000_000);
  const { re } = TalentProxy;
  // Above level 1 the growth counts as done, and a second call stops here after repeating only the
  // level and the materials. The player must already have this talent.
  if (re.getTalentInfoVO(FLOWERS)!.level > 1) return;
  for (const id of [FLOWERS, DRESSES]) {
    // Stars are paid with the talent's own fragments, so these come before the star steps.
    await gm('item', fragmentOf(id), 200);
    await re.sendTalentLevelUp(id, 60);
    // Each request waits for the last, so that every step starts from the state the one before it
    // left.
    for (let i = 0; i < 18; i++) await re.sendTalentStarUp(id);
    for (let i = 0; i < 14; i++) await re.sendTalentPotentialUp(id);
  }
  // Four steps for each of three skill types, twelve requests in all, and for the first talent
  // alone.
  for (const type of [0, 1, 2]) for (let i = 0; i < 4; i++) await re.sendTalentSkillLevelUp(type, FLOWERS);
  // Fragments of a talent who is not trained here; `joined` and `stranger` open their views with
  // the same id.
  await gm('item', fragmentOf(300060), 12);
}

export const samples: Samples = {
  async list(gm) {
    await grow(gm);
    return ViewMgr.it.push(TalentInfoView);
  },
  one: () => ViewMgr.it.push(TalentBattleView, FLOWERS),
  skills() {
    // This stored tag is all that sets the entry apart from `one`, and it has to be in place
    // before the view opens. It stays stored, so a later `one` finds it too.
    UserLocalStore.set(UserLocalStore.Talent_Select_Tag, 1);
    return ViewMgr.it.push(TalentBattleView, FLOWERS);
  },
  info: () => ViewMgr.it.push(TalentBattleInfoDialog, FLOWERS),
  further: () => ViewMgr.it.push(TalentFurtherDialog, FLOWERS),
  'further-success': () => ViewMgr.it.push(TalentFurtherSucDialog, FLOWERS),
  stars: () => ViewMgr.it.push(TalentStarAddDialog, FLOWERS),
  training: () => ViewMgr.it.push(TalentTrainingDialog, FLOWERS),
  'training-item': () => ViewMgr.it.push(TalentItemUseDialog, new ItemVO(200069)),
  'training-count': () =>
    ViewMgr.it.push(TalentTrainingUseItemDialog, { item: new ItemVO(200069), talentRefId: FLOWERS, attr: 1 }),
  study: () => ViewMgr.it.push(TalentStudyDialog, FLOWERS),
  potential: () => ViewMgr.it.push(TalentPotentialView, FLOWERS),
  aureole: () => ViewMgr.it.push(TalentAureoleDialog, FLOWERS),
  rebuild: () => ViewMgr.it.push(TalentRebuildDialog, FLOWERS),
  bonds: () => ViewMgr.it.push(TalentFettersDialog),
  book: () => ViewMgr.it.push(TalentBookDialog),
  'book-up': () => ViewMgr.it.push(TalentBookUpDialog, FLOWERS),
  async 'book-page'() {
    // The page opens only after the reply, with the book already raised.
    await TalentProxy.re.sendTalentBookLevelUpAll();
    return ViewMgr.it.push(TalentBookInfoDialog, FLOWERS);
  },
  joined: () => ViewMgr.it.push(TalentGetDialogView, 300060),
  stranger: () => ViewMgr.it.push(TalentDetailedView, 300060),
};
