/*
 * Lists the VIP levels and shows the privileges of the selected one, beginning with the player's
 * own. Progress is drawn once on opening, from vipProgress; after that only the selection changes
 * what is shown, through show.
 */
import type { VipLevelRef } from '@gen/refs';
import { VipPrivilegeViewUI } from '@gen/ui/vip/VipPrivilegeViewUI';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { VipNameItem } from './item/VipNameItem';
import { VipProxy } from './VipProxy';
import { vipProgress } from './vipProgress';

/** From this level on the player's own would be out of sight: the list begins so many before it. */
const SCROLLS_FROM = 6;
const BEFORE_OWN = 2;

/** What each VIP level allows, and how far the player is. */
export class VipPrivilegeView extends BaseMediator<VipPrivilegeViewUI> {
  static readonly NAME = 'VipPrivilegeView';

  init() {
    this.toDialog();
    this.setViewComponent(new VipPrivilegeViewUI());
  }

  override onInitUI() {
    const { listLevel } = this.ui;
    const { vipLevel } = GlobalData.player;
    this.showProgress();
    // Reads selectedIndex at each rendering, so a cell's highlight follows the current selection.
    listLevel.renderHandler = (cell: VipNameItem, index, row: VipLevelRef) =>
      cell.draw(row, index === listLevel.selectedIndex);
    listLevel.array = VipProxy.re.getAllShowVipRefs();
    listLevel.onSelect = (_, row: VipLevelRef) => this.show(row);
    // The level serves as an index here and below, which holds only while the rows begin at VIP 0
    // and leave no gaps.
    listLevel.selectedIndex = vipLevel;
    // At level 6 the list starts from index 4; at level 5 it stays at the top.
    if (vipLevel >= SCROLLS_FROM) listLevel.scrollTo(vipLevel - BEFORE_OWN);
    this.show(listLevel.array[vipLevel]!);
  }

  private showProgress() {
    const { ui } = this;
    const { next, share, figures, line } = vipProgress();
    ui.lbLevel.text = `${GlobalData.player.vipLevel}`;
    ui.lbExp.text = figures;
    ui.pbExp.value = share;
    ui.lbLine1.text = line;
    // At the top level there is no next one, so the line is emptied and the label below hidden.
    ui.lbLine2.text = next ? `VIP${next}${Language.xf57}` : '';
    ui.lbEnjoy.visible = !!next;
  }

  private show({ refId, name, vipScore, dec, new: added }: VipLevelRef) {
    const { lbName, lbNick, lbScore, listPrivilege } = this.ui;
    lbName.text = StringUtil.format(Language.hx11, refId);
    lbNick.text = name;
    // Placed after lbName has its text, because the offset depends on that width.
    lbNick.x = lbName.x + lbName.width + 12;
    lbScore.text = `累计VIP经验 ${vipScore}`;
    listPrivilege.array = dec.split('<br>').map((text, i) => ({ text, isNew: i < added }));
    listPrivilege.scrollTo(0);
  }
}
