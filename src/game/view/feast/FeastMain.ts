/*
 * Runs the main screen of the feast, with three pages that share one garden. `onInitUI` wires
 * buttons, badges and pages once; `draw` then shows what fits the chosen tab and whether the feast
 * still goes on. The trouble comes from `FeastProxy`, which a timer and the trouble's countdown
 * ask to refresh. The view itself remembers little more than the time of the last blow it has
 * told.
 */
import { CmdCode, net } from '@gen/net';
import { FeastMainUI } from '@gen/ui/feast/FeastMainUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId } from '@/data/constants';
import { isEvening } from '@/data/isEvening';
import { MathUtil } from '@/data/MathUtil';
import { FeastBossRefMgr } from '@/data/ref/FeastGardenRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { activityBadge } from '@/game/view/dynamicActivity/activityCtrl';
import { hasReward } from '@/game/view/dynamicActivity/activityRewards';
import { BaseActivityMediator } from '@/game/view/dynamicActivity/BaseActivityMediator';
import { DynamicActivityProxy } from '@/game/view/dynamicActivity/DynamicActivityProxy';
import { TalentProxy } from '@/game/view/talent/TalentProxy';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { FeastEnterDialog } from './FeastEnterDialog';
import { FeastProxy } from './FeastProxy';
import { FeastRank } from './FeastRank';
import { FeastReward } from './FeastReward';
import { FeastShop } from './FeastShop';
import { FEAST_BADGES, feastBadge } from './feastCtrl';
import { CREW, GOAL_TABLES, troubleAt, troubleEnd } from './feastRules';
import { sayingFor } from './feastWords';
import { InfoDialog } from './InfoDialog';
import { FeastGarden } from './item/FeastGarden';
import { RevengeDialog } from './RevengeDialog';
import { ScoreRewardDialog } from './ScoreRewardDialog';

/** Others are at it, too: so often one looks how far they are. */
const LOOK_MS = 12_000;
/**
 * Index of the trouble in both the tabs and `pages`; moving the page means changing this too.
 */
const TROUBLE = 1;

/** The flower feast: its tables, its trouble, and the search for what the soup lacks. */
export class FeastMain extends BaseActivityMediator<FeastMainUI, string | undefined> {
  static readonly NAME = 'FeastMain';
  static readonly fnId = eOpenRefId.Feast;
  protected override readonly goneText = '灯先别关。还有人在找筷子';

  /** The last that others did. */
  private heardAt = 0;

  init() {
    const { info } = FeastProxy.re;
    // The trouble is reckoned from the clock here and not read from the proxy's last reply.
    // Without an activity no pictures are asked for.
    const trouble = info && FeastBossRefMgr.it.getTrouble(troubleAt(info, TimerUtils.serverTime));
    if (trouble) this._laterPictures = FeastGarden.bossPictures(trouble);
    this.setViewComponent(new FeastMainUI());
  }

  /** What troubles the feast is seen at the first glance. */
  override prepare() {
    return FeastProxy.re.sendFeastInfo();
  }

  getActivityType() {
    return net.CmdEnumActivityType.feastActivity;
  }

  override listNotificationInterests() {
    return [CmdCode.FeastInfo, CmdCode.FeastPlunder, CmdCode.PlayerDynamicInfoChangeBc, CmdCode.GetDynamicActivityInfo];
  }

  /** What the player has earned was kept for him. */
  private get hasShare() {
    // Place rewards are not among the goal tables, so their table is added by name.
    return [...GOAL_TABLES, 'feastRankRef'].some(table => hasReward(this.activity!, table));
  }

  /**
   * The order must match the tabs, because `draw` compares a page's position with the selected
   * index.
   */
  private get pages() {
    const { subFeast, subBoss, subSearch } = this.ui;
    return [subFeast, subBoss, subSearch];
  }

  override onInitUI() {
    const { ui } = this;
    const info = this.activity!;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.viewRes.dataSource = eCURRENCY_INITIAL_TYPE.FeastFlower;
    ui.lbTime.show(info, '散席 {0}');
    UIHelper.bindClick(ui.btnTips, () => UIHelper.showDescView(info.activityName, HELP));
    bindView(ui.btnRank, FeastRank);
    bindView(ui.btnScore, ScoreRewardDialog);
    bindView(ui.btnShop, FeastShop);
    bindView(ui.btnRevenge, RevengeDialog);
    bindView(ui.btnInfo, InfoDialog);
    // The target is chosen at the tap: once the rewards are taken, the same button leads to the
    // shop.
    UIHelper.bindClick(ui.btnOver, () => ViewMgr.it.push(this.hasShare ? FeastReward : FeastShop));
    ui.imgSky.color = isEvening() ? '#4A4AA8' : '#6CC4F0';
    RPMgr.setNode(ui.btnRank, activityBadge(info, 'feastRankRef'));
    RPMgr.setNode(ui.btnScore, activityBadge(info, 'feastScoreRef'));
    RPMgr.setNode(ui.btnRevenge, feastBadge(info, 'Revenge'));
    for (const [i, item] of ui.tab.items.entries()) RPMgr.setNode(item, feastBadge(info, FEAST_BADGES[i]!));
    // The pages get their garden before a tab is selected, since selecting leads to `draw`, which
    // calls `show` on a page.
    for (const page of this.pages) page.garden = ui.garden;
    // A fight can end after this view was closed, and then nothing may be drawn.
    ui.subBoss.onFought = () => this.isOpen && this.draw();
    ui.tab.onSelect = () => this.draw();
    ui.tab.selectedIndex = TROUBLE;
    // `isGoing` is checked at each tick, so the requests stop when the feast ends with the view
    // still open.
    ui.garden.timer.loop(LOOK_MS, () => this.isGoing && FeastProxy.re.sendFeastInfo());
    // A score that is missing or 0 marks a newcomer. The welcome hands back the position of the
    // tapped card, 0 to 2, which becomes the selected tab.
    const isNew = !DynamicActivityProxy.re.getProgress(info.activityId).done.score;
    if (isNew && this.isGoing)
      ViewMgr.it.push(FeastEnterDialog, page => Object.assign(ui.tab, { selectedIndex: page }));
  }

