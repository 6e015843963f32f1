/*
 * Shows the current deck and turns its cards, one by a tap or as many as possible by the big
 * button. Both ways go through `pick`, which describes the draw as a Stage and passes it to
 * `askToDraw`; `turn` then runs it and brings the table up to date. The state comes from
 * FlopProxy, which may already be on the next deck while the old one is still being animated.
 * `isTurning` holds `draw` back for that time.
 */
import { CmdCode, net } from '@gen/net';
import { FlopViewUI } from '@gen/ui/flop/FlopViewUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { askToDraw, costOf, drawOn, type Stage } from '@/game/view/draw/drawOn';
import { ownPrize } from '@/game/view/draw/ownPrize';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { GIFTS_PAGE } from '@/game/view/dynamicActivity/ActivityTokensDialog';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import type { ItemVO } from '@/game/view/item/ItemVO';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FlopPreRewardDialog } from './FlopPreRewardDialog';
import { FlopProxy } from './FlopProxy';
import { FlopTaskDialog } from './FlopTaskDialog';
import { closedPlaces, type OpenCard, PLACES } from './flopRules';
import { BEST } from './item/FlopCard';
import type { Turned } from './item/FlopTable';

/**
 * The wish tree's cost types serve here with another meaning: OnceSummon is one card, TenSummon as
 * many as the pool's `many`, whatever that number is.
 */
const { OnceSummon, TenSummon } = net.WishTreeCostType;

/** The card table: a tap turns a card. Who has turned a whole deck gets the next one. Opened with a page of its dialog. */
export class FlopView extends BaseActivityMediator<FlopViewUI, string | { page: number } | undefined> {
  static readonly NAME = 'FlopView';
  static readonly fnId = eOpenRefId.Flop;

  /** While cards turn, the table is behind what the server knows. */
  private isTurning = false;

