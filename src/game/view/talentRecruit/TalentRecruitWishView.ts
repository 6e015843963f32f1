/*
 * Lets the player fill and empty the wish list. The upper list shows the places, where a click
 * takes a wish back; the lower one shows the candidates, where a choice opens the dialog about
 * them. Both lists hold bare ids and are rebuilt in draw from the proxies, so a change shows once
 * the server's notice has come.
 */
import { CmdCode } from '@gen/net';
import { TalentRecruitWishViewUI } from '@gen/ui/talentRecruit/TalentRecruitWishViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { candidates, WISHES } from './recruitRules';
import { TalentRecruitProxy } from './TalentRecruitProxy';
import { TalentWishDetailDialog } from './TalentWishDetailDialog';
import { removeWish } from './wishes';

/** Two people whom the player would like to meet, out of all who may come. */
export class TalentRecruitWishView extends BaseMediator<TalentRecruitWishViewUI> {
  static readonly NAME = 'TalentRecruitWishView';
  static readonly fnId = eOpenRefId.talentRecruitWish;

  init() {
    this.setViewComponent(new TalentRecruitWishViewUI());
  }

  override listNotificationInterests() {
    // Talents are listened for too, because the owned ones go into the choice of candidates.
    return [CmdCode.TalentRecruitWish, CmdCode.TalentRecruitInfo, CmdCode.TalentActiveBc];
  }

  override onInitUI() {
    const { ui } = this;
    ui.btnTips.visible = false;
    ui.btnRecruit.label = Language.languageTalentRecruit.toRecruit;
    // The fair is reached by closing this view, not by opening another.
    UIHelper.bindClick(ui.btnRecruit, event => this.onBtnClose(event));
    ui.listWish.renderHandler = (cell, _, refId: number) => {
      cell.setData(refId);
      // A free place has the id 0, and a click on it does nothing.
      cell.onClick(event => refId && removeWish(refId, event));
    };
    ui.list.onSelect = (_, refId) => ViewMgr.it.push(TalentWishDetailDialog, refId);
  }

  override draw() {
    const { listWish, list } = this.ui;
    const { wishIds } = TalentRecruitProxy.re;
    listWish.array = Array.from({ length: WISHES }, (_, i) => wishIds[i] ?? 0);
    // The highest grades come first, and equals keep the order in which candidates gives them. The
    // sorted list is a new one, so the source stays as it was.
    const people = candidates(GlobalData.player.level, [...TalentProxy.re.getTalentRefIds(), ...wishIds]).toSorted(
      (a, b) => b.order - a.order,
    );
    list.array = people.map(({ refId }) => refId);
  }
}
