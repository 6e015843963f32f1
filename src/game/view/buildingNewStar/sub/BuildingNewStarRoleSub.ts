/*
 * Names the role that belongs to a rank and colours its tag: gold for ranks 1 and 2, green for all
 * others, 0 included. The drama must exist.
 */
import { BuildingNewStarRoleSubUI } from '@gen/ui/buildingNewStar/sub/BuildingNewStarRoleSubUI';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { roleName } from '../starRules';

const LEADS = 2;

/** The role of a place in the audition. */
export class BuildingNewStarRoleSub extends BuildingNewStarRoleSubUI {
  setData(dramaRefId: number, rank: number) {
    this.imgBack.skin = rank > 0 && rank <= LEADS ? 'tag-gold' : 'tag-green';
    this.lbRole.text = roleName(DramaRefMgr.it.getDrama(dramaRefId)!, rank);
  }
}
