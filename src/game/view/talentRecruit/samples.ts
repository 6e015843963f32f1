/*
 * Scenes for the workbench, each opening one of the recruiting views in a known state. Some go
 * through the game's own proxy after the player has been given a level and items; the card scenes
 * skip the server and push made-up results straight into the effect view.
 */
import { eCURRENCY_INITIAL_TYPE as Item } from '@/data/constants';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { Gm, Samples } from '@/workbench/play';
import { TalentRecruitEffectView } from './TalentRecruitEffectView';
import { TalentRecruitProxy } from './TalentRecruitProxy';
import { TalentRecruitView } from './TalentRecruitView';
import { TalentRecruitWishView } from './TalentRecruitWishView';
import { TalentWishDetailDialog } from './TalentWishDetailDialog';

async function arrive(gm: Gm) {
  await gm('level', 12);
  await gm('item', Item.ZhaoMuQuan, 26);
  await gm('item', Item.FriendNum, 1840);
}

/**
 * A person without a second number gets 0 fragments, which stands for a new partner.
 */
const drawn = (people: [talentRefId: number, fragments?: number][]) =>
  people.map(([talentRefId, fragments = 0]) => ({ talentRefId, fragments }));

/** The cards are shown as they lie in the end. */
async function cards(people: [number, number?][]) {
  await ViewMgr.it.push(TalentRecruitEffectView, [0, drawn(people)]);
  // A click is simulated without an event, so the handler must not read its argument.
  ViewMgr.it.getMediator<TalentRecruitEffectView>(TalentRecruitEffectView.NAME)?.ui.clickHandler?.(null!);
}

const COMMON: [number, number?][] = [
  [300003],
  [300001, 5],
  [300013],
  [300010, 5],
  [300009],
  [300004, 5],
  [300014],
  [300007, 6],
];

export const samples: Samples = {
  async recruit(gm) {
    await arrive(gm);
    // Awaited, so that the wish is in place before the view opens.
    await TalentRecruitProxy.re.sendWish(300016, true);
    return ViewMgr.it.push(TalentRecruitView);
  },
  points: () => ViewMgr.it.push(TalentRecruitView, TalentRecruitProxy.TypePoint),
  // One, the eight common ones and one more make a full ten.
  ten: () => cards([[300005], ...COMMON, [300018]]),
  'ten-common': () => cards([...COMMON, [300002], [300006, 6]]),
  one: () => cards([[300019]]),
  wishes: () => ViewMgr.it.push(TalentRecruitWishView),
  'wish-detail': () => ViewMgr.it.push(TalentWishDetailDialog, 300057),
};
