/*
 * Draws one box of a line-up: a vehicle with today's speed and the weather sign, or an empty or
 * locked place. Every part is set on each call, so a reused box keeps nothing from its former
 * vehicle except a hidden picture.
 */
import { RacePlaceItemUI } from '@gen/ui/racecourse/item/RacePlaceItemUI';
import { PathUtil } from '@/data/PathUtil';
import type { VehicleInfoVO } from '@/game/view/vehicle/VehicleInfoVO';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { RacecourseProxy } from '../RacecourseProxy';
import { isLiked, speedToday, weatherOn } from '../racecourseRules';

interface Place {
  vehicle?: VehicleInfoVO;
  /** In which leg it runs. */
  order?: number;
  /** Under the box, in place of the vehicle's name. */
  note?: string;
  isLocked?: boolean;
}

/** A vehicle with its speed of today, or the place for one. */
export class RacePlaceItem extends RacePlaceItemUI {
  setData({ vehicle, order, note, isLocked }: Place) {
    // One moment serves weather and speed, so both belong to the same day.
    const now = TimerUtils.serverTime;
    const weather = weatherOn(now);
    this.imgQuality.skin = vehicle ? PathUtil.getItemQualityBg(vehicle.ref.order) : 'item-empty';
    this.imgVehicle.visible = !!vehicle;
    if (vehicle) this.imgVehicle.skin = PathUtil.getVehicleIcon(vehicle.itemRefId, vehicle.paint);
    this.imgPlus.visible = !vehicle && !isLocked;
    this.imgLock.visible = !!isLocked;
    // `isLiked` is true for everybody when the weather names nobody, so the list is checked first
    // and the sign shows only for named vehicles.
    this.imgLiked.visible = !!vehicle && !!weather.vehicles && isLiked(vehicle.itemRefId, weather);
    this.imgLiked.skin = PathUtil.getItem(weather.icon);
    this.boxOrder.visible = !!order;
    this.lbOrder.text = `${order ?? ''}`;
    this.lbSpeed.text = vehicle ? `${Math.round(speedToday(vehicle, RacecourseProxy.re.levels, now))}` : '';
    this.lbName.text = note ?? vehicle?.ref.name ?? '放入座驾';
  }
}
