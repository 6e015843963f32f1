import { CmdCode, type net } from '@gen/net';
import { DynamicActivityState, TEMP_DATA_KEY } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { Language } from '@/data/Language';
import { NotifyName } from '@/data/NotifyName';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { ExpireTimerProxy } from '@/qj/facade/ExpireTimerProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { freshProgress, lastsTomorrow, type Progress } from './activityRules';
import { DynamicActivityVO } from './DynamicActivityVO';

const { notStarted, going, rewarding, closed } = DynamicActivityState;
const { ACTIVITY_PUMP_SELECT } = TEMP_DATA_KEY;

type Kind = net.CmdEnumActivityType;

/** The activities of these days, as the server describes them, and how far the player is in each. */
export class DynamicActivityProxy extends BaseProxy {
  static readonly NAME = 'DynamicActivityProxy';
  static get re() {
    return proxy(DynamicActivityProxy);
  }

  private activities = new Map<string, DynamicActivityVO>();
  private readonly playerInfos = new Map<string, object>();
  /** When each activity of the calendar begins next. */
  private coming: readonly net.CmdComingActivity[] = [];
  /** When the player last did not want to see a pop-up again that day, by its key. */
  private pumpSelect: Record<string, string> = {};

  override onRegister() {
    NetClient.it.on(CmdCode.DynamicActivityAddOrUpdateBc, this, push => {
      this.hold(new DynamicActivityVO(push.dynamicActivityInfo!));
      this.notify(CmdCode.DynamicActivityAddOrUpdateBc, push);
    });
    NetClient.it.on(CmdCode.DynamicActivityDeleteBc, this, push => {
      this.activities.delete(push.activityId);
      this.notify(CmdCode.DynamicActivityDeleteBc, push);
    });
    NetClient.it.on(CmdCode.PlayerDynamicInfoChangeBc, this, push => {
      this.holdPlayerInfo(push);
      this.sendNotification(CmdCode.PlayerDynamicInfoChangeBc, push);
    });
  }

  override getInitReqFns() {
    return new InitReqFn(CmdCode.GetDynamicActivityInfo, reply => {
      this.holdAll(reply);
      this.loadPumpSelect();
      this.sendNotification(CmdCode.GetDynamicActivityInfo, reply);
    });
  }

  /** Activities begin and end with the day. */
  override dealOClock() {
    return this.sendGetDynamicActivityInfo();
  }

  /** Those that are there for the player, in the order in which they are shown. */
  get shown() {
    return [...this.activities.values()].filter(isShown).sort((a, b) => a.order - b.order);
  }

  /** Those that the city tells of. */
  get announced() {
    return this.shown.filter(({ ref }) => !ref.isOffer);
  }

  getActivityVOs(type: Kind) {
    return [...this.activities.values()].filter(({ activityType }) => activityType === type);
  }

  /** Of several the one that is there now. */
  getActivityVO(type: Kind): DynamicActivityVO | undefined {
    const all = this.getActivityVOs(type);
    return all.find(isGoing) ?? all.find(isShown) ?? all[0];
  }

  getActivityVOById(activityId: string) {
    return this.activities.get(activityId);
  }

  isShown(activityId: string) {
    const activity = this.getActivityVOById(activityId);
    return !!activity && isShown(activity);
  }

  /** When something comes again to which a jump leads; empty while it is there. */
  getPause(way: number, types: readonly Kind[]) {
    const { coming } = this;
    // Where several jumps lead to one screen, the calendar knows one of them.
    const isOfWay = coming.some(one => one.way === way);
    const isMeant = (type: Kind, other: number) => (isOfWay ? other === way : types.includes(type));
    if (this.shown.some(({ activityType, ref }) => isMeant(activityType, ref.way))) return '';
    const times = coming.filter(one => isMeant(one.activityType, one.way)).map(({ startTime }) => startTime);
    return pauseUntil(Math.min(...times));
  }

  activityIsOpen(type: Kind) {
    return this.getActivityVOs(type).some(isShown);
  }

  activityIsOpenAndGoing(activityId: string) {
    const activity = this.getActivityVOById(activityId);
    return !!activity && isGoing(activity);
  }

  /** Whether one can take part tomorrow, too. */
  goesOnTomorrow(activityId: string) {
    const activity = this.getActivityVOById(activityId);
    return !!activity && lastsTomorrow(activity, TimerUtils.serverTime);
  }

  activityIsOpenAndGoingByType(type: Kind) {
    return this.getActivityVOs(type).some(isGoing);
  }

