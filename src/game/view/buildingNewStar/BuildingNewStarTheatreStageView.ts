/*
 * Runs the show: the player picks an act, spends stamina to play it and watches how the audience
 * takes it. State comes from BuildingStarNewProxy, and notifications redraw the view. play checks
 * the conditions, sends the act, lets perform show the reply, and finish then unlocks the view and
 * moves on. While an act is performed draw does nothing, so the new score isn't given away before
 * the audience reacts. The cast is drawn separately by ask, at the start and after a change of
 * clothes.
 */
import { CmdCode, type net } from '@gen/net';
import type { DramaActRef } from '@gen/refs';
import { BuildingNewStarTheatreStageViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarTheatreStageViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingStarScoreRewardRefMgr } from '@/data/ref/BuildingStarScoreRewardRefMgr';
import { DramaRefMgr } from '@/data/ref/DramaRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { NumberRollScript } from '@/game/view/common/script/NumberRollScript';
import { shortServerName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { untilSeen } from '@/game/view/draw/moment';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { type ClickEvent, Tween } from '@/qj/engine';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarAuditionAction } from './BuildingNewStarAuditionAction';
import { BuildingNewStarAuditionRank } from './BuildingNewStarAuditionRank';
import { BuildingNewStarTheatrePast } from './BuildingNewStarTheatrePast';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { BuildingStarPlayFail } from './BuildingStarPlayFail';
import { BuildingStarPlaySuccess } from './BuildingStarPlaySuccess';
import { RPStarPath } from './buildingNewStarCtrl';
import { dressForDrama } from './dressForDrama';
import { percentText, seasonText } from './seasonText';
import { roleName, STAMINA } from './starRules';
import { topScore } from './sub/BuildingNewStarGifts';

const { BUILDING_STAR_TI_LI, AUDITION_HEAT } = eCURRENCY_INITIAL_TYPE;
/**
 * Lengths in milliseconds. An act told for the first time takes 3600 + 2000 + 1300 = 6900, a
 * repeated one 3300.
 */
const STORY_MS = 3600;
const LINE_MS = 2000;
const CHEER_MS = 1300;

/** The drama on its stage. The player stands there beside the best of the others. */
export class BuildingNewStarTheatreStageView extends BaseMediator<BuildingNewStarTheatreStageViewUI> {
  static readonly NAME = 'BuildingNewStarTheatreStageView';
  static readonly fnId = eOpenRefId.BuildingStar;

  /** The act that is played next. */
  private chosen = 0;
  /** The act whose story was told last. */
  private told = 0;

  init() {
    // The picture depends on the drama that is on, so the proxy must hold its main state before
    // this view is opened.
    this._pictures = [`ui/buildingStar/set-${BuildingStarNewProxy.re.drama.set}.png`];
    this.setViewComponent(new BuildingNewStarTheatreStageViewUI());
  }

  override listNotificationInterests() {
    const { BuildingStarNewMain, BuildingStarNewSaveScheme, BuildingStarNewScoreReward, ItemBc } = CmdCode;
    return [BuildingStarNewMain, BuildingStarNewSaveScheme, BuildingStarNewScoreReward, ItemBc];
  }

  /**
   * These notifications also arrive in the middle of a performance. draw ignores them then, and
   * finish catches up.
   */
  override handleNotification() {
    // Another drama has begun.
    if (BuildingStarNewProxy.re.isAudition) this.onBtnClose();
    else this.draw();
  }

  override onInitUI() {
    const { ui } = this;
    this.fitItemsTopHeight = [ui.boxTop];
    ui.titleName.text = BuildingStarNewProxy.re.drama.name;
    ui.btnTips.onClick(() => UIHelper.showSysDescView(eSystemType.BuildingNewRank));
    ui.lbScore.getComponent(NumberRollScript)!.format = value => value.toLocaleString('en');
    ui.lbCheer.alpha = 0;
    ui.boxStory.visible = false;
    ui.stage.hold(ui.boxPlates);
    ui.listAct.onSelect = (index, act) => this.choose(index, act);
    ui.btnPlay.onClick(event => this.play(event));
    ui.btnDress.onClick(() => this.dress());
    bindView(ui.btnPast, BuildingNewStarTheatrePast);
    bindView(ui.boxGifts, BuildingNewStarAuditionAction);
    bindView(ui.btnRank, BuildingNewStarAuditionRank);
    RPMgr.setNode(ui.btnPlay, RPStarPath.show);
    RPMgr.setNode(ui.btnRank, RPStarPath.rank);
    // Starts at the first act without a score. Scores of 500, 0 and 0 give index 1; when all acts
    // have one, findIndex gives -1 and Math.max turns it into 0.
    this.chosen = Math.max(
      this.acts.findIndex(({ refId }) => !BuildingStarNewProxy.re.scoreOf(refId)),
      0,
    );
    ui.timer.loop(1000, () => {
      ui.lbTime.text = seasonText();
    });
    this.ask();
  }

