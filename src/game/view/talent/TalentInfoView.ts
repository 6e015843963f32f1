/*
 * Draws the screen of partners: tabs that choose who is listed, a few bonds, total power and
 * counts. The handlers, red points and ways to other screens are set up once in onInitUI; draw
 * then reads the talents anew from TalentProxy, and runs again when a tab is selected. The lists
 * carry ids or bonds, and their render handlers fill the cells.
 */
import { TalentInfoViewUI } from '@gen/ui/talent/TalentInfoViewUI';
import { CGuideUid, eCURRENCY_INITIAL_TYPE, eGetWayType, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { NotifyName } from '@/data/NotifyName';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { TalentRefMgr } from '@/data/ref/TalentRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { GetWayMgr } from '@/game/view/common/GetWayMgr';
import { leadTo } from '@/game/view/common/leadTo';
import { OpenMgr } from '@/game/view/common/OpenMgr';
import { showCurrencies } from '@/game/view/common/showCurrencies';
import { showLock } from '@/game/view/common/showLock';
import { UIHelper } from '@/game/view/common/UIHelper';
import { FightUtil } from '@/game/view/fight/FightUtil';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { RPPathMgr } from '@/qj/redpoint/RPPathMgr';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { isBondActive, sortedBonds } from './bonds';
import { TalentBattleView } from './TalentBattleView';
import { TalentBookDialog } from './TalentBookDialog';
import { TalentFettersDialog } from './TalentFettersDialog';
import { TalentProxy } from './TalentProxy';
import { RPTalentPath } from './talentCtrlFn';

const { DIAMONDS, DOLLAR, EXPERIENCE } = eCURRENCY_INITIAL_TYPE;
/**
 * Positions in the tab bar: 0 lists everybody, 1 the line-up, and 2, which has no constant, those
 * who rest.
 */
const LINE_UP = 1;
const BOOK = 3;

/** The player's partners: all of them, those in the line-up, the others. */
export class TalentInfoView extends BaseMediator<TalentInfoViewUI> {
  static readonly NAME = 'TalentInfoView';

  init() {
    this.setViewComponent(new TalentInfoViewUI());
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid152, () => this.ui.list.getCell(0));
    this.setGuideUI(CGuideUid.uid221, () => this.ui.btnZodiac);
  }

  override listNotificationInterests() {
    return [NotifyName.FIGHT_ATTR_CHANGE];
  }

  override onInitUI() {
    const { ui } = this;
    showCurrencies(ui, [DIAMONDS, DOLLAR, EXPERIENCE]);
    // For the book, openBook shows its dialog if it is unlocked and answers false either way, so
    // the tab stays where it was and draw needs no case for index 3.
    ui.tab.canSelect = index => index !== BOOK || this.openBook();
    RPMgr.setNode(ui.tab.items[BOOK]!, RPPathMgr.prePath(eOpenRefId.talentBook));
    RPMgr.setNode(ui.btnRecruit, RPPathMgr.prePath(eOpenRefId.talentRecruit));
    UIHelper.bindClick(ui.btnRecruit, event =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWayType.TalentRecruit, event),
    );
    showLock(ui.btnRecruit, eOpenRefId.talentRecruit, 'btn-yellow');
    leadTo(ui.btnZodiac, eGetWayType.Zodiac);
    RPMgr.setNode(ui.btnZodiac, RPPathMgr.prePath(eOpenRefId.Zodiac));
    ui.listBond.renderHandler = (cell, _, bond) => {
      cell.setData(bond);
      bindView(cell, TalentFettersDialog);
    };
    // A cell may show another talent after the list changes, so its data, red point and click
    // target are set together from the id being rendered.
    ui.list.renderHandler = (cell, _, talentRefId: number) => {
      cell.setData(talentRefId);
      RPMgr.setNode(cell, RPTalentPath.talent(talentRefId));
      bindView(cell, TalentBattleView, () => talentRefId);
    };
    // Chosen before onSelect is assigned, so this first selection does not call draw through that
    // handler.
    ui.tab.selectedIndex = 0;
    ui.tab.onSelect = () => this.draw();
  }

  /** The book is a screen of its own. */
  private openBook() {
    if (OpenMgr.it.checkTipsOpen(eOpenRefId.talentBook)) ViewMgr.it.push(TalentBookDialog);
    return false;
  }

  override draw() {
    const { ui } = this;
    const { re } = TalentProxy;
    const { selectedIndex } = ui.tab;
    const talents = selectedIndex ? re.getTypeTalentInfoVOs1(selectedIndex === LINE_UP) : re.talentInfoVOs;
    const { maxTalentNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!;
    ui.tab.items[LINE_UP]!.label = `上阵 ${re.getTypeTalentInfoVOs1(true).length}/${maxTalentNum}`;
    // The proxy hands out a new array on each call, so sorting in place leaves the order of its
    // own map alone.
    ui.list.array = talents.sort((a, b) => b.power - a.power).map(({ talentRefId }) => talentRefId);
    const bonds = sortedBonds();
    // Shows one bond more than are active, but at most two: with none active min(0 + 1, 2) = 1,
    // with one active 2, and with five still 2.
    ui.listBond.array = bonds.slice(0, Math.min(bonds.filter(isBondActive).length + 1, 2));
    ui.lbPower.text = MathUtil.brief(FightUtil.getTotalTalentPower());
    ui.lbCount.text = `伙伴 ${re.talentInfoVOs.length}/${TalentRefMgr.it.getAllRefs().length}`;
  }
}
