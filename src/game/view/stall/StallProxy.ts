/*
 * Keeps what the server has told of the player's teams, the last street page, the attack history
 * and the enemies, and sends the requests that concern stalls. The teams arrive in the first
 * request, by push and after time is bought, and most questions here are answered from that one
 * map. Whether a stall is open is reckoned from the server's clock at each call, so an answer can
 * change without any message. Views read the fields directly and redraw when the notification
 * comes.
 */
import { CmdCode, type net } from '@gen/net';
import type { StallAreaRef, StallTeamRef } from '@gen/refs';
import { eCURRENCY_INITIAL_TYPE } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { StallTeamRefMgr } from '@/data/ref/StallRefs';
import { CommonAlertPurLogic } from '@/game/view/common/CommonAlertPurLogic';
import { UIHelper } from '@/game/view/common/UIHelper';
import { addDuty } from '@/game/view/talent/talentDuty';
import type { ClickEvent } from '@/qj/engine';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { pitchOf, takingsOf } from './stallRules';

/** The player's teams at the stalls, and the markets of the city. */
export class StallProxy extends BaseProxy {
  static readonly NAME = 'StallProxy';
  static get re() {
    return proxy(StallProxy);
  }

  /** The player's teams by their `stallTeamRefId`. */
  StallBattleInfoVO: Record<number, net.CmdStallBattleInfo> = {};
  history: net.StallHistory[] = [];
  /** Who came for the player's stalls, and for those of others in his guild. */
  enemies: Pick<net.CmdStallEnemyRspMsg, 'own' | 'guild'> = { own: [], guild: [] };
  /** The street that was looked at last. */
  page?: net.CmdStallPageInfoRspMsg;

  override onRegister() {
    addDuty('摆摊中', () => StallProxy.re.getDispatchTalentRefId());
    NetClient.it.on(CmdCode.StallTeamBc, this, push => {
      // The map is renewed before the notification goes out, since listeners read the teams from
      // here and would otherwise draw the old ones.
      this.hold(push.info);
      this.sendNotification(CmdCode.StallTeamBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.StallBattleInfo, ({ info }) => this.hold(info));
  }

  canTeam({ playerLevel }: StallTeamRef) {
    return GlobalData.player.level >= playerLevel;
  }

  canUnlock({ playerLevel }: StallAreaRef) {
    return GlobalData.player.level >= playerLevel;
  }

  getUnlockDesc({ playerLevel }: StallAreaRef) {
    return `角色等级达到${playerLevel}级开启`;
  }

  isOpen({ stallRefId, endTime }: net.CmdStallBattleInfo) {
    // A team without a stall has 0 as its `stallRefId`, and an unset end counts as 0, so both are
    // closed. At the very moment of `endTime` the stall is closed too.
    return stallRefId > 0 && (endTime ?? 0) > TimerUtils.serverTime;
  }

  /** What its stall has taken since it was last collected. */
  getTakings({ income, startTime, endTime, looted }: net.CmdStallBattleInfo) {
    const run = { income: income!, startTime: startTime!, endTime: endTime!, looted: looted! };
    return takingsOf(run, TimerUtils.serverTime);
  }

  /** Who stands at a stall that is still open. */
  getDispatchTalentRefId() {
    // An empty array vanishes in `flatMap`, so closed teams add nothing and the partners of the
    // open ones form one flat list.
    return Object.values(this.StallBattleInfoVO).flatMap(team => (this.isOpen(team) ? team.talentRefId : []));
  }

  /** The player's team in a market, also after its stall has closed. */
  getTeamIn(areaId: number) {
    const teams = Object.values(this.StallBattleInfoVO).filter(
      ({ stallRefId }) => stallRefId > 0 && pitchOf(stallRefId)?.areaId === areaId,
    );
    // An open stall goes before a closed one that still waits to be collected. Without either the
    // result is undefined.
    return teams.find(team => this.isOpen(team)) ?? teams[0];
  }

  get hasFreeTeam() {
    // Free is a team whose level the player has reached and that is unknown to the map or has
    // closed. With two teams allowed and one stall open, the second makes this true.
    return StallTeamRefMgr.it.getAllRefs().some(ref => {
      const team = this.StallBattleInfoVO[ref.stallTeamRefId];
      return this.canTeam(ref) && !(team && this.isOpen(team));
    });
  }

  /** Whether the player can open another stall in a market. If not, he reads why. */
  canOpenIn(areaId: number) {
    const own = this.getTeamIn(areaId);
    // The stall in this market is checked first, so a player who has one there reads that reason
    // even if all his teams are busy. A stall that has closed doesn't stand in the way here.
    const why = own && this.isOpen(own) ? Language.c100 : this.hasFreeTeam ? '' : Language.c101;
    UIHelper.showTips(why);
    return !why;
  }

  buyStallStrength(event: ClickEvent) {
    CommonAlertPurLogic.onClickAdd(eCURRENCY_INITIAL_TYPE.STALL_STRENGTH, event);
  }

  sendStallPageInfo(stallArenaRefId: number, stallPage: number) {
    return NetClient.it.ask(CmdCode.StallPageInfo, { stallArenaRefId, stallPage }, reply => {
      // One page is held for all markets and the last answer wins, so a reader must compare
      // `stallArenaRefId` before using it.
      this.page = reply;
    });
  }

  async sendStallInfo(stallRefId: number) {
    return (await NetClient.it.send(CmdCode.StallInfo, { stallRefId })).info;
  }

  async sendStallSearch(stallArenaRefId: number) {
    return (await NetClient.it.send(CmdCode.StallSearch, { stallArenaRefId })).info;
  }

  sendStallBattle(stallRefId: number, talentRefId: number[]) {
    return NetClient.it.askOnce(CmdCode.StallBattle, { stallRefId, talentRefId });
  }

  sendStallReward(stallRefId: number, finish: boolean) {
    return NetClient.it.askOnce(CmdCode.StallReward, { stallRefId, finish });
  }

  sendStallDelayBuy(type: number, teamRefId: number) {
    return NetClient.it.askOnce(CmdCode.StallDelayBuy, { type, teamRefId }, reply => {
      // Only this team is replaced; the others in the map stay as they are.
      this.StallBattleInfoVO[teamRefId] = reply.info;
    });
  }

  sendStallBattleHistoryInfo() {
    return NetClient.it.ask(CmdCode.StallBattleHistoryInfo, {}, reply => {
      this.history = reply.history;
    });
  }

  sendStallEnemy() {
    return NetClient.it.ask(CmdCode.StallEnemy, {}, reply => {
      this.enemies = reply;
    });
  }

  /** The sign by which an enemy is known; none for others. */
  getEnmity(playerId: number) {
    const isAmong = (enemies: readonly net.StallEnemy[]) => enemies.some(enemy => enemy.playerId === playerId);
    // His own enemies are looked through first, so somebody who is in both lists gets the sign
    // `c125`.
    return isAmong(this.enemies.own) ? Language.c125 : isAmong(this.enemies.guild) ? Language.c124 : '';
  }

  private hold(info: net.CmdStallBattleInfo[]) {
    // A new map replaces the old one, so `info` must name all teams: one that is left out is
    // forgotten.
    this.StallBattleInfoVO = Object.fromEntries(info.map(team => [team.teamRefId, team]));
  }
}