  private get acts() {
    return DramaRefMgr.it.getActs(BuildingStarNewProxy.re.drama.refId);
  }

  /**
   * The first act has none before it and is open. Any other needs a score above 0 in the act
   * before.
   */
  private isOpenAct(index: number) {
    const before = this.acts[index - 1];
    return !before || BuildingStarNewProxy.re.scoreOf(before.refId) > 0;
  }

  private async ask() {
    const { rank } = await BuildingStarNewProxy.re.askRank(false);
    if (this.isShut) return;
    this.drawCast(rank);
    // The curtain opens after the cast is in place.
    this.ui.stage.open();
  }

  /** The player and the first of the others who has a role; he is always there himself. */
  private drawCast(cast: net.CmdBuildingStarNewRankVO[]) {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    const { rank, scheme } = re.getBuildingNewStarMainVO()!;
    const { playerId, nickname } = GlobalData.player;
    // Takes the first match in the order the server sent, passing over ids of 0 or less, the
    // player himself and anyone without clothes.
    const other = cast.find(one => one.playerId > 0 && one.playerId !== playerId && one.clothingRefId.length);
    // Without a saved scheme the player stands there in his usual look.
    const look = scheme.clothingRefId.length ? scheme.clothingRefId : DressProxy.re.shownLook;
    ui.stage.show(re.drama.set, [look, other?.clothingRefId ?? []]);
    ui.lbRole1.text = rank > 0 ? roleName(re.drama, rank) : '跑龙套的';
    ui.lbActor1.text = nickname;
    ui.lbRole2.text = other ? roleName(re.drama, other.rank) : Language.x183;
    ui.lbActor2.text = other ? `${other.playerName} · ${shortServerName(other.serverId)}` : '空缺';
  }

  override draw() {
    if (this.isPlaying) return;
    const { ui, acts, chosen } = this;
    const { re } = BuildingStarNewProxy;
    const { clothingScore, partnerPercent } = re.savedWorth;
    // Finds the next gift as the first whose score is above the total, which relies on the refs
    // being sorted by rising score. A total exactly on a threshold counts as having reached it.
    const next = BuildingStarScoreRewardRefMgr.it.getRefs().find(({ score }) => score > re.totalScore);
    ui.lbTime.text = seasonText();
    // The handler keeps the value of chosen from this draw, so it has to be set anew each time and
    // before the array.
    ui.listAct.renderHandler = (cell, index, act: DramaActRef) =>
      cell.setData(act, index, index === chosen, this.isOpenAct(index));
    ui.listAct.array = acts;
    ui.lbScore.getComponent(NumberRollScript)!.rollTo(re.totalScore);
    ui.lbNext.text = next ? StringUtil.format('总得分达到 {0} 有礼', next.score.toLocaleString('en')) : '满堂彩！';
    Tween.to(ui.bar, { value: re.totalScore / topScore() }, 400);
    ui.lbClothing.text = `服装 ${MathUtil.brief(clothingScore)}`;
    ui.lbPartner.text = `伙伴 ${percentText(partnerPercent)}`;
    ui.lbHeat.text = `${ItemUtils.getResItemNum(AUDITION_HEAT)}`;
    ui.lbCost.text = `体力 ${STAMINA}　剩 ${ItemUtils.getResItemNum(BUILDING_STAR_TI_LI)}`;
    ui.btnPlay.skin = re.isShow ? 'btn-yellow' : 'btn-grey';
    ui.boxGifts.setData();
  }

  private choose(index: number, { name, desc }: DramaActRef) {
    if (!this.isOpenAct(index)) return UIHelper.showTips('一幕一幕来，前一幕还没演好');
    // A second tap on the chosen act tells what it is about.
    if (index === this.chosen) UIHelper.showDescView(name, desc);
    this.chosen = index;
    this.draw();
  }

