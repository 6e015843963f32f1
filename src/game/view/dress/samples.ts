/*
 * Opens the dress views for the workbench with ready-made arguments, one function for each named
 * sample. Most push their view directly; room first fills the account through gm commands, and
 * room-suit saves a look before its view opens. The suit ids at the top are shared between collect
 * and the samples. Since only room calls collect, what the others show of bag and progress depends
 * on what the account already has.
 */
import { ClothingSuitRefMgr } from '@/data/ref/ClothingSuitRefMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { DressBackgroundView } from './DressBackgroundView';
import { DressClothingSuitDialog } from './DressClothingSuitDialog';
import { DressCollocationPlanView } from './DressCollocationPlanView';
import { DressCollocationTipsVIew } from './DressCollocationTipsVIew';
import { DressDecomposeView } from './DressDecomposeView';
import { DressDetailView } from './DressDetailView';
import { DressMainView } from './DressMainView';
import { DressProxy } from './DressProxy';
import { DressResultView } from './DressResultView';
import { DressSearchView } from './DressSearchView';
import { DressShareDialog } from './DressShareDialog';
import { DressShareView } from './DressShareView';
import { DressSuitListView } from './DressSuitListView';
import { DressSuitUpgradeListView } from './DressSuitUpgradeListView';
import { DressSuitUpgradeView } from './DressSuitUpgradeView';
import { DressWardrobeView } from './DressWardrobeView';
import { judgeLook, startLook } from './dressRules';
import { SuitSubStage } from './sub/SuitSubStage';

/**
 * Used by position: the first is saved and judged, the second gets copies, the third serves the
 * training samples and the fourth is shared. A new order changes what these samples show.
 */
const SUITS = [508085, 508018, 508024, 508044, 508095, 508099, 508075];
/**
 * Kept out of SUITS because collect grants this one piece by piece, to leave it incomplete.
 */
const SNOW = 508086;
const piecesOf = (refId: number) => ClothingSuitRefMgr.it.getPieces({ refId });
/**
 * The target is for the whole look: DressVerdict divides it by the number of scores, so with two
 * scores each bar is measured against 750.
 */
const OCCASION = { styles: [1, 4], target: 1500 };

/** Several suits, one that lacks a piece, and copies. */
async function collect(gm: Gm) {
  await gm('level', 20);
  for (const suit of SUITS) await gm('item', suit, 1);
  // Comes on top of the one granted in the loop, which makes this the suit with copies.
  await gm('item', SUITS[1]!, 2);
  // Skipping the first piece is what keeps the suit incomplete.
  for (const piece of piecesOf(SNOW).slice(1)) await gm('item', piece, 1);
  for (const item of [100002, 200067, 200068, 209001]) await gm('item', item, 900);
}

/**
 * Computes stars and scores with judgeLook and wraps them in the shape that the result view takes.
 * Without a second argument the view gets undefined for again, which is how result differs from
 * result-again.
 */
function judge(look: number[], again?: () => void) {
  const { scoreInfo, star } = judgeLook(look, OCCASION);
  const info = { look: { clothingRefId: look }, scoreInfo, star };
  return ViewMgr.it.push(DressResultView, { info, target: OCCASION.target, next() {}, again });
}

export const samples: Samples = {
  room: gm => collect(gm).then(() => ViewMgr.it.push(DressMainView)),
  'room-suit': async () => {
    // Awaited, so that the save has been answered before the main view opens.
    await DressProxy.re.requestSave(1, piecesOf(SUITS[0]!));
    return ViewMgr.it.push(DressMainView);
  },
  'room-occasion': () =>
    ViewMgr.it.push(DressMainView, { occasion: { ...OCCASION, title: '外婆的寿宴', confirm: async () => {} } }),
  plans: () => ViewMgr.it.push(DressCollocationPlanView, { look: DressProxy.re.shownLook, keep() {}, choose() {} }),
  share: () => ViewMgr.it.push(DressShareDialog, 1),
  'share-seen': () => ViewMgr.it.push(DressShareView, ['月光下的某某', piecesOf(SUITS[3]!)]),
  backgrounds: () => ViewMgr.it.push(DressBackgroundView),
  tips: () => ViewMgr.it.push(DressCollocationTipsVIew, OCCASION.styles),
  search: async () => {
    // The mediator is looked up only after the push has resolved, because its input and button are
    // used at once.
    await ViewMgr.it.push(DressSearchView, undefined);
    const { input, btnSearch } = ViewMgr.it.getMediator<DressSearchView>(DressSearchView.NAME)!.ui;
    input.text = '花';
    // Calls the button's handler directly with a made-up event, after the text is set, so that the
    // search finds the word.
    btnSearch.clickHandler?.({ target: btnSearch, x: 0, y: 0 });
  },
  wardrobe: () => ViewMgr.it.push(DressWardrobeView),
  // The third piece is among those that collect grants; the one it leaves out has index 0.
  detail: () => ViewMgr.it.push(DressDetailView, piecesOf(SNOW)[2]!),
  decompose: () => ViewMgr.it.push(DressDecomposeView),
  suits: () => ViewMgr.it.push(DressSuitListView),
  'suits-training': () => ViewMgr.it.push(DressSuitUpgradeListView),
  suit: () => ViewMgr.it.push(DressSuitUpgradeView, SNOW),
  'suit-complete': () => ViewMgr.it.push(DressSuitUpgradeView, SUITS[2]!),
  stage: () => ViewMgr.it.push(SuitSubStage, SUITS[2]!),
  'suit-found': () => ViewMgr.it.push(DressClothingSuitDialog, [{ refId: 0, suitRefId: SNOW }]),
  result: () => judge(piecesOf(SUITS[0]!)),
  'result-again': () => judge(startLook(false), () => {}),
};
