/*
 * Runs the main screen of the fair, with two tabs that share the same buttons. The chosen kind is
 * kept in type; choose changes it, moves the red points and draws, and the draw buttons read it
 * when they are clicked. Notices from the server about items, draws and wishes are listened for,
 * and draw takes what it shows from the proxy rather than from a copy. On closing, the call to
 * draw ten is marked as seen for the day.
 */
import { CmdCode } from '@gen/net';
import { TalentRecruitViewUI } from '@gen/ui/talentRecruit/TalentRecruitViewUI';
import { CommonName, eOpenRefId } from '@/data/constants';
import { PlayerAppendInfoProxy } from '@/data/PlayerAppendInfoProxy';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { openView } from '@/game/view/common/openView';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TEN } from '@/game/view/draw/drawRules';
import { gradeNames } from '@/game/view/draw/gradeNames';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { oddsText } from './oddsText';
import { drawCost, recruit, recruitFree } from './recruit';
import { recruitRef, WISHES } from './recruitRules';
import { TalentRecruitProxy } from './TalentRecruitProxy';

const { TypeTicket, TypePoint } = TalentRecruitProxy;

/** The job fair: draws by tickets and by points, the wish list, and what is promised. */
export class TalentRecruitView extends BaseMediator<TalentRecruitViewUI, number | undefined> {
  static readonly NAME = 'TalentRecruitView';
  static readonly fnId = eOpenRefId.talentRecruit;

  private type = TypeTicket;

  init() {
    this._atlasNames = ['folk', 'talentRecruit'];
    this._pictures = ['ui/talentRecruit/fair.png'];
    this.setViewComponent(new TalentRecruitViewUI());
  }

  override listNotificationInterests() {
    // Items are among them because the costs show how much is held.
    return [CmdCode.ItemBc, CmdCode.TalentRecruitInfo, CmdCode.TalentRecruit, CmdCode.TalentRecruitWish];
  }

  override onInitUI() {
    const { ui } = this;
    const { re } = TalentRecruitProxy;
    this.fitItemsTopHeight = [ui.boxTop];
    showCurrencies(ui, [TalentRecruitProxy.TicketId, TalentRecruitProxy.PointId]);
    ui.btnTicket.onClick(() => this.choose(TypeTicket));
    ui.btnPoint.onClick(() => this.choose(TypePoint));
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView('招募概率', oddsText()));
    UIHelper.bindClick(ui.btnWish, event => {
      // Checked before the import, so the wish view's code is loaded only when it may be opened.
      if (!OpenMgr.it.checkTipsOpen(eOpenRefId.talentRecruitWish, event)) return;
      openView(async () => (await import('./TalentRecruitWishView')).TalentRecruitWishView);
    });
    // Whether it is free is asked at the click, not when the button was drawn, since the free
    // moment may have come in between.
    UIHelper.bindClick(ui.btnOnce, event => (this.isFree ? recruitFree(event) : recruit(this.type, 1, event)));
    UIHelper.bindClick(ui.btnTen, event => recruit(this.type, TEN, event));
    // Set once, as it is the same for both kinds; the nodes of the draw buttons change with the
    // kind and are set in choose.
    RPMgr.setNode(ui.btnWish, re.getTalentRecruitWishPath());
    // Comes last because it draws. Without an argument the tickets are shown.
    this.choose(this.getArgs() ?? TypeTicket);
  }

  private get isFree() {
    return this.type === TypeTicket && TalentRecruitProxy.re.hasFreeLottery();
  }

  /** Who has seen the ten draws need not be called again today. */
  private choose(type: number) {
    const { ui } = this;
    const { re } = TalentRecruitProxy;
    // Has to be set before draw, which takes the kind from here.
    this.type = type;
    ui.btnTicket.selected = type === TypeTicket;
    ui.btnPoint.selected = type === TypePoint;
    const isTicket = type === TypeTicket;
    // Free draws exist for tickets only, so for points the node is cleared, or the button would
    // keep the mark of the other tab.
    RPMgr.setNode(ui.btnOnce, isTicket ? re.getTalentRecruitFreePath() : RPPathMgr.None);
    RPMgr.setNode(ui.btnTen, isTicket ? re.getTalentRecruitTenTicketPath() : re.getTalentRecruitTenPointPath());
    this.draw();
  }

  override onClose() {
    const { re } = TalentRecruitProxy;
    // A kind that cannot pay for ten draws now yields false and is skipped. Its call stays unspent
    // and can still come later in the day.
    const seen = [re.hasTenTicket() && CommonName.TalentRecruit1, re.hasTenPoint() && CommonName.TalentRecruit2];
    for (const flag of seen) {
      if (flag && PlayerAppendInfoProxy.re.getIsDayFirst(flag)) PlayerAppendInfoProxy.re.sendDayFirst(flag);
    }
  }

  override draw() {
    const { ui, type, isFree } = this;
    const { re } = TalentRecruitProxy;
    const { wishIds } = re;
    ui.btnOnce.skin = isFree ? 'btn-green' : 'btn-blue';
    ui.btnOnce.label = isFree ? '免费一次' : '招募一次';
    ui.btnOnce.labelY = isFree ? -4 : -22;
    ui.costOnce.visible = !isFree;
    ui.costOnce.setData(drawCost(type, 1));
    ui.costTen.setData(drawCost(type, TEN));
    ui.lbFree.visible = type === TypeTicket && !isFree;
    // The callback draws once more, so that the button can turn to the free draw without a notice
    // from the server.
    if (ui.lbFree.visible) ui.lbFree.setData(re.freeTime, '{0}后免费', () => this.draw());
    ui.lbWish.text = `${wishIds.length}/${WISHES} 机会翻倍`;
    // Always as long as the number of wishes allowed; 0 stands for a free place.
    ui.listWish.array = Array.from({ length: WISHES }, (_, i) => wishIds[i] ?? 0);
    const { sureOrder, sureWithin } = recruitRef(type);
    const left = re.getDrawsToSure(type);
    // The bar is full when the next draw is the sure one. With a promise within 10 draws, 10 left
    // gives 0.1, 4 left gives 0.7 and 1 left gives 1.
    ui.barSure.value = 1 - (left - 1) / sureWithin;
    ui.barSure.label = `${left > 1 ? `再招${left}次` : '下一次'}必得${gradeNames()[sureOrder]}伙伴`;
  }
}
