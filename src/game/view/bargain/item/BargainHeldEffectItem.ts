/*
 * Shows the name and description of one held effect, whose id must be known to BargainRefMgr.
 */
import type { net } from '@gen/net';
import { BargainHeldEffectItemUI } from '@gen/ui/bargain/item/BargainHeldEffectItemUI';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';

/** An effect that may go for another. */
export class BargainHeldEffectItem extends BargainHeldEffectItemUI {
  setData({ effectRefId }: net.CmdEffect) {
    const { name, desc } = BargainRefMgr.it.getEffect(effectRefId)!;
    this.lbName.text = name;
    this.lbDesc.text = desc;
  }
}
