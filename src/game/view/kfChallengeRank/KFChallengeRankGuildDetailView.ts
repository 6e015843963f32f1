/*
 * Shows a race between guilds as boats, with the player's own guild, the stages it can reach, and
 * a list of its crew or of the rival guilds. `onInitUI` wires the buttons and tabs once; `draw`
 * fills in the rest and is also what a change of tab calls. Who belongs to the guild and what it
 * is called comes from the player's and the guild's own data, while rank and score come from the
 * standings. These may be missing, so the parts that do without them are drawn first.
 */
import { CmdCode, net } from '@gen/net';
import { KFChallengeRankGuildDetailViewUI } from '@gen/ui/kfChallengeRank/KFChallengeRankGuildDetailViewUI';
import { eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { MathUtil } from '@/data/MathUtil';
import { bindView } from '@/game/view/common/bindView';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { FriendUtil } from '@/game/view/friend/FriendUtil';
import { GuildHelper } from '@/game/view/guild/GuildHelper';
import { badgeSkin } from '@/game/view/guild/GuildMainShowVO';
import { GuildProxy } from '@/game/view/guild/GuildProxy';
import { drawRaceButton } from '@/game/view/race/drawRaceButton';
import { followRace } from '@/game/view/race/followRace';
import { takeStage } from '@/game/view/race/item/RaceStageItem';
import { RaceProxy } from '@/game/view/race/RaceProxy';
import { RaceVO } from '@/game/view/race/RaceVO';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFChallengeRankRankView } from './KFChallengeRankRankView';
import { KFChallengeRankShopView } from './KFChallengeRankShopView';
import { KFChallengeRankStageRewardView } from './KFChallengeRankStageRewardView';

/**
 * The river is in sunset from 17:00 until 5:59 by the device's clock, and in daylight from 6:00
 * on.
 */
const SUNSET = 17;
const DAWN = 6;

/** The guilds of all towns row against each other. */
export class KFChallengeRankGuildDetailView extends BaseActivityMediator<
  KFChallengeRankGuildDetailViewUI,
  string | undefined
