/*
 * Uses the rank list to pick a player to copy: a tapped row fetches his estate, and his pieces
 * from the same area are handed to `useLayout`.
 */
import type { RankDataVO } from '@/game/view/rank/RankDataVO';
import { ManorProxy } from './ManorProxy';
import { ManorRankView } from './ManorRankView';
import { useLayout } from './useLayout';

/** Arranges the managed area like that of another player. */
export class ManorPlayerTemplate extends ManorRankView {
  static override readonly NAME = 'ManorPlayerTemplate';

  override onInitUI() {
    this.setTitle('借鉴布置');
    super.onInitUI();
  }

  protected override async choose(row: RankDataVO) {
    // Read once before the wait, so filter and layout mean the same area.
    const { curManageArea } = ManorProxy.re;
    const { furniture } = await ManorProxy.re.sendVisit(row.getPlayerId());
    const pieces = furniture.filter(({ areaId }) => areaId === curManageArea);
    useLayout(curManageArea, pieces, () => this.onBtnClose());
  }
}
