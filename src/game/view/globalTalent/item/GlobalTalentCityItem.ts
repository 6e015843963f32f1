/*
 * Draws one city with its banner, its level and the people who live there. A missing record in
 * GlobalTalentProxy means that it is closed: grey, locked and without the people.
 */
import type { GlobalTalentCityRef } from '@gen/refs';
import { GlobalTalentCityItemUI } from '@gen/ui/globalTalent/item/GlobalTalentCityItemUI';
import { GlobalTalentRefMgr } from '@/data/ref/GlobalTalentRefs';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { GlobalTalentProxy } from '../GlobalTalentProxy';
import { RPGlobalTalentPath } from '../globalTalentCtrl';

/** A city on the list: grey while it is closed. */
export class GlobalTalentCityItem extends GlobalTalentCityItemUI {
  setData({ refId, name, playerLevel }: GlobalTalentCityRef) {
    const city = GlobalTalentProxy.re.getCity(refId);
    // The banner is found by refId, so a new city needs a picture with that number.
    this.imgCity.skin = `ui/globalTalent/banner/${refId}.png`;
    this.imgCity.gray = !city;
    this.lbName.text = name;
    this.lbLevel.text = city ? `${city.level}级` : `角色等级达到${playerLevel}级开启`;
    this.imgLock.visible = !city;
    this.listTalent.visible = !!city;
    // Set before the array, so that it is in place when the cells are drawn. They get ids only,
    // and the order is looked up here.
    this.listTalent.renderHandler = (cell, _, talentRefId) => {
      const { order } = GlobalTalentRefMgr.it.getGlobalTalentRefById(talentRefId)!;
      cell.show(talentRefId, order);
    };
    this.listTalent.array = GlobalTalentRefMgr.it.getGlobalTalentRefByCity(refId).map(person => person.talentRefId);
    RPMgr.setNode(this, RPGlobalTalentPath.cityPathSingle(refId));
  }
}
