import { eOpenRefId } from '@/data/constants';
import { SdkUtils } from '@/data/SdkUtils';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import type { SubClass } from '@/qj/window/BaseTabMediator';
import { DiamondView } from './sub/DiamondView';

/** A tab of the recharge hub. */
interface HubTab {
  fnId: number;
  page: SubClass;
  isShown: () => boolean;
  /** The path of its badge. */
  badge?: () => string;
}

const TABS: HubTab[] = [
  { fnId: eOpenRefId.diamondsRecharge, page: DiamondView, isShown: () => !SdkUtils.hideRecharge },
];

export const hubTabs = () => TABS.filter(({ fnId, isShown }) => OpenMgr.it.checkOpenId(fnId) && isShown());
