/*
 * Shows an estate on a map and switches between looking at it and arranging it. A host id in the
 * arguments makes `prepare` fetch that player's estate into `visited`, which keeps taps from
 * leading any further; without one, ManorProxy supplies the player's own. Taps go through
 * `tapArea` or `manage` into arranging, where `ui.manage` takes over the drawing, and
 * `stopManaging` leads back to the whole map.
 */
import { CmdCode, type net } from '@gen/net';
import { ManorMainUI } from '@gen/ui/manor/ManorMainUI';
import { CGuideUid, eGetWayType, eOpenRefId, eShopId } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { ManorAreaRefMgr } from '@/data/ref/ManorAreaRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { openShop } from '@/game/view/shop/openShop';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { MakeView } from './MakeView';
import { ManorAreaUnlock } from './ManorAreaUnlock';
import { ManorBookMain } from './ManorBookMain';
import { ManorProxy } from './ManorProxy';
import { ManorRankView } from './ManorRankView';
import { ManorRenameView } from './ManorRenameView';
import { RPManorPath } from './manorCtrl';
import { prosperityOf } from './manorRules';

const HELP =
  '在庄园里摆放家具可以提升繁荣度，繁荣度足够时可解锁新的区域。<br><br>集齐一整套家具，所有店铺的收益都会提升。家具可以制作、购买，也可以在活动中获得。';

/** The estate: the player's own, or the one of the player whose id is given. */
export class ManorMain extends BaseMediator<ManorMainUI, number | undefined> {
  static readonly NAME = 'ManorMain';
  static readonly fnId = eOpenRefId.manor;

  override _atlasNames = ['manor'];
  /** Somebody else's. */
  private visited?: net.CmdManorVO;

  override async prepare() {
    // `onInitUI` and `draw` tell a visit from the own estate by `visited`, so the answer has to be
    // there before they run.
    const host = this.getArgs();
    if (host) this.visited = await ManorProxy.re.sendVisit(host);
  }

  init() {
    this.setViewComponent(new ManorMainUI());
  }

  override collectGuideNode() {
    const { manage, btnManage } = this.ui;
    // The guide gets functions, not nodes, so each target is looked up when asked for. Once
    // arranging has begun, this button is no target any more.
    this.setGuideUI(CGuideUid.uid8, () => (manage.visible ? undefined : btnManage));
    this.setGuideUI(CGuideUid.uid9, () => manage.firstCell);
    this.setGuideUI(CGuideUid.uid10, () => manage.btnPlace);
  }

  override listNotificationInterests() {
    return [
      CmdCode.ManorPlace,
      CmdCode.ManorTakeBack,
      CmdCode.ManorArrange,
      CmdCode.ManorUnlockArea,
      CmdCode.ManorRename,
      CmdCode.ItemBc,
      CmdCode.PlayerAppendInfoSave,
      CmdCode.GetDynamicActivityInfo,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    ui.map.onArea = areaId => this.tapArea(areaId);
    // While arranging, a tap on a piece picks it; otherwise it starts arranging the area where the
    // piece stands.
    ui.map.onPiece = piece => (ui.manage.visible ? ui.manage.pick(piece) : this.manage(piece.areaId));
    ui.btnTips.visible = true;
    ui.btnTips.onClick(() => UIHelper.showDescView('庄园', HELP));
    bindView(ui.btnRename, ManorRenameView);
    // Starts in the area that ManorProxy remembers, which is `FIRST_AREA` until another one is
    // set.
    ui.btnManage.onClick(() => this.manage(ManorProxy.re.curManageArea));
    ui.manage.btnDone.onClick(() => this.stopManaging());
    bindView(ui.btnMake, MakeView);
    bindView(ui.btnBook, ManorBookMain);
    bindView(ui.btnRank, ManorRankView);
    ui.btnShop.onClick(event => openShop(eShopId.ManorShop, event));
    ui.btnLottery.onClick(event => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.FurnitureLottery, event));
    RPMgr.setNode(ui.btnManage, RPManorPath.manage);
    RPMgr.setNode(ui.btnBook, RPManorPath.book);
    const isOwn = !this.visited;
    // `draw` fills the income label from the player's own ratio even on a visit, so the label is
    // hidden there together with its parent.
    for (const own of [ui.boxEntries, ui.btnRename, ui.lbRatio.parent!]) own.visible = isOwn;
    ui.map.showsLocks = isOwn;
    this.setTitle(isOwn ? '我的庄园' : '庄园拜访');
    ui.map.overlook();
  }

  override draw() {
    const { ui } = this;
    const manor = this.visited ?? ManorProxy.re;
    ui.lbName.text = manor.name;
    ui.lbProsperity.text = Language.m209 + MathUtil.brief(prosperityOf(manor.furniture));
    ui.btnLottery.gray = !GetWayMgr.it.isOpen(eGetWayType.FurnitureLottery);
    // The ratio is in ten-thousandths: 250 reads as 2.5%.
    ui.lbRatio.text = `收益+${ManorProxy.re.incomeRatio / 100}%`;
    // While arranging, the map must not be shown from here: `show` without a moving piece would
    // forget the one being placed.
    if (ui.manage.visible) ui.manage.draw();
    else ui.map.show(manor);
  }

  private tapArea(areaId: number) {
    // The checks below ask about the player's own areas, which say nothing about a visited estate.
    if (this.visited) return;
    // A closed area leads to unlocking, even in the middle of arranging; an open one is chosen or
    // starts the arranging.
    if (!ManorProxy.re.areaIds.includes(areaId)) ViewMgr.it.push(ManorAreaUnlock, ManorAreaRefMgr.it.getRef(areaId)!);
    else if (this.ui.manage.visible) this.ui.manage.chooseArea(areaId);
    else this.manage(areaId);
  }

  private manage(areaId: number) {
    if (this.visited) return;
    // Set before `start`, which is given the map but no area.
    ManorProxy.re.curManageArea = areaId;
    this.ui.boxEntries.visible = this.ui.map.showsLocks = false;
    this.ui.manage.start(this.ui.map);
  }

  private async stopManaging() {
    // `stop` can refuse, and then the screen stays in arranging as it is.
    if (!(await this.ui.manage.stop())) return;
    // `showsLocks` alone changes nothing on the map. The areas get it with the next `show`, so it
    // is set before `draw`.
    this.ui.boxEntries.visible = this.ui.map.showsLocks = true;
    this.ui.map.overlook();
    this.draw();
  }
}
