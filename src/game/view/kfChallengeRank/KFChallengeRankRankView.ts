/*
 * Shows, in a dialog with two tabs, what the places of one race bring and where the player or his
 * team stands. The activity is looked up by its id whenever it is needed, so a draw works on what
 * the proxies hold at that moment, and the window destroys itself when it finds no activity. The
 * tabs are filled once from the same list of pages that draw later indexes with the selected tab,
 * so the order of that list ties label, note and rewards together.
 */
import { CmdCode } from '@gen/net';
import { KFChallengeRankRankViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankRankViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { fitDialog } from '@/game/view/common/fitDialog';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { drawRaceButton } from '@/game/view/race/drawRaceButton';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { AccountManager } from '@/login/AccountManager';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { KFChallengeRankServerView } from './KFChallengeRankServerView';

const PEOPLE = { name: Language.y114, by: undefined, note: '比赛结束后领取，忘了也会寄到信箱' } as const;
const TOWNS = { name: Language.y115, by: 'town', note: '为本城出过力的，人人有份' } as const;
const GUILDS = { name: '会员奖励', by: 'guild', note: '为商会出过力的，人人有份' } as const;
const PRESIDENTS = { name: '会长奖励', by: 'president', note: '会长在会员奖励之外，另得一份' } as const;

/** What the places of a race between towns bring, and how the player stands. It is opened with the id of the activity. */
export class KFChallengeRankRankView extends BaseMediator<KFChallengeRankRankViewUI, string> {
  static readonly NAME = 'KFChallengeRankRankView';
  static readonly fnId = eOpenRefId.kfChallengeRank;

  init() {
    this.toDialog();
    this.setViewComponent(new KFChallengeRankRankViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.RaceInfo, CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  /**
   * Builds a new wrapper on each read, so the methods below read it once into a local and test
   * that.
   */
  private get race() {
    const info = DynamicActivityProxy.re.getActivityVOById(this.getArgs());
    return info && new RaceVO(info);
  }

  /**
   * The `!` holds because both callers leave first when there is no race.
   */
  private get pages() {
    return this.race!.isOfGuilds ? [GUILDS, PRESIDENTS] : [TOWNS, PEOPLE];
  }

  override onInitUI() {
    const { tab, btnTown, btnGet } = this.ui;
    const { race } = this;
    if (!race) return this.destroy();
    for (const { name } of this.pages) tab.addItem(name);
    tab.selectedIndex = 0;
    tab.onSelect = () => this.draw();
    const serverId = AccountManager.ins().getLoginServer()?.id ?? 1;
    bindView(btnTown, KFChallengeRankServerView, () => ({ race: race.info, serverId }));
    btnTown.visible = !race.isOfGuilds;
    if (race.isOfGuilds) Object.assign(btnGet, { x: 150 });
  }

  override draw() {
    const { race, ui } = this;
    if (!race) return this.destroy();
    const { by, note } = this.pages[ui.tab.selectedIndex]!;
    const { me, myTeam } = RaceProxy.re.getStandings(this.getArgs()) ?? {};
    // The page for people takes the player's own rank; the other three have a `by` and take the
    // team's, so both tabs of a guild race show the same one. Unknown standings count as rank 0,
    // unranked.
    const rank = (by ? myTeam : me)?.rank ?? 0;
    const whose = race.isOfGuilds ? '商会排名' : by ? '本城排名' : Language.p599;
    ui.lbMine.text = rank > 0 ? `${whose}：第 ${rank} 名` : `${whose}：${Language.p174}`;
    ui.lbNote.text = note;
    // Set anew in each draw, since it closes over this tab and rank. With rank 5 a row from 4 to
    // 10 gets true as its second argument.
    ui.list.renderHandler = (cell, _, row) =>
      cell.setData(row, row.rank1 <= rank && rank <= row.rank2, by ? '' : race.winnersTitle);
    ui.list.array = race.placesOf(by);
    fitDialog(ui, ui.list);
    drawRaceButton(ui.btnGet, race);
  }
}
