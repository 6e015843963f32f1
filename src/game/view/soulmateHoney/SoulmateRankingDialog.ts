/*
 * Shows who scored how much on one date, or on all dates with a soulmate, and the player's own row
 * below. `onInitUI` fills the names of the chapter's dates and ends with a first `show`; later
 * choices go through `show` too. `shown` holds the latest choice: the names take their mark from
 * it, and replies are compared with it.
 */
import { net } from '@gen/net';
import { SoulmateRankingDialogUI } from '@gen/ui/soulmate/SoulmateRankingDialogUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { SoulmateStageRefMgr } from '@/data/ref/SoulmateStageRefMgr';
import { UIHelper } from '@/game/view/common/UIHelper';
import { RankDataVO } from '@/game/view/rank/RankDataVO';
import { SoulmateProxy } from '@/game/view/soulmate/SoulmateProxy';
import { BaseMediator } from '@/qj/window/BaseMediator';

/** Of all dates with him. */
const ALL = 0;

/** Who looked best on a date, or on all dates with him. The other dates of its chapter can be chosen, too. */
export class SoulmateRankingDialog extends BaseMediator<
  SoulmateRankingDialogUI,
  [stageRefId: number, completeRank: boolean]
> {
  static readonly NAME = 'SoulmateRankingDialog';
  static readonly fnId = eOpenRefId.soulmate;

  private shown = ALL;

  init() {
    this.toDialog();
    this.setViewComponent(new SoulmateRankingDialogUI());
  }

  override onInitUI() {
    const { total, listName, list } = this.ui;
    const [own, completeRank] = this.getArgs();
    const { chapterRefId } = SoulmateStageRefMgr.it.getStageRefById(own)!;
    listName.renderHandler = (cell, _, stageRefId) => cell.setData(stageRefId, stageRefId === this.shown);
    listName.onSelect = (_, stageRefId) => this.show(stageRefId);
    listName.array = SoulmateStageRefMgr.it.getStagesOf(chapterRefId).map(({ refId }) => refId);
    UIHelper.bindClick(total, () => this.show(ALL));
    list.renderHandler = (cell, _, row) => cell.setData(row);
    this.show(completeRank ? ALL : own);
  }

  private async show(stageRefId: number) {
    const { ui } = this;
    this.shown = stageRefId;
    ui.total.isChosen = stageRefId === ALL;
    // The cells compare themselves with `shown`, so they are drawn again after it has changed.
    ui.listName.refresh();
    // `ALL` is 0, so `||` falls back to the date the dialog was opened with, and the flag becomes
    // true. Opened with 1011, `ALL` sends 1011 and true; choosing 1012 sends 1012 and false.
    const reply = await SoulmateProxy.re.dates.sendStageScoreRank(stageRefId || this.getArgs()[0], !stageRefId);
    // A slow reply for an earlier choice would overwrite the newer one, so it is dropped, as is
    // one that comes after closing.
    if (this.isShut || this.shown !== stageRefId) return;
    const rowOf = (info: net.CmdRankDataInfo, place: number) =>
      new RankDataVO(info, net.CmdRankType.soulmateIntimacy, place);
    ui.list.scrollPosition = 0;
    ui.list.array = reply.rank.map((info, i) => rowOf(info, i + 1));
    ui.boxEmpty.visible = !reply.rank.length;
    const { playerId, nickname: playerName, playerPersonality, identityRefId, vipLevel } = GlobalData.player;
    // Without `myRank` the player still gets a row, with score 0 and place 0.
    const playerScore = reply.myRank?.myScore ?? 0;
    const own = { playerId, playerName, playerPersonality, identityRefId, vipLevel, playerScore };
    ui.mine.setData(rowOf(Object.assign(new net.CmdRankDataInfo(), own), reply.myRank?.myRank ?? 0));
  }
}
