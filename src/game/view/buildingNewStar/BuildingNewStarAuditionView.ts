/*
 * The hall of the audition, where the player sees the six leading roles, his own standing and the
 * time left, and from where he starts duels. His own part is drawn from the proxy and the item
 * counts whenever one of the listed messages comes; the six leads need a request of their own. A
 * clock ticks each second and, once the audition is over, asks for the main message again and
 * moves on to the stage. The main message must be loaded before anything here is drawn.
 */
import { CmdCode, type net } from '@gen/net';
import { BuildingNewStarAuditionViewUI } from '@gen/ui/buildingNewStar/BuildingNewStarAuditionViewUI';
import { eCURRENCY_INITIAL_TYPE, eOpenRefId, eSystemType } from '@/data/constants';
import { Language } from '@/data/Language';
import { MathUtil } from '@/data/MathUtil';
import { BuildingStarNewRankRefMgr } from '@/data/ref/BuildingStarNewRankRefMgr';
import { bindView } from '@/game/view/common/bindView';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { extraHeight } from '@/game/view/common/extraHeight';
import { CommonSystemTipScript } from '@/game/view/common/script/CommonSystemTipScript';
import { serverName, shortServerName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { DressHelper } from '@/game/view/dress/DressHelper';
import { DressProxy } from '@/game/view/dress/DressProxy';
import { modelPictures } from '@/game/view/dress/modelLayers';
import { ItemUtils } from '@/game/view/item/ItemUtils';
import { beginSeen, type ClickEvent } from '@/qj/engine';
import type { Notification } from '@/qj/facade/Notification';
import { RPMgr } from '@/qj/redpoint/RPMgr';
import { StringUtil } from '@/qj/util/StringUtil';
import { BaseMediator } from '@/qj/window/BaseMediator';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { BuildingNewStarAuditionExceedDialog } from './BuildingNewStarAuditionExceedDialog';
import { BuildingNewStarAuditionPumpDialog } from './BuildingNewStarAuditionPumpDialog';
import { BuildingNewStarAuditionRank } from './BuildingNewStarAuditionRank';
import { BuildingNewStarReportDialog } from './BuildingNewStarReportDialog';
import { BuildingNewStarSchemeDialog } from './BuildingNewStarSchemeDialog';
import { BuildingNewStarTheatreStageView } from './BuildingNewStarTheatreStageView';
import { BuildingStarNewProxy } from './BuildingStarNewProxy';
import { RPStarPath } from './buildingNewStarCtrl';
import { leftUntil, percentText, seasonText, styleNames } from './seasonText';
import { CITIES, roleName, wantedPersonalities } from './starRules';

const { AUDITION_NUM, AUDITION_HEAT } = eCURRENCY_INITIAL_TYPE;
/**
 * Must equal the number of places on stage: a longer slice in askRoles would run past them and
 * fail.
 */
const LEADS = 6;

/** The hall fills stages up to so much higher than short ones: the upper floor goes up, and all grow. */
const MORE_AT_MOST = 290;
/**
 * The part of the extra height by which the set and the upper floor go up: at the full 290 it is
 * 290 * 0.62 = 179.8.
 */
const RISE = 0.62;
/**
 * Growth of an actor for each unit of extra height. At 290 the scale is 1 + 0.4 = 1.4, at 145 it
 * is 1.2.
 */
const GROWTH = 0.4 / MORE_AT_MOST;

/** The roles of a drama are given away: by the best clothes, the best team, and some courage. */
export class BuildingNewStarAuditionView extends BaseMediator<BuildingNewStarAuditionViewUI> {
  static readonly NAME = 'BuildingNewStarAuditionView';
  static readonly fnId = eOpenRefId.BuildingStar;

  /**
   * Set when the clock first sees the audition over. Without it each further tick would start
   * another end while the first still waits for the server.
   */
  private isOver = false;

  init() {
    this.setViewComponent(new BuildingNewStarAuditionViewUI());
  }

  override async prepare() {
    this._pictures = await modelPictures(DressProxy.re.shownLook);
  }

  override listNotificationInterests() {
    const { BuildingStarNewMain, BuildingStarNewSaveScheme, BuildingStarNewPK, BuildingStarNewLevelUp, ItemBc } =
      CmdCode;
    return [BuildingStarNewMain, BuildingStarNewSaveScheme, BuildingStarNewPK, BuildingStarNewLevelUp, ItemBc];
  }

  /**
   * Each listed message redraws the player's own part. Only a duel also asks for the leads again,
   * because the roles may have changed hands and draw does not fetch them.
   */
  override handleNotification(notification: Notification) {
    this.draw();
    if (notification.getName() === CmdCode.BuildingStarNewPK) this.askRoles();
  }

  /**
   * Sets what stays the same while the window is open; what depends on rank, heat or scheme is
   * left to draw.
   */
  override onInitUI() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    ui.btnTips.getComponent(CommonSystemTipScript)!.sysId = eSystemType.BuildingNewRank;
    ui.imgSet.skin = `ui/buildingStar/set-${re.drama.set}.png`;
    ui.viewTicket.dataSource = AUDITION_NUM;
    ui.boxRestore.setData(AUDITION_NUM);
    bindView(ui.btnRank, BuildingNewStarAuditionRank);
    bindView(ui.btnReport, BuildingNewStarReportDialog);
    bindView(ui.btnScheme, BuildingNewStarSchemeDialog);
    ui.lbServers.text = CITIES.map(shortServerName).join(' ');
    ui.btnServers.onClick(() => this.showServers());
    ui.btnPK.onClick(event => this.fight(event));
    RPMgr.setNode(ui.btnScheme, RPStarPath.scheme);
    RPMgr.setNode(ui.btnPK, RPStarPath.pk);
    RPMgr.setNode(ui.viewTitle, RPStarPath.status);
    ui.listCharacter.array = wantedPersonalities(re.drama);
    ui.timer.loop(1000, () => this.tick());
    this.askRoles();
    // The news is taken inside the callback and not while the window is being built, so it is not
    // used up before it can be shown.
    beginSeen(() => {
      if (re.takeNews()) ViewMgr.it.push(BuildingNewStarAuditionExceedDialog);
    });
  }

  /**
   * Row i of the reply goes to place i, so the order of the rows decides who stands where. With
   * fewer than six rows the remaining places are not touched.
   */
  private async askRoles() {
    const { rank } = await BuildingStarNewProxy.re.askRank(false);
    if (this.isShut) return;
    for (const [i, role] of rank.slice(0, LEADS).entries()) this.places[i]!.setData(role);
  }

  /**
   * The order counts: askRoles fills the places by index, and settle scales the same six.
   */
  private get places() {
    const { role1, role2, role3, role4, role5, role6 } = this.ui;
    return [role1, role2, role3, role4, role5, role6];
  }

  /**
   * Fits the hall to the height of the stage. Each actor's origin is put at the middle of the
   * lower edge, so that growing keeps the feet on the floor and moves only the head and the sides.
   */
  override settle() {
    const { boxSet, boxUpper, boxModel } = this.ui;
    const more = extraHeight(MORE_AT_MOST);
    // Set and upper floor get the same value, otherwise the actors on the upper floor would no
    // longer match the picture behind them.
    boxSet.bottom = boxUpper.bottom = more * RISE;
    for (const actor of [boxModel, ...this.places.map(({ boxActor }) => boxActor)]) {
      actor.origin.set(actor.width / 2, actor.height);
      actor.scale.set(1 + more * GROWTH);
    }
  }

  override draw() {
    const { ui } = this;
    const { re } = BuildingStarNewProxy;
    const main = re.getBuildingNewStarMainVO()!;
    const heat = ItemUtils.getResItemNum(AUDITION_HEAT);
    const { clothingScore, partnerPercent, totalScore } = re.savedWorth;
    // Whoever has a great role stands in its place.
    DressHelper.putModelWithClothes(ui.boxModel, re.costume);
    // Ranks 1 to 6 are hidden here. With 0 or less the player has no rank, and from 7 on he is not
    // among the leads, so his own model is shown.
    ui.boxModel.visible = main.rank <= 0 || main.rank > LEADS;
    ui.lbRole.text = roleName(re.drama, main.rank);
    ui.lbHeat.text = `${heat}`;
    ui.lbNeed.text = nextRole(main, heat);
    ui.viewTitle.setData();
    ui.lbStyles.text = styleNames();
    ui.lbTotal.text = MathUtil.brief(totalScore);
    ui.lbClothing.text = MathUtil.brief(clothingScore);
    ui.lbPartner.text = percentText(partnerPercent);
    ui.lbHint.text = re.hasScheme ? '换一身更对味的衣裳，下一场就更稳' : Language.x165;
    // Brings the times up to date at once. A message that arrives after the audition has ended can
    // thus start the end by itself.
    this.tick();
  }

  private tick() {
    const { lbTime, lbShow } = this.ui;
    const { re } = BuildingStarNewProxy;
    const { auditionEndTime } = re.getBuildingNewStarMainVO()!;
    lbTime.text = seasonText();
    lbShow.text = `戏剧演出　${leftUntil(auditionEndTime)}${Language.x176}`;
    // Nothing more happens while the audition runs, or once the end has been started.
    if (re.isAudition || this.isOver) return;
    this.isOver = true;
    this.end();
  }

  /** The roles are given away: on to the stage. */
  private async end() {
    // The fresh main message is awaited before isShow is read, as the tip depends on it. If the
    // window was closed meanwhile, the player is not pulled to the stage.
    await BuildingStarNewProxy.re.sendMain();
    if (this.isShut) return;
    UIHelper.showTips(BuildingStarNewProxy.re.isShow ? '戏剧演出开始啦！' : Language.x170);
    this.onBtnClose();
    ViewMgr.it.push(BuildingNewStarTheatreStageView);
  }

  private showServers() {
    UIHelper.showDescView('参与区服', CITIES.map(id => `${shortServerName(id)}　${serverName(id)}`).join('<br>'));
  }

  /**
   * The checks have an order: without a scheme the player is sent to make one, whether he has
   * tickets or not. With a scheme and a ticket he chooses a rival, and with none left he is
   * offered more. No ticket is taken here.
   */
  private fight(event: ClickEvent) {
    if (!BuildingStarNewProxy.re.hasScheme) {
      UIHelper.showTips(Language.x171);
      return ViewMgr.it.push(BuildingNewStarSchemeDialog);
    }
    if (ItemUtils.getResItemNum(AUDITION_NUM) > 0) return ViewMgr.it.push(BuildingNewStarAuditionPumpDialog);
    CommonAlertPurLogic.onClickAdd(AUDITION_NUM, event);
  }
}

/** What is missing for a better role. */
function nextRole({ rank }: net.CmdBuildingNewStarMainVO, heat: number) {
  const refs = BuildingStarNewRankRefMgr.it.getRefs();
  // Only roles better than the player's count: at rank 4 slice(0, 3) leaves three, without a rank
  // all stay. The refs have to run from the first role downwards, so that findLast gives the
  // nearest goal: with 900, 600 and 300 needed and a heat of 400 it is 600.
  const next = refs.slice(0, rank > 0 ? rank - 1 : refs.length).findLast(ref => ref.heat > heat);
  if (next)
    return StringUtil.format(
      '海选热度达到{0}后可参与争夺{1}',
      next.heat,
      roleName(BuildingStarNewProxy.re.drama, next.refId),
    );
  // Reached when no better role needs more heat than the player has. At rank 1 the slice is empty;
  // for others a heat equal to the need already counts as enough.
  return rank === 1 ? '头号角色是你的，别松手' : '热度再高一点，就能挤到前面';
}