> {
  static readonly NAME = 'KFChallengeRankGuildDetailView';
  override _atlasNames = ['activity'];

  init() {
    const ui = new KFChallengeRankGuildDetailViewUI();
    const hour = new Date().getHours();
    ui.imgRiver.skin = `ui/race/river-${hour >= SUNSET || hour < DAWN ? 'sunset' : 'day'}.png`;
    this._pictures = ['ui/race/boat-back.png', 'ui/race/boat-front.png'];
    this.setViewComponent(ui);
  }

  getActivityType() {
    return net.CmdEnumActivityType.kfGuildRankActivity;
  }

  override listNotificationInterests() {
    return [
      CmdCode.RaceInfo,
      CmdCode.PlayerDynamicInfoChangeBc,
      CmdCode.GetDynamicActivityInfo,
      CmdCode.GuildInfo,
      CmdCode.GuildExitBc,
    ];
  }

  override onInitUI() {
    const { ui } = this;
    const info = this.activity!;
    const race = new RaceVO(info);
    const { activityId } = info;
    this.fitItemsTopHeight = [ui.btnClose, ui.btnTips, ui.title, ui.btnStage, ui.btnRank];
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.kfChallengeRank;
    ui.lbCaption.text = race.caption;
    ui.boxEmpty.lbEmpty.text = '船头还空着';
    ui.tab.selectedIndex = 0;
    ui.tab.onSelect = () => {
      ui.list.scrollPosition = 0;
      this.draw();
    };
    bindView(ui.btnStage, KFChallengeRankStageRewardView, () => activityId);
    bindView(ui.btnRank, KFChallengeRankRankView, () => activityId);
    bindView(ui.btnShop, KFChallengeRankShopView, () => activityId);
    RPMgr.setNode(ui.btnStage, activityBadge(info, race.stageTable));
    // A stage that is ready is taken on the spot; any other opens the view of the stages.
    ui.listStage.onSelect = async (_, { ref, state }) => {
      if (state !== net.TaskState.Achieved) return ViewMgr.it.push(KFChallengeRankStageRewardView, activityId);
      // The crew cheers once the reward has been taken. If the claim is refused, this throws and
      // there is no cheer.
      await takeStage(activityId, ref.refId);
      ui.boxRace.cheer();
    };
    followRace(ui, info);
  }

  /**
   * The order matters: the main button is set up for a member or a guest first, and then moved if
   * the race is over. Stages come from the activity, so they appear even before the standings do.
   */
  override draw() {
    const { ui, activity } = this;
    const race = new RaceVO(activity!);
    const standings = RaceProxy.re.getStandings(activity!.activityId);
    // A guild id of 0 stands for no guild.
    const isMember = GlobalData.player.guildId > 0;
    if (isMember) drawRaceButton(ui.btnGo, race);
    else this.invite();
    ui.btnShop.visible = race.isGoing;
    // The shop button is gone now, so this one takes the middle: on a width of 640 a button of 240
    // goes to x = 200.
    if (!race.isGoing) Object.assign(ui.btnGo, { x: (ui.width - ui.btnGo.width) / 2 });
    ui.listStage.renderHandler = (cell, _, stage) => cell.setData(stage);
    ui.listStage.array = race.stages;
    if (!standings) return;
    ui.boxRace.setData(standings);
    this.drawGuild(standings, race);
    // The first tab lists the crew, the second the guilds.
    const isOfMembers = !ui.tab.selectedIndex;
    const { crew, teams, myTeam } = standings;
    const rows = isOfMembers ? crew : teams;
    ui.boxEmpty.visible = !rows.length;
    // A member is told what to do to open the score, a guest to join a guild first.
    ui.boxEmpty.lbEmptyHint.text = isMember ? `${race.ref.action}，给大家开个头` : '加入一家商会，和大家一起划';
    // Set anew on each draw, since it holds the tab and the standings of this draw. The president
    // is recognised by name, and without a team no row is marked.
    ui.list.renderHandler = (cell, _, row) =>
      isOfMembers ? cell.showMember(row, row.name === myTeam?.presidentName) : cell.showGuild(row);
    // The rows of guilds don't react, as their id is not that of a player.
    ui.list.onSelect = (_, { id, serverId }) => isOfMembers && FriendUtil.showPlayerDetail(id, serverId);
    ui.list.array = rows;
  }

  /** Without a guild the boat waits empty. */
  private invite() {
    const { btnGo } = this.ui;
    Object.assign(btnGo, { skin: 'btn-yellow', label: '加入商会' });
    // The button may still carry the badge of the race from when the player was a member.
    RPMgr.setIcon(false, btnGo);
    btnGo.onClick(() => GuildHelper.open());
  }

  private drawGuild({ teams, myTeam }: net.CmdRaceInfoRspMsg, race: RaceVO) {
    const { lbGuild, lbPlace, lbScore, imgBadge, bar } = this.ui;
    // Read apart from the standings, so a guild that has no team in the race still shows its name
    // and badge.
    const base = GuildProxy.re.guildInfoData?.baseInfo;
    imgBadge.skin = badgeSkin(base?.badgeRefId);
    lbGuild.text = base?.name ?? '还没有商会';
    // A guild that isn't in the standings has rank 0 and score 0.
    const [rank, score] = [myTeam?.rank ?? 0, myTeam?.score ?? 0];
    // The first guild has nobody to catch up with and is told that it leads. Rank 0 gets that text
    // too, but the next line then shows that it isn't placed. A rank above 1 needs a first team to
    // compare with.
    const gap = rank > 1 ? `  差第一 ${MathUtil.brief(teams[0]!.score - score)}` : '  领先全场';
    lbPlace.text = rank ? `第 ${rank} 名${gap}` : '未上榜';
    lbScore.text = MathUtil.brief(score);
    // The bar gets a share from 0 to 1.
    bar.value = progressOf(
      race.stages.map(({ ref }) => ref.targetValue),
      score,
    );
  }
}

/** How far a score is on a bar whose targets stand at even distances. */
function progressOf(targets: number[], score: number) {
  // The first target not yet reached; one that is met exactly counts as reached. Targets must
  // rise. For 100, 300, 600 and a score of 200 this is index 1: half the way from 100 to 300 is
  // done, so the bar stands at (1 + 0.5) / 3 = 0.5.
  const next = targets.findIndex(target => target > score);
  // With the last target reached, or no targets at all, the bar is full. This also keeps the
  // division below away from an empty list.
  if (next < 0) return 1;
  // Before the first target there is none to start from, so the way begins at 0.
  const from = targets[next - 1] ?? 0;
  // The divisor can't be 0 while targets rise: the next one lies above the score, and the one
  // before it doesn't.
  return (next + (score - from) / (targets[next]! - from)) / targets.length;
}
