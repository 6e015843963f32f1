/*
 * Prepares states of the soulmate dialogs for the workbench and opens them. The sample `all` lays
 * the ground through befriend; the others do not call it, so those that need friends, gifts or
 * letters count on it having run. The two letter samples also share the progress kept in
 * re.letters.reading.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { SoulmateGiftRefMgr } from '@/data/ref/SoulmateGiftRefMgr';
import { IdentityInfoView } from '@/game/view/identity/IdentityInfoView';
import { ItemVO } from '@/game/view/item/ItemVO';
import { Button } from '@/qj/engine';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { giveGift } from './giveGift';
import { nextLines } from './letterLines';
import { SoulmateDialog } from './SoulmateDialog';
import { SoulmateDocumentDialog } from './SoulmateDocumentDialog';
import { SoulmateDressLiwuDialog } from './SoulmateDressLiwuDialog';
import { SoulmateDressPreviewDialog } from './SoulmateDressPreviewDialog';
import { SoulmateDressTetryonDialog } from './SoulmateDressTetryonDialog';
import { SoulmateGiftDialog } from './SoulmateGiftDialog';
import { SoulmateIntimacyLevelDialog } from './SoulmateIntimacyLevelDialog';
import { SoulmateIntimacyUpDialog } from './SoulmateIntimacyUpDialog';
import { SoulmateLetterDialog } from './SoulmateLetterDialog';
import { SoulmateLetterView } from './SoulmateLetterView';
import { SoulmateObtainIntimacyDialog } from './SoulmateObtainIntimacyDialog';
import { SoulmatePlayerMainDialog } from './SoulmatePlayerMainDialog';
import { SoulmatePopupDialog } from './SoulmatePopupDialog';
import { SoulmateProxy } from './SoulmateProxy';
import { SoulmateShareDialog } from './SoulmateShareDialog';
import { SoulmateUnlockDialog } from './SoulmateUnlockDialog';
import { SoulmateUseItemDialog } from './SoulmateUseItemDialog';

/**
 * Gives the player a level, three soulmates, items and gifts, and then lets time pass.
 */
async function befriend(gm: Gm) {
  await gm('level', 120);
  // Soulmate 1 gets 3600, 2 gets 800 and 3 gets 200; the fourth is left out, so his card stays
  // locked.
  for (const [i, intimacy] of [3600, 800, 200].entries()) await gm('soulmate', i + 1, intimacy);
  for (const item of [Item.THE_KEY_OF_MIND, Item.PHYSICAL]) await gm('item', item, 36);
  for (const { refId } of SoulmateGiftRefMgr.it.getRefs().slice(0, 12)) await gm('item', refId, 8);
  // Comes after the intimacy, so that letters earned by it have time to arrive.
  await gm('clock', 60);
}

/**
 * Returns a function instead of running, so it can stand as a sample or be called at once. The
 * push is awaited first, because the mediator and its button are looked up right after; the click
 * is then made by hand with an event at 0, 0.
 */
const main = (page: 'btnRelation' | 'btnSkills' | 'btnClothes', refId: number) => async () => {
  await ViewMgr.it.push(SoulmatePlayerMainDialog, refId);
  const button = ViewMgr.it.getMediator<SoulmatePlayerMainDialog>(SoulmatePlayerMainDialog.NAME)!.ui[page];
  button.clickHandler?.({ target: button, x: 0, y: 0 });
};

export const samples: Samples = {
  beginning: () => ViewMgr.it.push(SoulmateDialog),
  async all(gm) {
    await befriend(gm);
    // Must follow befriend, as the server refuses a favourite who is not yet a soulmate.
    await SoulmateProxy.re.sendChooseFavorite(2);
    return ViewMgr.it.push(SoulmateDialog);
  },
  async 'shen-yan'() {
    // One gift each for soulmates 1 to 3, taken from the bag, so the gifts must have been handed
    // out before.
    for (const [i, gift] of [210011, 210023, 210003].entries()) await giveGift(i + 1, gift, 1, new Button());
    await main('btnRelation', 1)();
  },
  'gu-nanfeng-skills': main('btnSkills', 2),
  'xie-yunzhi-clothes': main('btnClothes', 3),
  gifts: () => ViewMgr.it.push(SoulmateGiftDialog, 1),
  'gift-from-bag': () => ViewMgr.it.push(SoulmateUseItemDialog, new ItemVO(210003)),
  closer: () => ViewMgr.it.push(SoulmateObtainIntimacyDialog, 1),
  levels: () => ViewMgr.it.push(SoulmateIntimacyLevelDialog, 1),
  'try-on': () => ViewMgr.it.push(SoulmateDressTetryonDialog, [1, 410104]),
  'dressed-at-home': () => ViewMgr.it.push(SoulmateDressPreviewDialog, 410104),
  'clothes-to-come': () => ViewMgr.it.push(SoulmateDressLiwuDialog, 1),
  letters: () => ViewMgr.it.push(SoulmateLetterDialog, 1),
  // Reads the first letter of soulmate 1 up to the first choice and stops there, so the view opens
  // with the answers still to be picked.
  async letter() {
    const { re } = SoulmateProxy;
    const { letterRefId } = re.letters.of(1)[0]!;
    await re.letters.sendInfo(letterRefId);
    // Starts at 0, which suits a letter not yet begun: the server accepts just the line that comes
    // next. After each line the progress is read again from the proxy.
    for (let next = nextLines(letterRefId, 0); !next.isChoice; ) {
      await re.letters.sendRead(1, letterRefId, next.lines[0]!, false);
      next = nextLines(letterRefId, re.letters.reading!.progressDialogRefId);
    }
    return ViewMgr.it.push(SoulmateLetterView, [1, letterRefId]);
  },
  // Goes on where `letter` stopped and needs it to have run, since nothing here asks for the
  // letter's progress first.
  async 'letter-read'() {
    const { re } = SoulmateProxy;
    const { letterRefId } = re.letters.of(1)[0]!;
    let next = nextLines(letterRefId, re.letters.reading!.progressDialogRefId);
    // At a choice lines[0] is the first answer, elsewhere the one line that follows; an empty list
    // is the end.
    while (next.lines.length) {
      await re.letters.sendRead(1, letterRefId, next.lines[0]!, next.isChoice);
      next = nextLines(letterRefId, re.letters.reading!.progressDialogRefId);
    }
    return ViewMgr.it.push(SoulmateLetterView, [1, letterRefId]);
  },
  document: () => ViewMgr.it.push(SoulmateDocumentDialog, 2),
  share: () => ViewMgr.it.push(SoulmateShareDialog, 1),
  async portrait() {
    await SoulmateProxy.re.sendChooseFavorite(1);
    return ViewMgr.it.push(IdentityInfoView);
  },
  unlock: () => ViewMgr.it.push(SoulmateUnlockDialog, [4]),
  // Takes the real intimacy of soulmate 1 and overwrites oldLevel alone, so the dialog can show a
  // rise that nobody has to earn.
  async 'level-up'() {
    const { intimacy } = SoulmateProxy.re.getInfo(1)!;
    await ViewMgr.it.push(SoulmateIntimacyUpDialog, {
      soulmateRefId: 1,
      intimacy: { ...intimacy!, oldLevel: 9 },
    } as never);
  },
  // Energy is given first, because an outing without any is refused.
  async outing(gm) {
    await gm('item', Item.PHYSICAL, 8);
    const { randomDialog } = await SoulmateProxy.re.sendRandomDialog(true);
    return ViewMgr.it.push(SoulmatePopupDialog, randomDialog);
  },
};
