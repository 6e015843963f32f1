/*
 * Shows the rooms of all running furniture lotteries in one strip and lets the player draw from
 * the chosen one. prepare loads the lotteries, showRooms takes over their rooms, and select makes
 * one of them current, reports the visit, asks for news and redraws. The fields pools and index
 * are what the rest depends on: prices, badges, texts and the stage of a draw all follow from the
 * room they point to. A draw goes through ask, which puts the question first and passes the draw
 * itself on as a callback.
 */
import { CmdCode, net } from '@gen/net';
import { FurnitureLotteryMainUI } from '@gen/ui/furnitureLottery/FurnitureLotteryMainUI';
import { eOpenRefId, eSystemType, RPPath } from '@/data/constants';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { UserLocalStore } from '@/data/UserLocalStore';
import { bindView } from '@/game/view/common/bindView';
import { CommonRewardPreviewDialog } from '@/game/view/common/CommonRewardPreviewDialog';
import { GameUtil } from '@/game/view/common/GameUtil';
import { openView } from '@/game/view/common/openView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DrawProxy } from '@/game/view/draw/DrawProxy';
import { askToDraw } from '@/game/view/draw/drawOn';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { ManorBookMain } from '@/game/view/manor/ManorBookMain';
import { ManorMain } from '@/game/view/manor/ManorMain';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import type { ClickEvent, Label } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { FurnitureLotteryGiftDialog } from './FurnitureLotteryGiftDialog';
import { FurnitureLotteryProxy } from './FurnitureLotteryProxy';
import type { FurnitureTimeRef } from './FurnitureLotteryVO';
import { roomBadge } from './furnitureLotteryCtrl';
import { furnitureStage } from './furnitureStage';

const { FurnitureLotteryInfo, ItemBc, DrawBc } = CmdCode;
const IN_SIGHT = 3;
const CELL = 204;
const READ_MS = 5000;
const [ENOUGH, SHORT] = ['#35ab25', '#eb3434'];

/** Rooms in a shop window: whoever draws takes furniture out of them. */
export class FurnitureLotteryMainView extends BaseActivityMediator<FurnitureLotteryMainUI> {
  static readonly NAME = 'FurnitureLotteryMainView';
  static readonly fnId = eOpenRefId.FurnitureLottery;

  protected override goneText: string = Language.xf93;
  /**
   * The rooms of all lotteries in one row, so neighbours may belong to different activities.
   */
  private pools: FurnitureTimeRef[] = [];
  private index = 0;
  /** The lottery whose rooms are looked at. */
  private visited = '';

