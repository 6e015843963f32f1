/*
 * Shows the name of a held effect, coloured by whether its value is above 0, with its description
 * and line behind a tap.
 */
import type { net } from '@gen/net';
import { BargainEffectItemUI } from '@gen/ui/bargain/item/BargainEffectItemUI';
import { BargainRefMgr } from '@/data/ref/BargainRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { effectColor } from '../effectColor';

/** An effect that lasts; a tap tells what it does. */
export class BargainEffectItem extends BargainEffectItemUI {
  setData({ effectRefId }: net.CmdEffect) {
    // The id must be known to BargainRefMgr, as the result is used unchecked.
    const effect = BargainRefMgr.it.getEffect(effectRefId)!;
    const { name, desc, line } = effect;
    this.lbName.text = name;
    this.lbName.color = effectColor(effect);
    this.onClick(() => UIHelper.showDescView(name, `${desc}<br><br>${line}`));
  }
}
