import { CmdCode } from '@gen/net';
import type { DesignWorkshopRef } from '@gen/refs';
import { eOpenRefId } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { DesignWorkshopRefMgr } from '@/data/ref/DesignWorkshopRefMgr';
import { RPBaseCtrl } from '@/qj/redpoint/RPBaseCtrl';
import { RPBaseFn } from '@/qj/redpoint/RPBaseFn';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { DesignWorkshopProxy } from './DesignWorkshopProxy';

const { p2, fnId2 } = RPPathMgr;

/** A suit of which a piece can be made. The way there leads through the dressing room. */
export const workshopPath = ({ refId }: DesignWorkshopRef) =>
  p2(fnId2(eOpenRefId.leaf, eOpenRefId.DesignWorkshop), refId);

class DesignWorkshopFn extends RPBaseFn {
  protected onCheck() {
    const isOpen = this.isUse();
    const { re } = DesignWorkshopProxy;
    const designs = DesignWorkshopRefMgr.it.getRefs();
    // The one that is nearest to be complete guides, ten of them don't.
    const [next] = designs
      .filter(design => isOpen && re.canMake(design))
      .sort((a, b) => re.getMissing(a).length - re.getMissing(b).length);
    for (const design of designs) this.toggle(design === next, workshopPath(design));
    return isOpen;
  }
}

class DesignWorkshopCtrl extends RPBaseCtrl {
  protected readonly fn = new DesignWorkshopFn(this, eOpenRefId.DesignWorkshop);
  protected readonly causes = [CmdCode.ItemBc, CmdCode.PlayerBc, NotifyName.FIGHT_ATTR_CHANGE];
}

export const RPDesignWorkshopCtrl = new DesignWorkshopCtrl();
