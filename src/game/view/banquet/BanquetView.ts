/*
 * Shows the banquet hall: seven seats, a card for the chosen one and a strip of news. Coming to
 * the tab asks for the state of the banquet and, apart from it, for the news; drawing then reads
 * winners and the advice already taken from BanquetProxy. The one choice held here counts titles
 * from 1, and seats, card and request all go by it. A tap changes it and draws again; asking for
 * advice sends it and lets that seat bow.
 */
import { CmdCode } from '@gen/net';
import { BanquetViewUI } from '@gen/ui/banquet/BanquetViewUI';
import { MathUtil } from '@/data/MathUtil';
import { ConstantRefMgr } from '@/data/ref/ConstantRefMgr';
import { RankActivityTitleRefMgr } from '@/data/ref/RankActivityTitleRefMgr';
import { extraHeight } from '@/game/view/common/extraHeight';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressModel } from '@/game/view/dress/DressModel';
import { guestLook } from '@/game/view/dress/guestLook';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { showReward } from '@/game/view/item/showReward';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BeTransVO } from '@/qj/behaviour/BeTransVO';
import { Box, type ClickEvent, type UIComponent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseSubMediator } from '@/qj/window/BaseSubMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BanquetDialog } from './BanquetDialog';
import { BanquetProxy } from './BanquetProxy';

/** Pixels for each unit of a model, in the order of the titles; the first three stand behind the table. */
const SCALES = [0.335, 0.32, 0.32, 0.35, 0.35, 0.34, 0.34];
/**
 * Seats 0 to 2 stand behind the table and 3 to 6 before it. The same border decides the layer of
 * the plates and whom settle() enlarges.
 */
const BEHIND = 3;
/**
 * The point of the unscaled model that lands in the middle of boxHead: at 0.36 the body is moved
 * from there by 108 pixels to the left and 73.8 up.
 */
const HEAD = { scale: 0.36, x: 300, y: 205 };
const NEWS_MS = 4000;
/** On tall phones the floor of the hall is deeper. */
const DEEPER_AT_MOST = 291;
/**
 * With 291 pixels of extra height the scale comes to 1 + 291 * 0.35 / 291 = 1.35; with none it
 * stays 1.
 */
const GROWTH = 0.35 / DEEPER_AT_MOST;

/** Whoever has won the races dines here, and gives advice to one guest a week each. */
export class BanquetView extends BaseSubMediator<BanquetViewUI> {
  static readonly NAME = 'BanquetView';

  /**
   * Counts from 1; 0 means nothing is chosen yet, and the next draw() finds a seat.
   */
  private chosen = 0;

  init() {
    this.setViewComponent(new BanquetViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.BanquetInfo, CmdCode.BanquetTakeReward, CmdCode.BanquetNews];
  }

  override onInitUI() {
    const { ui } = this;
    const [reward] = ItemUtils.design2itemList(ConstantRefMgr.it.getConstantRefById('banquetReward')!.value);
    ui.imgReward.skin = reward!.getItemIcon();
    ui.lbReward.text = String(reward!.count);
    for (const [i, seat] of this.seats.entries()) {
      seat.stand(SCALES[i]!, i < BEHIND, i < BEHIND ? ui.boxPlates : ui.boxFrontPlates);
      // Seats are counted from 0 and titles from 1, so the fourth seat, i = 3, chooses title 4.
      UIHelper.bindClick(seat.boxTap, event => this.choose(i + 1, event));
    }
    ui.btnAsk.onClick(({ target }) => this.ask(target));
    ui.imgNews.visible = ui.lbNews.visible = false;
  }

  override byTabChanged() {
    BanquetProxy.re.sendBanquetInfo();
    this.tellNews();
  }

  /** On tall phones those before the table come nearer. */
  override settle() {
    for (const seat of this.seats.slice(BEHIND)) seat.scale.set(1 + extraHeight(DEEPER_AT_MOST) * GROWTH);
  }

  private get seats() {
    const { seat1, seat2, seat3, seat4, seat5, seat6, seat7 } = this.ui;
    return [seat1, seat2, seat3, seat4, seat5, seat6, seat7];
  }

