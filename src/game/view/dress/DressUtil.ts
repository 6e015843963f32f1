import { eShopId } from '@/data/constants';
import { openView } from '@/game/view/common/openView';
import type { Image } from '@/qj/engine';
import type { DressOccasion } from './Fitting';

/** The shops whose goods are clothes. */
export const DressShopAcceptId = [eShopId.ClothesShop, eShopId.WishTreeShop, eShopId.soulmateShop];

const TYPE_ICONS = [
  'ui/item/dress/501006.png',
  'ui/dress/dress_icon_02.png',
  'ui/item/dress/503091.png',
  'ui/item/dress/504008.png',
  'ui/item/dress/505077.png',
  'ui/item/dress/506100.png',
  'ui/item/dress/507087.png',
];

/** Opens the screens of the wardrobe, and gives pictures that several of them show. */
export class DressUtil {
  /** Stands for the suits among the main types. */
  static readonly suitType = 999;

  /** The room where looks are put together; `occasion` when another feature asks for one. */
  static openDressMainView(_opener = '', occasion?: DressOccasion) {
    return openView(async () => (await import('./DressMainView')).DressMainView, { occasion });
  }

  static openDressDetailView(refId: number) {
    return openView(async () => (await import('./DressDetailView')).DressDetailView, refId);
  }

  static openSuitList() {
    return openView(async () => (await import('./DressSuitListView')).DressSuitListView);
  }

  static openSuitTraining() {
    return openView(async () => (await import('./DressSuitUpgradeListView')).DressSuitUpgradeListView);
  }

  /** A suit: its pieces, its training, what it brings. */
  static openSuit(suitId: number) {
    return openView(async () => (await import('./DressSuitUpgradeView')).DressSuitUpgradeView, suitId);
  }

  /** A suit of which the town talks: to look at only. */
  static openSuitPreview(suitId: number) {
    return openView(async () => (await import('./DressSuitPreView')).DressSuitPreView, suitId);
  }

  static getClothTypeSkin(mainType: number) {
    return TYPE_ICONS[mainType - 1]!;
  }

  /** A picture of so many stars, none for 0. */
  static setStarByCount(image: Image, count: number) {
    image.skin = count ? `ui/common/newStar_h_0${count}.png` : '';
  }
}