  init() {
    this._atlasNames = ['folk'];
    this.setViewComponent(new FurnitureLotteryMainUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.FurnitureLottery;
  }

  /** Rooms of all lotteries stand here: it stays as long as one of them runs. */
  override getActivityId() {
    return DynamicActivityProxy.re.getActivityVO(this.getActivityType())?.activityId ?? '';
  }

  /** Each lottery is reported by itself, while one of its rooms is looked at. */
  protected override logEvent() {}

  private visit(activityId: string) {
    // select comes here at each refresh and for each room. Going from one room to another of the
    // same lottery reports nothing; going from lottery A to B reports leaving A, then entering B.
    if (activityId === this.visited) return;
    if (this.visited) super.logEvent(false, this.visited);
    if (activityId) super.logEvent(true, activityId);
    this.visited = activityId;
  }

  override onClose() {
    this.visit('');
  }

  override prepare() {
    const activities = DynamicActivityProxy.re.getActivityVOs(this.getActivityType());
    // The lotteries are put into the common record before their info is asked for.
    FurnitureLotteryProxy.re.getFurnitureLotteryVO().setDynamicActivityVO(activities);
    return FurnitureLotteryProxy.re.sendFurnitureLotteryInfo(activities.map(({ activityId }) => activityId));
  }

  override listNotificationInterests() {
    return [FurnitureLotteryInfo, NotifyName.FurnitureLotteryTime, ItemBc, DrawBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = FurnitureLotteryProxy;
    this.goneText = Language.x189;
    this.fitItemsTopHeight = [ui.boxTitle, ui.boxCurrent, ui.boxTop];
    ui.imgDesc.getComponent(CommonSystemTipScript)!.sysId = eSystemType.furnitureLottery;
    // A cell compares its place with this.index while it is drawn, so index has to be set before
    // the list is filled.
    ui.listItem.renderHandler = (cell, index, pool: FurnitureTimeRef) => {
      cell.setData(pool, index === this.index);
      cell.onClick(() => this.select(index));
      RPMgr.setNode(cell, roomBadge(pool));
    };
    UIHelper.bindClick(ui.boxLeftArrow, () => this.step(-1));
    UIHelper.bindClick(ui.boxRightArrow, () => this.step(1));
    UIHelper.bindClick(ui.btnOne, event => this.ask(true, event));
    UIHelper.bindClick(ui.btnTen, event => this.ask(false, event));
    // The callbacks here read this.pool when they run, so one binding serves whichever room is
    // chosen by then.
    bindView(ui.btnPreview, CommonRewardPreviewDialog, () => ({
      desc: '',
      itemList: re.getFurnitureLotteryVO().getAllReward(this.pool.ActivityId, this.pool.refId),
      double: false,
      title: Language.xf94,
    }));
    UIHelper.bindClick(ui.btnPublicity, () => UIHelper.showDescView(Language.z8, this.pool.desc));
    bindView(ui.btnGift, FurnitureLotteryGiftDialog, () => [this.pool.ActivityId, this.pool.refId]);
    bindView(ui.btnIllustrated, ManorBookMain);
    bindView(ui.btnHome, ManorMain);
    const { Furniture_Ani_Skip } = UserLocalStore;
    // The saved choice is restored before onChange is set, so restoring it does not write it
    // again.
    ui.checkSkip.selected = UserLocalStore.isOn(Furniture_Ani_Skip);
    ui.checkSkip.onChange = () => UserLocalStore.set(Furniture_Ani_Skip, ui.checkSkip.selected);
    // Comes last, because it fills the list and needs the handler set above.
    this.showRooms();
  }

  private get pool() {
    // Valid only while there are rooms and index lies within them; showRooms sees to both before
    // it selects.
    return this.pools[this.index]!;
  }

  override handleNotification(notification: Notification) {
    // News of items and draws leave the rooms as they are and only redraw. The other two may add
    // or remove rooms, so the whole list is read again.
    if ([ItemBc, DrawBc].includes(notification.getName() as typeof ItemBc)) this.redraw();
    else this.showRooms();
  }

  /** They come and go with their lotteries. */
  private showRooms() {
    this.pools = FurnitureLotteryProxy.re.getFurnitureLotteryVO().getFurnitureLotteryTimeRefs();
    if (!this.pools.length) {
      UIHelper.showTips(Language.x189);
      // Has to return before select, which would read a room that does not exist.
      return this.destroy();
    }
    // The place is kept, not the room itself. With index 2 and only two rooms left, the first one
    // is chosen.
    this.select(this.index < this.pools.length ? this.index : 0);
  }

  /** The next room, round the ends. */
  private step(way: number) {
    // The length is added because the remainder of a negative number stays negative. Of 4 rooms, a
    // step back from 0 gives (0 - 1 + 4) % 4 = 3, and a step on from 3 gives 8 % 4 = 0.
    this.select((this.index + way + this.pools.length) % this.pools.length);
    this.ui.listItem.scrollTo(this.index);
  }

  private select(index: number) {
    const { ui, pools } = this;
    // Set before anything else, since pool, and with it all that follows, is looked up through it.
    this.index = index;
    const { ActivityId, refId, name, words, imgBigBg } = this.pool;
    this.visit(ActivityId);
    UserLocalStore.setGetFurnitureLottery(ActivityId, refId);
    const activity = DynamicActivityProxy.re.getActivityVOById(ActivityId)!;
    RPMgr.setNode(ui.btnGift, activityBadge(activity, 'furnitureLotteryShopRef'));
    // With three rooms, 3 > 2 holds and the arrows are shown already. One or two rooms have no
    // arrows and are placed in the middle instead.
    const isLong = pools.length > IN_SIGHT - 1;
    ui.boxLeftArrow.visible = ui.boxRightArrow.visible = isLong;
    if (!isLong) GameUtil.setListItemMiddle(ui.listItem, pools.length, IN_SIGHT, CELL);
    ui.listItem.array = [...pools];
    ui.imgSelectBg.show(imgBigBg);
    ui.lbPool.text = name;
    // The room's own words stand there at once; listen replaces them with a longer round when the
    // news arrive.
    this.tell([words]);
    // Not awaited, so the room is drawn without waiting for the answer.
    this.listen();
    this.redraw();
  }

  /** One line after another. */
  private tell(lines: string[]) {
    const { lbWords } = this.ui;
    let next = 0;
    const turn = () => {
      lbWords.text = lines[next++ % lines.length]!;
    };
    // The loop of the room before is stopped first, or two loops would write to the same label in
    // turn.
    lbWords.clearTimers();
    // A single line needs no timer. With three lines the places run 0, 1, 2 and then 0 again, as
    // next only grows and the remainder wraps it. The list must not be empty.
    if (lines.length > 1) lbWords.timer.loop(READ_MS, turn);
    turn();
  }

  /** Others have carried home the large piece of this room. */
  private async listen() {
    const { pool } = this;
    const news = await DrawProxy.re.sendNews(this.stage.pool.key);
    // While the answer was on its way the view may have closed, or another room may have been
    // chosen; its lines must not be overwritten with news of this one.
    if (!this.isOpen || this.pool !== pool) return;
    const lines = news.map(({ playerName, reward }) => {
      // Only the first item of a reward is named, so each piece of news must carry at least one.
      const [item] = ItemUtils.design2itemList(reward);
      return `${playerName}搬走了${item!.itemName}，四个人抬，猫指挥`;
    });
    this.tell([pool.words, ...lines]);
  }

  override redraw() {
    // During a draw the prices and counts on show stay as they were. A choice of room passes
    // through here too.
    if (!DrawProxy.re.isDrawing) this.draw();
  }

  override draw() {
    // With no rooms left there is no pool to read, so nothing is drawn.
    if (!this.pools.length) return;
    const { ui, pool } = this;
    const [one] = ItemUtils.design2itemList(pool.cost);
    const [ten] = ItemUtils.design2itemList(pool.tenCost);
    const path = roomBadge(pool);
    // The player's stock is shown for the item that a single draw costs; the tenfold draw has its
    // own icon and price.
    ui.viewRes.dataSource = one!.itemRefId;
    ui.imgOneItem.skin = one!.getItemIcon();
    ui.imgTenItem.skin = ten!.getItemIcon();
    drawCost(ui.labOne, one!);
    drawCost(ui.labTen, ten!);
    RPMgr.setNode(ui.imgOneRed, RPPathMgr.p2(path, RPPath.FurnitureLottery_JackpotDraw_One));
    RPMgr.setNode(ui.imgTenRed, RPPathMgr.p2(path, RPPath.FurnitureLottery_JackpotDraw_Ten));
    const { pool: from } = this.stage;
    // With 8 draws left the text counts them; at 1 or below it speaks of the next draw. The draw
    // pool must name a sure prize, as there is no text without one.
    const left = DrawProxy.re.getDrawsToSure(from);
    ui.lbSure.text = `${left > 1 ? `再抽${left}次` : '下一次'}必得${from.sure!.name}`;
  }

  private get stage() {
    // Built anew at each read, for the room chosen then. The picture is handed over as a function,
    // so a stage that outlives the view gets undefined instead of a part of a closed window.
    return furnitureStage(this.pool, () => (this.isOpen ? this.ui.imgSelectBg : undefined));
  }

  /** Asks before the price is paid; who can't pay it is led to the gift shop. */
  private ask(isOnce: boolean, event: ClickEvent) {
    // Both are taken at the tap, so the draw agreed to is for the room and price asked about, even
    // if the chosen room changes meanwhile.
    const { pool, stage } = this;
    const [price] = ItemUtils.design2itemList(isOnce ? pool.cost : pool.tenCost);
    const { OnceSummon, TenSummon } = net.WishTreeCostType;
    const rest = `${Language.p848}${isOnce ? Language.m96 : Language.m97}${Language.x187}`;
    const text = `${Language.p117}${price!.count}${price!.itemName}${rest}`;
    // Nothing is drawn here; the dialog gets this as its second argument.
    const draw = () => askToDraw(stage, isOnce ? OnceSummon : TenSummon, event);
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(event.target));
    // The same question as text, but in pieces, with the icon in place of the item's name.
    const cost = [Language.p117, price!.getItemIcon(), `${price!.count}${rest}`] as const;
    openView(
      async () => (await import('@/game/view/common/CommonAlertDialog')).CommonAlertDialog,
      [text, draw, null, null, null, null, NotifyName.DIAMOND_BUY, [...cost]],
    );
  }
}

function drawCost(label: Label, cost: ReturnType<typeof ItemUtils.design2itemList>[number]) {
  // The number is the price, not what the player has; the colour tells whether he has enough of
  // it.
  label.text = String(cost.count);
  label.color = cost.isEnough ? ENOUGH : SHORT;
}