  /** The phase, a word for it, and how long it lasts. */
  getActivityState({ startTime, endTime, awardEndTime }: DynamicActivityVO) {
    const now = TimerUtils.serverTime;
    const state = now < startTime ? notStarted : now < endTime ? going : now < awardEndTime ? rewarding : closed;
    const leftTime = state === closed ? 0 : (state === rewarding ? awardEndTime : endTime) - now;
    const tag = state === rewarding ? Language.p655 : leftTime ? Language.p180 : Language.p181;
    return { tag, state, leftTime };
  }

  getActivityStateByActivityId(activityId: string) {
    const activity = this.getActivityVOById(activityId);
    return activity ? this.getActivityState(activity) : { tag: Language.p181, state: closed, leftTime: 0 };
  }

  /** What the server keeps of the player in an activity; nothing before it is known. */
  getPlayerInfo<State extends object>(activityId: string) {
    return this.playerInfos.get(activityId) as (State & Progress) | undefined;
  }

  /** What it keeps in every one. */
  getProgress(activityId: string) {
    return this.getPlayerInfo<Progress>(activityId) ?? freshProgress;
  }

  sendGetDynamicActivityInfo() {
    return NetClient.it.ask(CmdCode.GetDynamicActivityInfo, {}, reply => {
      this.holdAll(reply);
      this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
    });
  }

  sendGetPlayerDynamicActivityInfo(activityId: string) {
    return NetClient.it.ask(CmdCode.GetPlayerDynamicActivityInfo, { activityId }, reply => this.holdPlayerInfo(reply));
  }

  /** The moment at which the player asked not to see a pop-up again that day; empty for none. */
  getActivityPumpSelect(key: string) {
    return this.pumpSelect[key] ?? '';
  }

  /** Whoever has silenced one piece of news is left alone for the rest of the day. */
  get wantsNews() {
    return !Object.values(this.pumpSelect).some(time => TimerUtils.isToday(Number(time || 0)));
  }

  setActivityPumpSelect(key: string, value: string) {
    this.pumpSelect[key] = value;
    const { playerId } = GlobalData.player;
    const data = { playerId, dataName: ACTIVITY_PUMP_SELECT, data: JSON.stringify(this.pumpSelect) };
    return NetClient.it.send(CmdCode.PlayerSaveTempData, { data });
  }

  private async loadPumpSelect() {
    const { playerId } = GlobalData.player;
    const reply = await NetClient.it.send(CmdCode.PlayerGetTempData, { playerId, dataName: ACTIVITY_PUMP_SELECT });
    this.pumpSelect = JSON.parse(reply.data?.data || '{}');
  }

  private holdAll({ dynamicActivityInfo, playerInfo, coming }: net.CmdGetDynamicActivityInfoRspMsg) {
    this.coming = coming;
    this.activities.clear();
    this.playerInfos.clear();
    // All of them have begun. A clock that says otherwise is late by the way of an answer.
    const begun = Math.max(...dynamicActivityInfo.map(({ openTime }) => openTime));
    if (begun > TimerUtils.serverTime) TimerUtils.serverTime = begun;
    for (const info of playerInfo) this.holdPlayerInfo(info);
    for (const info of dynamicActivityInfo) this.hold(new DynamicActivityVO(info));
  }

  private hold(activity: DynamicActivityVO) {
    const { activityId, endTime, closeTime } = activity;
    this.activities.set(activityId, activity);
    if (!this.playerInfos.has(activityId)) this.sendGetPlayerDynamicActivityInfo(activityId);
    for (const time of [endTime, closeTime]) {
      if (time > TimerUtils.serverTime) ExpireTimerProxy.re.add(time, { name: NotifyName.MAIN_CITY_UPDATE_ICON });
    }
  }

  private holdPlayerInfo({ activityId, playerExtInfo }: net.CmdPlayerDynamicInfoChangeBC) {
    this.playerInfos.set(activityId, JSON.parse(playerExtInfo || '{}'));
  }

  /** The city shows the way to what runs, and screens of what is over close before they draw again. */
  private notify(code: number, body: object) {
    this.sendNotification(NotifyName.MAIN_CITY_UPDATE_ICON);
    this.sendNotification(code, body);
  }
}

const isShown = ({ isOpen, openTime, closeTime }: DynamicActivityVO) =>
  isOpen && openTime <= TimerUtils.serverTime && TimerUtils.serverTime < closeTime;

const isGoing = ({ isOpen, startTime, endTime }: DynamicActivityVO) =>
  isOpen && startTime <= TimerUtils.serverTime && TimerUtils.serverTime < endTime;

function pauseUntil(time: number) {
  if (!Number.isFinite(time)) return Language.p181;
  const days = Math.ceil((time - TimerUtils.serverTime) / TimerUtils.oneDayMilliseconds);
  return days > 1 ? `${days}天后再开` : '明天再开';
}
