/*
 * Lists the talents of a grade and leads each click to the window that suits the talent's state.
 * Whether a single page can rise is read from its red point, while the button for all pages asks
 * canRiseInBook about the talents who are here. draw builds the list for the chosen tab and also
 * sums what the pages of those talents give together.
 */
import { CmdCode } from '@gen/net';
import { TalentBookDialogUI } from '@gen/ui/talent/TalentBookDialogUI';
import { eAttributeType, eOpenRefId, eSystemType, TalentOrderColorName } from '@/data/constants';
import { NotifyName } from '@/data/NotifyName';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { UIHelper } from '@/game/view/common/UIHelper';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import type { ClickEvent } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FightAttributionVO } from '../fight/FightAttributionVO';
import { showTeamUp } from './showPowerUp';
import { TalentAttrUtil } from './TalentAttrUtil';
import { TalentBookInfoDialog } from './TalentBookInfoDialog';
import { TalentBookUpDialog } from './TalentBookUpDialog';
import { TalentDetailedView } from './TalentDetailedView';
import { TalentProxy } from './TalentProxy';
import { canRiseInBook, RPTalentPath } from './talentCtrlFn';

/** The tabs: everybody, then each grade from the finest on. */
const GRADES = [0, 5, 4, 3, 2, 1];

const isReady = (refId: number) => RPMgr.isShow(RPTalentPath.book(refId));

/** The book of all talents. Each star that one wins lets his page strengthen everybody. */
export class TalentBookDialog extends BaseMediator<TalentBookDialogUI> {
  static readonly NAME = 'TalentBookDialog';
  static readonly fnId = eOpenRefId.talentBook;

  init() {
    this.setViewComponent(new TalentBookDialogUI());
  }

  override listNotificationInterests() {
    return [NotifyName.FIGHT_ATTR_CHANGE];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.talentBook;
    ui.tab.labels = GRADES.map(grade => (grade ? TalentOrderColorName[grade] : '全部')).join(',');
    ui.list.renderHandler = (cell, _, refId: number) => {
      cell.setData(refId);
      RPMgr.setNode(cell, RPTalentPath.book(refId));
      UIHelper.bindClick(cell, () => this.look(refId));
    };
    UIHelper.bindClick(ui.btnAll, event => this.raiseAll(event));
    // Chosen before onSelect is set, so this first choice does not call draw through it.
    ui.tab.selectedIndex = 0;
    ui.tab.onSelect = () => this.draw();
  }

  override draw() {
    const { ui } = this;
    const grade = GRADES[ui.tab.selectedIndex];
    const isHere = (refId: number) => Number(!!TalentProxy.re.getTalentInfoVO(refId));
    // Grade 0 lets all orders through. Being here outweighs the order, and the lower id settles a
    // tie: a talent of order 3 who is here stands before one of order 5 who is not.
    ui.list.array = TalentRefMgr.it
      .getAllRefs()
      .filter(({ order }) => !grade || order === grade)
      .toSorted((a, b) => isHere(b.refId) - isHere(a.refId) || b.order - a.order || a.refId - b.refId)
      .map(({ refId }) => refId);
    ui.btnAll.skin = this.canRaise ? 'btn-green' : 'btn-grey';
    const book = new FightAttributionVO();
    for (const talent of TalentProxy.re.talentInfoVOs) book.addTo(TalentAttrUtil.getBookSet(talent));
    // The rate is kept in ten-thousandths, so 250 becomes 2.5%. Only the operate value is read for
    // the three attributes named, so the line relies on the book raising them alike.
    ui.lbBonus.text = `经营 攻击 生命 +${book.getAttrVOByType(eAttributeType.operate).tenThousand / 100}%`;
  }

  private get canRaise() {
    return TalentProxy.re.talentInfoVOs.some(canRiseInBook);
  }

  private look(refId: number) {
    // Both book dialogs read the talent without asking whether he exists, so one who is not here
    // has to be turned to the detailed view first.
    if (!TalentProxy.re.getTalentInfoVO(refId)) ViewMgr.it.push(TalentDetailedView, refId);
    else ViewMgr.it.push(isReady(refId) ? TalentBookUpDialog : TalentBookInfoDialog, refId);
  }

  private async raiseAll({ target }: ClickEvent) {
    if (!this.canRaise) return UIHelper.showTips('伙伴升星后，图鉴可再提升');
    BeMgr.it.bindCode(target, CmdCode.TalentBookLevelUpAll);
    // The number in the tip is counted from the pages in the answer.
    const { pages } = await showTeamUp(() => TalentProxy.re.sendTalentBookLevelUpAll());
    UIHelper.showTips(`${pages.length}位伙伴的图鉴提升啦`);
  }
}
