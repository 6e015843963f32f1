import { CmdCode, net } from '@gen/net';
import { KFStallStreetViewUI } from '@gen/ui/stall/kfStall/KFStallStreetViewUI';
import { eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { bindView } from '@/game/view/common/bindView';
import { GameUtil } from '@/game/view/common/GameUtil';
import { shortServerName } from '@/game/view/common/serverName';
import { UIHelper } from '@/game/view/common/UIHelper';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { ViewMgr } from '@/qj/window/ViewMgr';
import type { PitchVO } from './item/StallPitchItem';
import { KFStallChallengeView } from './KFStallChallengeView';
import { KFStallMgr, type KFStallPointVO } from './KFStallMgr';
import { KFStallProxy } from './KFStallProxy';
import { StallRankNewView } from './StallRankNewView';
import { StallStreetBase } from './StallStreetBase';
import { KF_ARENA, pitchOf, stallIdOf, weekOf } from './stallRules';

const PICTURE = 'ui/stall/street-evening.png';

/** The market of all towns: eight stalls with five places each. On Monday everybody begins anew. */
export class KFStallStreetView extends StallStreetBase {
  static readonly NAME = 'KFStallStreetView';
  static readonly fnId = eOpenRefId.kfStall;

  init() {
    this._atlasNames = ['folk'];
    this._pictures = [PICTURE];
    this.setViewComponent(new KFStallStreetViewUI());
  }

  override listNotificationInterests() {
    return [CmdCode.KfStallInfo, CmdCode.KfStallUpdateBc, CmdCode.StallTeamBc];
  }

  override onInitUI() {
    super.onInitUI();
    const { ui } = this;
    ui.imgStreet.skin = PICTURE;
    ui.imgSky.color = '#7C6CC4';
    this.setTitle(Language.c106);
    bindView(ui.btnRank, StallRankNewView, () => ({ index: 0, rankType: net.CmdKfRankType.kfStallRank }));
    ui.timer.loop(1000, this.drawWeek);
    this.drawWeek();
  }

  private readonly drawWeek = () => {
    const left = weekOf(TimerUtils.serverTime).end - TimerUtils.serverTime;
    this.ui.lbTime.text = `剩余${TimerUtils.leftTime(left, `d${Language.xf08}hh:mm:ss`)}`;
  };

  protected get areaId() {
    return KF_ARENA;
  }

  protected get streets() {
    return KFStallMgr.it.kfStallVoDic.values.map(({ ref, points }) => ({
      ...ref,
      isFree: points.some(({ playerId }) => playerId <= 0),
    }));
  }

  private get stall() {
    return KFStallMgr.it.kfStallVoDic.get(this.street)!;
  }

  protected get pitches() {
    // The best place stands in front.
    return this.stall.points.map(point => this.describe(point)).reverse();
  }

  private describe(point: KFStallPointVO): PitchVO {
    const { playerId, playerName, playerPersonality, serverId, talents } = point;
    const sum = (figure: 'hp' | 'maxHp') =>
      talents.reduce((total, one) => total + GameUtil.longToNumber(one[figure]), 0);
    return {
      pitch: pitchOf(stallIdOf(KF_ARENA, this.street, point.index))!,
      playerId,
      playerName,
      playerPersonality,
      note: shortServerName(serverId),
      life: sum('hp') / (sum('maxHp') || 1),
      isOwn: playerId === GlobalData.player.playerId,
      safeUntil: GameUtil.longToNumber(point.showTime),
    };
  }

  protected ask() {
    return KFStallProxy.re.sendKFStallInfo(this.street);
  }

  protected attack({ pitch }: PitchVO) {
    const stallPointVO = this.stall.points.find(({ index }) => index === pitch.place);
    return ViewMgr.it.push(KFStallChallengeView, { stallVo: this.stall, stallPointVO, rank: pitch.place });
  }

  /** The free places of this stall, then of the next ones. */
  protected async find() {
    const ids = this.streets.map(({ refId }) => refId);
    const at = ids.indexOf(this.street);
    for (const refId of [...ids.slice(at), ...ids.slice(0, at)]) {
      await KFStallProxy.re.sendKFStallInfo(refId);
      if (this.isShut) return;
      const free = KFStallMgr.it.kfStallVoDic.get(refId)!.points.find(({ playerId }) => playerId <= 0);
      if (!free) continue;
      this.goTo(refId);
      return this.attack(this.describe(free));
    }
    return UIHelper.showTips(Language.p726);
  }
}