  init() {
    this._atlasNames = ['flop'];
    // A card shows at once what it has.
    const prizes = FlopProxy.re.getRef(FlopProxy.FlopRewardRef);
    this._laterPictures = prizes.map(({ reward }) => ownPrize(reward).getItemIcon());
    this.setViewComponent(new FlopViewUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.Flop;
  }

  /**
   * The bag matters as much as the deck: the tokens in it decide how many cards the big button
   * offers and whether it gets a badge.
   */
  override listNotificationInterests() {
    return [CmdCode.PlayerDynamicInfoChangeBc, CmdCode.ItemBc];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = FlopProxy;
    const info = this.activity!;
    const args = this.getArgs();
    // The host wears the suit from the last reward row with an `instead`. At least one row must
    // have it, or the view fails to open.
    const suit = re.getRef(FlopProxy.FlopRewardRef).findLast(({ instead }) => instead)!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.lbTitle.text = info.activityName;
    ui.lbTime.show(info);
    ui.viewRes.dataSource = FlopProxy.itemId;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.flop;
    ui.imgBubble.scale.x = -1;
    ui.btnPreview.label = Language.y147;
    DressHelper.putModelWithSuit(ui.boxHost, ownPrize(suit.reward).itemRefId);
    // Passed as functions, so that the sources are put together when they are asked for and not
    // while the view is being built.
    for (const node of [ui.btnTask, ui.btnMore]) bindView(node, FlopTaskDialog, () => re.sources());
    bindView(ui.btnGift, FlopTaskDialog, () => re.sources(GIFTS_PAGE));
    bindView(ui.btnPreview, FlopPreRewardDialog, () => info);
    RPMgr.setNode(ui.btnTask, activityBadge(info, FlopProxy.FlopTaskRef));
    RPMgr.setNode(ui.btnGift, activityBadge(info, FlopProxy.FlopGiftRef));
    UIHelper.bindClick(ui.btnAll, event => this.pick(undefined, event));
    this.say(re.cards.length ? '挑一张翻。凭手感，别看它脸色' : `${re.stage!.name}。${re.stage!.desc}`);
    // Only an object names a page of the dialog; with a string or nothing the table opens alone.
    if (typeof args === 'object') ViewMgr.it.push(FlopTaskDialog, re.sources(args.page));
  }

  /**
   * Lines may come after an animation or an answer, when the view is already shut; they are
   * dropped then.
   */
  private say(text: string) {
    if (!this.isShut) this.ui.lbSay.text = text;
  }

  override draw() {
    // A message from the server in mid-turn would otherwise open the cards ahead of their
    // animation. What is skipped here is made up for by `turn`, which draws after it has cleared
    // the flag.
    if (this.isTurning) return;
    const { ui, isGoing } = this;
    const { re } = FlopProxy;
    const { stageId, cards, pool } = re;
    const left = pool.prizes.length;
    ui.table.show(stageId, cards.map(faceOf), (place, event) => this.pick(place, event));
    ui.lbRound.text = StringUtil.format(Language.y55, GameUtil.numberToChinese(stageId));
    ui.lbCount.text = `第 ${stageId}/${re.getRef(FlopProxy.FlopStageRef).length} 轮`;
    ui.barTurned.value = cards.length / PLACES.length;
    ui.barTurned.label = `${cards.length}/${PLACES.length}`;
    const [price] = costOf({ pool }, OnceSummon);
    if (!isGoing) {
      ui.lbNote.text = '翻牌结束了';
      this.say('牌都收进盒子里了，没领的记得领');
    } else
      ui.lbNote.text = left
        ? `${StringUtil.format(Language.y151, price!.count, price!.itemName)}，剩下的牌机会都一样`
        : Language.y123;
    const canTurn = left > 0 && isGoing;
    ui.btnAll.skin = canTurn ? 'btn-yellow' : 'btn-grey';
    // With 7 cards left and tokens for 3, `many` is 3 and the label names it. With tokens for
    // none, `many` falls back to 7, and the label speaks of the whole deck.
    ui.btnAll.label = pool.many === left ? '翻开全部' : `翻开${pool.many}张`;
    ui.btnAll.labelY = canTurn ? -20 : -4;
    ui.cost.visible = canTurn;
    ui.cost.setData(costOf({ pool }, TenSummon));
    RPMgr.setIcon(re.canTurn(), ui.btnAll);
  }

  /**
   * Without a place it means the big button. Places begin at 1, so testing `place` for truth is
   * enough to tell the two apart.
   */
  private pick(place: number | undefined, event: ClickEvent) {
    const { re } = FlopProxy;
    if (!this.isGoing) return UIHelper.showTips(Language.p181);
    if (!re.pool.prizes.length) return UIHelper.showTips(Language.y123);
    // The closed places, lowest first, are matched to the drawn cards by index: with 2 and 4 open,
    // three cards turn at 1, 3 and 5. This has to agree with the order in which the server fills
    // the places, or the next `draw` shows the cards elsewhere.
    const places = place ? [place] : closedPlaces(re.cards);
    let faces: Turned[] = [];
    const stage: Stage = {
      pool: re.pool,
      code: CmdCode.FlopTurn,
      send: () => re.sendTurn(place),
      play: async drawn => {
        // Set before the check for an open view, because `show` below reads `faces` when it is
        // called and would otherwise comment on an empty list.
        faces = drawn.map(({ refId, reward }, i) => faceOf({ place: places[i]!, refId, reward }));
        if (this.isOpen) await this.ui.table.turn(faces);
      },
      show: items => this.comment(faces, items),
      ask: ([cost], confirm, costType) => {
        const question = StringUtil.format(Language.y112, cost!.count, cost!.itemName, re.pool.many!);
        // Only turning several cards asks first; a tap on one card goes ahead at once.
        return costType === TenSummon ? UIHelper.showConfirmView(question, confirm) : confirm();
      },
      onShort: short => {
        // Names what is missing, not the price: for 5 tokens with 3 in the bag it says 2.
        this.say(`还差${short.count - short.getBagCount()}枚${short.itemName}。牌不急，趴得很舒服`);
        ViewMgr.it.push(FlopTaskDialog, re.sources());
      },
    };
    const costType = place ? OnceSummon : TenSummon;
    askToDraw(stage, costType, event, () => this.turn(stage, costType, event));
  }

  private comment(faces: readonly Turned[], items: ItemVO[]) {
    const best = faces.find(({ grade }) => grade === BEST);
    this.say(best ? '就是这张！它憋到现在才让你翻' : '平平常常一张。它为了见你，洗过脸');
    // The next deck lies there before anybody has read all cards of the last one.
    if (best || faces.length > 1) UIHelper.showRewardView(items);
  }

  private async turn(stage: Stage, costType: net.WishTreeCostType, event: ClickEvent) {
    // Remembered before the draw, because the answer to it may already move the player on to the
    // next deck.
    const { stageId } = FlopProxy.re;
    this.isTurning = true;
    try {
      await drawOn(stage, costType, event);
    } finally {
      // Cleared even when the draw fails; a flag left standing would keep `draw` from ever showing
      // anything again.
      this.isTurning = false;
    }
    if (!this.isOpen) return;
    // Still the same deck: either cards are left, or it was the last one, whose cards stay open.
    if (FlopProxy.re.stageId === stageId) {
      if (!FlopProxy.re.pool.prizes.length) this.say('牌都翻完了。洗洗手，吃饭');
      return this.draw();
    }
    // Raised again while the old cards slide together, so that no message shows the new deck too
    // early. The callback must lower it before `draw`, which would return at once otherwise.
    // `deal` needs that `draw` to put the new backs on the cards before it hands them out.
    this.isTurning = true;
    this.ui.table.deal(() => {
      this.isTurning = false;
      this.draw();
      this.say(`桌面全是正脸。换下一副：${FlopProxy.re.stage!.name}`);
    });
  }
}

/**
 * The server's card has no grade, so it is looked up by refId in the reward table, which must
 * contain that row.
 */
function faceOf(card: OpenCard): Turned {
  const { grade } = FlopProxy.re.getRef(FlopProxy.FlopRewardRef).find(({ refId }) => refId === card.refId)!;
  return { ...card, grade };
}
