/*
 * Shows the shared market one stall at a time and finds the player a free place in it. The
 * inherited street says which stall is on show; the getters here read that stall from KFStallMgr,
 * whose points are filled by the replies to sendKFStallInfo. The search asks for one stall after
 * another and stops at the first free place, where it opens the challenge.
 */
import { CmdCode, net } from '@gen/net';
import { KFStallStreetInfoPageUI } from '@gen/ui/stall/kfStall/KFStallStreetInfoPageUI';
import { KFStallStreetViewUI } from '@gen/ui/stall/kfStall/KFStallStreetViewUI';
import { eOpenRefId } from '@/data/constants';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import { KFStallPointItem } from './item/KFStallPointItem';
import { KFStallChallengeView } from './KFStallChallengeView';
import { KFStallMgr } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { KFStallServerView } from './KFStallServerView';
import { StallRankNewView } from './StallRankNewView';
import { StallStreetBase } from './StallStreetBase';
import { KF_ARENA, weekOf } from './stallRules';

const PICTURE = 'ui/stall/street-evening.png';

/** The market of all towns: eight stalls with five places each. On Monday everybody begins anew. */
export class KFStallStreetView extends StallStreetBase {
  static readonly NAME = 'KFStallStreetView';
  static readonly fnId = eOpenRefId.kfStall;

  init() {
    this._atlasNames = ['folk'];
    const ui = new KFStallStreetViewUI();
    bindView(ui.btnTowns, KFStallServerView);
    this.setViewComponent(ui);
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallInfo, CmdCode.KfStallUpdateBc, CmdCode.StallTeamBc, CmdCode.StallEnemy];
  }

  override onInitUI() {
    super.onInitUI();
    const { ui } = this;
    ui.imgStreet.skin = PICTURE;
    ui.imgSky.color = '#7C6CC4';
    this.setTitle(Language.c106);
    bindView(ui.btnRank, StallRankNewView, () => ({ index: 0, rankType: net.CmdKfRankType.kfStallRank }));
    ui.timer.loop(1000, this.drawWeek);
    // Drawn once by hand, so that the line needn't wait for the first turn of the loop.
    this.drawWeek();
  }

  /**
   * An arrow function keeps its view as this when the timer calls it.
   */
  private readonly drawWeek = () => {
    const left = weekOf(TimerUtils.serverTime).end - TimerUtils.serverTime;
    this.ui.lbTime.text = `剩余${TimerUtils.leftTime(left, `d${Language.xf08}hh:mm:ss`)}`;
  };

  protected get areaId() {
    return KF_ARENA;
  }

  protected readonly pageType = KFStallStreetInfoPageUI;

  protected get streets() {
    // A stall that was not asked for yet has no points, so it doesn't count as free until its
    // reply has come.
    return KFStallMgr.it.kfStallVoDic.values.map(({ ref, points }) => ({
      ...ref,
      isFree: points.some(({ playerId }) => playerId <= 0),
    }));
  }

  private get stall() {
    return KFStallMgr.it.kfStallVoDic.get(this.street)!;
  }

  /**
   * The points are sorted by index, so 1, 2, 3 become 3, 2, 1. Reversing is harmless to the
   * stall's own order, because map has made a new array.
   */
  protected get pitches() {
    // The best place stands in front.
    return this.stall.points.map(point => KFStallPointItem.describe(this.stall, point)).reverse();
  }

  override askServer() {
    super.askServer();
    return KFStallProxy.re.sendKFStallInfo(this.street);
  }

  /** The free places of this stall, then of the next ones. */
  protected async find() {
    const ids = this.streets.map(({ refId }) => refId);
    const at = ids.indexOf(this.street);
    // Starts at the stall on show and wraps round: with stalls 1 to 4 and the player at 3, the
    // order is 3, 4, 1, 2.
    for (const refId of [...ids.slice(at), ...ids.slice(0, at)]) {
      // Asked one by one, as a place may have been taken since the stall was last seen, and the
      // stalls after the first hit needn't be asked at all.
      await KFStallProxy.re.sendKFStallInfo(refId);
      // The player may have closed the view during the wait; then nothing more may open.
      if (this.isShut) return;
      const stallVo = KFStallMgr.it.kfStallVoDic.get(refId)!;
      const stallPointVO = stallVo.points.find(({ playerId }) => playerId <= 0);
      if (!stallPointVO) continue;
      this.goTo(refId);
      return ViewMgr.it.push(KFStallChallengeView, { stallVo, stallPointVO, rank: stallPointVO.index });
    }
    return UIHelper.showTips(Language.p726);
  }
}
