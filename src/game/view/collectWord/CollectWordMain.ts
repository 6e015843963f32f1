/*
 * Runs the main window of the activity: a blackboard with one sentence, its owner who talks, and a
 * list of the sentences to exchange. The sentence on the board is worked out anew at each draw
 * from what the player holds and what is left to exchange, except during an exchange, when held
 * pins it. Notifications redraw the window, and a word received from another player is first
 * carried up the street and then dropped onto the board. Opening the window can also fetch the
 * present of the day.
 */
import { CmdCode, net } from '@gen/net';
import { CollectWordMainUI } from '@gen/ui/collectWord/CollectWordMainUI';
import { eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { FeastRefMgr } from '@/data/ref/FeastRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { playMoment } from '@/game/view/draw/moment';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { type ClickEvent, Stage, type UIComponent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { CollectWordExchange, ExchangeTab } from './CollectWordExchange';
import { CollectWordProxy } from './CollectWordProxy';
import type { ExchangeRef } from './CollectWordRefMgr';
import { carryWord } from './carryWord';
import { APPLY_TAB, dayKey, RPCollectWordPath } from './collectWordCtrl';
import { nearest, sayWord, wordsOf } from './collectWordRules';
import { wordName } from './giveWord';

const SPEECH_MS = 4500;
const CHEER_MS = 800;
const ROOM_FOR_FINDS = 1600;
/**
 * Indexed by the number of missing words: with three missing, COUNTS[3] is 三 and the label reads
 * 还差三个字. The string ends at six.
 */
const COUNTS = '零一两三四五六';

const isMissing = (word: number) => !ItemUtils.getResItemNum(word);

/** The sentence that lacks least stands on the board, below it all that can be had for words. */
export class CollectWordMain extends BaseActivityMediator<CollectWordMainUI, string | undefined> {
  static readonly NAME = 'CollectWordMain';
  static readonly fnId = eOpenRefId.CollectWord;

  /** The one on the board, while its moment lasts. */
  private held?: ExchangeRef;

  init() {
    this._atlasNames = ['activity'];
    this.setViewComponent(new CollectWordMainUI());
  }

  getActivityType() {
    return net.CmdEnumActivityType.CollectWord;
  }

  override listNotificationInterests() {
    return [
      CmdCode.ItemBc,
      CmdCode.PlayerDynamicInfoChangeBc,
      CmdCode.CollectWordApplyInfo,
      CmdCode.CollectWordApplyBc,
      CmdCode.CollectWordApplyRefuse,
      CmdCode.CollectWordGive,
      CmdCode.CollectWordReceiveBc,
    ];
  }

  override handleNotification(notification: Notification) {
    // The redraw is for all the codes above; what follows is for a received word, and only if it
    // belongs to this activity.
    this.draw();
    if (notification.getName() !== CmdCode.CollectWordReceiveBc) return;
    const { activityId, swap } = notification.getBody<net.CmdCollectWordReceiveBC>();
    if (activityId !== this.getActivityId()) return;
    const { board, boxRoad } = this.ui;
    this.hush();
    carryWord(boxRoad, swap, () => board.drop(swap.itemId));
  }

  override onInitUI() {
    const { ui } = this;
    const activityId = this.getActivityId();
    this.fitItemsTopHeight = ui.children;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.collectWord;
    ui.lbTime.show(this.activity!);
    ui.air.setData(FeastRefMgr.it.getFeastRefById(this.activity!.ref.feast)!.air);
    UIHelper.bindClick(ui.btnFind, () => this.showFinds());
    ui.boxHost.onClick(() => this.chat());
    ui.btnApply.onClick(event => this.openExchange(event, ExchangeTab.apply));
    ui.btnSwap.onClick(event => this.openExchange(event, ExchangeTab.give));
    RPMgr.setNode(ui.btnApply, RPCollectWordPath.tab(activityId, APPLY_TAB));
    // draw compares the stage height with ROOM_FOR_FINDS, so a resize can show or hide the finds.
    // onClose takes the listener off with the same method and owner.
    Stage.it.on('resize', this.draw, this);
    this.takePresent();
  }

  override onClose() {
    Stage.it.off('resize', this.draw, this);
  }

  private openExchange({ target }: ClickEvent, tabIndex: ExchangeTab, wordId?: number) {
    BeMgr.it.bindView(CollectWordExchange.NAME, BeTransVO.create(target));
    ViewMgr.it.push(CollectWordExchange, { subArgs: this.getActivityId(), tabIndex, wordId });
  }

  private get rows() {
    return CollectWordProxy.re.getRefMgr(this.getActivityId()).getExchangeRefs();
  }

  private get onBoard() {
    const isLeft = (row: ExchangeRef) => CollectWordProxy.re.getLeft(this.getActivityId(), row) > 0;
    // The pinned sentence goes first, then the nearest one that can still be exchanged. When no
    // sentence is left the first row stands there, so the activity must have at least one.
    return this.held ?? nearest(this.rows.filter(isLeft), ItemUtils.getResItemNum) ?? this.rows[0]!;
  }

  override draw() {
    const activityId = this.getActivityId();
    // During an exchange the words may already be spent while the moment still plays; redrawing
    // the board then would show them as missing.
    if (!this.held) this.drawBoard();
    this.ui.btnFind.visible = this.isGoing;
    // A tall phone has room for all that the button would tell.
    this.ui.finds.visible = this.isGoing && Stage.it.height >= ROOM_FOR_FINDS;
    this.ui.finds.setData(activityId);
    this.ui.list.array = this.rows.map(row => ({
      activityId,
      row,
      exchange: ({ target }) => this.exchange(row, target),
      search: event => {
        UIHelper.showTips(Language.y187);
        // The ask tab opens on the first word of this sentence of which the player has none.
        this.openExchange(event, ExchangeTab.ask, wordsOf(row).find(isMissing));
      },
    }));
  }

  private drawBoard() {
    const { ui, onBoard } = this;
    const words = wordsOf(onBoard);
    const lack = words.filter(isMissing).length;
    ui.lbOwner.text = `${onBoard.who}的黑板`;
    ui.lbLack.text = lack ? `还差${COUNTS[lack]}个字` : '字齐了';
    ui.board.setData(words);
    ui.imgHost.skin = onBoard.figure;
  }

  /** The sentence is on the board once more, and glad, before it is rubbed out. */
  private async exchange(row: ExchangeRef, target: UIComponent) {
    BeMgr.it.bindCode(target, CmdCode.CollectWordExchange);
    // Set before the request, because item changes can trigger draw while the reply is awaited.
    this.held = row;
    this.drawBoard();
    try {
      const { reward } = await CollectWordProxy.re.sendCollectWordExchange(this.getActivityId(), row.refId);
      this.say(row.done);
      const cheer = () => this.ui.board.cheer();
      if (this.isOpen)
        await playMoment(
          this.ui,
          [
            [0, cheer],
            [CHEER_MS, () => {}],
          ],
          () => {},
        );
      // The reward is not tied to the open window, unlike the cheering.
      showReward(reward);
    } finally {
      // Also reached when the request fails; otherwise the board would stay pinned to this row.
      // The error itself goes on to the caller.
      this.held = undefined;
      if (this.isOpen) this.draw();
    }
  }

  /** Whoever misses the sentence has one of its words for the player, once a day. */
  private async takePresent() {
    const activityId = this.getActivityId();
    const { re } = PlayerAppendInfoProxy;
    if (!re.getIsDayFirst(dayKey(activityId))) return;
    // Chosen before the request, because the present changes what the player holds and could make
    // another sentence the nearest.
    const host = this.onBoard;
    const isTaken = CollectWordProxy.re.getCollectWordVO(activityId)?.state.day.present;
    const canTake = !isTaken && this.isGoing;
    const reward = canTake ? await CollectWordProxy.re.sendCollectWordPresent(activityId) : [];
    // Marked after the request, so a failed one leaves the day open and the next opening tries
    // again. The day is marked as well when there was nothing to take.
    re.sendDayFirst(dayKey(activityId));
    if (!this.isOpen || !reward.length) return;
    const word = reward[0]!.itemRefId;
    this.ui.board.drop(word);
    this.say(sayWord(host.give, wordName(word)));
  }

  /** He tells what happened to his sentence, what he lacks, or what he keeps. */
  private chat() {
    const { text, ask, refuse } = this.onBoard;
    const words = wordsOf(this.onBoard);
    const missing = words.find(isMissing);
    const lines = [text, missing && sayWord(ask, wordName(missing)), sayWord(refuse, wordName(words[0]!))];
    // With no word missing the second entry is undefined and is dropped here.
    const said = lines.filter(line => typeof line === 'string');
    // Takes the line after the one now in the bubble. With three lines, index 2 is followed by (2
    // + 1) % 3 = 0; a text that is not among them gives -1 + 1 = 0 and so starts from the first.
    this.say(said[(said.indexOf(this.ui.lbSpeech.text) + 1) % said.length]!);
  }

  private say(text: string) {
    const { imgSpeech, lbSpeech } = this.ui;
    lbSpeech.text = text;
    imgSpeech.visible = true;
    imgSpeech.timer.once(SPEECH_MS, this.hush);
  }

  private readonly hush = () => {
    this.ui.imgSpeech.visible = false;
  };

  private showFinds() {
    const lines = CollectWordProxy.re
      .getFinds(this.getActivityId())
      .map(({ name, done, times }) =>
        done < times ? `${name}　${done}/${times}` : `<font color='#1EA009'>${name}　捡到了</font>`,
      );
    const next = this.goesOnTomorrow ? '明天再掉一批' : '这是最后一批，凑齐了今天就换';
    UIHelper.showDescView('今天路上有字', `字掉了一街，忙正事的时候就能捡到。${next}。<br><br>${lines.join('<br>')}`);
  }
}
