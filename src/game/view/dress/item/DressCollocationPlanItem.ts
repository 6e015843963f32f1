/*
 * Shows one outfit of the player with its model, and lets him rename it, wear it, overwrite it or
 * make it his favourite. Requests go to DressProxy, and the room hears of the result only through
 * `choose` and `keep` in the arguments. An outfit without pieces stays visible as an empty place
 * that can be saved to.
 */
import type { net } from '@gen/net';
import { DressCollocationPlanItemUI } from '@gen/ui/dress/item/DressCollocationPlanItemUI';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import type { PlanArgs } from '../DressCollocationPlanView';
import { DressHelper } from '../DressHelper';
import { DressPlanRenameView } from '../DressPlanRenameView';
import { DressProxy } from '../DressProxy';
import { missingClothes } from '../dressRules';
import { wornSuit } from '../wornSuit';

/** A look that the player keeps, or room for one. */
export class DressCollocationPlanItem extends DressCollocationPlanItemUI {
  setData({ index, name, look }: net.ICmdCustomizeInfo, args: PlanArgs, done: () => void) {
    const { re } = DressProxy;
    const pieces = look?.clothingRefId ?? [];
    const isShown = re.favorite === index;
    this.imgCard.skin = isShown ? 'card-hot' : 'card';
    this.lbName.text = name;
    // The name of the suit worn goes first; seven pieces that make none read `7件混搭`, and an empty
    // outfit gets its own text.
    this.lbState.text = pieces.length ? (wornSuit(pieces)?.name ?? `${pieces.length}件混搭`) : Language.y195;
    this.boxModel.visible = this.btnUse.visible = pieces.length > 0;
    if (pieces.length) DressHelper.putModelWithClothes(this.boxModel, pieces);
    this.btnFavorite.gray = !isShown;
    this.btnFavorite.onClick(async () => {
      if (isShown) return;
      // The answer is awaited, so a refused request does not change what is worn in the room.
      await re.requestChooseFavorite(index);
      args.choose(index, pieces);
    });
    bindView(this.btnRename, DressPlanRenameView, () => index);
    this.btnSave.onClick(async () => {
      // A look without the needed clothes is stopped here with a tip, before anything is sent.
      const missing = missingClothes(args.look);
      if (missing) return UIHelper.showTips(Language.languageDress[missing]);
      await re.requestSave(index, args.look);
      args.keep(index, args.look);
      UIHelper.showTips(Language.p326);
    });
    this.btnUse.onClick(() => {
      done();
      args.choose(index, pieces);
    });
  }
}
