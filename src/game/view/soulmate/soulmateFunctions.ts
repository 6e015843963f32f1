/*
 * Builds the two columns of buttons beside a soulmate, each entry with a label, an icon, a
 * function id, a click handler and sometimes a badge. The handlers are made in advance with the
 * soulmate's id, but the dialogs are imported only on a click. Dialogs go through openView and are
 * bound to the tapped node by their NAME first, while the other entries hand a way to GetWayMgr.
 * The city entry is decided anew on each call of functionsOf.
 */
import { eOpenRefId, eGetWayType as Way } from '@/data/constants';
import { Language } from '@/data/Language';
import { GlobalTalentCityRefMgr } from '@/data/ref/GlobalTalentRefs';
import { SoulmateRefMgr } from '@/data/ref/SoulmateRefMgr';
import { badgePath } from '@/game/view/common/badgePath';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { openView } from '@/game/view/common/openView';
import { GlobalTalentProxy } from '@/game/view/globalTalent/GlobalTalentProxy';
import { HONEY_CLUBS } from '@/game/view/soulmateHoney/honeyClubs';
import { RPHoneyPath } from '@/game/view/soulmateHoney/soulmateHoneyCtrl';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent } from '@/qj/engine';
import type { ViewClass } from '@/qj/window/ViewMgr';
import type { SoulmatePlayerFunctionVO } from './SoulmatePlayerMainDialog';
import { RPSoulmatePath } from './soulmateCtrl';

/**
 * Takes the id and the loader when the list is built and gives back the click handler. Nothing is
 * loaded until that handler runs, so building the list stays cheap.
 */
const screen =
  (soulmateRefId: number, load: () => Promise<ViewClass>) =>
  ({ target }: ClickEvent) =>
    openView(async () => {
      const view = await load();
      // The binding needs the view's NAME, so it has to wait for the import, and it is done before
      // openView receives the view.
      BeMgr.it.bindView(view.NAME, BeTransVO.create(target));
      return view;
    }, soulmateRefId);

/**
 * The way is fixed when the entry is built. For the honey entry it is HONEY_CLUBS[id - 1], so
 * soulmate 1 takes the first club and that list has to stay in the order of the ids.
 */
const jump = (way: Way, soulmateRefId: number) => (event: ClickEvent) =>
  GetWayMgr.it.pushMediatorOfId(way, soulmateRefId, event);

/** The way to the city where he is at home, once it is open. */
function cityOf(id: number): SoulmatePlayerFunctionVO[] {
  const { city } = SoulmateRefMgr.it.getSoulmateRefById(id)!;
  // An empty list spreads to nothing in functionsOf, so the left column then has four entries
  // instead of five.
  if (!GlobalTalentProxy.re.getCity(city)) return [];
  return [
    {
      label: GlobalTalentCityRefMgr.it.getCityRefById(city)!.name,
      icon: 'icon/cityscape',
      fnId: eOpenRefId.globalTalent,
      open: ({ target }) =>
        openView(async () => {
          const { GlobalTalentCityView } = await import('@/game/view/globalTalent/GlobalTalentCityView');
          BeMgr.it.bindView(GlobalTalentCityView.NAME, BeTransVO.create(target));
          return GlobalTalentCityView;
        }, city),
    },
  ];
}

/** At his left hand, and at his right. */
export const functionsOf = (id: number): { left: SoulmatePlayerFunctionVO[]; right: SoulmatePlayerFunctionVO[] } => ({
  left: [
    {
      label: Language.t54,
      icon: 'icon/wrapped-gift',
      fnId: eOpenRefId.soulmate,
      open: screen(id, async () => (await import('./SoulmateGiftDialog')).SoulmateGiftDialog),
    },
    {
      label: '来信',
      icon: 'icon/love-letter',
      fnId: eOpenRefId.soulmate,
      badge: RPSoulmatePath.letters(id),
      open: screen(id, async () => (await import('./SoulmateLetterDialog')).SoulmateLetterDialog),
    },
    {
      label: Language.t55,
      icon: 'icon/honey-pot',
      fnId: eOpenRefId.mihui,
      badge: RPHoneyPath.club(id),
      open: jump(HONEY_CLUBS[id - 1]!, id),
    },
    {
      label: '玩一局',
      icon: 'icon/game-die',
      fnId: eOpenRefId.soulmate,
      badge: RPSoulmatePath.games(id),
      open: screen(id, async () => (await import('@/game/view/soulmateGame/SoulmateGameDialog')).SoulmateGameDialog),
    },
    ...cityOf(id),
  ],
  right: [
    {
      label: Language.t58,
      icon: 'icon/open-book',
      fnId: eOpenRefId.soulmate,
      open: screen(id, async () => (await import('./SoulmateDocumentDialog')).SoulmateDocumentDialog),
    },
    {
      label: Language.t56,
      icon: 'icon/joker',
      fnId: eOpenRefId.soulmateCard,
      badge: badgePath(eOpenRefId.soulmateCard),
      open: jump(Way.SoulmateMeetCard, id),
    },
    {
      label: Language.t57,
      icon: 'icon/shopping-bags',
      fnId: eOpenRefId.mihui,
      badge: RPSoulmatePath.honeyShop,
      // The shop belongs to no single soulmate, so his id is not passed on as jump would do.
      open: event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(Way.MY_SHOP, event),
    },
  ],
});
