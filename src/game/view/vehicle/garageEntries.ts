import { eOpenRefId } from '@/data/constants';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openRacecourse, racecourseOpensAt } from '@/game/view/racecourse/openRacecourse';
import { racecourseCtrl } from '@/game/view/racecourse/racecourseCtrl';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { VehicleChoiceView } from './VehicleChoiceView';
import { VehicleEpigraphView } from './VehicleEpigraphView';
import { VehicleEquipView } from './VehicleEquipView';
import { RPVehiclePath } from './vehicleCtrl';

export interface GarageEntry {
  icon: string;
  label: string;
  /** From when on it is open, such as 116级开启; empty once it is. */
  closed: () => string;
  /** For the vehicle on the turntable. */
  open: (vehicleUniqueId: number) => unknown;
  badge?: (vehicleUniqueId: number) => string;
}

/** What else there is to do in the garage: a line each, left and right of the vehicle, from above. */
export const GARAGE_ENTRIES: GarageEntry[] = [
  {
    icon: 'icon/scroll',
    label: '铭文',
    closed: () => OpenMgr.it.opensAt(eOpenRefId.vehicleEpigraph),
    open: id => ViewMgr.it.push(VehicleEpigraphView, id),
    badge: RPVehiclePath.epigraph,
  },
  {
    icon: 'icon/horse-face',
    label: '马具',
    closed: () => OpenMgr.it.opensAt(eOpenRefId.EquipPlayer),
    open: id => ViewMgr.it.push(VehicleEquipView, id),
  },
  {
    icon: 'icon/house-with-garden',
    label: '出门',
    closed: () => '',
    open: () => ViewMgr.it.push(VehicleChoiceView),
  },
  {
    icon: 'icon/chequered-flag',
    label: '赛马场',
    closed: racecourseOpensAt,
    open: openRacecourse,
    badge: () => racecourseCtrl.path,
  },
];
