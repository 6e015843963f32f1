/*
 * Holds the client's copy of the residence, shops, decorations and random events, and sends the
 * requests that change them. The full state arrives through hold, which also starts the timer for
 * collecting money; later replies and pushes replace single entries. Views read through the
 * getters and learn of pushes by notifications, which go out after the state is stored. Taps on
 * the residence are only counted and leave with the next collection.
 */
import { CmdCode, type net } from '@gen/net';
import { eBUILDING_INDUSTRY_STATE, eOpenRefId } from '@/data/constants';
import { GlobalData } from '@/data/GlobalData';
import { PlayerLevelRefMgr } from '@/data/ref/PlayerLevelRefMgr';
import { FuncOpenProxy } from '@/game/view/common/FuncOpenProxy';
import { BeMgr } from '@/qj/behaviour/BeMgr';
import { BaseProxy, InitReqFn, proxy } from '@/qj/facade/BaseProxy';
import { NetClient } from '@/qj/net/NetClient';
import { TimerUtils } from '@/qj/util/TimerUtils';
import { IndustryInfoVO } from './IndustryInfoVO';

/** How often the shops' money is brought in. */
const COLLECT_EVERY = 3000;
/** Whoever has not tapped for so long gets it that often, and nobody whose page is hidden. */
const QUIET_MS = 30_000;

/** The residence, the shops and what happens in them. */
export class BuildingProxy extends BaseProxy {
  static readonly NAME = 'BuildingProxy';
  static get re() {
    return proxy(BuildingProxy);
  }

  house?: net.CmdBuildingBaseInfoVO;
  /** What the shops earned while the player was away, until he has read it. */
  offlineIncome?: net.CmdOfflineIncomeBC;
  /**
   * Keyed by the shop's refId. Setting an existing key keeps its place in a Map, so an updated
   * shop does not move in the lists made from it.
   */
  private readonly industries = new Map<number, IndustryInfoVO>();
  private readonly decorations = new Set<number>();
  private events: net.CmdBuildingRandomEventInfoVO[] = [];
  /** Taps on the residence that the server has not heard of. */
  private taps = 0;
  private isCollecting = false;
  /**
   * Starting at 0 makes the time since the last collection look very long, so the first tick on a
   * visible page need not wait for a tap.
   */
  private collectedAt = 0;
  private collecting?: ReturnType<typeof setInterval>;

  override onRegister() {
    NetClient.it.on(CmdCode.IndustryInfoBc, this, push => {
      // Stored before the notification, so that a view which redraws on it reads the new shops.
      this.holdIndustries(push.industry);
      this.sendNotification(CmdCode.IndustryInfoBc, push);
    });
    NetClient.it.on(CmdCode.DecorateInfoBc, this, push => {
      for (const { refId } of push.decorate) this.decorations.add(refId);
      this.sendNotification(CmdCode.DecorateInfoBc, push);
    });
    NetClient.it.on(CmdCode.IndustryInfoCanUnlockBc, this, push => {
      // The push names only the shop, so the rest of its entry is kept. For a shop that is not
      // held, change does nothing, yet the notification is still sent.
      this.change(push.buildingRefId, { state: eBUILDING_INDUSTRY_STATE.canUnlock });
      this.sendNotification(CmdCode.IndustryInfoCanUnlockBc, push);
    });
    NetClient.it.on(CmdCode.OfflineIncomeBc, this, push => {
      this.offlineIncome = push;
    });
  }

  override getInitReqFns() {
    return [
      new InitReqFn(CmdCode.BuildingInfoList, reply => this.hold(reply)),
      new InitReqFn(CmdCode.BuildingRandomEventInfo, reply => this.holdEvents(reply)),
    ];
  }

  override clear() {
    // Without this the timer would go on sending requests after the proxy is cleared.
    clearInterval(this.collecting);
  }

