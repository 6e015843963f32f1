import { TitlePlateUI } from '@gen/ui/Identity/item/TitlePlateUI';
import { PathUtil } from '@/data/PathUtil';
import { DesignationRefMgr } from '@/data/ref/DesignationRefMgr';

/** The great plate of a designation. */
export class TitlePlate extends TitlePlateUI {
  /** 0 is a place where none hangs yet. */
  setData(designationId: number) {
    const ref = DesignationRefMgr.it.getDesignationRefById(designationId);
    this.visible = !!ref;
    if (!ref) return;
    PathUtil.getTitleUrl(designationId, this.imgTitle);
    this.lbTitle.text = ref.name;
  }
}
