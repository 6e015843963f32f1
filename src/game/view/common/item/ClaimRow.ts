import type { net } from '@gen/net';
import { ClaimRowUI } from '@gen/ui/common/item/ClaimRowUI';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import type { ClickEvent } from '@/qj/engine';
import { drawClaim } from '../claims';

const CELL = 96;
const GAP = 8;
/** More are reached by scrolling. */
const IN_SIGHT = 3;

interface Claim {
  title: string;
  /** How far it is, such as "3/5". */
  progress?: string;
  /** A cell of a table. */
  reward: string;
  state?: net.TaskState;
  claim: (event: ClickEvent) => void;
}

/**
 * A reward that is earned step by step, and the button that claims it. A list's own row extends it and says in its
 * `setData` what to `draw`.
 */
export class ClaimRow extends ClaimRowUI {
  protected draw({ title, progress = '', reward, state, claim }: Claim) {
    const items = ItemUtils.design2itemList(reward);
    const { listReward, lbTitle, lbProgress, btnClaim } = this;
    listReward.array = items;
    listReward.width = Math.min(items.length, IN_SIGHT) * (CELL + GAP) - GAP;
    for (const label of [lbTitle, lbProgress]) {
      label.x = listReward.x + listReward.width + 16;
      label.maxWidth = btnClaim.x - label.x - 12;
    }
    lbTitle.text = title;
    lbProgress.text = progress;
    drawClaim({ card: this.imgCard, button: btnClaim, stamp: this.imgClaimed }, state);
    btnClaim.onClick(claim);
  }
}