  /** Nothing before the full state has arrived. */
  getIndustryInfoVO(buildingRefId: number) {
    return this.industries.get(buildingRefId);
  }

  /** In the order of the city. */
  get industryInfoVOs() {
    return [...this.industries.values()];
  }

  get boughtShops() {
    return this.industryInfoVOs.filter(shop => shop.isBought);
  }

  /** Places for workers that are free in all shops. */
  get freeWork() {
    const { maxWorkerNum } = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)!;
    // The limit depends on the player's level and applies to each shop by itself: with a limit of
    // 10 and shops of 4 and 10 workers, 6 places are free.
    return this.boughtShops.reduce((sum, { workerNum }) => sum + maxWorkerNum - workerNum, 0);
  }

  /** Where a talent works. */
  getShopOfTalent(talentRefId: number) {
    return this.boughtShops.find(({ stationed }) => stationed.includes(talentRefId));
  }

  hasDecoration(refId: number) {
    return this.decorations.has(refId);
  }

  /** The events that wait for an answer. */
  get pendingEvents() {
    // Expiry is checked at each read against the server's time, so an event drops out without any
    // message, though it stays in the array.
    return this.events.filter(({ expiredTime }) => expiredTime > TimerUtils.serverTime);
  }

  getEventLength() {
    return this.pendingEvents.length;
  }

  sendBuildingInfoList() {
    return NetClient.it.ask(CmdCode.BuildingInfoList, {}, reply => this.hold(reply));
  }

  sendUnlockIndustry(buildingRefId: number) {
    return NetClient.it.askOnce(CmdCode.UnlockIndustry, { buildingRefId }, reply =>
      this.holdIndustries([reply.industry]),
    );
  }

  /** The places that it opens come as a push. */
  sendBuildingLevelUp(buildingRefId: number, times = 1) {
    return NetClient.it.askOnce(CmdCode.BuildingLevelUp, { buildingRefId, times }, reply => this.holdBase(reply.info));
  }

  sendIndustryRecruitment(buildingRefId: number, count: number) {
    return NetClient.it.askOnce(CmdCode.IndustryRecruitment, { buildingRefId, count }, reply =>
      this.change(buildingRefId, { workerNum: reply.workerNum, workerCost: reply.workerCost }),
    );
  }

  sendWorkerTenCount(tenCount: boolean) {
    return NetClient.it.ask(CmdCode.WorkerTenCount, { tenCount });
  }

  sendIndustryTalentOpera(buildingRefId: number, talentInfo: net.ICmdPositionVO, type: number) {
    return NetClient.it.ask(CmdCode.IndustryTalentOpera, { buildingRefId, talentInfo, type }, reply =>
      this.change(buildingRefId, { talentInfo: reply.talentInfo }),
    );
  }

  /** A tap on the residence. They travel together with the next collection. */
  tapHouse() {
    this.taps++;
  }

  sendClickHouse(count: number) {
    return NetClient.it.ask(CmdCode.ClickHouse, { count });
  }

  sendStartActivity() {
    return NetClient.it.askOnce(CmdCode.StartActivity);
  }

  sendDecorateOpera(buildingRefId: number, decorateRefId: number, type: number) {
    return NetClient.it.ask(CmdCode.DecorateOpera, { buildingRefId, decorateRefId, type }, reply =>
      this.holdBase(reply.buildingInfo),
    );
  }

  sendUnlockDecorate(decorateRefId: number) {
    return NetClient.it.askOnce(CmdCode.UnlockDecorate, { decorateRefId }, reply =>
      this.decorations.add(reply.decorate.refId),
    );
  }

  sendResetIndustry(buildingRefId: number) {
    return NetClient.it.askOnce(CmdCode.ResetIndustry, { buildingRefId }, reply =>
      this.holdIndustries([reply.industry]),
    );
  }

  sendBuildingRandomEventInfo() {
    return NetClient.it.ask(CmdCode.BuildingRandomEventInfo, {}, reply => this.holdEvents(reply));
  }

  sendBuildingRandomEventComplete(buildingRefId: number, eventRefId: number, chooseRefId: number) {
    const request = { buildingRefId, eventRefId, chooseRefId };
    return NetClient.it.askOnce(CmdCode.BuildingRandomEventComplete, request, ({ nextEvent }) => {
      // The follow-up's id is filtered out as well, so it cannot stand in the list twice.
      // Answering A in [A, B] with follow-up C gives [C, B]; without a follow-up, [B] remains.
      const done = [eventRefId, nextEvent?.eventRefId];
      this.events = [
        ...(nextEvent ? [nextEvent] : []),
        ...this.events.filter(event => !done.includes(event.eventRefId)),
      ];
    });
  }

  /** Coins a minute of one shop. */
  sendBuildingMakeMoneySpeed(buildingRefId: number) {
    return NetClient.it.ask(CmdCode.BuildingMakeMoneySpeed, { buildingRefId });
  }

  private hold({ house, industry, decorate }: net.CmdBuildingInfoListRspMsg) {
    this.house = house;
    // The reply is the full state, so shops and decorations it does not name must go. Merging
    // would keep stale ones.
    this.industries.clear();
    this.holdIndustries(industry);
    this.decorations.clear();
    for (const { refId } of decorate) this.decorations.add(refId);
    // This can run again through sendBuildingInfoList. Without stopping the old timer, two would
    // run and clear could stop only the later one.
    clearInterval(this.collecting);
    this.collecting = setInterval(() => this.collect(), COLLECT_EVERY);
  }

  private get isWaitedFor() {
    // Where there is no document at all, the page counts as visible.
    if (globalThis.document?.hidden) return false;
    // After a tap 10 seconds ago every tick passes, about one in 3 seconds. After 40 quiet seconds
    // a tick passes only if the last collection began at least 30 seconds before.
    return BeMgr.it.quietFor < QUIET_MS || Date.now() - this.collectedAt >= QUIET_MS;
  }

  /** Brings in money and news. While the line is lost, one request waits, not many. */
  private async collect() {
    if (this.isCollecting || !this.isWaitedFor) return;
    this.isCollecting = true;
    this.collectedAt = Date.now();
    const { taps } = this;
    // Taken out before the request starts, so taps made while it is under way count towards the
    // next collection instead of being wiped.
    this.taps = 0;
    try {
      await this.sendClickHouse(taps);
      // Looked at after the first reply, by which time the awaited request may have taken a while.
      const isDue = GlobalData.player.nextRandomTime <= TimerUtils.serverTime;
      if (isDue && FuncOpenProxy.re.isOpen(eOpenRefId.LeafEvent)) await this.sendBuildingRandomEventInfo();
    } finally {
      // Runs after a failure too; otherwise one rejected request would block every later tick.
      this.isCollecting = false;
    }
  }

  private holdIndustries(industries: net.CmdIndustryInfoVO[]) {
    for (const info of industries) this.industries.set(info.baseInfo.refId, new IndustryInfoVO(info));
  }

  private holdBase(baseInfo: net.CmdBuildingBaseInfoVO) {
    // The residence is kept apart from the shops, so its base info replaces house. Other base info
    // is passed on to the shop with that refId.
    if (baseInfo.refId === this.house?.refId) this.house = baseInfo;
    else this.change(baseInfo.refId, { baseInfo });
  }

  private change(buildingRefId: number, changed: Partial<net.CmdIndustryInfoVO>) {
    const shop = this.industries.get(buildingRefId);
    // A partial change cannot make up a whole shop, so an unknown refId is ignored and no entry is
    // created.
    if (shop) this.industries.set(buildingRefId, shop.with(changed));
  }

  private holdEvents({ info }: net.CmdBuildingRandomEventInfoRspMsg) {
    this.events = info;
  }
}
