/*
 * Lists the soulmates the player has befriended, with the flowers gathered out of all there are to
 * gather. The chapters of every friend are fetched before the rows are built, because the rows
 * read them from the shared dates. The argument is the soulmate whose club opened the dialog; his
 * row just closes it, and the others lead to their own clubs.
 */
import { SoulmateHoneyClubMainDialogUI } from '@gen/ui/soulmate/SoulmateHoneyClubMainDialogUI';
import { SoulmateChapterRefMgr, SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { fitDialog } from '@/game/view/common/fitDialog';
import { openView } from '@/game/view/common/openView';
import { headOf, type SoulmateRow } from '@/game/view/soulmate/item/SoulmateRowItem';
import { SoulmateProxy, type SoulmateVO } from '@/game/view/soulmate/SoulmateProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { STARS } from './honeyRules';

/** The honey clubs of all soulmates, and how far the player is with each. Opened from one of them. */
export class SoulmateHoneyClubMainDialog extends BaseMediator<SoulmateHoneyClubMainDialogUI, number> {
  static readonly NAME = 'SoulmateHoneyClubMainDialog';

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateHoneyClubMainDialogUI());
  }

  private get friends() {
    return SoulmateProxy.re.getSoulmateInfos().filter(({ info }) => info);
  }

  override prepare() {
    // Requests run side by side, and the failure of one makes the whole preparation fail.
    return Promise.all(this.friends.map(({ ref }) => SoulmateProxy.re.dates.sendChapterList(ref.refId)));
  }

  override onInitUI() {
    const { ui } = this;
    ui.list.array = this.friends.map(friend => this.rowOf(friend));
    fitDialog(ui, ui.list);
  }

  private rowOf({ ref: { refId, name } }: SoulmateVO): SoulmateRow {
    const chapters = SoulmateChapterRefMgr.it.getChaptersOf(refId);
    // Closed chapters count towards the total too: two chapters of four stages make 8 * STARS.
    const most = chapters.reduce((sum, one) => sum + SoulmateStageRefMgr.it.getStagesOf(one.refId).length * STARS, 0);
    // A closed chapter has no entry and adds no flowers.
    const open = chapters.map(one => SoulmateProxy.re.dates.getChapter(one.refId)).filter(one => !!one);
    const isHere = refId === this.getArgs();
    return {
      picture: headOf(refId),
      name,
      note: `花朵 ${open.reduce((sum, { starCount }) => sum + starCount, 0)}/${most}`,
      label: isHere ? '就在这儿' : '去见他',
      isDone: isHere,
      // The club's dialog imports this one, so it is loaded only on the tap; a static import would
      // close a circle.
      open: () =>
        isHere
          ? this.onBtnClose()
          : openView(async () => (await import('./SoulmateHoneyClubDialog')).SoulmateHoneyClubDialog, refId),
    };
  }
}