  override draw() {
    const { ui, isGoing } = this;
    const { trouble } = FeastProxy.re;
    const { selectedIndex } = ui.tab;
    const isTrouble = isGoing && selectedIndex === TROUBLE;
    for (const [i, page] of this.pages.entries()) {
      // Hidden pages are not refreshed; they catch up when their tab is selected and `draw` runs
      // again.
      page.visible = isGoing && i === selectedIndex;
      if (page.visible) page.show();
    }
    for (const node of [ui.tab, ui.imgTabs, ui.btnRevenge, ui.btnInfo]) node.visible = isGoing;
    ui.btnOver.visible = !isGoing;
    ui.btnOver.skin = this.hasShare ? 'btn-green' : 'btn-yellow';
    ui.btnOver.label = this.hasShare ? '留着你那一块' : '拿花瓣换点什么';
    ui.lbOver.text = isGoing ? '' : sayingFor('over');
    ui.boxTrouble.visible = isTrouble && !!trouble;
    // After the end the garden is cleared up by the player's first talents, `CREW` of them at
    // most.
    if (!isGoing) ui.garden.clearUp(TalentProxy.re.talentInfoVOs.slice(0, CREW).map(({ talentRefId }) => talentRefId));
    // What follows reads the trouble, which is absent before the first reply and may be absent
    // from a reply.
    if (!isTrouble || !trouble) return;
    // The share still standing, from 1 down to 0; 0 means that the trouble is beaten.
    const left = Number(trouble.left) / Number(trouble.hp);
    ui.lbTrouble.text = FeastBossRefMgr.it.getTrouble(trouble.number).name;
    ui.pbTrouble.value = left;
    // Rounding up keeps a trouble that still stands from showing 0%: 1 left of 1000 is 0.1 and
    // shows 1%.
    ui.pbTrouble.label = left ? `${Math.ceil(left * 100)}%` : '解决了';
    const end = troubleEnd(this.activity!, trouble.number);
    // Three cases: the last trouble runs until the feast closes, one that still stands gives way
    // to the next, and a beaten one leaves a wait for the next.
    const next = end >= this.activity!.endTime ? '{0}后散席' : left ? '{0}后换下一桩' : '下一桩 {0}';
    // When the countdown ends, the proxy's trouble is out of date, so the state is asked for
    // again.
    ui.lbNext.setData(end, next, () => FeastProxy.re.sendFeastInfo());
    this.hear();
  }

  /** What a neighbour has done since the last look. */
  private hear() {
    // `draw` calls this after it has made sure of a trouble, hence the `!`. The list of blows may
    // still be empty, hence the `?.`.
    const [last] = FeastProxy.re.trouble!.latest;
    const at = Number(last?.at ?? 0);
    // On the first look `heardAt` is 0 and nothing is told, so an old blow does not pass for news.
    if (this.heardAt && at > this.heardAt)
      this.ui.garden.tell(`${last!.name} -${MathUtil.brief(Number(last!.damage))}`);
    // With no blow yet `at` is 0, and 1 is kept instead to show that a look was taken. The first
    // blow after that is then told: at 5000, say, 5000 > 1.
    this.heardAt = at || 1;
  }
}

/**
 * The numbers in this text are written out and not taken from `feastRules`, so a change of the
 * rules has to be made here as well.
 */
const HELP = [
  '一、宴席：每天三桌，每桌有件事，听你一句话。有人不服气，就比一场。',
  '二、麻烦：中午和半夜各来一桩，全城一起动手。每天五次，每次五位伙伴；动过手的，力气剩一半，换没动过的来。解决了，出过力的人人有份。',
  '三、寻味：每天六回。找着找着会走到别人桌边，端不端走，看你。',
  '四、讨回来：你的菜也会少。可以讨，也可以算了。',
  '五、花瓣：宴上做什么都有花瓣，在商店里换东西，散席后剩下的折成金元宝。',
].join('<br><br>');