  /** A second tap looks at the winner. */
  private choose(index: number, { target }: ClickEvent) {
    const winner = BanquetProxy.re.getWinner(index);
    // An empty seat never opens the dialog: tapping it again only draws it once more.
    if (winner && this.chosen === index) {
      BeMgr.it.bindView(BanquetDialog.NAME, BeTransVO.create(target));
      const { playerName: name, prestige, clothingRefId } = winner;
      return ViewMgr.it.push(BanquetDialog, { index, name, prestige, clothingRefId });
    }
    this.chosen = index;
    this.draw();
  }

  override draw() {
    const { re } = BanquetProxy;
    // A choice already made is kept. Otherwise the seat asked this week comes first, then the
    // first winner, then title 1.
    this.chosen ||= re.index || (re.winners[0]?.index ?? 1);
    for (const [i, ref] of RankActivityTitleRefMgr.it.getRefs().entries()) {
      // Refs are matched to seats by position but compared by index, so they have to come in the
      // order 1 to 7, or a tap would choose another title than the one drawn.
      this.seats[i]!.setData(ref, re.getWinner(ref.index), ref.index === this.chosen);
    }
    this.drawCard();
  }

  private drawCard() {
    const { ui, chosen } = this;
    const { re } = BanquetProxy;
    const { name, desc, raceName } = RankActivityTitleRefMgr.it.getRankActivityTitleRefById(chosen)!;
    const winner = re.getWinner(chosen);
    ui.lbTitle.text = name;
    // The name follows the title at a gap of 18 pixels, so the title's text must be set before its
    // width is read.
    ui.lbName.x = ui.lbTitle.x + ui.lbTitle.width + 18;
    ui.lbName.text = winner?.playerName ?? '虚位以待';
    ui.lbPrestige.text = winner ? `声望 ${MathUtil.brief(winner.prestige)}` : '';
    ui.lbDesc.text = winner ? desc : `下一场${raceName}的榜首，坐这里。`;
    this.drawHead(winner?.clothingRefId ?? []);
    const isFree = !re.index;
    Object.assign(ui.btnAsk, { skin: isFree ? 'btn-yellow' : 'btn-grey', label: isFree ? '请教' : '已请教' });
    RPMgr.setIcon(isFree && !!winner, ui.btnAsk);
  }

  private drawHead(look: readonly number[]) {
    const { boxHead } = this.ui;
    boxHead.visible = look.length > 0;
    if (!look.length) return;
    const { scale, x, y } = HEAD;
    // The box is made for the first look and used again afterwards, so bodies don't pile up in
    // boxHead.
    const body = (boxHead.children[0] as Box | undefined) ?? boxHead.addChild(new Box());
    Object.assign(body, { width: DressModel.WIDTH * scale, height: DressModel.HEIGHT * scale });
    body.position.set(boxHead.width / 2 - x * scale, boxHead.height / 2 - y * scale);
    DressHelper.putModelWithClothes(body, guestLook(look));
  }

  private async ask(target: UIComponent) {
    const { re } = BanquetProxy;
    if (re.index) return UIHelper.showTips('这周请教过了，下周一再来');
    if (!re.getWinner(this.chosen)) return UIHelper.showTips('这个座位还没人');
    BeMgr.it.bindCode(target, CmdCode.BanquetTakeReward);
    // The seat is taken before the wait: the player may choose another one before the answer
    // comes, and the bow belongs to the one he asked.
    const seat = this.seats[this.chosen - 1]!;
    const { reward } = await re.sendTakeReward(this.chosen);
    seat.bow();
    showReward(reward);
  }

  /** Who has won what, one after the other. */
  private async tellNews() {
    const { re } = BanquetProxy;
    await re.sendBanquetNews();
    // The view may have been closed while the news was on its way; then no timers are set.
    if (this.isShut) return;
    const { imgNews, lbNews } = this.ui;
    const { timer } = lbNews;
    // Whoever comes back hears them from the first one on.
    timer.clearAll();
    // All timers are set at once: three pieces of news appear at 0, 4000 and 8000 ms, and the
    // strip is hidden at 12000.
    for (const [i, { playerName, rankActivityRefId }] of re.news.entries()) {
      const race = RankActivityTitleRefMgr.it.getRankActivityTitleRefByRace(rankActivityRefId)?.raceName ?? '';
      timer.once(i * NEWS_MS, () => {
        imgNews.visible = lbNews.visible = true;
        lbNews.text = `${playerName} 摘得${race}榜首`;
      });
    }
    timer.once(re.news.length * NEWS_MS, () => {
      imgNews.visible = lbNews.visible = false;
    });
  }
}
