/*
 * Celebrates a new identity: its name, the gain it brings and the rewards that came with it. The
 * caller hands over the identity's id and the items as the server sent them; the dialog looks up
 * the rest in the table and closes on a tap anywhere on it.
 */
import type { net } from '@gen/net';
import { IdentityGradingPromoteDialogUI } from '@gen/ui/Identity/IdentityGradingPromoteDialogUI';
import { PlayerIdentityRefMgr } from '@/data/ref/PlayerIdentityRefMgr';
import { turnRays } from '@/game/view/building/turnRays';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ItemVO } from '@/game/view/item/ItemVO';
import { BaseMediator } from '@/qj/window/BaseMediator';

interface Args {
  identityRefId: number;
  reward: net.CmdItemVO[];
}

/** The city calls the player by a new name. */
export class IdentityGradingPromoteDialog extends BaseMediator<IdentityGradingPromoteDialogUI, Args> {
  static readonly NAME = 'IdentityGradingPromoteDialog';

  init() {
    this.toMoment();
    this.setViewComponent(new IdentityGradingPromoteDialogUI());
  }

  override async load() {
    // Which pictures are needed depends on what the player wears, so they are found out before the
    // base class goes on loading.
    this._pictures = await modelPictures(DressProxy.re.shownLook);
    await super.load();
  }

  override onInitUI() {
    const { ui } = this;
    const { identityRefId, reward } = this.getArgs();
    // There is no fallback for an unknown id: the caller must pass one that is in the table.
    const { name, ratio } = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityRefId)!;
    ui.onClick(() => this.onBtnClose());
    turnRays(ui.imgRays);
    ui.confetti.rain();
    ui.lbName.text = name;
    // The ratio counts in ten-thousandths, so 500 is shown as 5%.
    ui.lbGain.text = `店铺收益 +${ratio / 100}%，每日俸禄也涨了`;
    const items: ItemVO[] = [];
    ItemUtils.addItem(items, ItemUtils.server2itemList(reward));
    ui.listReward.array = items;
  }
}
