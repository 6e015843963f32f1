/*
 * Shows one ranking board per shop, with a tab for each row of the building table. The dialog
 * opens with a shop's refId, which picks the first tab; from then on the selected index decides
 * both the board and which of the player's own shops a tap opens. Choosing a tab calls showBoard,
 * and a RankInfo notification redraws the board. A tap on a row leads to that player's shops, or
 * to the player's own shop if the row is his.
 */
import { CmdCode, net } from '@gen/net';
import { IndustryRankDialogUI } from '@gen/ui/industry/IndustryRankDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { BuildingRefMgr } from '@/data/ref/BuildingRefMgr';
import { openShop } from '@/game/view/building/openShop';
import { openView } from '@/game/view/common/openView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { OwnModel } from '@/game/view/dress/item/OwnModel';
import { Box } from '@/qj/engine';
import { BaseMediator } from '@/qj/window/BaseMediator';

const HELP =
  '各家店铺按家具的装修值总和排名。买下的家具都算在内，不必全部摆出来。<br><br>点击榜上的掌柜，可以去他的店里逛逛。';

/** The player's figure, so that its head fills the frame. */
const FIGURE = { x: -60, y: -22, width: 222, height: 370 };

/** Who has furnished a shop best. */
export class IndustryRankDialog extends BaseMediator<IndustryRankDialogUI, number> {
  static readonly NAME = 'IndustryRankDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new IndustryRankDialogUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RankInfo];
  }

  override handleNotification() {
    this.ui.board.draw();
  }

  override onInitUI() {
    const { ui } = this;
    const { listTab, btnTips } = ui;
    const shops = BuildingRefMgr.it.getAllRefs();
    UIHelper.bindClick(btnTips, () => UIHelper.showDescView('店铺排行', HELP));
    // The handler is set before the array, so it is in place when the cells are first drawn.
    listTab.renderHandler = (cell, index) => {
      cell.setData(shops[index]!);
      cell.isSelect = index === listTab.selectedIndex;
    };
    listTab.onSelect = () => this.showBoard();
    // A copy is handed over, so the list never holds the array of the building table itself.
    listTab.array = [...shops];
    // Without a matching refId this gives -1, so the argument must be one of the table's ids.
    listTab.selectedIndex = shops.findIndex(({ refId }) => refId === this.getArgs());
    // Scrolls to the tab before the chosen one, so its neighbour stays in sight: index 4 scrolls
    // to 3, and index 0 stays at 0.
    listTab.scrollTo(Math.max(listTab.selectedIndex - 1, 0));
    this.putFace();
    this.showBoard();
  }

  /** In his own row the player looks as he does in his shops. */
  private putFace() {
    const { viewHead } = this.ui.board.mine;
    const { imgHead, imgRing } = viewHead;
    const { x, y, width, height } = imgHead;
    // The box takes the place and size of the head picture and clips the much larger figure to it.
    const face = Object.assign(new Box(), { x, y, width, height, clips: true });
    face.addChild(Object.assign(new OwnModel(), FIGURE));
    imgHead.visible = false;
    // Inserted at the index of the ring, the face lies directly beneath it and the ring still
    // frames it.
    viewHead.addChildAt(face, viewHead.getChildIndex(imgRing));
  }

  private visit(playerId: number) {
    // Shop ids are taken to count from 1 in tab order, so index 0 opens shop 1.
    if (playerId === GlobalData.player.playerId) openShop(this.ui.listTab.selectedIndex + 1);
    else openView(async () => (await import('./IndustryViewOthers')).IndustryViewOthers, playerId);
  }

  private showBoard() {
    // The rank types of the shops must follow one another in tab order: the third tab, index 2,
    // asks for buildingFurnitureValue1 + 2.
    this.ui.board.show(net.CmdRankType.buildingFurnitureValue1 + this.ui.listTab.selectedIndex, {
      caption: '装修值',
      hint: '快去布置店铺吧',
      onSelect: row => this.visit(row.getPlayerId()),
    });
  }
}