  /**
   * Unlike the scheme dialog this saves at once. change must come first, because sendSaveScheme
   * sends the draft, and any partners waiting in it are saved along. ask then draws the cast in
   * the new clothes.
   */
  private dress() {
    return dressForDrama(BuildingNewStarTheatreStageView.NAME, async clothing => {
      BuildingStarNewProxy.re.change({ clothing });
      await BuildingStarNewProxy.re.sendSaveScheme();
      this.ask();
    });
  }

  /** Whoever is on stage does nothing else, but may leave. */
  private get isPlaying() {
    // The disabled state of the play button is the flag itself; there is no field beside it.
    // Anything else that disables this button would also stop draw and play.
    return this.ui.btnPlay.disabled;
  }
  private set isPlaying(value: boolean) {
    const { btnPlay, btnDress, btnPast, btnRank, btnTips, boxGifts, listAct } = this.ui;
    for (const button of [btnPlay, btnDress, btnPast, btnRank, btnTips]) button.disabled = value;
    for (const part of [boxGifts, listAct]) part.mouseEnabled = value ? false : undefined;
  }

  private async play(event: ClickEvent) {
    const { re } = BuildingStarNewProxy;
    const act = this.acts[this.chosen]!;
    // The fail dialog calls play as well, so the disabled button alone is not enough of a guard.
    if (this.isPlaying) return;
    if (!re.isShow) return UIHelper.showTips(seasonText());
    if (!re.hasScheme) {
      UIHelper.showTips(Language.x165);
      // This attempt ends here. Once dressed, the player has to press play again.
      return this.dress();
    }
    if (ItemUtils.getResItemNum(BUILDING_STAR_TI_LI) < STAMINA) {
      return CommonAlertPurLogic.onClickAdd(BUILDING_STAR_TI_LI, event);
    }
    BeMgr.it.bindCode(event.target, CmdCode.BuildingStarNewPlay);
    this.isPlaying = true;
    // Worked out before sending, since the reply updates the proxy and a first success would no
    // longer look new. told keeps the story from being repeated when a failed act is tried again.
    const isNew = !re.scoreOf(act.refId) && this.told !== act.refId;
    const reply = await re.sendPlay(act.refId).catch(fault => {
      // Without this a refused request would leave the view locked. The fault is passed on, so
      // nothing is performed.
      this.isPlaying = false;
      throw fault;
    });
    await untilSeen(this.ui, this.perform(act, reply, isNew));
    this.finish(reply);
  }

  /** What the act is about, before it is played for the first time. */
  private async tell({ refId, desc }: DramaActRef) {
    const { lbStory, boxStory, timer } = this.ui;
    this.told = refId;
    lbStory.text = desc;
    boxStory.visible = true;
    await timer.wait(STORY_MS);
    boxStory.visible = false;
  }

  /** A line is spoken, then the audience says what it thinks. */
  private async perform(act: DramaActRef, { star, score }: net.CmdBuildingStarNewPlayRspMsg, isNew: boolean) {
    const { lbLine, lbCheer, stage, timer } = this.ui;
    if (isNew) await this.tell(act);
    lbLine.text = act.line1;
    await timer.wait(LINE_MS);
    lbLine.text = '';
    if (star) stage.cheer();
    else stage.close();
    lbCheer.text = star ? `精彩！+${score}` : '忘词了……';
    lbCheer.alpha = 1;
    // The fourth power keeps the text readable for long: halfway through, alpha is still 1 -
    // 0.5^4, about 0.94.
    Tween.to(lbCheer, { alpha: 0 }, CHEER_MS, t => t ** 4);
    await timer.wait(CHEER_MS);
  }

  /** Who has left hears of his success all the same. */
  private finish(reply: net.CmdBuildingStarNewPlayRspMsg) {
    // Comes before the isShut check, so the success dialog opens even for a player who has left
    // this view.
    if (reply.star) ViewMgr.it.push(BuildingStarPlaySuccess, reply);
    if (this.isShut) return;
    // Must come before draw, which returns early while an act is playing.
    this.isPlaying = false;
    if (!reply.star) {
      // perform closed the curtain on the failure. chosen stays as it is, so again plays the same
      // act.
      this.ui.stage.open();
      // Success moves on to the next act, except after the last: of three acts, index 1 becomes 2
      // and 2 stays.
      ViewMgr.it.push(BuildingStarPlayFail, { reply, again: event => this.play(event), dress: () => this.dress() });
    } else if (this.chosen < this.acts.length - 1) this.chosen++;
    this.draw();
  }
}
